import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import type { Texts } from '../../data/config/rows/cells';
import { GlobalData } from '../../data/player/GlobalData';
import { rowOfLevel } from '../../data/player/NetDataManager';
import type { PlayerData } from '../../data/player/PlayerData';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { UserConfigConst } from '../../settings/UserConfigConst';
import type { DotName } from '../../ui/reddots/RedPointId';
import { canPay, materialsOf } from '../costs';
import type { Gives } from '../LadderView';

type Table = 'ZuoQiData' | 'WingData' | 'ZuJiData' | 'FaBaoData' | 'LingChongData' | 'FeiJianData';
/** With the columns of all lines. */
export type Star = RowOf<Table> &
  Partial<Record<'openday' | 'uires' | 'UIres', number | null> & { skilldesc: string }>;

/** In what a line differs from the others. */
interface Line {
  readonly table: Table;
  readonly system: string;
  readonly dot: DotName;
  /** Fields of the player's record: the star, and the level whose look the character wears. */
  readonly star: Extract<keyof PlayerData, `${string}Star`>;
  readonly worn: Extract<keyof PlayerData, `${string}HuanHuaL${string}`>;
  readonly starEvent: EventType;
  readonly wornEvent: EventType;
  /** Asks for the next star, and to wear the look of a level. */
  readonly rise: 2197 | 662 | 2242 | 2322 | 834 | 1851;
  readonly wear: 2199 | 664 | 2244 | 2324 | 835 | 1852;
  /** The attributes that hold the look; of a mount one for each part. */
  readonly looks: readonly NET_ATT[];
  /** They belong to the figure, which is drawn anew with them. */
  readonly isDrawn: boolean;
  /** The columns of the attributes and of their values. */
  readonly gives: readonly [names: string, values: string];
  /** A choice that goes with the request for a star. */
  readonly option?: string;
}

const me = () => GlobalData.playerData;

/**
 * A line by which others see how far a character has come: stars, several of which make a level with a look of its own.
 * The character wears the look of any level that it has reached.
 */
export class LookLine {
  constructor(readonly line: Line) {}

  get star(): number {
    return me()[this.line.star];
  }
  /** The level that the star belongs to. */
  get level(): number {
    return this.getCfgByStar(this.star)?.level ?? 0;
  }
  get wornLevel(): number {
    return me()[this.line.worn];
  }

  getCfgByStar(star: number): Star | null {
    return ConfigManager.getData(DataFileName[this.line.table], String(star)) as Star | null;
  }
  /** The first star of the level. */
  getCfgByLevel(level: number): Star | null {
    return (rowOfLevel(DataFileName[this.line.table], level) as Star | undefined) ?? null;
  }

  hasLook(level: number): boolean {
    return Number([this.getCfgByLevel(level)?.res].flat()[0] ?? 0) > 0;
  }
  gives(star: Star | null): Gives {
    const [names, values] = this.line.gives;
    const columns = star as Readonly<Record<string, Texts>> | null;
    return [columns?.[names], columns?.[values]];
  }

  canRise(): boolean {
    const next = this.getCfgByStar(this.star + 1);
    if (!next || !isDue(next)) return false;
    return canPay(this.getCfgByStar(this.star)?.needItem);
  }
  materials(): string[] {
    return materialsOf(DataFileName[this.line.table]);
  }

  // ---- what the server tells ----

  /** A new star brings the look of its level, unless the character looks so already. */
  readonly reach = ({ intValue: star }: { readonly intValue: number }): void => {
    me()[this.line.star] = star;
    const row = this.getCfgByStar(star);
    if (row && this.#wear(row)) me()[this.line.worn] = row.level;
  };

  readonly risen = (reply: { readonly intValue: number }): void => {
    this.reach(reply);
    EventCenter.instance.emit(this.line.starEvent);
  };

  readonly changed = ({ intValue: level }: { readonly intValue: number }): void => {
    me()[this.line.worn] = level;
    const row = this.getCfgByLevel(level);
    if (row) this.#wear(row);
    EventCenter.instance.emit(this.line.wornEvent);
  };

  /** False when the character looks so already, or is not there yet. */
  #wear({ res }: Star): boolean {
    const { looks, isDrawn } = this.line;
    const { id, netData } = me();
    if (!id) return false;
    const parts = [res].flat();
    // Pets are actors of their own.
    if (looks.length && netData.getNumber(looks[0]!) === Number(parts[0] ?? 0)) return false;
    for (const [i, look] of looks.entries()) netData.setValue<number>(look, Number(parts[i] ?? 0));
    if (isDrawn) MapManager.getInstance().updateThingModel(netData);
    return true;
  }
}

