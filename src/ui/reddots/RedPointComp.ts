/*
 * Mirrors the state of a list of dots in the visibility of one child node. Loading and the setters
 * share one path, which replaces the list, reads the present states from the manager and shows the
 * result. Later changes come as events, update the entry they name and have the whole list summed
 * up again.
 */
import type { Node } from '../../engine';
import { EventType } from '../../kit/EventType';
import { MyComponent } from '../MyComponent';
import { RedPointCheckType, RedPointId } from './RedPointId';
import { type RedPointChange, RedPointManager } from './RedPointManager';

/** On a button, tab or row: shows its child "redpoint" while any dot of its list is lit. */
export class RedPointComp extends MyComponent {
  checkType: RedPointCheckType = RedPointCheckType.NO_CHECK;
  redPointIdList: readonly RedPointId[] = [RedPointId.Default];
  readonly statusMap = new Map<RedPointId, boolean>();
  /** Of `huodong`: whose activity. */
  mainId = '';
  #listens = false;

  get redNode(): Node | null {
    return this.node.getChild('redpoint');
  }

  override onLoad(): void {
    super.onLoad();
    // A list set before loading is already being followed; doing it again would only repeat the
    // reading and the checks.
    if (!this.#listens) this.#follow(this.redPointIdList, this.mainId, this.checkType);
  }

  setRedPointIdList(ids: readonly RedPointId[], check = false): void {
    this.#follow(ids, '', check ? RedPointCheckType.CHECK : RedPointCheckType.NO_CHECK);
  }

  /** For what stands for an activity. */
  setHuodongMain(ids: readonly RedPointId[], mainId: string, check = false): void {
    this.#follow(ids, mainId, check ? RedPointCheckType.CHECK : RedPointCheckType.NO_CHECK);
  }

  refreshHuodong(): void {
    this.#check();
  }

  /**
   * The subscription stays, but with an empty map `#changed` ignores what it hears until a new
   * list is set.
   */
  clear(): void {
    this.redPointIdList = [];
    this.statusMap.clear();
    this.forcedHide();
  }

  /** Until one of its dots is told anew. */
  forcedShow(): void {
    this.#show(true);
  }
  forcedHide(): void {
    this.#show(false);
  }

  #follow(ids: readonly RedPointId[], mainId: string, checkType: RedPointCheckType): void {
    this.redPointIdList = [...ids];
    this.mainId = mainId;
    this.checkType = checkType;
    if (!this.#listens) {
      this.#listens = true;
      this.hear(EventType.RED_POINT_CHANGE, this.#changed);
    }
    const manager = RedPointManager.getInstance();
    this.statusMap.clear();
    for (const id of ids) this.statusMap.set(id, manager.isLit(id, this.#param(id)));
    this.#showAny();
    // Has to come after the map is filled: the results return through `#changed`, which drops ids
    // that the map lacks.
    if (checkType === RedPointCheckType.CHECK) this.#check();
  }

  #check(): void {
    const param = this.mainId ? { mainId: this.mainId } : undefined;
    for (const id of this.redPointIdList) RedPointManager.getInstance().checkRedPointById(id, param);
  }

  #changed({ id, isShow, param }: RedPointChange): void {
    // Activities share the id `huodong` and differ only in `param`: a component for 'huodong01'
    // ignores news of 'kf_djjj'. For other dots both sides are undefined.
    if (!this.statusMap.has(id) || param !== this.#param(id)) return;
    this.statusMap.set(id, isShow);
    this.#showAny();
  }

  #param(id: RedPointId): string | undefined {
    return id === RedPointId.huodong ? this.mainId : undefined;
  }

  #showAny(): void {
    this.#show([...this.statusMap.values()].includes(true));
  }

  #show(on: boolean): void {
    const dot = this.redNode;
    if (dot) dot.active = on;
  }
}
