/*
 * Sets up pictures of the target panel, each an act that opens it for something found in the
 * scene: a monster, another player, or a player under seven effects.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ThingType } from '../../data/const/ThingConst';
import { create } from '../../net/message';
import { BufferMsg } from '../../net/proto/messages';
import { BuffManager } from '../../skills/BuffManager';
import type { Act } from '../../tools/shots';
import { ThingManager } from '../../world/things/ThingManager';

/**
 * Passes over the player himself and whatever has no life left; undefined when nobody remains.
 */
const first = (kind: ThingType) =>
  ThingManager.instance
    .getThingByType(kind)
    .find((thing) => thing !== ThingManager.instance.playerThing && thing.getAttValue(NET_ATT.net_hp));

/** Whoever is in sight. */
const monster: Act = ({ open }) => open('TargetHeadDlg', first(ThingType.THING_MONSTER)?.id);
export default monster;
export const player: Act = ({ open }) => open('TargetHeadDlg', first(ThingType.THING_USER)?.id);

/** Struck with all that shows. */
export const suffering: Act = ({ open }) => {
  const id = first(ThingType.THING_USER)?.id ?? '';
  const buffs = ['45101', '45102', '45103', '45104', '45105', '45106', '45107'].map((templateId) =>
    create(BufferMsg, { uuid: templateId, templateId, lastTime: 60_000, layer: 1 }),
  );
  // The effects are stored under the target's id before the panel opens for the same id.
  BuffManager.initBuff(id, buffs);
  return open('TargetHeadDlg', id);
};