/** Some stars can be reached only when the server has been open for so many days. */
export const isDue = ({ openday }: Star): boolean => (openday ?? 0) <= SvrTimeUtils.getOpenServerDay();

export const ZuoQiManager = new LookLine({
  table: 'ZuoQiData',
  system: 'so_zuoqi',
  dot: 'zuoqi',
  star: 'zuoQiStar',
  worn: 'zuoQiHuanHuaLv',
  starEvent: EventType.ZUOQI_LV_UP,
  wornEvent: EventType.ZUOQI_HUANHUA,
  rise: MsgId.C2S_2197,
  wear: MsgId.C2S_2199,
  looks: [NET_ATT.net_mount_down_res, NET_ATT.net_mount_up_res],
  isDrawn: true,
  gives: ['magic', 'magicPars'],
});
export const WingManager = new LookLine({
  table: 'WingData',
  system: 'so_chibang',
  dot: 'wing',
  star: 'wingStar',
  worn: 'wingHuanHuaLevel',
  starEvent: EventType.CHIBANG_LV_UP,
  wornEvent: EventType.CHIBANG_HUANHUA,
  rise: MsgId.C2S_662,
  wear: MsgId.C2S_664,
  looks: [NET_ATT.net_wing_res],
  isDrawn: true,
  gives: ['magic', 'magicPars'],
});
export const ZuJiManager = new LookLine({
  table: 'ZuJiData',
  system: 'so_zuji',
  dot: 'zuji',
  star: 'zujiStar',
  worn: 'zujiHuanHuaLevel',
  starEvent: EventType.ZUJI_LV_UP,
  wornEvent: EventType.ZUJI_HUANHUA,
  rise: MsgId.C2S_2242,
  wear: MsgId.C2S_2244,
  looks: [NET_ATT.net_foot],
  isDrawn: false,
  gives: ['magics', 'magicsPars'],
});
export const FaBaoManager = new LookLine({
  table: 'FaBaoData',
  system: 'so_fabao',
  dot: 'fabao',
  star: 'fabaoStar',
  worn: 'fabaoHuanHuaLevel',
  starEvent: EventType.FABAO_LV_UP,
  wornEvent: EventType.FABAO_HUANHUA,
  rise: MsgId.C2S_2322,
  wear: MsgId.C2S_2324,
  looks: [NET_ATT.net_fabao_res],
  isDrawn: true,
  gives: ['magics', 'magicsPars'],
});
export const LingChongManager = new LookLine({
  table: 'LingChongData',
  system: 'so_lingchong',
  dot: 'lingchong',
  star: 'lingChongStar',
  worn: 'lingChongHuanHuaLv',
  starEvent: EventType.LINGCHONG_LV_UP,
  wornEvent: EventType.LINGCHONG_HUANHUA,
  rise: MsgId.C2S_834,
  wear: MsgId.C2S_835,
  looks: [],
  isDrawn: false,
  gives: ['magics', 'magicsPars'],
  option: UserConfigConst.lingChongUpLvSet,
});
export const FeiJianManager = new LookLine({
  table: 'FeiJianData',
  system: 'so_feijian',
  dot: 'feijian',
  star: 'feijianStar',
  worn: 'feijianHuanHuaLevel',
  starEvent: EventType.FEIJIAN_LV_UP,
  wornEvent: EventType.FEIJIAN_HUANHUA,
  rise: MsgId.C2S_1851,
  wear: MsgId.C2S_1852,
  looks: [NET_ATT.net_feijian_res],
  isDrawn: false,
  gives: ['magicids', 'magicidsPars'],
  option: UserConfigConst.feiJianUpLvSet,
});
