import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { COLOR_CONST } from '../data/const/colours';
import { GlobalData } from '../data/player/GlobalData';
import type { AltarOwner } from '../kit/rooms';
import type { LingtuMsgMap } from '../net/proto/messages';

export type Area = LingtuMsgMap['dataMsg'][number];

/** It opens later than the others. */
const MIDST = 1;

let areas: readonly Area[] = [];
/** Who holds an altar, by its id; without a name nobody does. */
let holders = new Map<string, string>();

const ownGuild = () => GlobalData.playerData.getNetString(NET_ATT.net_guild_name);
const altarRow = (id: string) => ConfigManager.getData(DataFileName.JitanData, id);

/** What was last heard of the war for territories, also after it. */
export const Territories = {
  learn({ dataMsg, jitanMsg }: LingtuMsgMap): void {
    areas = dataMsg;
    holders = new Map(jitanMsg.map(({ strValue: id, strValue3: guild }) => [id, guild]));
  },
  forget(): void {
    areas = [];
    holders.clear();
  },

  getBiqiShow: (): boolean =>
    !areas.some(({ intValue: area, intValue2: isOpen }) => area === MIDST && !isOpen),

  getJitanOwner(id: string): AltarOwner {
    const owner = holders.get(id);
    const color =
      owner === '' ? COLOR_CONST.WHITE : Territories.isOwn(id) ? COLOR_CONST.FRIEND : COLOR_CONST.RED;
    const isShow = owner === undefined || altarRow(id)?.areaid !== MIDST || Territories.getBiqiShow();
    return { owner: owner ?? '', color, isShow };
  },

  isOwn: (id: string): boolean => ownGuild() !== '' && holders.get(id) === ownGuild(),

  /** Some altar of an area, if there is one that can still be taken. */
  goalIn(area: number): RowOf<'JitanData'> | null {
    const altars = (ConfigManager.getAllData(DataFileName.JitanData) ?? []).filter(
      ({ id, areaid }) => areaid === area && !Territories.isOwn(id),
    );
    const some = altars[Math.floor(Math.random() * altars.length)];
    return some ?? ConfigManager.getJitanCfgByAreaId(area);
  },
};
