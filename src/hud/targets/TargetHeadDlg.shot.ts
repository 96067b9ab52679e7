import { NET_ATT } from '../../data/attr/NetAtt';
import { ThingType } from '../../data/const/ThingConst';
import type { Act } from '../../tools/shots';
import { LayerManager } from '../../ui/LayerManager';
import { ThingManager } from '../../world/things/ThingManager';
import { SelfState } from '../SelfState';
import { EnemyBox } from './EnemyBox';

const first = (kind: ThingType) =>
  ThingManager.instance
    .getThingByType(kind)
    .find((thing) => thing !== ThingManager.instance.playerThing && thing.getAttValue(NET_ATT.net_hp));

/** Whoever is in sight. */
const monster: Act = ({ open }) => open('TargetHeadDlg', first(ThingType.THING_MONSTER)?.id);
export default monster;
export const player: Act = ({ open }) => open('TargetHeadDlg', first(ThingType.THING_USER)?.id);

/** Both lists of the main interface are open. */
export const lists: Act = () => {
  const { BottomLayer } = LayerManager.instance;
  BottomLayer.findBelow(EnemyBox)[0]!.onToggle();
  BottomLayer.findBelow(SelfState)[0]!.onMode();
};
