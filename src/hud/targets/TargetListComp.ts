/*
 * Lists the enemies near the player, players on one tab and monsters on the other, and attacks or
 * selects the one he taps. Enabling the node picks a tab, whose handler searches the surroundings;
 * after that, events add and remove single things without a new search. Every change goes through
 * one method, which keeps the array, the visible list and the hint for an empty list in step. One
 * test decides who is listed, both for the search and for additions.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { PK_RELATION } from '../../data/const/combat';
import { ThingType } from '../../data/const/ThingConst';
import { GlobalData } from '../../data/player/GlobalData';
import { Label } from '../../engine';
import { EventType } from '../../kit/EventType';
import { PlayerControl } from '../../play/PlayerControl';
import { SkillControl } from '../../skills/SkillControl';
import { List } from '../../ui/List';
import { MyComponent } from '../../ui/MyComponent';
import { Tab } from '../../ui/Tab';
import type { ThingBase } from '../../world/things/ThingBase';
import { ThingManager } from '../../world/things/ThingManager';

/** Whom the player can look for, and what he reads when there is none; by tab. */
export const kinds = [
  { type: ThingType.THING_USER, none: '无可攻击玩家' },
  { type: ThingType.THING_MONSTER, none: '无可攻击怪物' },
] as const;
/**
 * These are the tab indexes and also the positions in `kinds`, so the order of both must stay the
 * same.
 */
const [PLAYERS, MONSTERS] = [0, 1];

/** The enemies around the player. Whoever shows its node opens it. */
export class TargetListComp extends MyComponent {
  tabIndex = PLAYERS;
  enemyListData: ThingBase[] = [];
  readonly #ui = this.refs({ listComp: List, tab: Tab, txt_tips: Label });

  override onLoad(): void {
    const { tab, listComp } = this.#ui;
    // onEnable fills the list through this handler alone, so choosing the tab that is already
    // selected has to call it too.
    tab.isRepeatEvent = true;
    tab.bindSelectHandler((index) => {
      this.tabIndex = index;
      this.refreshAttackList();
    });
    listComp.selectedCallBack = (_node, _index, _previous, thing: ThingBase) => this.#choose(thing);
    this.hear(EventType.ADD_ENEMY, (data) => this.#add(data.getString(NET_ATT.net_id)));
    this.hear(EventType.REMOVE_ENEMY, (id) => this.#remove(id));
    this.hear(EventType.THING_DEAD, (id) => this.#remove(id));
    // A changed relation can move players in or out of the list, so they are searched again while
    // that tab is visible.
    this.hear(EventType.PK_RELATION_CHANGE, () => {
      if (this.node.activeInTree && this.tabIndex === PLAYERS) this.refreshAttackList();
    });
    this.hear(EventType.MAP_WILL_CHANGE, (mapId, lastMapId) => {
      if (!this.node.activeInTree) return;
      // Another map closes the list; a change to the same map leaves it open but empty, since the
      // things in it are about to go.
      if (mapId !== lastMapId) this.node.active = false;
      else this.#show([]);
    });
  }

  /** What the player has chosen already tells what he looks for. */
  onEnable(): void {
    const { targetId } = GlobalData.playerData;
    const { tab } = this.#ui;
    // An attackable target decides the tab. Otherwise monsters come up only when there are some
    // and no enemy player is near; with neither, the players' tab is shown.
    if (SkillControl.checkCanAttack(targetId)) {
      const isPlayer = ThingManager.instance.getThingBase(targetId)?.type === ThingType.THING_USER;
      tab.selectIndex = isPlayer ? PLAYERS : MONSTERS;
    } else
      tab.selectIndex = !findEnemies(PLAYERS).length && findEnemies(MONSTERS).length ? MONSTERS : PLAYERS;
  }

  onDisable(): void {
    // A hidden list keeps no things, so it cannot show old ones when it is enabled again.
    this.#show([]);
  }

  refreshAttackList(): void {
    this.#show(findEnemies(this.tabIndex));
  }

  #show(enemies: ThingBase[]): void {
    const { listComp, txt_tips } = this.#ui;
    this.enemyListData = enemies;
    // No row is selected after a change, because the indexes may have moved.
    listComp.setData(enemies, -1, true);
    txt_tips.string = kinds[this.tabIndex]!.none;
    txt_tips.node.active = !enemies.length;
  }

  #add(id: string): void {
    const thing = ThingManager.instance.getThingBase(id);
    // The event may name a thing that is unknown, already listed or meant for the other tab; none
    // of these is added.
    const isNew = thing !== null && !this.enemyListData.includes(thing) && isListed(thing, this.tabIndex);
    if (this.node.activeInTree && isNew) this.#show([...this.enemyListData, thing]);
  }

  #remove(id: string): void {
    // The list is drawn again only if the thing was in it, so deaths elsewhere cost no redraw.
    const left = this.enemyListData.filter((thing) => thing.id !== id);
    if (left.length < this.enemyListData.length) this.#show(left);
  }

  #choose(thing: ThingBase): void {
    // He may want the same one again: the panel above tells whom he has chosen.
    this.#ui.listComp.selectedId = -1;
    const control = PlayerControl.getInstance();
    // Walking stops first, so that an earlier destination does not compete with the click on the
    // enemy.
    control.stopAutoMove();
    control.doThingClick(thing);
    // Monsters are fought automatically from here on, while for a player the click is all that
    // happens.
    if (thing.type === ThingType.THING_MONSTER) control.startAutoFight();
  }
}

const findEnemies = (tab: number) => ThingManager.instance.getNearThings((thing) => isListed(thing, tab));

/**
 * All conditions must hold at once: the kind of the tab, alive, not hidden by the `attr_yinshen`
 * attribute, selectable, and an enemy by the present relation.
 */
function isListed(thing: ThingBase, tab: number): boolean {
  const data = thing.getData();
  return (
    thing.type === kinds[tab]!.type &&
    !thing.isDead() &&
    data.getNumber(NET_ATT.attr_yinshen) === 0 &&
    !data.getBoolen(NET_ATT.net_not_selected) &&
    data.getValue(NET_ATT.net_pk_relation) === PK_RELATION.ENEMY
  );
}
