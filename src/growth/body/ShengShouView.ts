/*
 * Shows the holy beasts: a ladder of stars common to them, a list to choose one from, and the
 * equipment and skills of the chosen one. `refresh` draws the ladder and refills the list, and the
 * list's selection callback draws the beast through `#showBeast`. Changes of equipment go the same
 * way, by announcing the selection again. Levels and worn items are read from the manager each
 * time; the page itself remembers only which beast is chosen.
 */
import { COLOR_CONST, greenIf } from '../../data/const/colours';
import { ItemIndex } from '../../data/const/items';
import { DialogName } from '../../data/DialogName';
import { DownLoadUtils } from '../../data/files/DownLoadUtils';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, Node, RichText, Sprite } from '../../engine';
import { DragCell } from '../../items/DragCell';
import { ItemManager } from '../../items/ItemManager';
import { ItemMenusDlg } from '../../items/ItemMenusDlg';
import { EventType } from '../../kit/EventType';
import { format } from '../../kit/format';
import { formatNum2, getComFontTxt } from '../../kit/numbers';
import { MsgId } from '../../net/proto/MsgId';
import type { ItemMsg } from '../../net/proto/messages';
import { PlatformManager } from '../../platform/PlatformManager';
import { DragGroup } from '../../ui/DragBase';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { MsgManager } from '../../ui/messages/MsgManager';
import { LadderView } from '../LadderView';
import { type Beast, ShengShouManager as beasts } from './ShengShouManager';

const RISEN = 500016;
const PEARL = 'S2_370101';
/** The button in tooltips on a phone. */
const TAKE_OFF = 2;
const { GREEN, RED, GRAY } = COLOR_CONST;

/**
 * The places of a beast carry its type, so the first one is enough to name its pictures.
 */
const picture = (kind: 'icon' | 'bimg' | 'title', [place]: Beast) =>
  DownLoadUtils.getImgUrl(`shengshou/shengshou_${kind}${place!.type}`, 'png');

export class BeastRow extends ListItem<Beast> {
  readonly #ui = this.refs({ icon: Sprite, lock: Node, txtState: Label });

  override updateByDataSource(): void {
    const beast = this.dataSource!;
    const { icon, lock, txtState } = this.#ui;
    const isTamed = beasts.isTamed(beast);
    const stage = beasts.stageOf(beast);
    lock.active = !isTamed;
    icon.node.active = isTamed;
    this.loadRemoteImg(picture('icon', beast), icon);
    // A tamed beast shows the highest stage it may wear, or nothing at stage 0; an untamed one
    // shows the star that opens it.
    if (isTamed) txtState.string = stage > 0 ? `${stage}阶` : '';
    else txtState.string = `${beast[0]!.star}星开启`;
    txtState.color = isTamed ? '#C7E720' : RED;
  }
}

