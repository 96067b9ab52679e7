import type { AttChanges } from '../../data/attr/Actor';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ACTIVE_STATUS } from '../../data/const/systems';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { Align, attempt, type Node, type Point } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventProxy } from '../../kit/EventProxy';
import { EventType, type ItemChanges } from '../../kit/EventType';
import { rooms } from '../../kit/rooms';
import { Singleton } from '../../kit/Singleton';
import { TimeManager } from '../../kit/TimeManager';
import type { SystemRow } from '../opening/rules';
import { SysOpenManager } from '../opening/SysOpenManager';
import { ResourceComManager, SheetName } from '../ResourceComManager';
import { type ForcedKey, getMainIdAndSubId, isForced, markSeen } from './forcedDots';
import { RedPointId, sysRedDic } from './RedPointId';
import { type Rule, rules } from './rules';

/** What `RED_POINT_CHANGE` tells. */
export interface RedPointChange {
  readonly id: RedPointId;
  readonly isShow: boolean;
  /** Of `huodong`: the activity. */
  readonly param?: string;
}
/** Which activity is asked for; the other dots have none. */
interface ActivityParam {
  readonly mainId: string;
}

/** Milliseconds of a frame that checks may take; what is left waits for the next one. */
const FRAME_SHARE = 2;
const DOT = 'redpoint';

/**
 * Knows which red dots are lit. The features say when (`redDots`); after a change only those rules are checked that
 * hang on it, once a frame.
 */
export class RedPointManager extends Singleton {
  static readonly sysRedDic = sysRedDic;

  readonly #events = EventProxy.create(null);
  readonly #due = new Set<Rule>();
  #timer = 0;
  readonly #lit = new Map<string, boolean>();
  /** Items named by tables, by their rule. */
  readonly #materials = new Map<Rule, ReadonlySet<string>>();
  readonly #seen = new Set<string>();

  static destory(): void {
    RedPointManager.destroyInstance();
  }

