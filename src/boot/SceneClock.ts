import { AutoReleasePool } from '../kit/AutoReleasePool';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { MyComponent } from '../ui/MyComponent';

/** Drives the clocks and all timers. Every scene has one: a connection attempt must end in any of them. */
export class SceneClock extends MyComponent {
  override update(dt: number): void {
    // A timer that reads the clock sees the time of its own frame.
    const pause = SvrTimeUtils.onFrame(dt);
    AutoReleasePool.getInstance().clear();
    TimeManager.instance.onFrame(dt, pause);
  }
}
