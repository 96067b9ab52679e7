/*
 * Sells the equipment that is selected in the bag dialog, which has to be open beside this one.
 * Rows of categories and entries switch the rules in recycling and then emit
 * RECYCLE_SELECTED_CHANGE, on which both lists here are redrawn; RECYCLE_EQUIP_CHANGE redraws the
 * gains. The selection belongs to the bag: it is read from there for the gains and for the sale,
 * and cleared there after RECYCLE_SUCCESSFUL.
 */
import { COLOR_CONST } from '../data/const/colours';
import { POP_CHECK_CONST } from '../data/const/messages';
import { VipPermission } from '../data/const/vip';
import { DialogName } from '../data/DialogName';
import { rightsFrom } from '../data/player/sponsors';
import { ownGains } from '../data/sales';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText, Toggle } from '../engine';
import type { BagDlg } from '../items/BagDlg';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { MsgId } from '../net/proto/MsgId';
import type { RecycleResp } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { paint } from '../ui/markup/HtmlUtils';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { placePair } from '../ui/placePair';
import { PopManager } from '../ui/pop/PopManager';
import { Tab } from '../ui/Tab';
import { MuteGroup } from '../ui/windowConst';
import {
  isCategoryOn,
  isRowOn,
  nameOf,
  type RecycleCategory,
  type RecycleRow,
  recycleCategories,
  switchCategory,
  switchRow,
  switchUsual,
  worthOf,
} from './recycling';

const PRIVILEGES = 2;
const { autoRecycling, prioritizeRecyclingHB } = UserConfigConst;
/**
 * A function, so that the instance is looked up at each use and not while the module loads.
 */
const windows = () => LayerManager.instance;

/** The bag chooses anew; of one item also where the player had decided by hand. */
const changed = (itemId?: string) => EventCenter.instance.emit(EventType.RECYCLE_SELECTED_CHANGE, itemId);

export class CategoryRow extends ListItem<RecycleCategory> {
  readonly #ui = this.refs({ txt: RichText, Toggle });

  override updateByDataSource(): void {
    const { title } = this.dataSource!;
    this.#ui.txt.string = `<u>${paint(COLOR_CONST.DEFAULT2, title)}</u>`;
    // The state comes from the rules at every draw, so updateAll is enough to show what was
    // switched elsewhere.
    this.#ui.Toggle.setChecked(isCategoryOn(this.dataSource!), false);
  }
  onToggle(): void {
    switchCategory(this.dataSource!, this.#ui.Toggle.isChecked);
    // No id goes along, since a category may hold many rows; EntryRow names its one item.
    changed();
  }
}

export class EntryRow extends ListItem<RecycleRow> {
  readonly #ui = this.refs({ txt: Label, txt_money: Label, Toggle });

  override updateByDataSource(): void {
    const { txt, txt_money, Toggle: toggle } = this.#ui;
    txt.string = nameOf(this.dataSource!);
    txt_money.string = worthOf(this.dataSource!);
    toggle.setChecked(isRowOn(this.dataSource!), false);
  }
  onToggle(): void {
    switchRow(this.dataSource!, this.#ui.Toggle.isChecked);
    changed(this.dataSource!.id);
  }
}

/** Sells back what is marked in the bag beside it. */
export class RecyleDlg extends BaseDialog {
  override muteGroup: MuteGroup = MuteGroup.Bag;
  readonly #ui = this.refs({
    tab: Tab,
    list: List,
    subNode: Node,
    txtSub: Label,
    subList: List,
    rewardBox: List,
    checkbox_auto: Toggle,
    checkbox_redpack: Toggle,
    buyRight: RichText,
    btnRecyle: Button,
  });

