/**
 * What the player gains flies to where it is kept. All of it crosses the interface behind the windows; the layer's
 * origin is the middle of the screen.
 */
import { itemIcon } from '../data/itemRows';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { Node, type Point, Sprite, tween } from '../engine';
import type { PickedUp } from '../kit/EventType';
import { randomNum } from '../kit/numbers';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { MainScene } from '../world/MainScene';
import { ThingUtils } from '../world/map/ThingUtils';

/** Seconds from one to the next. */
const GAP = 0.02;

function flyer(width: number, height: number): Sprite {
  const node = new Node('flyer');
  node.setSize(width, height);
  node.active = false;
  node.parent = LayerManager.instance.BottomLayer;
  return node.addComponent(Sprite);
}

/** Copies of a picture burst from the middle of the screen and gather at a point of the interface. */
export function gather(pattern: Sprite, count: number, goal: Point, arrived?: () => void): void {
  if (GlobalConfig.isInBackground) return;
  const end = LayerManager.instance.BottomLayer.toLocal(goal);
  for (let i = 0; i < count; i++) {
    const sprite = flyer(pattern.node.width, pattern.node.height);
    sprite.frame = pattern.frame;
    const angle = (randomNum(-180, 179) * Math.PI) / 180;
    const distance = randomNum(80, 179);
    tween(sprite.node)
      .delay(GAP * i)
      .show()
      .by(0.2, { x: Math.sin(angle) * distance, y: Math.cos(angle) * distance }, 'sineOut')
      .to(0.5, { x: end.x, y: end.y }, 'sineIn')
      .call(() => {
        sprite.node.destroy();
        arrived?.();
      })
      .start();
  }
}

/** From where they lay on the map into the bag. */
export function flyToBag(drops: Iterable<PickedUp | null>, bag: Node): void {
  if (GlobalConfig.isInBackground) return;
  const end = LayerManager.instance.BottomLayer.toLocal(bag.toWorld({ x: 0, y: 0 }));
  const items = [...drops].filter((drop) => drop?.itemId) as PickedUp[];
  for (const [i, { itemId, logicX, logicY }] of items.entries()) {
    const sprite = flyer(64, 64);
    const { node } = sprite;
    // Its own view, so that the picture is given back with it.
    node.addComponent(BaseView).loadRemoteImg(itemIcon(itemId), sprite);
    node.scale = 0.5;
    const scene = MainScene.instance;
    if (logicX && logicY && scene) {
      const { x, y } = ThingUtils.logicPos2PixesPos(logicX, logicY);
      const camera = scene.getCameraPos();
      node.setPosition((x - camera.x) * scene.zoom, (y - camera.y) * scene.zoom);
    }
    tween(node)
      .delay(GAP * i)
      .show()
      .to(1, { x: end.x, y: end.y, angle: 720 }, 'sineIn')
      .call(() => node.destroy())
      .start();
  }
}

/** What has just opened is seen to come down to its place. */
export function arrive(node: Node): void {
  node.scale = 2;
  node.fade = 0;
  tween(node).to(0.4, { scale: 1, fade: 1 }, 'sineOut').start();
}
