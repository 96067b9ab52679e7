/** What only mini games do at the choice of a server. */
import { NodeActionConst } from '../../data/const/milestones';
import { host } from '../../engine';
import { HttpUtils } from '../../net/HttpUtils';
import { PlatformManager } from '../../platform/PlatformManager';
import { page } from '../../platform/page';
import { escapeValue } from '../../platform/webAddress';
import { readPairs } from './gateway';

/** The host loads newer versions by itself; the player says when the game may start anew. */
export function watchUpdates(): void {
  const app = page.miniGameHost;
  app?.watchUpdates?.(
    (restart) => app.showModal?.('更新提示', '新版本已经准备好，是否重启小游戏？', restart),
    () => app.showToast?.('新版本下载失败，请稍后再试'),
  );
}

/**
 * Reports players whom an advertisement has brought, at every login. What the gateway has `kept` of the first one
 * counts; without it this is the first.
 */
export function followClick(kept: string | undefined, serverTime = 0): void {
  if (kept) {
    const values = readPairs(decoded(kept));
    PlatformManager.extra2 = values.get('clickid') ?? PlatformManager.extra2;
    if (values.has('firstTime')) PlatformManager.extra3 = Number(values.get('firstTime'));
  }
  const { extra2: click, accountId } = PlatformManager;
  if (host.platform.miniGame !== 'bytedance' || !click) return;
  if (!kept) {
    PlatformManager.extra3 = serverTime;
    const value = encodeURIComponent(`clickid=${click}@firstTime=${serverTime}`);
    const address = PlatformManager.getSaveClientUrl();
    HttpUtils.requestByGet(
      address.replace('{key}', () => escapeValue(accountId)).replace('{par}', () => value),
    );
  }
  PlatformManager.sendActionNode(NodeActionConst.zoneActive, { time: serverTime });
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
