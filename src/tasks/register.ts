/*
 * Connects the tasks with the rest of the client as soon as it is imported: task links become
 * commands, and fighting and the room 'tasks' get the functions that other code calls through
 * them. Replies 232 and 237 go through handIn, which parts refusals from results, while 231 and
 * 238 go through onSuccess. Nothing is exported, so the import alone is what counts.
 */
import { fillRoom } from '../kit/rooms';
import { onSuccess, registerHandlers } from '../net/netFun';
import type { IdStrs } from '../net/proto/messages';
import { fighting } from '../play/fighting';
import { commands } from '../ui/CmdUtils';
import type { NpcDlg } from './NpcDlg';
import type { TaskDlg } from './TaskDlg';
import { TaskManager } from './TaskManager';
import { waitsForLoot } from './waiting';
import { hunt, resist, taskWays } from './ways';

declare module '../ui/WindowParams' {
  interface Windows {
    NpcDlg: NpcDlg;
    TaskDlg: TaskDlg;
  }
}

for (const [name, command] of Object.entries(taskWays)) commands.set(name, command);
Object.assign(fighting, { hunt, waitsForLoot });

fillRoom('tasks', {
  initTask: TaskManager.initTask,
  renewTasks: TaskManager.renewTasks,
  getMainTask: TaskManager.getMainTask,
  startPlay: () => {
    TaskManager.autoStatus = true;
    TaskManager.beginAutoMainTask();
  },
  remind: TaskManager.remind,
  checkNpcTask: TaskManager.checkNpcTask,
  getWayOn: TaskManager.getWayOn,
  resist,
  doTaskById: TaskManager.doTaskById,
});

/**
 * A code of 0 without a reply is refused as well, so the callbacks never get null.
 */
const handIn = (taken: (reply: IdStrs) => void) => (code: number, reply: IdStrs | null) => {
  if (code === 0 && reply) taken(reply);
  else TaskManager.refuseTask(code);
};

registerHandlers({
  ...onSuccess({ 231: TaskManager.addTask, 238: TaskManager.updateTask }),
  232: handIn(TaskManager.submitTaskCallBack),
  237: handIn(TaskManager.finishTaskCallBack),
});
