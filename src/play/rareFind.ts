import { EffectConst } from '../data/const/EffectConst';
import { itemIcon, itemRow } from '../data/itemRows';
import { Node, Sprite, tween } from '../engine';
import { BaseView } from '../ui/BaseView';
import { ThingManager } from '../world/things/ThingManager';

/** Of this quality and better. */
const RARE = 5;
/** In the column of light beside the player, seen from the foot. */
const PLACE = { x: 101, y: 83 };
const DEPTH = 103;

/** The best thing that was just picked up is celebrated, if it is rare. */
export function celebrateFind(ids: readonly string[]): void {
  const quality = (id: string) => itemRow(id)?.quality ?? 0;
  const [best] = ids.filter((id) => quality(id) >= RARE).sort((a, b) => quality(b) - quality(a));
  const player = ThingManager.instance.playerThing;
  if (!best || !player) return;
  player.addEffect('find', EffectConst.RARE_FIND, 101, 1);
  const thing = new Node('find');
  thing.parent = player.node;
  thing.zIndex = DEPTH;
  player.node.sortChildren();
  thing.setSize(64, 64);
  thing.setPosition(PLACE.x, PLACE.y - 60);
  thing.fade = 0;
  // Its own view, so that the picture is given back with it.
  thing.addComponent(BaseView).loadRemoteImg(itemIcon(best), thing.addComponent(Sprite));
  tween(thing)
    .to(0.26, { fade: 1, y: PLACE.y }, 'sineOut')
    .delay(0.95)
    .to(0.3, { fade: 0 })
    .call(() => thing.destroy())
    .start();
}
