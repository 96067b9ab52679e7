import { isEquipment, itemIcon, itemRow } from '../data/itemRows';
import { GlobalConfig } from '../data/player/GlobalConfig';
import {
  DOUBLE_CLICK,
  instantiate,
  Label,
  Node,
  type Point,
  type PointerInput,
  type Prefab,
  Sprite,
  stopTweens,
  tween,
} from '../engine';
import { formatNum2 } from '../kit/numbers';
import { rooms } from '../kit/rooms';
import { thingOf } from '../kit/thingOf';
import { PlatformManager } from '../platform/PlatformManager';
import { ListItem } from './ListItem';
import { TipsComp } from './tips/TipsComp';
import { TIPS_TYPE } from './tips/tipsTypes';
import { UIEffectComp } from './UIEffectComp';

/** An item of the player's, or only what it is and how many; without `isBinded` a "_" before its id then means free. */
export interface CellItem {
  readonly id: string;
  readonly count: number;
  readonly realId?: string;
  readonly isBinded?: number;
}

const startOptions = {
  width: 0,
  height: 0,
  /** Null: as large as in the layout. */
  scale: null as number | null,
  showBG: true,
  /** Has a tooltip. */
  isAuto: true,
  showBinded: true,
  showCount: true,
  /** Also for a single one. */
  forceShowCount: false,
  /** Waits after a tap whether a second one follows. */
  doubleAble: true,
  /** The red point for what should be used. */
  showPoint: false,
};
export type CellOptions = Partial<typeof startOptions>;

export type RareParts = Readonly<
  Record<'iconRight' | 'txtRight' | 'iconBetter' | 'selectBg' | 'redPoint', Prefab>
>;

type TapFn = (event: PointerInput) => void;

/** The cell for which effects are drawn. */
const USUAL = 64;
/** Points that a tap may move: a finger until a list scrolls, the mouse until it drags. */
const still = () => (PlatformManager.isMobileGame ? 10 : 5);
/** What stands in the corner as text, such as "5z"; anything else is a picture. */
const CORNER_TEXT = /^\d+[zjpg]|@/;
/** The letters of such a text stand for words. */
const WORDS: Readonly<Record<string, string>> = { z: '转', j: '阶', p: '品', g: '级' };
export const cornerText = (text: string): string => text.replace(/(?<=\d)[zjpg]$/, (sign) => WORDS[sign]!);

/** An item as players know it, in every window. */
export class ItemCell extends ListItem<CellItem> {
  static override type = 'ItemCell';

