import { GameUtils } from '../data/GameUtils';
import { MsgManager } from './messages/MsgManager';

/** Where the page may not write into the clipboard, the player reads what he has to type. */
export function copyText(text: string, done = '复制成功', otherwise = '请手动复制'): void {
  if (GameUtils.Copy(text)) MsgManager.showSuccess(done);
  else MsgManager.showErrorText(`${otherwise}：${text}`);
}
export const copyContact = (contact: string) => copyText(contact, undefined, '请手动添加');
