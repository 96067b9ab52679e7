/*
 * Draws the small map of the player's current map with signs for people, passages, bosses, team
 * mates and the way ahead, and turns a tap on it into an automatic walk. Opening it only starts
 * the loading of the picture; the frame update waits until the picture and the map's cells are
 * both there, lays out the signs once, and then follows the player every third frame. Replies
 * about banners, living bosses and the team redraw or recolour their own signs. Each sign is a
 * copied template kept by kind, so one kind can be cleared alone, and its cell is remembered as
 * the goal of a tap.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { AUTOMOVE_TYPE, CELL_STEPS, OwnedMonster } from '../data/const/ThingConst';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { GameUtils } from '../data/GameUtils';
import { mapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { clone, Label, Node, type Point, type PointerInput, Sprite, type SpriteFrame } from '../engine';
import { EventType } from '../kit/EventType';
import { MyUtils } from '../kit/MyUtils';
import { rooms } from '../kit/rooms';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { AStarPath } from '../world/map/AStarPath';
import { MapBgLayer } from '../world/map/MapBgLayer';
import { ThingManager } from '../world/things/ThingManager';
import { AIManager } from './AIManager';
import { MapManager } from './MapManager';
import { arrangeNames, hasSign, LABEL, nameOf } from './mapNames';
import { PlayerControl } from './PlayerControl';

/** People to whom the buttons fly. */
const HEALER = '1001004';
const RECYCLER = '1001003';
/** On this map all others are couriers to where the way opens later. */
const TERRITORIES = { mapId: '6081', steward: 'N401001' };
/** Some ways between maps are no passages. */
const HIDDEN_PASSAGE = 12;
/** The war for banners, and a map whose bosses stay on it in grey while they are dead. */
const BANNER_MAP = '6091';
/**
 * The subType of rows whose name carries the owner's, built by #nameBanner.
 */
const BANNER = 99_201;
const GREY_MAP = '6011';

/** Points around a sign within which a tap means what stands there. */
const FINGER = 20;
/**
 * RED is for ordinary monsters and foreign banners, BLUE for banners of the player's own guild,
 * WHITE for neutral names, ALIVE and DEAD for bosses of the map's own list.
 */
const [RED, BLUE, WHITE, ALIVE, DEAD] = ['#FF0000', '#00b0ff', '#ffffff', '#FF7E00', '#a9a9a9'] as const;
const GREEN = '#00ff00';

type Spots = 'people' | 'passages' | 'bosses' | 'team' | 'path';
/**
 * A table without data counts as empty, so the loops over it simply do nothing.
 */
const rowsOf = <T extends DataFileName>(table: T) => ConfigManager.getAllData(table) ?? [];

