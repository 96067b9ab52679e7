/*
 * Shows the emergency pop-up with OK alone, then waits for `rest`.
 */
import { PopManager } from './PopManager';

export default async ({ rest }: { rest(): Promise<void> }) => {
  PopManager.showTopPopupView('网络连接已断开，请重新尝试连接', null, null, { btnNum: 1 });
  await rest();
};
