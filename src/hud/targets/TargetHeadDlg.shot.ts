import { NET_ATT } from '../../data/attr/NetAtt';
import { ThingType } from '../../data/const/ThingConst';
import type { Act } from '../../tools/shots';
import { ThingManager } from '../../world/things/ThingManager';

const first = (kind: ThingType) =>
  ThingManager.instance
    .getThingByType(kind)
    .find((thing) => thing !== ThingManager.instance.playerThing && thing.getAttValue(NET_ATT.net_hp));

/** Whoever is in sight. */
const monster: Act = ({ open }) => open('TargetHeadDlg', first(ThingType.THING_MONSTER)?.id);
export default monster;
export const player: Act = ({ open }) => open('TargetHeadDlg', first(ThingType.THING_USER)?.id);
