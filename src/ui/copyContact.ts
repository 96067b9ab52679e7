import { GameUtils } from '../data/GameUtils';
import { MsgManager } from './messages/MsgManager';

/** Where the page may not write into the clipboard, the player reads what he has to type. */
export function copyContact(contact: string): void {
  if (GameUtils.Copy(contact)) MsgManager.showSuccess('复制成功');
  else MsgManager.showErrorText(`请手动添加：${contact}`);
}
