/*
 * Draws one boss of a list as a name and a state, which is either a countdown or a fixed word.
 * Each draw works out the time left from the moment of return kept in the data, so drawing again
 * does not restart it. When the countdown ends, the data itself turns awake, and later draws read
 * that.
 */
import { COLOR_CONST, greenIf } from '../../data/const/colours';
import { Label } from '../../engine';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { ListItem } from '../../ui/ListItem';
import { TimerComp } from '../../ui/TimerComp';
import { type Lair, State, seek } from './lairs';

const AWAKE = '已刷新';

/** A boss, and when it is back. The time that is left does not depend on when the row was drawn. */
export class LairRow extends ListItem<Lair> {
  readonly #ui = this.refs({ txtName: Label, txtState: Label });

  protected get display(): string {
    return TimeDisplay.Display_2;
  }

  override updateByDataSource(): void {
    const lair = this.dataSource!;
    const { txtName, txtState } = this.#ui;
    const timer = txtState.getComponent(TimerComp)!;
    // A row is drawn again with other data, and a countdown still running from the last draw would
    // write over the new text.
    timer.stop();
    txtName.string = lair.name;
    // Milliseconds: with `back` at 1090000 and the clock at 1030000, 60000 are left, one minute.
    const left = lair.back - SvrTimeUtils.clientTime;
    if (lair.state === State.resting && left > 0) {
      txtState.color = COLOR_CONST.RED;
      timer.init('{0}', AWAKE, this.display, null, () => {
        // Uses the boss captured at drawing time, not `dataSource`, which may be another one by
        // then.
        lair.state = State.awake;
        txtState.color = COLOR_CONST.GREEN;
      });
      timer.startTimer(left);
      return;
    }
    // A resting boss whose time has run out gets here too and reads as awake, though its state
    // still says resting.
    const isAbsent = lair.state === State.absent;
    txtState.string = isAbsent ? '未刷新' : AWAKE;
    txtState.color = greenIf(!isAbsent);
  }
}

/** A press on it leads there. */
export class LairGuide extends LairRow {
  onSeek(): void {
    seek(this.dataSource!.id);
  }
}
