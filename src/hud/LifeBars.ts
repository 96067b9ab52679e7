/*
 * Draws a bar for life and one for inner power, and floats a number beside a bar when its value
 * rises. ATTR_CHANGE can do both, while the other events just redraw. The bars read their values
 * from GlobalData, but a gain is worked out from the change itself.
 */
import type { AttChanges } from '../data/attr/Actor';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { Label, ProgressBar } from '../engine';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { LayerManager } from '../ui/LayerManager';
import { MyComponent } from '../ui/MyComponent';
import { Blood_Font, BloodComp } from '../world/numbers/BloodComp';

const { net_hp, net_maxhp, net_mp, net_maxmp, neiGongLv } = NET_ATT;
/** A smaller gain of life shows no number. */
const MUCH = 100;
/** Milliseconds between two numbers. */
const GAP = 200;

/** The own life, and the inner power of those who have learnt it. */
export class LifeBars extends MyComponent {
  readonly #ui = this.refs({
    hpBar: ProgressBar,
    'hpBar/txt': Label,
    mpBar: ProgressBar,
    'mpBar/txt': Label,
  });
  /**
   * Client time of the last number, kept for each bar so that numbers on one do not hold up the
   * other.
   */
  readonly #shownAt = new Map<ProgressBar, number>();

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ATTR_CHANGE, this.#changed);
    for (const event of [EventType.SELF_INJURY, EventType.THING_RELIVE, EventType.NEI_GONG_LV_CHANGE]) {
      this.hear(event, this.#draw);
    }
    this.#draw();
  }

  #changed(changes: AttChanges): void {
    if ([net_hp, net_maxhp, net_mp, net_maxmp].some((id) => changes.has(id))) this.#draw();
    // An attribute that is not among the changes counts as 0 - 0, and a loss comes out negative,
    // so neither shows a number.
    const gain = (id: number) =>
      Number(changes.get(id)?.newValue ?? 0) - Number(changes.get(id)?.oldValue ?? 0);
    const { hpBar, mpBar } = this.#ui;
    if (gain(net_hp) >= MUCH) this.#tell(hpBar, Blood_Font.xixue, gain(net_hp));
    // Any gain counts here, but only while the bar is shown: #draw hides it from players without
    // inner power.
    if (gain(net_mp) > 0 && this.#hasPower) this.#tell(mpBar, Blood_Font.neigong, gain(net_mp));
  }

  get #hasPower(): boolean {
    return GlobalData.playerData.getNetNumber(neiGongLv) > 0;
  }

  #draw(): void {
    const { hpBar, mpBar } = this.#ui;
    fill(hpBar, this.#ui['hpBar/txt'], net_hp, net_maxhp);
    fill(mpBar, this.#ui['mpBar/txt'], net_mp, net_maxmp);
    mpBar.node.active = this.#hasPower;
  }

  /** The gain floats up beside its bar. */
  #tell(bar: ProgressBar, font: Blood_Font, gain: number): void {
    const now = SvrTimeUtils.clientTime;
    // Numbers asked for at 1000 and 1100 are 100 apart, so the second waits 200; one at 1400 would
    // show at once.
    const delay = now - (this.#shownAt.get(bar) ?? 0) < GAP ? GAP : 0;
    this.#shownAt.set(bar, now);
    // The point is taken from the bar's own coordinates through the world's into those of
    // BottomLayer.
    const { x, y } = LayerManager.instance.BottomLayer.toLocal(
      bar.node.toWorld({ x: bar.node.width / 2, y: 0 }),
    );
    BloodComp.playText({ x: x + 40, y }, font, `+${gain}`, delay);
  }
}

function fill(bar: ProgressBar, text: Label, id: number, maxId: number): void {
  const { playerData } = GlobalData;
  // A maximum of 0 counts as 1, which keeps the division from giving NaN or Infinity; 0 of 0 reads
  // '0/1'.
  const [value, max] = [playerData.getNetNumber(id), playerData.getNetNumber(maxId) || 1];
  bar.progress = value / max;
  text.string = `${value}/${max}`;
}
