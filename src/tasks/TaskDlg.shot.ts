/*
 * Opens the window for handing in with one of three tasks, each posed as complete with a count of
 * 1; their ids must exist in the table.
 */
import { TASK_STATUS } from '../data/const/tasks';
import type { Act } from '../tools/shots';
import { TaskManager } from './TaskManager';

const handIn = (stage: Parameters<Act>[0], id: string) => {
  const config = TaskManager.getTaskConfigById(id)!;
  return stage.open('TaskDlg', { id, config, status: TASK_STATUS.TASK_STATE_COMPLETE, count: [1] });
};

export default ((stage) => handIn(stage, 'TZ011')) satisfies Act;
export const longest = ((stage) => handIn(stage, 'TZ027')) satisfies Act;
export const cough = ((stage) => handIn(stage, 'TZ024')) satisfies Act;
