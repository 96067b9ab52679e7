/*
 * Draws one piece of equipment: name, colours, type, job and first requirement on top, then
 * columns of sections that `SectionRow.fill` builds. Whether the player holds the piece is settled
 * first, as the resulting `place` decides the stamp, the place sections and what the suits are
 * told. An id without an equipment row takes the shorter way through `#describePlain`. Both ways
 * share `#head`, which also resets colours left by the item shown before.
 */
import type { RowOf } from '../../data/config/rows';
import { COLOR_CONST, QUALITY_COLOR } from '../../data/const/colours';
import { ItemIndex } from '../../data/const/items';
import { isEquipment, plainId } from '../../data/itemRows';
import { type Need, needsOf, suitsJob } from '../../data/needs';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, Node, RichText, Sprite } from '../../engine';
import { PlatformManager } from '../../platform/PlatformManager';
import { BaseView } from '../../ui/BaseView';
import { ItemCell } from '../../ui/ItemCell';
import { paint } from '../../ui/markup/HtmlUtils';
import { ItemManager } from '../ItemManager';
import { type Described, flags, isHearsay, origin, yields } from './describe';
import { baseAttributes, ownSections, placeSections } from './equipSections';
import { SectionRow } from './SectionRow';
import { suitSections } from './suits';

const { DEFAULT1, DEFAULT2, RED, GREEN } = COLOR_CONST;
/** Containers whose pieces carry the stamp "worn". */
const STAMPED: readonly number[] = [
  ItemIndex.renhun,
  ItemIndex.baguaEquip,
  ItemIndex.peishiEquip,
  ItemIndex.xingzuoEquip,
  ItemIndex.xingxiuEquip,
  ItemIndex.shengshouEquipIndex,
  ItemIndex.lunhuiEquipIndex,
  ItemIndex.wushengEquipIndex,
  ItemIndex.lunhuiPeiShiEquipIndex,
  ItemIndex.xunlongEquipIndex,
];
const JOBS = ['战士', '法师', '道士'];
const me = () => GlobalData.playerData;

/** Everything about one piece of equipment. */
export class EquipTipsBody extends BaseView<Described> {
  /** Only what it gives by itself. */
  isShort = false;
  readonly #ui = this.refs({
    glow: Sprite,
    cell: ItemCell,
    txtName: Label,
    txtType: Label,
    txtJob: Label,
    lbLv: Label,
    txtLv: Label,
    imgStatus: Node,
    sections: Node,
    txtStatus: RichText,
    source: Node,
    suits: Node,
  });

  override updateByDataSource(): void {
    const item = this.dataSource!;
    const id = plainId(item.id);
    const { glow, cell, txtName, txtJob, txtStatus, imgStatus, sections, source, suits } = this.#ui;
    cell.init({ ...item, count: 1 }, { showCount: false, isAuto: false });
    txtName.string = ItemManager.getItemName(id);
    txtName.color = ItemManager.getItemColor(id);
    glow.color = QUALITY_COLOR[ItemManager.getCfgById(id)?.quality ?? 0]!;

    const equip = isEquipment(id) ? ItemManager.getEquipConfigById(id) : null;
    // Somebody else's piece has grown in another one's hands.
    const { realId, currentIndexX = null } = item;
    // The item must be found by `realId` in the very container it names. A `realId` alone proves
    // nothing, since an item shown in the chat has one too.
    const isOwn =
      !!realId && currentIndexX !== null && ItemManager.getItemInfoByRealId(realId, currentIndexX);
    const place = isOwn ? currentIndexX : null;
    imgStatus.active = place !== null && STAMPED.includes(place);
    if (!equip) {
      this.#describePlain(id);
      return;
    }
    this.#head(
      equip.type_str || (LanguageConst.item_types[equip.typeMain] ?? ''),
      jobOf(equip),
      needsOf(equip, me())[0],
    );
    // Must follow `#head`, which sets the job's colour back to `DEFAULT2`.
    if (!suitsJob(equip, me())) txtJob.color = RED;
    // `place` is null for a piece that the player does not hold, and then the place sections are
    // left out.
    SectionRow.fill(sections, [
      baseAttributes(equip, item, place),
      ...(place === null ? [] : placeSections(equip, place)),
      ...ownSections(equip),
    ]);
    // `flags` gets the raw item, because a "_" in its id tells the binding; `yields` looks into
    // tables and takes the plain id.
    txtStatus.string = paint(GREEN, flags(item) + yields(id));
    const hasSource = !this.isShort && !isHearsay(item) && !PlatformManager.isKavoRenGame();
    SectionRow.fill(source, hasSource ? [origin(item)] : []);
    SectionRow.fill(suits, this.isShort ? [] : suitSections(equip, place));
  }

  #describePlain(id: string): void {
    const row = ItemManager.getItemConfigById(id);
    const { sections, source, suits, txtStatus } = this.#ui;
    this.#head('道具', '通用', row ? needsOf(row, me())[0] : null);
    // Empty lists hide the columns, which may still hold the sections of an earlier item.
    for (const column of [sections, source, suits]) SectionRow.fill(column, []);
    txtStatus.string = [row?.desc, row?.desc2, row?.getWay].filter(Boolean).join('<br/>');
  }

  #head(type: string, job: string, need: Need | null): void {
    const { txtType, txtJob, lbLv, txtLv } = this.#ui;
    txtType.string = type;
    txtJob.string = job;
    txtJob.color = DEFAULT2;
    // Without a need both labels are blank and it counts as met, so nothing turns red.
    const [label, value, isMet] = need ?? ['', '', true];
    lbLv.string = label;
    txtLv.string = value;
    txtLv.color = isMet ? DEFAULT1 : RED;
  }
}

/**
 * `needJob` 0 gives 战士 and 2 gives 道士; a number outside the list, such as 3, gives 通用, and null
 * gives an empty text.
 */
const jobOf = ({ needJob }: RowOf<'EquipsData'>) =>
  needJob === null ? '' : (JOBS[Number(needJob)] ?? '通用');
