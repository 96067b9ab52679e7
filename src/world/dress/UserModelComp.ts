import { NET_ATT } from '../../data/attr/NetAtt';
import { NetData } from '../../data/attr/NetData';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { ActionType, DIR, ModelType } from '../../data/const/ThingConst';
import { BinManager } from '../../data/files/BinManager';
import { GameUtils } from '../../data/GameUtils';
import { GlobalData } from '../../data/player/GlobalData';
import { rowOfLevel } from '../../data/player/NetDataManager';
import { Component, Node } from '../../engine';
import type { SixTowerPlayer } from '../../net/proto/messages';
import type { EffectComponent } from '../effects/EffectComponent';
import { NamedEffects } from '../effects/NamedEffects';
import { Body } from './Body';
import { DressComponent } from './DressComponent';
import { BIG, fitting, Playing } from './UIDressComp';

/** In place of what the player wears; below 0 it is left out. */
export interface ChangedLooks {
  clothId?: number;
  weaponId?: number;
  wingId?: number;
  fabaoId?: number;
  /** Levels. With a mount level of 0 the figure stays on the mount that it has. */
  hunhuanLv?: number;
  zqHuanhuaLv?: number;
}
/** What replies tell of another player's looks. */
type PlayerLooks = Omit<SixTowerPlayer, 'titleId' | 'name'>;
type HowToPlay = [action?: ActionType, dir?: DIR, loopFrame?: number];

/** Wings and artifacts have a large form of their own, which floats this high above the feet. */
const LARGE_ID = 100;
const LARGE_HEIGHT = 250;
/** The artifact is smaller and lower, so that it stays on the stage. */
const LARGE_ARTIFACT = { height: 200, size: 0.68 };
/** Where the artifact of a small figure floats. */
const BESIDE_HEAD = [-90, 130] as const;
/** Some weapons have a part that lies over the large figure. */
const OVER = 8;

/** A dressed character inside a window. Its node stands on the foot point. */
export class UserModelComp extends Component {
  /** Larger than on the map, and never on a mount. */
  isBig = true;

  readonly #worn = new NetData();
  readonly #play = new Playing();
  readonly #ring = new NamedEffects();
  #figure: Node | null = null;
  #body: Body | null = null;
  #weaponOver: DressComponent | null = null;

  constructor() {
    super();
    this.node.on('destroyed', this.#dispose, this);
  }

  /** The player, as a whole or with something else on. */
  changeRes(looks: ChangedLooks | null = null, ...how: HowToPlay): void {
    const { clothId, weaponId, wingId, fabaoId, hunhuanLv, zqHuanhuaLv } = looks ?? {};
    const own = GlobalData.playerData.netData;
    const fashion = (id: NET_ATT) => GameUtils.getFashionShowId(own.getString(id));
    if (zqHuanhuaLv === undefined) {
      this.#ride(own.getNumber(NET_ATT.net_mount_down_res), own.getNumber(NET_ATT.net_mount_up_res));
    } else if (zqHuanhuaLv !== 0) this.#ride(...mountOf(zqHuanhuaLv));
    this.#wear(
      clothId || fashion(NET_ATT.net_fashion_cloth) || own.getNumber(NET_ATT.net_cloth_res),
      weaponId || fashion(NET_ATT.net_fashion_weapon) || own.getNumber(NET_ATT.net_weapon_res),
      wingId ?? own.getNumber(NET_ATT.net_wing_res),
      fabaoId ?? own.getNumber(NET_ATT.net_fabao_res),
      hunhuanLv ?? own.getNumber(NET_ATT.attr_hunhuan_lv),
    );
    this.play(...how);
  }

