/*
 * Shows the twelve signs and the skill that belongs to the full set, for oneself or another
 * player. refresh stores the player, starts the glow and calls #show, which also runs after
 * changes of items or skills. One's own skill comes from the player's data; for another player it
 * is worked out from the signs in his equipment list.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ItemIndex } from '../data/const/items';
import { SKILL_XINGCHENGBIAN } from '../data/const/skills';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { fillWorn, type WornPlaces } from '../items/wornCells';
import { EventType } from '../kit/EventType';
import type { ViewPlayer } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { TipsComp } from '../ui/tips/TipsComp';
import { TIPS_TYPE } from '../ui/tips/tipsTypes';
import { UIEffectComp } from '../ui/UIEffectComp';

const SIGNS = 12;
/**
 * Highest level that the skill of another player is shown with.
 */
const MOST = 100;
const GLOW = 500092;
/**
 * Place and cell share their number, 0 to 11.
 */
const places: WornPlaces = {
  container: ItemIndex.xingzuoEquip,
  cells: Object.fromEntries(Array.from({ length: SIGNS }, (_, i) => [i, i])),
  hasMenu: false,
};

/** The twelve signs, and the skill that all of them together give. */
export class XingZuoView extends BaseView {
  readonly #ui = this.refs({ equipBox: Node, node_pos: UIEffectComp, node_skill: TipsComp, skillLv: Label });
  #player: ViewPlayer | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#show);
    this.hear(EventType.SKILL_ADD_OR_REMOVE, this.#show);
  }

  override refresh(player: ViewPlayer | null): void {
    this.#player = player;
    this.#ui.node_pos.play(GLOW, 0, -1);
    this.#show();
  }

  #show(): void {
    // The events also reach a hidden view, which has nothing to redraw.
    if (!this.node.activeInTree) return;
    const { equipBox, node_skill, skillLv } = this.#ui;
    fillWorn(this.node, equipBox, places, this.#player);
    // One's own skill must not appear under another player's name, so it is looked up only without
    // a player.
    const own = this.#player ? null : GlobalData.playerData.skillInfo.get(String(SKILL_XINGCHENGBIAN));
    const model = ConfigManager.getData(DataFileName.SkillData, `${SKILL_XINGCHENGBIAN}001`);
    // Used for another player, and for oneself before the skill is learnt. In the latter case
    // levelOf gets null and returns 0, which leaves the level text empty.
    const skill = own ?? {
      id: `${SKILL_XINGCHENGBIAN}001`,
      lv: levelOf(this.#player),
      exp: 0,
      model,
      cdEndTime: 0,
    };
    skillLv.string = skill.lv > 0 ? `${skill.lv}级` : '';
    // Tips are set only when the skill has its configuration row.
    if (skill.model) node_skill.setData(skill, TIPS_TYPE.SKILL_TIPS);
  }
}

/** Another player's skill is as high as the lowest of his signs. */
function levelOf(player: ViewPlayer | null): number {
  const signs = (player?.equipList ?? []).filter(
    ({ currentIndexX }) => currentIndexX === ItemIndex.xingzuoEquip,
  );
  // One missing sign is enough for level 0. The check also keeps an empty list from Math.min.
  if (signs.length < SIGNS) return 0;
  // Eleven signs of level 80 and one of 60 give 60; twelve of level 120 are held at 100.
  return Math.min(...signs.map(({ id }) => Number(ItemManager.getEquipConfigById(id)?.itemLv)), MOST);
}
