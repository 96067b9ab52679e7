import { TASK_STATUS } from '../data/const/tasks';
import type { Act } from '../tools/shots';
import { TaskManager } from './TaskManager';

export default ((stage) => {
  const config = TaskManager.getTaskConfigById('TZ011')!;
  return stage.open('TaskDlg', {
    id: config.id,
    config,
    status: TASK_STATUS.TASK_STATE_COMPLETE,
    count: [1],
  });
}) satisfies Act;