/** The whole map on which the player is. A tap on it walks there, one on a sign or a name to what it stands for. */
export class MapDlg extends BaseDialog {
  readonly #ui = this.refs({
    txtMapName: Label,
    scroll: Node,
    imgMap: Sprite,
    imgPlayer: Node,
    imgTeam: Node,
    imgRoad: Node,
    imgNpc: Node,
    imgChunsong: Node,
    bossNode: Node,
    chunsongNode: Node,
    pointNode: Node,
  });
  /** Copies of the templates, by what they show. */
  readonly #marks: Record<Spots, Node[]> = { people: [], passages: [], bosses: [], team: [], path: [] };
  /** Where on the map each of them is. */
  readonly #cells = new WeakMap<Node, Point>();
  /**
   * Set by each new sign except path dots; the next update then arranges all names once, however
   * many signs came in between.
   */
  #isCrowded = false;
  /** The picture that has come, until the cells have, too: they tell where things stand on it. */
  #picture: SpriteFrame | null = null;
  /** By the id under which the list of bosses knows them. */
  readonly #bosses = new Map<string, Node>();
  /** Who owns which banner. */
  #banners: ReadonlyMap<string, { readonly strValue: string; readonly strValue2: string }> = new Map();
  #frames = 0;
  /**
   * The way last drawn, as text. An empty one differs from every real way, so it forces a redraw.
   */
  #path = '';

  override onLoad(): void {
    super.onLoad();
    const { imgMap, imgPlayer } = this.#ui;
    imgMap.node.on('touchend', this.#onTap, this);
    // The player's sign also serves as the mark that the map is laid out: taps, team replies,
    // banner replies and #follow's regular calls all wait until it is active.
    imgPlayer.active = false;
    this.hear(EventType.MAP_WILL_CHANGE, (mapId, lastMapId) => {
      if (mapId !== lastMapId) this.onClickCloseBtn();
    });
    this.hearReply(MsgId.S2C_128, ({ list }) => this.#showTeam(list));
  }

  /**
   * The callback only stores the picture, because signs can't be placed before the numbers of
   * columns and rows are known; update draws it when they are.
   */
  override refresh(): void {
    const { resId, id } = MapManager.getInstance().mapCurCfg ?? { resId: '', id: '' };
    // A map with a resId uses the picture of that name, so maps may share one; otherwise its own
    // id names the picture.
    this.loadRemoteImg(DownLoadUtils.getSmallMapUrl(resId || id), this.#ui.imgMap, (_path, frame) => {
      this.#picture = frame;
    });
    if (this.#mapId !== BANNER_MAP) return;
    this.ask(MsgId.C2S_2134, null, ({ list }) => {
      // Keyed by strValue3, since #nameBanner looks owners up by the id of the banner's row.
      this.#banners = new Map(list.map((banner) => [banner.strValue3, banner]));
      // When the map is not laid out yet, storing the owners is enough: #showMap draws the
      // monsters later and finds them.
      if (this.#ui.imgPlayer.active) this.#showMonsters();
    });
  }

  get #mapId(): string {
    return GlobalData.playerData.curMapId;
  }

  /** As large as its place allows. */
  #showMap({ width, height }: SpriteFrame): void {
    const { scroll, imgMap, imgPlayer } = this.#ui;
    // The smaller ratio keeps the proportions and lets both sides fit: a picture of 1000 by 500 in
    // a place of 500 by 400 gets min(0.5, 0.8) = 0.5 and becomes 500 by 250.
    const scale = Math.min(scroll.width / width, scroll.height / height);
    // Must come before any sign is placed, because #placeOf measures by this size.
    imgMap.node.setSize(width * scale, height * scale);
    imgPlayer.active = true;
    this.#showPeople();
    this.#showPassages();
    this.#showMonsters();
    this.#path = '';
    this.#follow();
  }

  // ---- signs on the map ----

  #placeOf({ x, y }: Point): Point {
    // The picture's middle is 0,0 and y grows upwards while rows count downwards. The added half
    // aims at the centre of the cell: with 100 columns on a width of 500, column 0 lies at (0.005
    // - 0.5) * 500 = -247.5.
    const { width, height } = this.#ui.imgMap.node;
    const map = MapBgLayer.instance!;
    return {
      x: ((x + 0.5) / map.getCellCols() - 0.5) * width,
      y: (0.5 - (y + 0.5) / map.getCellRows()) * height,
    };
  }

  /**
   * `above` lifts only the drawing; the remembered cell stays the one given, so a tap on a raised
   * label still leads to the right cell.
   */
  #mark(kind: Spots, template: Node, cell: Point, above = 0): Node {
    const node = clone(template);
    node.parent = this.#ui.imgMap.node;
    const { x, y } = this.#placeOf(cell);
    node.setPosition(x, y + above);
    node.active = true;
    this.#marks[kind].push(node);
    this.#cells.set(node, cell);
    this.#isCrowded ||= kind !== 'path';
    return node;
  }

  /**
   * The order matters for taps, since #onTap takes the first match: people come before passages,
   * bosses and team mates. Path dots are left out, so they neither catch taps nor push names
   * aside.
   */
  #named(): Node[] {
    return (['people', 'passages', 'bosses', 'team'] as const).flatMap((kind) => this.#marks[kind]);
  }

  #clear(kind: Spots): void {
    // splice(0) empties the list while handing out its nodes, so no destroyed node stays in it.
    // The cells need no cleaning, as a WeakMap lets go of its keys by itself.
    for (const node of this.#marks[kind].splice(0)) node.destroy();
  }

  /**
   * The label is a sign of its own with the same cell, so a tap on the name leads to the same
   * place as one on the picture below it.
   */
  #label(kind: Spots, cell: Point, text: string, colour = WHITE as string): void {
    const label = this.#mark(kind, this.#ui.chunsongNode, cell, LABEL).getChild('txt_chuansong', Label)!;
    label.string = text;
    label.color = colour;
  }

  #showPeople(): void {
    this.#clear('people');
    for (const npc of rowsOf(DataFileName.Npc)) {
      if (npc.mapId !== this.#mapId || npc.showNameOnMap !== 1) continue;
      const isCourier = npc.mapId === TERRITORIES.mapId && npc.id !== TERRITORIES.steward;
      // Couriers get neither sign nor name until getBiqiShow() says so; the steward is exempt.
      if (isCourier && !rooms.sieges.getBiqiShow()) continue;
      const cell = { x: npc.initX, y: npc.initY };
      this.#mark('people', isCourier ? this.#ui.imgChunsong : this.#ui.imgNpc, cell);
      this.#label('people', cell, npc.mapDisplay);
    }
  }

  #showPassages(): void {
    this.#clear('passages');
    for (const { mapId, type, currX: x, currY: y, targetId } of rowsOf(DataFileName.MapTransferData)) {
      if (mapId !== this.#mapId || type === HIDDEN_PASSAGE) continue;
      this.#label('passages', { x, y }, mapRow(targetId)?.name ?? '');
    }
  }

  #showMonsters(): void {
    this.#clear('bosses');
    // Its nodes have just been destroyed; without this #showBosses would find them by id and write
    // on dead nodes.
    this.#bosses.clear();
    const kinds = [...rowsOf(DataFileName.MonsterData), ...rowsOf(DataFileName.CollectData)];
    for (const row of kinds) {
      if (row.mapId !== this.#mapId) continue;
      const altar = row.subType === OwnedMonster.altar ? rooms.sieges.getJitanOwner(row.id) : null;
      // Only an explicit false hides the row; everything that is no altar has null here and goes
      // on.
      if (altar?.isShow === false) continue;
      for (const [i, [x, y]] of (row.mapPoints ?? []).entries()) {
        const mark = this.#showMonster(row, { x: Number(x), y: Number(y) });
        if (altar) this.#name(mark, altar.owner ? `${row.name}(${altar.owner})` : row.name, altar.color);
        else
          this.#name(mark, ...(row.subType === BANNER ? this.#nameBanner(row) : ([row.name, RED] as const)));
        // The id at the same index as the point comes first, the row's own id second. With two
        // points and referId ['a'], the marks are filed under 'a' and under row.id.
        this.#bosses.set(row.referId?.[i] ?? row.id, mark);
      }
    }
    const listed = rowsOf(DataFileName.MapMiniData).filter(({ mapId }) => mapId === this.#mapId);
    // Drawn at once with everybody alive; the server's answer, if one is needed, only corrects the
    // colours.
    this.#showBosses(listed, null);
    // The server is asked only when at least one row of the list wants its dead shown in grey.
    if (!listed.some(({ bossNameGray }) => bossNameGray === 1)) return;
    this.ask(MsgId.C2S_182, { strValue: this.#mapId }, ({ list }) => {
      if (list.length) this.#showBosses(listed, list);
    });
  }

  #showMonster({ mapPointsicon }: { mapPointsicon: string }, cell: Point): Node {
    const mark = this.#mark('bosses', this.#ui.bossNode, cell);
    if (mapPointsicon) mark.getChild('icon_boss', Sprite)!.frame = mapPointsicon;
    return mark;
  }

  #name(mark: Node, text: string, colour: string): void {
    const label = mark.getChild('txt_bossname', Label)!;
    label.string = text;
    label.color = colour;
  }

  #nameBanner({ id, name }: { id: string; name: string }): readonly [text: string, colour: string] {
    const owner = this.#banners.get(id);
    const own = GlobalData.playerData.getNetString(NET_ATT.net_guild_id);
    // Without an owner the plain name stays white. With one, the name is white for a player
    // without a guild, blue when both guilds are the same, and red otherwise.
    if (!owner?.strValue) return [name, WHITE];
    return [`${name}(${owner.strValue2})`, !own ? WHITE : owner.strValue === own ? BLUE : RED];
  }

  /** Bosses of the map's own list; `living` are the ids of those that are alive, when the server tells it. */
  #showBosses(listed: readonly RowOf<'MapMiniData'>[], living: readonly string[] | null): void {
    for (const { id, monsterId, pos, refreshmonsterId } of listed) {
      const row =
        ConfigManager.getData(DataFileName.MonsterData, monsterId) ??
        ConfigManager.getData(DataFileName.CollectData, monsterId);
      if (!row) continue;
      const isAlive = !living || living.includes(refreshmonsterId);
      for (const [x = 0, y = 0] of pos ?? []) {
        // A mark already filed under this id is renamed and recoloured instead of drawn twice,
        // which also lets the second call with the living reuse the marks of the first.
        const mark = this.#bosses.get(id) ?? this.#showMonster(row, { x, y });
        this.#bosses.set(id, mark);
        this.#name(mark, row.name, isAlive ? ALIVE : DEAD);
        // Called for the living too, so that a mark which was grey gets its colours back.
        if (this.#mapId === GREY_MAP) MyUtils.setAllGray(mark, !isAlive);
      }
    }
  }

  /** Where the others of the team are now. */
  #showTeam(list: readonly TeamMate[]): void {
    this.#clear('team');
    if (!this.#ui.imgPlayer.active) return;
    for (const { strValue: id, name, intValue: x, intValue2: y } of list) {
      // The player has a sign of his own, moved by #follow.
      if (id === GlobalData.selfId) continue;
      this.#mark('team', this.#ui.imgTeam, { x, y });
      this.#label('team', { x, y }, GameUtils.getRealName(name), GREEN);
    }
  }

  // ---- the player and his way ----

  update(): void {
    if (this.#picture && MapBgLayer.instance?.isLoaded) {
      this.#showMap(this.#picture);
      // Forgotten after use, so each loaded picture is laid out once and not in every frame.
      this.#picture = null;
    }
    if (this.#isCrowded) {
      this.#isCrowded = false;
      arrangeNames(this.#named(), this.#ui.imgMap.node);
    }
    if (this.#frames++ % 3 === 0 && this.#ui.imgPlayer.active) this.#follow();
  }

  #follow(): void {
    const own = ThingManager.instance.playerThing;
    const map = MapBgLayer.instance;
    if (!own || !map) return;
    const { txtMapName, imgPlayer } = this.#ui;
    const cell = own.getLogicPos();
    const { x, y } = this.#placeOf(cell);
    txtMapName.string = `${MapManager.getInstance().mapCurCfg?.name ?? ''}(${cell.x},${cell.y})`;
    imgPlayer.setPosition(x, y);
    // A direction is an eighth of a turn: dir 2 gives an angle of -90.
    imgPlayer.angle = -45 * own.dir;

    // Turned round so that the steps run from the player to the goal, as #showPath adds them up
    // from his cell.
    const steps = AStarPath.instance.getStepList().reverse();
    // At 10,20 with the steps 2, 2 and 3 this is "10,20,223". The dots are rebuilt only when the
    // text changes, that is when he has moved or has a new way.
    const path = `${cell.x},${cell.y},${steps.join('')}`;
    if (path === this.#path) return;
    this.#path = path;
    this.#showPath(cell, steps);
  }

  /** Every second step has a dot, and the goal its cell. */
  #showPath(from: Point, steps: readonly number[]): void {
    this.#clear('path');
    let { x, y } = from;
    for (const [i, dir] of steps.entries()) {
      const [dx, dy] = CELL_STEPS[dir]!;
      x += dx;
      y += dy;
      // Counted from the goal, so the dots keep their cells while the player walks towards it.
      // Five steps leave 4, 3, 2, 1, 0, which puts dots on the second, fourth and fifth.
      const left = steps.length - 1 - i;
      if (left % 2 === 1 || left === 0) this.#mark('path', this.#ui.imgRoad, { x, y });
    }
    if (steps.length) {
      const goal = this.#mark('path', this.#ui.pointNode, { x, y }, 20);
      goal.getChild('txt_point', Label)!.string = `(${x},${y})`;
    }
    // Last among the siblings, so that the dots just added do not cover him.
    this.#ui.imgPlayer.setSiblingIndex(Number.POSITIVE_INFINITY);
  }

  #onTap({ uiPos }: PointerInput): void {
    const { node } = this.#ui.imgMap;
    const map = MapBgLayer.instance;
    if (!map || !this.#ui.imgPlayer.active) return;
    const { x, y } = node.toLocal(uiPos);
    const marks = this.#named();
    // Names are tried before signs, because a name may have been moved near a foreign sign, and
    // hitting its text is the clearer wish.
    const meant =
      marks.find((mark) => nameOf(mark)?.containsUi(uiPos)) ??
      marks.find((mark) => hasSign(mark) && Math.hypot(mark.x - x, mark.y - y) < FINGER);
    // The reverse of #placeOf: with a width of 500 and 100 columns, x = -247.5 gives 0.005 * 100 =
    // 0.5, rounded down to column 0.
    const cell = {
      x: Math.floor((x / node.width + 0.5) * map.getCellCols()),
      y: Math.floor((0.5 - y / node.height) * map.getCellRows()),
    };
    this.startAutoMove2Pos((meant && this.#cells.get(meant)) ?? cell);
  }

  startAutoMove2Pos({ x, y }: Point): void {
    PlayerControl.startAutoMoveToMap(this.#mapId, x, y, AUTOMOVE_TYPE.move_to_pos);
  }

  onHealer(): void {
    MapManager.getInstance().fly2Npc(HEALER);
  }
  onRecycler(): void {
    MapManager.getInstance().fly2Npc(RECYCLER);
  }
  onRandom(): void {
    AIManager.transferByRandom();
  }
  onHome(): void {
    AIManager.transfer2Home();
  }
}

/**
 * intValue and intValue2 are the column and row of the mate's cell; strValue is the id, compared
 * with the player's own.
 */
interface TeamMate {
  readonly strValue: string;
  readonly name: string;
  readonly intValue: number;
  readonly intValue2: number;
}