  /** Another player; without one the player himself. */
  showPlayer(player: PlayerLooks | null = null, ...how: HowToPlay): void {
    if (!player) {
      this.changeRes(null, ...how);
      return;
    }
    const { vocation, sex, chibangHuanhuaLv, zuoQiHuanHuaLv, hunhuanLv } = player;
    const { getFashionShowId, getClothRes, getWeaponRes } = GameUtils;
    this.#ride(...mountOf(zuoQiHuanHuaLv));
    this.#wear(
      getFashionShowId(player.usedShiZhuang, sex) || getClothRes(player.curYiFu, vocation, sex),
      getFashionShowId(player.usedWuQi, sex) || getWeaponRes(player.curWuQi, vocation, sex),
      Number(rowOfLevel(DataFileName.WingData, chibangHuanhuaLv)?.res ?? 0),
      0,
      hunhuanLv,
    );
    this.play(...how);
  }

  /** After its last frame the action goes on from `loopFrame`. */
  play(action: ActionType = ActionType.Stand, dir: DIR = DIR.DIR_DOWN, loopFrame = 0): void {
    this.#play.begin(action, dir, loopFrame);
    this.#body?.wear(this.#worn, action);
    const weapon = this.#worn.getNumber(NET_ATT.net_weapon);
    this.#weaponOver?.updateModel(Number(`${OVER}${weapon}`), ModelType.Weapon, action);
    this.update(0);
  }

  update(dt: number): void {
    const body = this.#body;
    if (!body) return;
    const { dir } = this.#play;
    if (this.#play.goOn(dt, body)) {
      const size = this.isBig ? BIG : 1;
      this.#figure!.scale = size * fitting(this.node, size * body.getModelHeight());
      body.updateFrame(this.#play.frame, this.#play.action, dir);
      this.#weaponOver?.updateFrame(this.#play.frame, dir);
    }
    body.wingEffect?.onFrame(dt, dir);
    body.fabaoEffect?.onFrame(dt, dir);
    this.#ring.onFrame(dt);
  }

  #ride(down: number, up: number): void {
    this.#worn.setValue(NET_ATT.net_mount_down, this.isBig ? 0 : down);
    this.#worn.setValue(NET_ATT.net_mount_up, this.isBig ? 0 : up);
  }

  /** A number below 0 is nothing. */
  #wear(cloth: number, weapon: number, wing: number, fabao: number, ringLevel: number): void {
    const { isBig } = this;
    const large = (id: number) => (isBig && id > 0 ? id - LARGE_ID : id);
    this.#worn.setValue(NET_ATT.net_cloth, cloth);
    this.#worn.setValue(NET_ATT.net_weapon, weapon);
    this.#worn.setValue(NET_ATT.net_wing, large(wing));
    const figure = (this.#figure ??= this.#newFigure());
    const body = (this.#body ??= new Body(figure, BinManager.getInstance().getFrameZOrder(0)));
    body.dress(this.#worn, this.#play.dir);
    body.showFabao(large(fabao), this.#play.dir);
    if (isBig) {
      this.#weaponOver ??= newOverlay(body);
      const float = (effect: EffectComponent | null, height: number, size: number) => {
        effect?.node.setPosition(0, height / BIG);
        effect?.setScale(size / BIG);
      };
      float(body.wingEffect, LARGE_HEIGHT, 1);
      float(body.fabaoEffect, LARGE_ARTIFACT.height, LARGE_ARTIFACT.size);
    } else body.fabaoEffect?.node.setPosition(...BESIDE_HEAD);
    const ring = ConfigManager.getSoulRing(ringLevel);
    if (ring?.huanHuanRes) this.#ring.add(figure, 'ring', ring.huanHuanRes, ring.zOrder);
    else this.#ring.remove('ring');
  }

  #newFigure(): Node {
    // A clone brings the old one along.
    this.node.getChild('figure')?.destroy();
    const figure = new Node('figure');
    figure.parent = this.node;
    return figure;
  }

  #dispose(): void {
    this.#body?.dispose();
    this.#weaponOver?.dispose();
    this.#ring.dispose();
  }
}

/** Over all layers, in the size of the map. */
function newOverlay(body: Body): DressComponent {
  const layer = DressComponent.create(body.node);
  layer.node.zIndex = 100;
  layer.node.scale = 1 / BIG;
  return layer;
}

function mountOf(level: number): [down: number, up: number] {
  const res = rowOfLevel(DataFileName.ZuoQiData, level)?.res;
  return [Number(res?.[0] || 0), Number(res?.[1] || 0)];
}