export class ShengShouView extends LadderView {
  readonly #ui = this.refs({
    beasts: List,
    imgBeast: Sprite,
    imgTitle: Sprite,
    txtStage: Label,
    txtStars: Label,
    cell: [DragCell],
    mark: [Sprite],
    txtSkill: [Label],
    txtTips: Label,
    txtCost: RichText,
  });
  /**
   * The last index accepted. It starts at 0, which lets the first beast pass the check for taming.
   */
  #chosen = 0;

  override onLoad(): void {
    super.onLoad();
    // Renamed, because `beasts` is the manager in this module.
    const { beasts: list } = this.#ui;
    list.selectedCallBack = (_node, index, _previous, beast) => {
      // One that is not tamed yet cannot be chosen, though the first is shown even then.
      if (index !== this.#chosen && !beasts.isTamed(beast)) {
        // The list has already moved its selection when this runs, so it is set back to the
        // accepted one. That index equals `#chosen`, so it would not be refused a second time.
        list.selectedId = this.#chosen;
        MsgManager.showErrorText(`该圣兽${beast[0].star}星开启`);
        return;
      }
      this.#chosen = index;
      this.#showBeast(beast);
    };
    this.hear(EventType.SHENG_SHOU_CHANGE, this.refresh);
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      const isWorn = (id: string) =>
        ItemManager.getEquipConfigById(id)?.otherIndex?.[0] === ItemIndex.shengshouEquipIndex;
      // A change without details counts as one of equipment. Otherwise one changed id that belongs
      // to the beasts' equipment is enough to show the chosen beast again.
      if (!changes || Object.keys(changes).some(isWorn)) this.#ui.beasts.notifySingleSelect();
    });
  }

  override refresh(): void {
    const { star, taming, row, gives } = beasts;
    const [now, next] = [row(star), row(star + 1)];
    const stars = star && (star % 10 || 10);
    // No items are passed as cost, because stars are paid from the taming value, which has its own
    // text below.
    this.showStep(gives(now), next && gives(next), null, stars);
    const { beasts: list, txtStars, txtTips, txtCost } = this.#ui;
    txtStars.string = star ? `${getComFontTxt(now?.level ?? 0)}${stars % 10}x` : '';
    txtTips.string = now?.tips ?? '';
    const need = now?.needcount;
    if (need) {
      const colour = greenIf(taming >= need);
      const cost = format(LanguageConst.shengshou_coscumetxt1, colour, formatNum2(taming), formatNum2(need));
      txtCost.string = `消耗驯兽值：${cost}`;
    }
    list.setData(beasts.beasts());
    // A negative index, meaning no choice, becomes 0; an existing choice survives the refill.
    list.selectedId = Math.max(list.selectedId, 0);
  }

  #showBeast(beast: Beast): void {
    const { imgBeast, imgTitle, txtStage, cell, mark, txtSkill } = this.#ui;
    this.loadRemoteImg(picture('bimg', beast), imgBeast);
    this.loadRemoteImg(picture('title', beast), imgTitle);
    txtStage.string = getComFontTxt(beasts.stageOf(beast));
    const worn = beasts.wornBy(beast);
    // Cells and places are matched by index, so the first cell shows what is worn at the first
    // place of the beast.
    for (const [i, one] of cell.entries()) {
      one.setOption({
        currentIndexX: ItemIndex.shengshouEquipIndex,
        currentIndexY: beast[i]?.place ?? 0,
        dragGroup: DragGroup.Equip,
        tipsButtons: TAKE_OFF,
      });
      const item = worn[i] ?? null;
      // Also called with null, so that a cell does not keep the item of the beast shown before.
      one.init(item);
      if (item)
        one.registerHandler(
          () => this.#offer(one, item),
          () => ItemManager.takeOffEquip(item),
        );
    }
    // There are two entries, for the lowest stage worn and the one after it. With stages 3, 3, 2
    // and 4 these are the skills of levels 2 and 3, the first one lit.
    for (const [i, { text, isOn }] of beasts.skillsOf(beast).entries()) {
      mark[i]!.frame = `common/lamp-${isOn ? 'green' : 'grey'}`;
      txtSkill[i]!.string = text;
      // A colon occurs in the text of a real skill, which is grey until learned. The hint to wear
      // four pieces has none and turns red.
      txtSkill[i]!.color = isOn ? GREEN : text.includes(':') ? GRAY : RED;
    }
  }

  #offer({ node }: DragCell, itemInfo: ItemMsg): void {
    // On a phone the tooltip's own button takes the item off, so no menu opens there.
    if (PlatformManager.isMobileGame) return;
    const pos = node.toWorld({ x: 15, y: -15 });
    ItemMenusDlg.showMenus({ type: 2, pos, itemInfo, parentNode: this.node });
  }

  onRise(): void {
    // The button and the effect belong to the base class and are reached through `ladder`, not
    // `#ui`.
    this.ask(MsgId.C2S_2502, null, () => this.ladder.effect.play(RISEN), this.ladder.btnRise);
  }
  onMore(): void {
    LayerManager.instance.showDlg(DialogName.ShopBuyDlg, { shopId: PEARL, notclosepanel: false });
  }
}