  override destroy(): void {
    this.#events.removeAllEventListeners();
    TimeManager.clearTimer(this.#timer);
  }

  /** At every login. */
  initData(): void {
    const listen = this.#events;
    listen.removeAllEventListeners();
    listen.addEvent(EventType.ATTR_CHANGE, (changes) => this.#attrsChanged(changes));
    listen.addEvent(EventType.ITEM_CHANGE, (changes) =>
      this.#checkSoon((rule) => this.#hangsOnItems(rule, changes)),
    );
    const systemChanged = ({ id }: SystemRow) =>
      this.#checkSoon((rule) => rule.system === id || isOnButton(rule, id));
    listen.addEvent(EventType.SYSTEM_OPEN, systemChanged);
    listen.addEvent(EventType.SYSTEM_CLOSE, systemChanged);
    // A new day may allow anything, and on a new line anything may have changed.
    for (const event of [EventType.CLIENT_INIT_OVER, EventType.DAY_UPDATE, EventType.CAME_BACK]) {
      listen.addEvent(event, () => this.#checkSoon(() => true));
    }
    listen.addEvent(EventType.ACTIVE_STATUS_CHANGE, ({ id }) => this.checkHuodong({ mainId: id }));
    for (const event of new Set(rules.flatMap((rule) => rule.events ?? []))) {
      listen.addEvent(event, () => this.#checkSoon((rule) => rule.events?.includes(event) ?? false));
    }
  }

  /** Checks at once; a dot without a rule is only told by its feature. */
  checkRedPointById(id: RedPointId, param?: ActivityParam): void {
    if (id === RedPointId.huodong) this.checkHuodong(param);
    else for (const rule of rules) if (rule.dot && RedPointId[rule.dot] === id) this.#check(rule);
  }

  /** For dots that the server switches: lights one or puts it out. */
  publish(id: RedPointId, isShow: boolean, param?: string): void {
    this.#lit.set(keyOf(id, param), isShow);
    const change: RedPointChange = param === undefined ? { id, isShow } : { id, isShow, param };
    EventCenter.instance.emit(EventType.RED_POINT_CHANGE, change);
  }

  /** As it was told last. */
  isLit(id: RedPointId, param?: string): boolean {
    return this.#lit.get(keyOf(id, param)) ?? false;
  }

  // ---- activities ----

  /** Lit while there is something to claim, and until the player has looked at it. Says whether he can claim. */
  checkHuodong(param?: ActivityParam): boolean {
    if (!param?.mainId) return false;
    const { mainId } = param;
    const canClaim = rooms.activities.getStatus(mainId) === ACTIVE_STATUS.Active_CanGet;
    this.publish(RedPointId.huodong, canClaim || this.getForceStatus(...getMainIdAndSubId(mainId)), mainId);
    return canClaim;
  }

  getMainIdAndSubId(mainId: string): ForcedKey {
    return getMainIdAndSubId(mainId);
  }
  getForceStatus(key: string, tab: string | null = null): boolean {
    return isForced(this.#seen, key, tab);
  }
  updateForceRedStatus(key: string, tab: string | null = null): void {
    markSeen(this.#seen, key, tab);
  }

  /** A dot on any node, at its upper right corner or at a place of its own. */
  static showOrHideRed(node: Node, show: boolean, position?: Point): void {
    let dot = node.getChild(DOT);
    if (!dot) {
      dot = ResourceComManager.createImg(SheetName.COMMON, 'pub_red_point');
      dot.name = DOT;
      const align = dot.getComponent(Align)!;
      if (position) {
        align.enabled = false;
        dot.setPosition(position.x, position.y);
      } else Object.assign(align, { right: 2, top: 2 });
      dot.parent = node;
    }
    dot.active = show;
  }

  // ---- checking ----

  #attrsChanged(changes: AttChanges): void {
    const counts = (id: number) =>
      changes.has(id) && !(GlobalConfig.debugStopDispatchAttChange && money.includes(id));
    // Prompts have levels of their own.
    const isNewLevel = changes.has(NET_ATT.net_level);
    this.#checkSoon((rule) => (rule.attrs?.some(counts) ?? false) || (isNewLevel && !!rule.prompt));
  }

  /** Without changes a whole container has come. */
  #hangsOnItems(rule: Rule, changes: ItemChanges | undefined): boolean {
    if (!rule.items && !rule.materials) return false;
    if (!changes) return true;
    const materials = this.#materialsOf(rule);
    return Object.keys(changes).some((id) => materials.has(id) || rule.items?.(id));
  }

  #materialsOf(rule: Rule): ReadonlySet<string> {
    let ids = this.#materials.get(rule);
    if (!ids) {
      const read = new Set<string>();
      attempt(() => {
        for (const id of rule.materials?.() ?? []) read.add(String(id));
      }, `the materials of ${rule.dot}`);
      this.#materials.set(rule, read);
      ids = read;
    }
    return ids;
  }

  #checkSoon(concerns: (rule: Rule) => boolean): void {
    for (const rule of rules) if (concerns(rule)) this.#due.add(rule);
    if (this.#due.size && !this.#timer) this.#timer = TimeManager.doOnce(this.#work, 0);
  }

  readonly #work = (): void => {
    this.#timer = 0;
    const begun = performance.now();
    for (const rule of this.#due) {
      this.#due.delete(rule);
      this.#check(rule);
      if (performance.now() - begun > FRAME_SHARE) break;
    }
    this.#checkSoon(() => false);
  };

  #check(rule: Rule): void {
    let on = false;
    attempt(
      () => {
        on = (!rule.system || SysOpenManager.instance.isOpenById(rule.system)) && rule.isOn();
      },
      `the check of ${rule.dot ?? 'a prompt'}`,
    );
    if (rule.dot) this.publish(RedPointId[rule.dot], on);
    if (rule.prompt) rooms.guide.showTisheng(rule.prompt, on || this.#isPrompted(rule.prompt));
    rule.tell?.(on);
  }

  #isPrompted(prompt: string): boolean {
    return rules.some((rule) => rule.prompt === prompt && rule.dot && this.isLit(RedPointId[rule.dot]));
  }
}

const money: readonly number[] = [
  NET_ATT.attr_money,
  NET_ATT.attr_bind_money,
  NET_ATT.attr_gold,
  NET_ATT.attr_bind_gold,
];
const keyOf = (id: RedPointId, param = '') => `${id} ${param}`;
const isOnButton = ({ dot }: Rule, system: string) =>
  dot !== null && (sysRedDic[system]?.includes(RedPointId[dot]) ?? false);
