/*
 * Draws the wardrobe dialog: a tab picks the kind of look, #refill lists what Wardrobe gives for
 * it, and #show draws the name, attributes, figure and buttons of the selected row. #tab and #look
 * are the shared state, and the button handlers act on whatever #look holds. Wearing only sends a
 * request through Wardrobe; the screen follows when a change event calls #refill again. LookRow
 * draws one row of the list and reads the same Wardrobe records as the buttons.
 */
import { COLOR_CONST } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label, Node, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseDialog } from '../ui/BaseDialog';
import type { PageParams } from '../ui/HubDialog';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { Tab } from '../ui/Tab';
import { TimerComp } from '../ui/TimerComp';
import { UserModelComp } from '../world/dress/UserModelComp';
import { TitleView } from '../world/head/TitleView';
import { attributeTexts } from './attributeTexts';
import { isTitle, type Look, LookKind, Wardrobe } from './Wardrobe';

const windows = () => LayerManager.instance;
/** Lines of attributes. */
const MOST = 6;
const hasTwoTitles = () => GlobalData.playerData.titleSlotCount > 1;
/**
 * The slot is 0 when the player has no record of the title, so the result can index a
 * two-character text in any case.
 */
const slotOf = ({ id }: Look) => GlobalData.playerData.getTitle(id)?.index ?? 0;

export class AttributeText extends ListItem<{ readonly text: string; readonly color: string }> {
  override updateByDataSource(): void {
    const label = this.getComponent(Label)!;
    label.string = this.dataSource!.text;
    label.color = this.dataSource!.color;
  }
}

