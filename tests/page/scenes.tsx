/** What the benches draw, as a prefab of the game would say it. */

import { Label, Sprite } from '#engine';
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { MouseComp } from '#src/play/MouseComp';
import { Item } from '#theme';
import { PoolManager } from '#ui';
import { World } from '../../resources/pieces/world';

export const CELLS = 144;
export const ACTORS = 300;
/**
 * From the lowest to the topmost. `frame` in bench.ts builds its sprites from the same list and
 * repeats the steps of 10 and the 70 of the plate by hand, so a change belongs in both.
 */
export const LAYERS = ['shadow-round', 'disc', 'medal-jade', 'target-friend'];

const outline = { color: '#000000', width: 1 };

/**
 * Nine rows of 16, 66 apart: cell 17 is in column 1 of row 1, at -434, -194.
 */
export const Cells = () => (
  <node x={960} y={455} width={1120} height={740}>
    {Array.from({ length: CELLS }, (_, i) => (
      <Item x={(i % 16) * 66 - 500} y={Math.floor(i / 16) * 66 - 260} size={60} />
    ))}
  </node>
);

/**
 * Each child of the root is one actor, as the bench moves them by index up to `ACTORS`.
 */
export const Actors = () => (
  <node>
    {Array.from({ length: ACTORS }, (_, i) => (
      <node name="actor">
        {LAYERS.map((frame, k) => (
          <node y={k * 10}>
            <Sprite frame={`common/${frame}`} autoSize={true} />
          </node>
        ))}
        <node name="plate" y={70}>
          <Label string={`侠客${i}`} fontSize={16} outline={outline} />
        </node>
      </node>
    ))}
  </node>
);

/** All that runs around the player in every frame. */
export const Around = () => (
  <node>
    <ViewResize />
    <SceneClock />
    <PoolManager />
    <MouseComp />
    <World />
  </node>
);
