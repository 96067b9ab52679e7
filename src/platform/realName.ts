/** Real names and the hours in which minors may play. */
import { MyLog } from '../kit/MyLog';
import { HttpUtils } from '../net/HttpUtils';
import { PLATFORM } from './PLATFORM';
import { PlatformConfig } from './PlatformConfig';
import { PlatformManager } from './PlatformManager';

/** Portals that check the names themselves and tell us the result. */
const checkingPortals: ReadonlySet<string> = new Set([
  PLATFORM.driving,
  PLATFORM.liebao,
  PLATFORM.huya,
  PLATFORM.yy,
]);

export function checkRealName(callback: (isAdult?: number) => void): void {
  if (checkingPortals.has(PlatformManager.pid)) callback(PlatformManager.isAdult);
  else callback();
}

/** The window that stands between such a player and the game, if any. */
export function barringWindow(isAdult: number | undefined): 'RealNameTipsDlg' | 'NoPlayDlg' | null {
  if (isAdult === 0) return 'RealNameTipsDlg';
  return isAdult === 2 ? 'NoPlayDlg' : null;
}

/** The 360 portal leaves the form to the game. */
export function submitFatigueInfo(
  name: string,
  idCard: string,
  callback: (status?: number, message?: string) => void,
): void {
  if (PlatformManager.pid !== PLATFORM.wan360) return;
  const { gateway } = PlatformConfig.operatorOf(PLATFORM.wan360);
  const form = Object.entries({ qid: PlatformManager.accountId, idcard: idCard, name })
    .map(([field, value]) => `${field}=${encodeURIComponent(value)}`)
    .join('&');
  HttpUtils.requestByPost(
    `${gateway}/gateway/wan360/authsubmit.htm`,
    (ok, reply) => {
      if (!ok) callback();
      else if (reply?.errno === 0 && reply.data) {
        PlatformManager.isAdult = Number(reply.data.status);
        callback(PlatformManager.isAdult);
      } else {
        MyLog.error('the real name is refused:', reply?.errno);
        callback(-1, reply?.errmsg);
      }
    },
    form,
    { contentType: 'application/x-www-form-urlencoded' },
  );
}

export const ageTips = [
  '1、本游戏是一款MMORPG，适用于年满（16周岁）及以上的用户，建议未成年人在家长监护下使用游戏产品。',
  '2、本游戏故事纯属虚构，剧情简单、积极健康；玩法以升级、打宝和探索为主。游戏中有与陌生人的文字和语音聊天，以及组队和帮会系统。',
  '3、本游戏有用户实名认证系统，认证为未成年人的用户将接受相应管理。游戏中部分玩法和道具需要付费；未满18周岁的用户不能获得游戏服务，也不能付费。',
].join('\n');