  option = { ...startOptions };
  /** Made when they are first needed: a bag has many cells. */
  rare: RareParts | null = null;
  readonly #ui = this.refs({
    bg: Sprite,
    icon: Sprite,
    txtNum: Label,
    iconBinded: Node,
  });
  #click: TapFn | null = null;
  #double: TapFn | null = null;
  /** What the taps are meant for. */
  #thing: unknown = null;
  #taps = 0;
  #pressedAt: Readonly<Point> = { x: 0, y: 0 };
  #effects: readonly UIEffectComp[] = [];
  #isDescribed = false;

  get tipsCom(): TipsComp {
    return this.node.getComponent(TipsComp) ?? this.node.addComponent(TipsComp);
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touchstart', (event: PointerInput) => {
      this.#pressedAt = event.uiPos;
    });
    this.node.on('touchend', this.#tap, this);
  }

  override updateByDataSource(): void {
    const data = this.dataSource;
    this._dataSource = null;
    this.init(data);
  }

  /** The very object that is shown already changes nothing; for another record of the same thing effects and taps go on. */
  override init(data: CellItem | null, options: CellOptions = {}): void {
    // Undefined while its list draws it anew.
    if (data === this._dataSource) return;
    this.#clear();
    this._dataSource = data;
    const thing = thingOf(data);
    if (thing !== this.#thing) this.#forgetTaps();
    this.#thing = thing;
    if (data) this.#show(data.id);
    else this.#play();
    this.setOption(options);
    this.refreshItemCount();
    this.#describe();
  }

  /** Whoever reads about it reads on. */
  #describe(): void {
    const isDescribed = !!this.dataSource && this.option.isAuto;
    if (isDescribed) this.tipsCom.setData(this.dataSource, TIPS_TYPE.ITEM_TIPS);
    else if (this.#isDescribed) this.tipsCom.unRegisterTips();
    this.#isDescribed = isDescribed;
  }

  #show(id: string): void {
    const row = itemRow(id);
    const { bg, icon } = this.#ui;
    bg.frame = `common/cell-${row?.quality ?? 0}`;
    const effect = Number(row?.iconEffect);
    if (!(effect > 0)) this.setIcon(itemIcon(id));
    icon.node.active = !(effect > 0);
    this.#play(effect, row && 'borderEffect' in row ? Number(row.borderEffect) : 0);
    if (!row) return;
    const count = 'iconCount' in row ? row.iconCount : null;
    if (count) this.setTxtRight(String(count));
    else if (row.iconRight) {
      if (CORNER_TEXT.test(row.iconRight)) this.setTxtRight(row.iconRight);
      else this.setRightTop(row.iconRight);
    } else if (isEquipment(id) && Number(row.needZSLv) > 0) this.setTxtRight(`${row.needZSLv}z`);
  }

  /** Those that play already go on. */
  #play(...effects: readonly number[]): void {
    const ids = effects.filter((id) => id > 0);
    if (String(ids) !== String(this.#effects.map(({ effectId }) => effectId))) {
      for (const effect of this.#effects) effect.node.destroy();
      this.#effects = ids.map((id) => {
        const effect = UIEffectComp.create(this.node);
        effect.node.setSiblingIndex(this.#ui.icon.node.siblingIndex + 1);
        effect.play(id, 0, -1);
        return effect;
      });
    }
    for (const { node } of this.#effects) node.scale = this.node.width / USUAL;
  }

  setOption(options: CellOptions): void {
    Object.assign(this.option, options);
    const { width, height, scale, showBG, showBinded, showPoint } = this.option;
    const { bg, iconBinded } = this.#ui;
    if (scale !== null) this.node.scale = scale;
    if (width > 0 && height > 0) this.node.setSize(width, height);
    bg.node.active = showBG;
    const data = this.dataSource;
    const isBound = !!(data?.isBinded ?? (data && !data.realId && !data.id.includes('_')));
    iconBinded.active = showBinded && isBound;
    this.showRedPoint(showPoint);
  }

  registerHandler(click: TapFn | null, double: TapFn | null = null): void {
    this.#click = click;
    this.#double = double;
  }

  refreshItemCount(): void {
    const { showCount, forceShowCount } = this.option;
    const count = this.dataSource?.count ?? 0;
    const { txtNum } = this.#ui;
    txtNum.string = formatNum2(count);
    txtNum.node.active = forceShowCount || (showCount && count > 1);
  }

  /** Any text in the place of the count. */
  setCount(text: string | number, color = ''): void {
    const { txtNum } = this.#ui;
    txtNum.string = text;
    if (color) txtNum.color = color;
    txtNum.node.active = true;
  }

  showBg(on: boolean): void {
    this.#ui.bg.node.active = on;
  }
  setGrey(on: boolean): void {
    this.#ui.icon.grey = on;
    this.#ui.bg.grey = on;
  }
  setSelected(on: boolean): void {
    this.#switch('selectBg', on);
  }
  override updateBySeleected(): void {
    this.setSelected(this._selected);
  }

  /** Unless it is forced, only what should be used now has one. */
  showRedPoint(on: boolean, force = false): void {
    const id = this.dataSource?.id;
    const shown = on && (force || (!!id && !isEquipment(id) && rooms.items.isShowRed(id)));
    const redPoint = this.#switch('redPoint', shown);
    if (redPoint) stopTweens({ target: redPoint });
    if (!redPoint || !shown) return;
    redPoint.opacity = 255;
    tween(redPoint, this.node)
      .to(0.8, { opacity: 50 }, 'sineOut')
      .to(0.8, { opacity: 255 }, 'sineIn')
      .forever()
      .start();
  }
  refreshRedPoint(): void {
    this.showRedPoint(this.option.showPoint);
  }

  /** An arrow on equipment that is better than what is worn, red while the player may not wear it. */
  showBetterIcon(on: boolean): boolean {
    const data = this.dataSource;
    const better = on && data && isEquipment(data.id) && rooms.items.testBetterWearEquip(data);
    const icon = this.#switch('iconBetter', !!better)?.getComponent(Sprite);
    if (better) icon!.frame = `common/pub_isbetter${better[0] ? '' : '_red'}`;
    return !!better;
  }

  setIcon(path: string): void {
    const { icon } = this.#ui;
    icon.node.active = !!path;
    if (path) this.loadRemoteImg(path, icon);
  }
  setTxtRight(text: string): void {
    const txtRight = this.#switch('txtRight', !!text)?.getComponent(Label);
    if (txtRight) txtRight.string = cornerText(text);
  }
  setRightTop(frame: string): void {
    const iconRight = this.#switch('iconRight', !!frame)?.getComponent(Sprite);
    if (iconRight) iconRight.frame = frame && `common/${frame}`;
  }

  /** Null for a part that the cell has never had. */
  #switch(name: keyof RareParts, on: boolean): Node | null {
    let part = this.node.getChild(name);
    if (!part && on) {
      part = instantiate(this.rare![name]);
      part.parent = this.node;
      // Below the count; around it lies the frame of the chosen one, and the point on top of everything.
      const count = this.#ui.txtNum.node.siblingIndex;
      if (name !== 'redPoint') part.setSiblingIndex(name === 'selectBg' ? count + 1 : count);
    }
    if (part) part.active = on;
    return part;
  }

  /** An empty cell; its options stay. */
  reset(): void {
    this.#clear();
    this.#forgetTaps();
    this.#play();
    this.#describe();
  }
  #clear(): void {
    const { bg, icon, txtNum, iconBinded } = this.#ui;
    this._dataSource = null;
    this.loadTextureEnd('', null, icon, null);
    bg.frame = 'common/cell';
    this.showRedPoint(false);
    this.setGrey(false);
    for (const part of ['iconRight', 'txtRight', 'iconBetter', 'selectBg'] as const)
      this.#switch(part, false);
    txtNum.node.active = false;
    iconBinded.active = false;
  }

  /** Back in the pool it keeps nothing. */
  unuse(): void {
    this.reset();
    this.registerHandler(null);
    this.option = { ...startOptions };
  }

  #forgetTaps(): void {
    stopTweens({ target: this });
    this.#taps = 0;
  }
  #tap(event: PointerInput): void {
    const { x, y } = this.#pressedAt;
    if (Math.hypot(event.uiPos.x - x, event.uiPos.y - y) >= still()) return;
    // Ctrl counts at the tap: the player may let it go before a second one could come.
    if (!this.option.doubleAble || GlobalConfig.isCtrlDown) {
      this.#click?.(event);
      return;
    }
    if (++this.#taps > 1) return;
    tween(this, this.node)
      .delay(DOUBLE_CLICK / 1000)
      .call(() => {
        const fn = this.#taps > 1 ? this.#double : this.#click;
        this.#taps = 0;
        fn?.(event);
      })
      .start();
  }
}
