import { NET_ATT } from '../../data/attr/NetAtt';
import { isValid, Node } from '../../engine';
import { EventType } from '../../kit/EventType';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { askToLeave } from '../../play/travel';
import { BaseView } from '../../ui/BaseView';
import { PopManager, type PopOptions } from '../../ui/pop/PopManager';
import { running } from '../../ui/running';
import { TimerComp } from '../../ui/TimerComp';
import { ThingManager } from '../../world/things/ThingManager';

const OVER = '00:00:00';

/**
 * The panel that follows the event of a map, on a `<TrackerPanel>`. It asks for its figures in `refresh`, which comes
 * again whenever the player enters such a map or returns to it.
 */
export abstract class Tracker extends BaseView {
  readonly #ui = this.refs({ figures: Node, timer: TimerComp });

  /** Windows that close with it. */
  protected get windows(): readonly string[] {
    return [];
  }

  override onLoad(): void {
    super.onLoad();
    this.#ui.timer.init('{0}', OVER, TimeDisplay.Display_2);
    this.countDown(0);
  }

  override onDestroy(): void {
    // They may be gone with the whole scene.
    for (const name of this.windows) running.windows?.closeDlg(name);
    super.onDestroy();
  }

  /** What is left of the event, in milliseconds, beside its figures or in a place of its own; nothing is left when it is over. */
  protected countDown(ms: number | string | null | undefined, timer = this.#ui.timer): void {
    if (Number(ms) > 0) timer.startTimer(Number(ms));
    else {
      timer.stop();
      timer.lbTime!.string = OVER;
    }
  }

  /** Its figures can be put away; the way out and the time that is left stay. */
  override setViewActive(active: boolean): void {
    this.#ui.figures.active = active;
  }

  /** When one of these monsters falls in sight, the server knows more about it. */
  protected askWhenFallen(isListed: (monsterId: string) => boolean): void {
    this.hear(EventType.THING_DEAD, (id) => {
      const data = ThingManager.instance.getThing(id)?.getData();
      if (data && isListed(data.getString(NET_ATT.net_template_id))) this.refresh(null);
    });
  }

  /** An answer that comes after the event does nothing any more. */
  protected question(text: string, ok: () => void, options?: PopOptions): void {
    PopManager.showPop(text, () => isValid(this) && ok(), null, { btnNum: 2, ...options });
  }

  onExit(): void {
    askToLeave();
  }
}
