import { NET_ATT } from '../data/attr/NetAtt';
import { ThingType } from '../data/const/ThingConst';
import type { Act } from '../tools/shots';
import { ThingManager } from '../world/things/ThingManager';

/** Killed by a monster that is in sight, if there is one. */
const byMonster: Act = ({ open }) => {
  const monsters = ThingManager.instance.getThingByType(ThingType.THING_MONSTER);
  const killer = monsters.find((monster) => monster.getAttValue(NET_ATT.net_template_id));
  return open('ReliveDlg', killer?.id);
};
export default byMonster;
