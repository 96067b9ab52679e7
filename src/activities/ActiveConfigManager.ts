/*
 * Looks up the rows of activities and of their rewards, and keeps nothing itself: each call asks
 * ConfigManager. A table that comes back as null counts as empty, so whoever asks for a list can
 * loop over it without a check, while a lookup by id can give null.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { type ActivityRow, ActivityType } from './schedule';

export type RewardRow = RowOf<'OpenSvrSubActiveData'>;

type RewardTable = 'OpenSvrSubActiveData' | 'OperaSubActiveData';

/** In order; rows without a place first. */
const rewards = (table: RewardTable, activityId: string): RewardRow[] =>
  (ConfigManager.getAllData(table) ?? [])
    .filter(({ pid }) => pid === activityId)
    .sort((a, b) => (a.index ?? 0) - (b.index ?? 0));

/** Asks the tables of activities. */
export const ActiveConfigManager = {
  getGameActivityById: (id: string) => ConfigManager.getData(DataFileName.ActivityData, id),
  getGameActivityByShow: ConfigManager.getActivitysByShow,
  getOpenSvrActive: (id: string): ActivityRow | null =>
    ConfigManager.getData(DataFileName.OpenSvrActiveData, id),
  getOperaActiveById: (id: string): ActivityRow | null =>
    ConfigManager.getData(DataFileName.OperaActiveData, id),
  // Handed on without a copy made here, hence readonly: filter or copy it before sorting, as
  // `getTabs` does.
  getOperaActive: (): readonly ActivityRow[] => ConfigManager.getAllData(DataFileName.OperaActiveData) ?? [],

  /** The tabs of a window, on or not. */
  getOpenSvrByHdId: (hdId: string): ActivityRow[] =>
    (ConfigManager.getAllData(DataFileName.OpenSvrActiveData) ?? []).filter((row) => row.hdId === hdId),

  /** What an activity gives. */
  getOpenSvrSubActive: (activityId: string): RewardRow[] => rewards('OpenSvrSubActiveData', activityId),
  getOperaSubActive: (activityId: string): RewardRow[] => rewards('OperaSubActiveData', activityId),
  // The type of the row alone picks the table: `operating` leads to the Opera rewards, any other
  // type to the OpenSvr ones.
  getRewards: ({ id, type }: ActivityRow): RewardRow[] =>
    rewards(type === ActivityType.operating ? 'OperaSubActiveData' : 'OpenSvrSubActiveData', id),
};