  override onLoad(): void {
    super.onLoad();
    const { tab, list, subNode, rewardBox, checkbox_redpack, buyRight } = this.#ui;
    subNode.active = false;
    rewardBox.renderCallback = (node, _index, gain) =>
      node.getComponent(ItemCell)!.init(gain, { showBinded: false });
    tab.bindSelectHandler((index) => {
      // The panel may still show the rows of a category from the former tab, so it goes before the
      // list changes.
      subNode.active = false;
      list.setData(recycleCategories(index));
    });
    // Takes up refresh where it gave up for want of a bag. The test of the node keeps this dialog
    // quiet when the bag opens while it is hidden itself.
    this.hear(EventType.OPEN_DIALOG, (name) => {
      if (name === DialogName.BagDlg && this.node.active) this.refresh();
    });
    // Without the bag there is no selection to sell, so both go together.
    this.hear(EventType.CLOSE_DIALOG, (name) => {
      if (name === DialogName.BagDlg) this.onClickCloseBtn();
    });
    // A switch in one list may change what the other shows, so both are drawn, whichever was
    // touched.
    this.hear(EventType.RECYCLE_SELECTED_CHANGE, () => {
      list.updateAll();
      this.#ui.subList.updateAll();
    });
    this.hear(EventType.RECYCLE_EQUIP_CHANGE, this.#showGain);
    // What was sold would otherwise stay selected and could be sent again.
    this.hear(EventType.RECYCLE_SUCCESSFUL, () => this.#bag?.clearSelectedItems());
    this.watch(rightsFrom, this.#showPrivilege);
    checkbox_redpack.node.active = SysOpenManager.isOpenRecharge();
    // Just the wording depends on the platform; the permission tested in #showPrivilege is the
    // same for both.
    const privilege = PlatformManager.isKavoRenGame() ? '战皇特权' : '星耀特权';
    buyRight.string = `<color=#FF0000>（需激活<u><color=#00b03e>${privilege}</color></u>） </color>`;
    this.#showPrivilege();
  }

  override refresh(): void {
    const bag = this.#bag;
    if (!bag) {
      // When it is there, this comes again.
      windows().showDlg(DialogName.BagDlg);
      return;
    }
    // From here on the bag is there. The usual rules are switched before the opening is announced
    // and the tab is set, so that whoever reads them on either occasion finds them in place.
    placePair(bag.node, this.node);
    switchUsual();
    const { checkbox_auto, checkbox_redpack, tab } = this.#ui;
    checkbox_auto.setChecked(SetManager.isOn(autoRecycling), false);
    checkbox_redpack.setChecked(SetManager.isOn(prioritizeRecyclingHB, 1), false);
    EventCenter.instance.emit(EventType.RECYCLE_EQUIP_OPEN);
    tab.selectIndex = 0;
  }

  override preClose(): void {
    // Counterpart of RECYCLE_EQUIP_OPEN. It goes out without a look at the bag, whose closing also
    // leads to the closing of this dialog.
    EventCenter.instance.emit(EventType.RECYCLE_EQUIP_CLOSE);
  }

  /**
   * Looked up each time and not kept, because the bag opens and closes on its own. While it is
   * null, gains and sale work with an empty selection.
   */
  get #bag(): BagDlg | null {
    return windows().getDialogByName(DialogName.BagDlg);
  }

  #showGain(): void {
    this.#ui.rewardBox.setData(ownGains(this.#bag?.getSelectedItems().values() ?? []));
  }
  #showPrivilege(): void {
    this.#ui.buyRight.node.active = !rooms.recharge.checkPermission(VipPermission.AutoRecycle);
  }

  /** What a category holds. */
  onCategory({ target }: { readonly target: Node }): void {
    // The click may come from a node inside the row, so the row is searched for upwards.
    const { title, rows } = target.findAbove(CategoryRow)!.dataSource!;
    const { subNode, txtSub, subList } = this.#ui;
    subNode.active = true;
    txtSub.string = title;
    subList.setData(rows);
  }
  onHideSubPanel(): void {
    this.#ui.subNode.active = false;
  }

  onRecyle(): void {
    // A copy of the selection at the time of the click. The question below may be answered later,
    // and what is sold then is what was tested here.
    const items = [...(this.#bag?.getSelectedItems().values() ?? [])];
    // Each piece is named by its realId and its position: one at X 0, Y 12 goes as intValue 0 and
    // intValue2 12.
    const list = items.map(({ realId, currentIndexX, currentIndexY }) => ({
      strValue: realId,
      intValue: currentIndexX,
      intValue2: currentIndexY,
    }));
    const sell = () => this.ask(MsgId.C2S_681, { list }, showGains, this.#ui.btnRecyle);
    // The rules leave these: he has marked them himself, or touched them by mistake.
    const isBetter = items.some((item) => ItemManager.testBetterWearEquip(item));
    // Emptiness is tested first: an empty list has no better piece either and would fall through
    // to the sale.
    if (!list.length) MsgManager.showErrorText('未选中任何装备');
    else if (isBetter) PopManager.showPop(LanguageConst.hongbao_desc2, sell);
    else sell();
  }

  onAutomatic(toggle: Toggle): void {
    const { recharge } = rooms;
    // The permission is asked for switching on; switching off works without it. The toggle has
    // already changed when this runs, so a refusal has to set it back, and nothing is stored.
    if (toggle.isChecked && !recharge.checkPermission(VipPermission.AutoRecycle)) {
      toggle.setChecked(false, false);
      const ranks = recharge.getPermissionWithMinLv(VipPermission.AutoRecycle);
      MsgManager.showErrorText(`激活${ranks}可开启自动回收`);
      return;
    }
    SetManager.setConfig(autoRecycling, toggle.isChecked ? 1 : 0);
    SetManager.save();
    SetManager.saveGuajiSettings2Svr();
    EventCenter.instance.emit(EventType.RECYLE_SET_CHANGE);
  }

  onSparePackets(toggle: Toggle): void {
    const value = toggle.isChecked ? 1 : 0;
    SetManager.setConfig(prioritizeRecyclingHB, value);
    SetManager.save();
    SetManager.saveServerBykeyValue(prioritizeRecyclingHB, value);
    EventCenter.instance.emit(EventType.HB_RECYLE_SET_CHANGE);
    // Unlike the automatic setting, this one also calls for a new selection.
    changed();
  }

  onPrivilege(): void {
    windows().showDlg(DialogName.VipDlg, PRIVILEGES);
  }
}

/** What is sold without him, the player reads among his gains. */
function showGains(gains: RecycleResp): void {
  // The check is set by the toggle of RecyleSuccessDlg; once it is there, sales go through without
  // that window.
  if (!PopManager.hasCheckType(POP_CHECK_CONST.RECYLE_SHOW_POP))
    LayerManager.instance.showDlg(DialogName.RecyleSuccessDlg, gains);
}
