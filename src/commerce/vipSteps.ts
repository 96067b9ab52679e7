import { TASK_STATUS } from '../data/const/tasks';
import { DialogName } from '../data/DialogName';
import { TaskManager } from '../tasks/TaskManager';
import { LayerManager } from '../ui/LayerManager';

const { TASK_STATE_COMPLETE } = TASK_STATUS;

/** A task that leads to a VIP level, as markup. What the player does not have is done. */
export function stepText(id: string): string {
  const task = TaskManager.getTaskById(id);
  const row = task?.config ?? TaskManager.getTaskConfigById(id) ?? {};
  return TaskManager.getTaskText(row, task?.status ?? TASK_STATE_COMPLETE, task?.count[0]);
}

/** Does what comes next; for what is done there is a reward. */
export function takeStep(id: string): void {
  const task = TaskManager.getTaskById(id);
  if (task && task.status !== TASK_STATE_COMPLETE) TaskManager.doTaskAction(task);
  else LayerManager.instance.showOrHideDlg(DialogName.VipDlg);
}