/** The wardrobe: what the player owns to be seen in, and what he wears of it. */
export class ClothespressDlg extends BaseDialog {
  readonly #ui = this.refs({
    tabs: Tab,
    rightList: List,
    attrNode: List,
    txtName: Label,
    tips: Label,
    model: UserModelComp,
    roleTitle: TitleView,
    wearBtn: Button,
    replaceBtn: Button,
    qiangHuaBtn: Node,
    dotStrength: Node,
    specialBtnNode: Node,
    titleBtnNode: Node,
  });
  #tab: LookKind = LookKind.Shizhuang;
  /**
   * Target of the button handlers. Null while nothing is selected, and #wear then does nothing.
   */
  #look: Look | null = null;

  override onLoad(): void {
    super.onLoad();
    const { tabs, rightList } = this.#ui;
    rightList.keyOf = ({ id }: Look) => id;
    rightList.selectedCallBack = (_node, _i, _before, look: Look | null) => this.#show(look);
    tabs.bindSelectHandler((tab) => {
      this.#tab = tab as LookKind;
      this.#refill(true);
    });
    // These change the order of the rows, what is worn or the strength, so the list is built anew,
    // but without scrolling back to the top.
    for (const event of [EventType.TITLE_CHANGE, EventType.FASHION_CHANGE, EventType.YICHU_LV_CHANGE])
      this.hear(event, () => this.#refill(false));
    // Items only decide whether a next step can be paid. Redrawing the rows and the strength marks
    // is enough, and order and selection are left alone.
    this.hear(EventType.ITEM_CHANGE, () => {
      rightList.updateAll();
      this.#showStrength();
    });
  }

  /** Without a tab the last one stays. */
  override refresh(params: PageParams): void {
    const { tabs } = this.#ui;
    // The tab comes bare or inside an object. A missing one falls back to #tab, and text is
    // converted, so '2' gives 2.
    const asked = Number((typeof params === 'object' ? params?.tab : params) ?? this.#tab);
    // The test looks at the keys of the array, which here equal its values: 2 passes, while 7 or
    // NaN keeps the present tab.
    const tab = asked in [0, 1, 2] ? asked : this.#tab;
    // A changed index is refilled by the handler bound in onLoad. With the same index there is no
    // change to wait for, so the list is refilled here.
    if (tab === tabs.selectIndex) this.#refill(true);
    else tabs.selectIndex = tab;
  }

  /** The selection stays with the thing, not with its place. */
  #refill(isNew: boolean): void {
    const { rightList: list, titleBtnNode } = this.#ui;
    titleBtnNode.active = this.#tab === LookKind.Chenghao;
    list.setData(Wardrobe.looksOf(this.#tab), -1, isNew);
    if (isNew) list.scrollTo(0);
    // Falls back to the first row when the former selection is no longer in the list or there was
    // none.
    if (!list.selectedData) list.selectedId = 0;
    // Called even if the selection is the same, because an event may have changed whether the look
    // is worn or owned, and the buttons must show it.
    this.#show(list.selectedData);
  }

  /**
   * Sets #look first, since #showStrength reads the field instead of taking an argument. Null
   * empties the texts and the attribute list.
   */
  #show(look: Look | null): void {
    this.#look = look;
    const { txtName, tips, attrNode, specialBtnNode } = this.#ui;
    txtName.string = look ? Wardrobe.nameOf(look) : '';
    tips.string = look?.desc ?? '';
    attrNode.setData(look ? attributeTexts(Wardrobe.gives(look)).slice(0, MOST) : []);
    // Only clothes and weapons can have this button, and an empty skill list hides it as a missing
    // one does.
    specialBtnNode.active = !!look && !isTitle(look) && !!look.skillAttr?.length;
    this.#showFigure(look);
    this.#showButtons(look);
    this.#showStrength();
  }

  #showFigure(look: Look | null): void {
    const { model, roleTitle } = this.#ui;
    roleTitle.show(look && isTitle(look) ? look : null);
    // Titles have no model, so their id is 0; they are drawn by roleTitle instead.
    const id = look && !isTitle(look) ? GameUtils.getFashionShowId(look.id) : 0;
    // Only the part that belongs to the tab is named. On the weapons tab the result is a weaponId
    // and no clothId; the titles tab also takes this branch, with 0.
    const changed = this.#tab === LookKind.Shizhuang ? { clothId: id } : { weaponId: id };
    // What is on the others' backs and below their feet would hide it.
    model.changeRes({ ...changed, wingId: 0, fabaoId: 0, hunhuanLv: 0, zqHuanhuaLv: 0 });
  }

  /**
   * The second button is for an owned, unworn title when there are two slots. If slot 0 is filled
   * and slot 1 empty, the captions are 替换称号一 and 装备称号二. Once the title is worn, the first reads 卸
   * 下 and the second is hidden.
   */
  #showButtons(look: Look | null): void {
    const { wearBtn, replaceBtn } = this.#ui;
    const isOwned = !!look && !!Wardrobe.recordOf(look);
    const isWorn = !!look && Wardrobe.isWorn(look);
    const hasSlots = this.#tab === LookKind.Chenghao && hasTwoTitles() && !isWorn;
    wearBtn.node.active = isOwned;
    replaceBtn.node.active = isOwned && hasSlots;
    // Slots count from 0, and the index picks the numeral: 0 gives 一, 1 gives 二.
    const slotText = (slot: number) => `${Wardrobe.titleIn(slot) ? '替换' : '装备'}称号${'一二'[slot]}`;
    caption(wearBtn, isWorn ? '卸 下' : hasSlots ? slotText(0) : '装 备');
    caption(replaceBtn, slotText(1));
  }

  #showStrength(): void {
    const { qiangHuaBtn, dotStrength } = this.#ui;
    const id = this.#look?.id ?? '';
    qiangHuaBtn.active = Wardrobe.levelOf(id) > 0;
    dotStrength.active = Wardrobe.canRise(id);
  }

  onWear(): void {
    this.#wear(0, this.#ui.wearBtn);
  }
  onReplace(): void {
    if (hasTwoTitles()) this.#wear(1, this.#ui.replaceBtn);
  }
  /**
   * The slot matters for titles alone; clothes and weapons have one place each, set by their type.
   * Both requests toggle, so the same button also takes a worn look off.
   */
  #wear(slot: number, button: Button): void {
    const look = this.#look;
    if (!look) return;
    if (isTitle(look)) Wardrobe.wearTitle(look, slot, button);
    else Wardrobe.wearFashion(look, button);
  }

  onTotal(): void {
    // Both this and onSpecial open the same dialog for the selected look; viewType tells it which
    // of the two contents to show.
    windows().showOrHideDlg(DialogName.ClothespressDescDlg, { viewType: 0, datas: this.#look });
  }
  onSpecial(): void {
    windows().showOrHideDlg(DialogName.ClothespressDescDlg, { viewType: 1, datas: this.#look });
  }
  onStrengthen(): void {
    windows().showDlg(DialogName.FashionQiangHuaDlg, this.#look);
  }
  onLongmian(): void {
    windows().showOrHideDlg(DialogName.LongmianDlg);
  }
}

/**
 * The button must have a child named txt with a Label, or this throws.
 */
function caption(button: Button, text: string): void {
  button.node.getChild('txt', Label)!.string = text;
}

/** One thing of the wardrobe, and how long it is the player's. */
export class LookRow extends ListItem<Look> {
  readonly #ui = this.refs({
    img: Sprite,
    cell: ItemCell,
    name: Label,
    tag: Node,
    'tag/txt': Label,
    txtLevel: Label,
    status: TimerComp,
    redpoint: Node,
  });

  override updateByDataSource(): void {
    const look = this.dataSource!;
    const { img, cell, name, tag, txtLevel, redpoint } = this.#ui;
    // Both nodes are set each time, so a row that goes from a title to a garment does not keep the
    // old picture.
    img.node.active = isTitle(look);
    cell.node.active = !isTitle(look);
    if (isTitle(look)) this.loadRemoteImg(DownLoadUtils.getImgUrl(look.imgUrl), img);
    else
      cell.init(
        { id: look.itemid, count: 1 },
        { showBG: false, showCount: false, showBinded: false, isAuto: false },
      );
    name.string = Wardrobe.nameOf(look);
    tag.active = Wardrobe.isWorn(look);
    // Names the slot only if there are two of them: index 1 gives 称号二. With one slot, and for
    // clothes and weapons, it is 已穿.
    this.#ui['tag/txt'].string = isTitle(look) && hasTwoTitles() ? `称号${'一二'[slotOf(look)]}` : '已穿';
    const level = Wardrobe.levelOf(look.id);
    txtLevel.string = level > 0 ? `${level}级` : '';
    redpoint.active = Wardrobe.canRise(look.id);
    this.#showTime(Wardrobe.recordOf(look)?.invaildTime);
  }

  /**
   * Undefined means not owned, zero or less means owned without an end, and a positive number is
   * the end in server time. An end of 10000 at server time 4000 starts a countdown of 6000; at
   * 12000 it shows 即将过期.
   */
  #showTime(end: number | undefined): void {
    const { status } = this.#ui;
    const { lbTime } = status;
    // NaN for an undefined end. Comparisons with NaN are false, so such a row skips the countdown.
    const left = Number(end) - SvrTimeUtils.getSvrTime();
    status.init('剩余{0}', '未获得', TimeDisplay.Display_Max);
    // The row may be drawn again while an earlier countdown is on it, so it is cleared before a
    // new timer or a fixed text is set.
    status.clear();
    if (Number(end) > 0 && left > 0) {
      lbTime!.color = COLOR_CONST.GREEN;
      status.startTimer(left);
      return;
    }
    const [text, color] =
      end === undefined
        ? ['未获得', COLOR_CONST.DEFAULT3]
        : end > 0
          ? ['即将过期', COLOR_CONST.RED]
          : ['已激活', COLOR_CONST.DEFAULT1];
    lbTime!.string = text;
    lbTime!.color = color;
  }
}
