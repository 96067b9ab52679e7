/** A whole client, and all that it knows of its character: after a lost line that is what a fresh login shows. */
import { Text } from '#engine';
import { ActiveManager } from '#src/activities/ActiveManager';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ENTER_GAME_CONTAINERS } from '#src/data/const/items';
import { ACTIVE_STATUS } from '#src/data/const/systems';
import { GameUtils } from '#src/data/GameUtils';
import { GlobalData } from '#src/data/player/GlobalData';
import { DailyGoals } from '#src/guide/DailyGoals';
import { TishengManager } from '#src/guide/TishengManager';
import { GuildManager } from '#src/guild/GuildManager';
import { ItemManager } from '#src/items/ItemManager';
import { EventCenter } from '#src/kit/EventCenter';
import { SvrTimeUtils } from '#src/kit/SvrTimeUtils';
import { NetClient } from '#src/net/NetClient';
import { SocialManager } from '#src/social/SocialManager';
import { ShopManager } from '#src/trade/ShopManager';
import { LayerManager } from '#src/ui/LayerManager';
import { MsgManager } from '#src/ui/messages/MsgManager';
import { SysOpenManager } from '#src/ui/opening/SysOpenManager';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { RedPointManager } from '#src/ui/reddots/RedPointManager';

export { heard } from '#src/engine/headless';
export * from './client';
export * from './hand';
export { comeBackAlone, quiet } from './rough';
export { EventCenter, MsgManager, NetClient, SvrTimeUtils };

/** The records as they came, what the client keeps or does by itself, what runs down, and to where a thing was moved. */
const OWN = new Set(
  `playerDataPre playerDataPre2 quickBarList bfjh_popTime roleLevelUpTime limitTime tuJianZhuanHua
  targetCmd autoState isAutoMoving indexX indexY`.split(/\s+/),
);
/** Larger numbers are moments. */
const MOMENT = 1e9;
/** What the clock, the chat, the message log and bubbles of new mail write on the main interface. */
const PASSING = /^\d+:|\d+秒|^获得|^消耗|^自动寻路|^您已|了队伍$|^\[|^【|^聚灵|^邮$|^\d$|^快捷使用$/;

/** Maps as objects, in the order of their keys. */
function plain(value: unknown): unknown {
  if (typeof value === 'number' && value > MOMENT) return 'a moment';
  if (value instanceof Set) return [...value].map(plain);
  // Whoever looks at levels in the forge that nobody has raised adds them to the end.
  if (Array.isArray(value)) {
    const told = value.filter((one) => !one?.lvs?.every((level: number) => !level));
    return told.sort((a, b) => (a?.weidu ?? 0) - (b?.weidu ?? 0)).map(plain);
  }
  if (!value || typeof value !== 'object') return value;
  const entries = value instanceof Map ? [...value] : Object.entries(value);
  const kept = entries.filter(([key]) => !OWN.has(String(key)));
  return Object.fromEntries(kept.map(([key, one]) => [String(key), plain(one)]).sort());
}

const texts = () =>
  LayerManager.instance.BottomLayer.findBelow(Text)
    .filter(({ node }) => node.activeInTree)
    .map(({ runs }) => runs.map(({ text }) => text).join(''));

/** Rows of which nothing is known count as not reached. */
const reached = (rows: ReadonlyMap<string, number> | null) =>
  new Map([...(rows ?? [])].filter(([, status]) => status !== ACTIVE_STATUS.Active_NotGet));

export const windows = () => [...LayerManager.instance.dlgList.keys()];

export function known() {
  const { netData, ...record } = GlobalData.playerData;
  const names = new Map(Object.entries(NET_ATT).map(([name, id]) => [id as number, name]));
  const lit = Object.entries(RedPointId).filter(([, id]) => RedPointManager.getInstance().isLit(id));
  const { datas, zqetouziIsShow, operatingnewList, mrczData } = ActiveManager.instance;
  return {
    record: plain(record),
    attributes: {
      ...(plain(new Map([...netData].map(([id, value]) => [names.get(id), value]))) as object),
      net_name: GameUtils.getRealName(netData.getString(NET_ATT.net_name)),
    },
    things: ENTER_GAME_CONTAINERS.map((container) => plain(ItemManager.getItemsInfo(container))),
    systems: SysOpenManager.instance.hasOpensSys.map(({ id }) => id).sort(),
    dots: lit.map(([name]) => name),
    prompts: [...TishengManager.instance.tishengMap.keys()].sort(),
    guild: plain(GuildManager.getGuildInfo()),
    team: plain(SocialManager.teamList),
    friends: plain([SocialManager.friendDataMap, SocialManager.friendApplyMap]),
    letters: plain(SocialManager.mailDataArr),
    shop: plain(ShopManager.allDatas),
    goals: plain(DailyGoals.boxes),
    activities: plain([
      new Map(
        [...datas].map(([id, { status, subActive }]) => [id, [Math.max(status, 0), reached(subActive)]]),
      ),
      zqetouziIsShow,
      operatingnewList,
      mrczData,
    ]),
    texts: texts().filter((text) => text && !PASSING.test(text)),
  };
}
