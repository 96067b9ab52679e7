import { NET_ATT } from '../../data/attr/NetAtt';
import { GlobalData } from '../../data/player/GlobalData';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';

/** Whether the server is old enough for a row, the player strong enough and his spirit high enough. */
export function isShown(row: { readonly checkShowjzboss: readonly number[] | null } | null): boolean {
  const { playerData } = GlobalData;
  const spirit = playerData.getNetNumber(NET_ATT.net_yuanshen_lv);
  const reached = [SvrTimeUtils.getOpenServerDay(), playerData.level, spirit];
  return reached.every((value, i) => value >= (row?.checkShowjzboss?.[i] ?? 0));
}
