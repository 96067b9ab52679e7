import { host } from '../engine';
import { rooms } from '../kit/rooms';

/** A window, or a page of one, does not come. After an update it never will: the old program's parts are gone. */
export async function tellOfFailure(): Promise<void> {
  const why = (await host.isReplaced()) ? '游戏已更新，请刷新页面' : '加载失败，请检查网络后重试';
  rooms.messages.showErrorText(why);
}
