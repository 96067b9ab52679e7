/** What the player's record keeps for single features. */
import type { RowOf } from '../config/rows';
import type { CellType } from '../const/quickBar';

export interface TitleRecord {
  readonly id: string;
  /** 1: worn. */
  status: number;
  /** The slot it is worn in; -1 for none. */
  index: number;
  /** Server time in ms; -1 for no end. */
  readonly invaildTime: number;
}

export interface FashionRecord {
  readonly id: string;
  /** Server time in ms; 0 or less for no end. */
  readonly invaildTime: number;
}

/** What to do on arrival, as the link commands write it. */
export interface TargetCmd {
  readonly cmd: string;
  readonly pars?: unknown;
  readonly parsEx?: unknown;
}

export interface SkillRecord {
  /** Row of `SkillData`: base id and three-digit level. */
  id: string;
  lv: number;
  exp: number;
  model: RowOf<'SkillData'>;
  /** Client time in ms; 0 when ready. */
  cdEndTime: number;
  /** Only skills for a limited time have one. */
  invaildTime: number | null;
}

export interface QuickBarEntry {
  index: number;
  type: CellType;
  id: string;
  /** The skill for which this one stands in while a buff lasts. */
  original?: string;
}

export interface TaskRecord {
  readonly id: string;
  /** Empty when the table has no row for a task that the login brought. */
  readonly config: Partial<RowOf<'TaskData'>>;
  status: number;
  /** Progress by condition. */
  count: number[];
  /** The server's time limit, and the client clock when the task was added; only where there is a limit. */
  limitTime?: number;
  startTime?: number;
}

/** A guild's call to come to a place. */
export interface GuildSummon {
  /** Who calls. */
  readonly strValue: string;
  readonly strValue2: string;
  readonly strValue3: string;
  /** Server time in ms. */
  readonly endtime: number;
}

export interface AssistInvitation {
  readonly id: string;
  readonly mapId: string;
  readonly name: string;
}

export interface FateEquipment {
  exp: number;
  /** By slot. */
  equipList: { status: number; level: number; itemId: string }[];
}
