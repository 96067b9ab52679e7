import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { ChatManager } from './ChatManager';

fillRoom('social', { addChatMsg: (line) => ChatManager.addChatMsg(line) });

export const managers = {
  ChatManager: {
    start: () => ChatManager.init(),
    again: ChatManager.askGuildHistory,
    stop: () => ChatManager.destroy(),
  },
} satisfies Managers;
