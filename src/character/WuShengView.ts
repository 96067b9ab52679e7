/*
 * Shows the saint's equipment with the present level of the set beside the next one. WuShengView
 * passes the worn items to suitLevels and hands each resulting level to a SaintSkill, which looks
 * up its row and skill in the configuration. Item changes repeat #show, while the model has a
 * fixed look and is set only in refresh.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { greenIf } from '../data/const/colours';
import { ItemIndex } from '../data/const/items';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { Label, Node, RichText, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { fillWorn, type WornPlaces } from '../items/wornCells';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { MyComponent } from '../ui/MyComponent';
import { paint } from '../ui/markup/HtmlUtils';
import { UserModelComp } from '../world/dress/UserModelComp';
import { type SuitLevel, suitLevels } from './suitLevels';

/**
 * Number of cells, and the size of a set whose row lists no equips.
 */
const PIECES = 10;
/**
 * Place and cell have the same number, 0 to 9.
 */
const places: WornPlaces = {
  container: ItemIndex.wushengEquipIndex,
  cells: Object.fromEntries(Array.from({ length: PIECES }, (_, i) => [i, i])),
};
/** What the saint wears, whoever looks at him. */
const SAINT = { clothId: 1403, weaponId: -1, wingId: -1, hunhuanLv: -1, zqHuanhuaLv: -1 };

/** A level of the set: how many pieces it has, and the skill that it gives. */
export class SaintSkill extends MyComponent<SuitLevel> {
  readonly #ui = this.refs({ txtSuit: RichText, txtSkill: Label, txtDesc: Label, icon: Sprite });

  override updateByDataSource(): void {
    const { level, count } = this.dataSource!;
    // A level without a row hides the whole node, and the return leaves its old texts untouched
    // underneath.
    const suit = ConfigManager.getWuShengSuit().find((row) => Number(row.id) === level);
    this.node.active = !!suit;
    if (!suit) return;
    const total = suit.equips?.length ?? PIECES;
    // Seven pieces of ten read (7/10) and count as not full, which leaves the description white;
    // the tenth turns it green.
    const isFull = count >= total;
    const skill = ConfigManager.getData(DataFileName.SkillData, String(suit.magic1Pars?.[0]));
    const { txtSuit, txtSkill, txtDesc, icon } = this.#ui;
    txtSuit.string = paint('#DFCAA4', suit.suitname) + paint(greenIf(isFull), `(${count}/${total})`);
    txtSkill.string = skill ? `${skill.name}Lv.${skill.lv}` : '';
    txtDesc.string = skill?.desc ?? '';
    txtDesc.color = isFull ? '#00ff00' : '#ffffff';
    const url = skill && DownLoadUtils.getImgUrl(`skillicon/${skill.id}`, 'png');
    // The picture is loaded through the view that holds this node, since loadRemoteImg is called
    // on the view. Without a skill there is no url and the icon stays as it was.
    if (url) this.node.findAbove(WuShengView)?.loadRemoteImg(url, icon);
  }
}

/** The saint's ten pieces, what they give and what the next level would. */
export class WuShengView extends BaseView {
  readonly #ui = this.refs({
    equipBox: Node,
    model: UserModelComp,
    wjhImg: Node,
    curNode: SaintSkill,
    nextNode: SaintSkill,
    'nextNode/txtTitle': Label,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#show);
  }
  override refresh(): void {
    this.#ui.model.changeRes(SAINT);
    this.#show();
  }

  #show(): void {
    // Item events also arrive while the view is hidden, and are then ignored.
    if (!this.node.activeInTree) return;
    const { equipBox, wjhImg, curNode, nextNode } = this.#ui;
    fillWorn(this.node, equipBox, places, null);
    const suits = ConfigManager.getWuShengSuit();
    const worn = ItemManager.getRealItems(ItemIndex.wushengEquipIndex);
    // The last argument bounds the levels: with five rows of configuration, level 5 is allowed and
    // level 6 is not.
    const { now, next } = suitLevels(worn, PIECES, (level) => level <= suits.length);
    // The picture shows only as long as no level is reached.
    wjhImg.active = now.level === 0;
    curNode.dataSource = now;
    // At the highest level the second panel repeats the present one, as an object of its own, and
    // the title says 已满级.
    nextNode.dataSource = next ?? { ...now };
    this.#ui['nextNode/txtTitle'].string = next ? '下一级' : '已满级';
  }
}
