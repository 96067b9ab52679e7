import { doEnterBackground } from '../data/GameUtils.session';
import { advanceTweens, host } from '../engine';
import { MyLog } from '../kit/MyLog';
import { MyComponent } from '../ui/MyComponent';
import { Main } from './Main';

/** Milliseconds between two ticks, each of which counts for as much. */
const TICK = 30;

/** What a mini game's host tells when the player comes back. */
interface Return {
  readonly query?: object;
  readonly referrerInfo?: { readonly appId?: string };
}

/** Browsers stop the frames of a hidden page: the game's clocks and movements go on by the ticks of a worker. */
export class RunInBackground extends MyComponent {
  /** Ends the running ticker. */
  worker: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    const { miniGame, mobile } = host.platform;
    // Phones stop the whole program.
    if (!miniGame && mobile) return;
    host.on('hidden', () => this.#hide(miniGame === ''), this);
    host.on('shown', (how?: Return) => this.#show(how), this);
  }

  override onDestroy(): void {
    this.#stop();
  }

  #hide(keepsRunning: boolean): void {
    this.#stop();
    if (keepsRunning) this.worker = host.ticker(TICK, tick);
    doEnterBackground(true);
  }

  #show(how?: Return): void {
    this.#stop();
    // Only the names: the values open accounts.
    if (how) MyLog.log('back in the game', Object.keys(how.query ?? {}).join(' '), how.referrerInfo?.appId);
    doEnterBackground(false);
  }

  #stop(): void {
    this.worker?.();
    this.worker = null;
  }
}

function tick(): void {
  Main.instance?.update(TICK / 1000);
  advanceTweens(TICK / 1000);
}
