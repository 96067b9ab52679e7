/*
 * Presents one great event with its picture, prizes, rules and time. What does not change is drawn
 * once on loading; the level and the time are drawn again on refresh and when the server level or
 * the event's opening changes. Facts and rules share the page, and #showRules keeps just one of
 * them visible. Subclasses may replace the prizes and the showing of time and keep the rest.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node, RichText, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { PopManager } from '../ui/pop/PopManager';
import { enterEvent, type GreatEvent, showPrizes } from './greatEvents';

/** Tells of an event, when it takes place and what it brings, and leads there. */
export class EventView extends BaseView {
  /**
   * Must be set before onLoad, which reads its rules, activity and picture at once.
   */
  event!: GreatEvent;
  protected readonly page = this.refs({
    place: Sprite,
    facts: Node,
    rules: Node,
    txtRules: RichText,
    txtDesc: RichText,
    reward: [ItemCell],
    txtLevel: Label,
    nodeTime: Node,
    txtTime: Label,
    btnGo: Node,
  });

  override onLoad(): void {
    super.onLoad();
    const { txtRules, txtDesc, reward } = this.page;
    txtRules.string = this.event.rules.join('');
    txtDesc.string = this.row?.desc ?? '';
    this.showRewards(reward);
    this.#showPlace();
    this.watch([NET_ATT.server_lv], this.#showLevel);
    this.hear(EventType.ACTIVE_OPEN_CHANGE, ({ id }) => {
      // Compared by its beginning, so a change of hd_dqz2 would also redraw the event whose
      // activity is hd_dqz.
      if (id.startsWith(this.event.activity)) this.showTime();
    });
  }

  protected showRewards(cells: ItemCell[]): void {
    showPrizes(cells, this.event.activity);
  }

  override refresh(): void {
    this.#showRules(false);
    this.#showLevel();
    this.showTime();
  }
  /** Whoever reads the rules reads on. */
  override renew(): void {
    // Read before refresh, which folds the rules away; afterwards it would be false in any case.
    const { active } = this.page.rules;
    this.refresh();
    this.#showRules(active);
  }

  /**
   * May be missing from the table; its readers then fall back to an empty text.
   */
  protected get row() {
    return ConfigManager.getData(DataFileName.ActivityData, this.event.activity);
  }
  protected get isOpen(): boolean {
    return rooms.activities.activeIsOpen(this.event.activity);
  }

  /** The way there while the event runs, else when it will. */
  protected showTime(): void {
    const { nodeTime, txtTime, btnGo } = this.page;
    btnGo.active = this.isOpen;
    nodeTime.active = !this.isOpen;
    txtTime.string = this.row?.openTimePanel ?? '';
  }

  #showLevel(): void {
    this.page.txtLevel.string = GlobalData.playerData.getNetNumber(NET_ATT.server_lv);
  }

  /** As large as it must be to leave no edge free. */
  #showPlace(): void {
    const { place } = this.page;
    // The larger ratio wins. A room of 600 by 400 and a picture of 300 by 100 give 2 and 4, so the
    // picture becomes 1200 by 400 and sticks out at the sides. If no picture came or the sprite
    // has no parent, the size stays as it was.
    this.loadRemoteImg(DownLoadUtils.getImgUrl(this.event.picture), place, (_path, frame) => {
      const room = place.node.parent;
      if (!frame || !room) return;
      const scale = Math.max(room.width / frame.width, room.height / frame.height);
      place.node.setSize(frame.width * scale, frame.height * scale);
    });
  }

  onRules(): void {
    this.#showRules(!this.page.rules.active);
  }
  #showRules(on: boolean): void {
    this.page.rules.active = on;
    this.page.facts.active = !on;
  }

  onLevels(): void {
    // The event holds the title first, while showRule takes the text first.
    const [title, text] = this.event.levels;
    PopManager.showRule(text, title);
  }

  onGo(): void {
    enterEvent(this.event);
  }
}
