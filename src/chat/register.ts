/*
 * Connects the chat to the program: types its three windows, puts a function for adding lines into
 * the `social` room, and exports the hooks by which the chat manager is started, run again and
 * stopped.
 */
import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import type { ChatDlg } from './ChatDlg';
import { ChatManager } from './ChatManager';
import type { ChatTargetDlg } from './ChatTargetDlg';
import type { ChatWupinDlg } from './ChatWupinDlg';

declare module '../ui/WindowParams' {
  interface Windows {
    ChatWupinDlg: ChatWupinDlg;
    ChatTargetDlg: ChatTargetDlg;
    ChatDlg: ChatDlg;
  }
}

fillRoom('social', { addChatMsg: (line) => ChatManager.addChatMsg(line) });

export const managers = {
  ChatManager: {
    start: () => ChatManager.init(),
    again: ChatManager.askGuildHistory,
    stop: () => ChatManager.destroy(),
  },
} satisfies Managers;
