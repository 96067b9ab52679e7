/*
 * Shows a small map with a tag for the player and dots for others, sliding the picture behind a
 * fixed window. #enter sets the cell size, the picture and the dots of the current map; from then
 * on update follows the player, and events add, move and remove dots. Every position goes through
 * #put or the size in #cell, so #cell has to be right before anything is placed. When the map is
 * about to change, #leave takes the dots away and keeps them in #spare for the next one.
 */
import type { Actor } from '../data/attr/Actor';
import { NET_ATT } from '../data/attr/NetAtt';
import type { RowOf } from '../data/config/rows';
import { ThingType } from '../data/const/ThingConst';
import { DialogName } from '../data/DialogName';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { getMapNameNoPre } from '../data/GameUtils.names';
import { clone, Label, type Node, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { MapManager } from '../play/MapManager';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { MapBgLayer } from '../world/map/MapBgLayer';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';

const { THING_USER, THING_MONSTER } = ThingType;
/** Points of a cell in the picture: as wide as it is high on the map. */
const CELL = { width: 5.6, height: 3.84 };

/** The surroundings from above: the picture moves, and the player stays in the middle until its edge is reached. */
export class MainMiniMap extends BaseView {
  /** Of other players and of monsters, by id. */
  readonly dots = new Map<string, Node>();
  /**
   * Hidden dots that are still children of the picture; they are used again before a new one is
   * cloned.
   */
  readonly #spare: Node[] = [];
  readonly #ui = this.refs({ status: Label, pos: Label, mapName: Label, map: Sprite, mapTag: Sprite });
  /**
   * Names the picture that was last asked for, or is empty after it was dropped, so that maps
   * sharing a picture do not load it twice.
   */
  #resId = '';
  /**
   * Points per cell at the present scale. A width of 0 means that no map has been entered, and
   * update waits.
   */
  #cell = { width: 0, height: 0 };
  #at = '';

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.MAP_WILL_CHANGE, this.#leave);
    this.hear(EventType.MAP_ENTER, this.#enter);
    this.hear(EventType.AREA_CHANGE, this.#drawArea);
    this.hear(EventType.THING_PLAYER_ADD, this.#addAll);
    this.hear(EventType.THING_MONSTER_ADD, this.#addAll);
    this.hear(EventType.THING_MOVE_END, this.#moved);
    this.hear(EventType.THING_DEAD, (id) => {
      // Only monsters lose their dot by dying; a dead player keeps his.
      if (ThingManager.instance.getThing(id)?.type === THING_MONSTER) this.#remove(id);
    });
    // Brings back a monster's dot. For a player who still has one, #addAll does nothing.
    this.hear(EventType.THING_RELIVE, (id) => this.#addAll([id]));
    this.hear(EventType.THING_REMOVE, this.#remove);
    // A map may already stand when this view loads; if not, #enter returns early and MAP_ENTER
    // calls it again.
    this.#enter();
    // #drawArea expects whether the area is dangerous, hence the negation.
    this.#drawArea(!MapManager.getInstance().areaIsSafe);
  }

  override update(): void {
    const player = ThingManager.instance.playerThing;
    if (!player || !this.#cell.width) return;
    const { logicX: x, logicY: y } = player;
    const at = `(${x},${y})`;
    // Called for each frame, but there is nothing to move until the player reaches another cell.
    if (at === this.#at) return;
    this.#at = at;
    const { pos, map, mapTag } = this.#ui;
    pos.string = at;
    this.#put(mapTag.node, x, y);
    const { node } = map;
    const view = node.parent!;
    // With cells 5.6 wide, a view of 200 and a picture of 1120, x 100 gives 560 - 100 = 460 and
    // the player is in the middle. At x 10 it gives -44, which becomes 0: the picture stops at its
    // edge and the tag leaves the middle.
    const left = within(x * this.#cell.width - view.width / 2, node.width - view.width);
    const top = within(y * this.#cell.height - view.height / 2, node.height - view.height);
    // Puts the picture's upper left corner on that of the window, then shifts it left and up.
    node.setPosition(-view.width / 2 - left, view.height / 2 + top);
  }

  // ---- the map ----

  #leave(): void {
    for (const id of [...this.dots.keys()]) this.#remove(id);
    // If the map's row names the picture already shown, it stays, and #resId with it, so that
    // #enter does not load it again.
    if (this.#resOf(MapManager.getInstance().mapCurCfg) === this.#resId) return;
    this.#resId = '';
    // The old picture shows other places, and goes with all else of its map.
    this.loadTextureEnd('', null, this.#ui.map, null);
  }

  #resOf(row: RowOf<'MapData'> | null): string {
    // A resId of 0 or an empty one falls back to the id. Without a row this is 'undefined', which
    // differs from the empty #resId.
    return String(row?.resId || row?.id);
  }

  #enter(): void {
    const { mapCurCfg: row } = MapManager.getInstance();
    const grid = MapBgLayer.instance;
    this.#ui.mapName.string = getMapNameNoPre(row?.name);
    const [columns, rows] = [grid?.getCellCols() ?? 0, grid?.getCellRows() ?? 0];
    if (!row || !columns || !rows) return;
    const { map } = this.#ui;
    const view = map.node.parent!;
    // A small map fills the window all the same.
    const scale = Math.max(1, view.width / (columns * CELL.width), view.height / (rows * CELL.height));
    // 20 columns of 5.6 are 112 points; a view 168 wide needs a scale of 1.5, so cells become 8.4
    // by 5.76. One scale for both directions keeps their proportions.
    this.#cell = { width: CELL.width * scale, height: CELL.height * scale };
    map.node.setSize(columns * this.#cell.width, rows * this.#cell.height);
    // The player may stand on the same cell numbers as before, and update would then skip the new
    // map.
    this.#at = '';
    // Who came before the map stands where the last one had his cell.
    for (const id of [...this.dots.keys()]) this.#remove(id);
    const resId = this.#resOf(row);
    if (resId !== this.#resId) {
      this.#resId = resId;
      this.loadRemoteImg(DownLoadUtils.getSmallMapUrl(resId), map);
    }
    this.#addAll(ThingManager.instance.mThingArr.map(({ id }) => id));
  }

  #drawArea(isDangerous: boolean): void {
    const { status } = this.#ui;
    status.string = isDangerous ? '危险区' : '安全区';
    status.color = isDangerous ? '#FF0000' : '#00FF00';
  }

  // ---- who is there ----

  #addAll(ids: readonly string[]): void {
    for (const id of ids) {
      const thing = ThingManager.instance.getThing(id);
      // Ids that have a dot are passed over, so a thing reported twice gets just one.
      if (!thing || this.dots.has(id)) continue;
      if (thing.type !== THING_USER && (thing.type !== THING_MONSTER || thing.isDead())) continue;
      const dot = this.#spare.pop() ?? this.#newDot();
      // Set each time, because a spare dot still has the colour of its last owner.
      dot.getComponent(Sprite)!.color =
        thing.type === THING_MONSTER && !id.includes('@') ? '#FF0000' : '#FFFFFF';
      dot.active = true;
      this.dots.set(id, dot);
      this.#put(dot, thing.getData().getNumber(NET_ATT.net_x), thing.getData().getNumber(NET_ATT.net_y));
    }
  }

  #newDot(): Node {
    const { map, mapTag } = this.#ui;
    // The picture holds a child 'dot' as the pattern. Copies hang in the picture too and so move
    // along with it.
    const dot = clone(map.node.getChild('dot')!);
    dot.parent = map.node;
    // Moved to the end again, so that the tag is painted over the new dot.
    mapTag.node.setSiblingIndex(Number.POSITIVE_INFINITY);
    return dot;
  }

  #moved(id: string, thing: Actor): void {
    const dot = this.dots.get(id);
    const { logicX, logicY } = thing as ThingBase;
    if (dot) this.#put(dot, logicX, logicY);
  }

  #remove(id: string): void {
    const dot = this.dots.get(id);
    // A monster that dies and is then removed comes here twice; the second time there is nothing
    // left to do.
    if (!dot) return;
    dot.active = false;
    this.dots.delete(id);
    this.#spare.push(dot);
  }

  /** The picture's origin is its upper left corner. */
  #put(node: Node, x: number, y: number): void {
    // Cells count downwards while y grows upwards: cell (10, 5) at 5.6 by 3.84 lies at (56,
    // -19.2).
    node.setPosition(x * this.#cell.width, -y * this.#cell.height);
  }

  openMap(): void {
    LayerManager.instance.showOrHideDlg(DialogName.MapDlg);
  }
}

/**
 * Keeps the offset from 0 to most; if most is negative the result is 0.
 */
const within = (offset: number, most: number) => Math.max(0, Math.min(offset, most));
