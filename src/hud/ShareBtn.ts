import { Sprite } from '../engine';
import { MyLog } from '../kit/MyLog';
import { TimeDisplay } from '../kit/TimeDisplay';
import { type GameRecorder, page } from '../platform/page';
import { MyComponent } from '../ui/MyComponent';
import { PopManager } from '../ui/pop/PopManager';
import { TimerComp } from '../ui/TimerComp';

/** Seconds of a clip at most. */
const LONGEST = 30;
/** Milliseconds; what is not longer is not worth sharing. */
const SHORTEST = 2000;

/** The host keeps one recorder for the whole game: it is listened to once, for the button that is there. */
let recorder: GameRecorder | null = null;
let shown: ShareBtn | null = null;

/** Records the screen of a mini game, and offers the clip to the player's friends. */
export class ShareBtn extends MyComponent {
  readonly #ui = this.refs({ icon: Sprite, timeComp: TimerComp });
  isStartRecord = false;
  /** Milliseconds of the clip when it was last interrupted. */
  dealTime = 0;

  override onLoad(): void {
    super.onLoad();
    shown = this;
    const { timeComp } = this.#ui;
    timeComp.init('', '', TimeDisplay.Display_3);
    timeComp.node.active = false;
  }
  override onDestroy(): void {
    shown = null;
    if (this.isStartRecord) recorder?.stop();
  }

  onClick(): void {
    if (this.isStartRecord) this.#stop();
    else this.#start();
  }

  /** The host records from now on, or again. */
  goOn(): void {
    const { timeComp } = this.#ui;
    timeComp.node.active = true;
    timeComp.startTimer(this.dealTime, 1);
  }
  interrupt(): void {
    this.dealTime = this.#length;
    this.#ui.timeComp.stop();
  }

  /** The clip is there: the player has ended it, or it is as long as can be. */
  offer(videoPath: string): void {
    const length = this.#length;
    if (this.isStartRecord) this.#stop();
    if (length <= SHORTEST) {
      page.miniGameHost?.showToast?.('录屏时间太短');
      return;
    }
    const question = '精彩时刻已生成，是否立即分享给好友';
    const buttons = { okStr: '分享', cancelStr: '重新录制', showClose: true };
    PopManager.showPop(
      question,
      () => share(videoPath),
      () => shown?.onClick(),
      buttons,
    );
  }

  /** An interruption does not count. */
  get #length(): number {
    const { timeComp } = this.#ui;
    return timeComp.isTimering ? this.dealTime + timeComp.getPassTime() : this.dealTime;
  }

  #start(): void {
    recorder ??= openRecorder();
    if (!recorder) return;
    this.isStartRecord = true;
    this.dealTime = 0;
    this.#ui.icon.frame = 'mainui/mainui_m_record';
    const { screenWidth = 0, screenHeight = 0 } = page.systemInfo ?? {};
    const mark = recorder.watermark();
    const [locLeft, locTop] = [(screenWidth - mark.width) / 2, (screenHeight - mark.height) / 2];
    recorder.start({ duration: LONGEST, isMarkOpen: true, locLeft, locTop });
  }

  #stop(): void {
    this.interrupt();
    this.isStartRecord = false;
    this.#ui.icon.frame = 'mainui/mainui_m_start_record';
    this.#ui.timeComp.node.active = false;
    recorder?.stop();
  }
}

function openRecorder(): GameRecorder | null {
  const opened = page.miniGameHost?.recorder?.() ?? null;
  opened?.listen({
    started: () => shown?.goOn(),
    resumed: () => shown?.goOn(),
    interrupted: () => shown?.interrupt(),
    stopped: (videoPath) => shown?.offer(videoPath),
  });
  return opened;
}

function share(videoPath: string): void {
  const app = page.miniGameHost;
  const clip = { title: '无限精彩', channel: 'video', extra: { videoPath, withVideoId: true } };
  app?.share?.(clip, (shared) => {
    if (!shared) MyLog.error('a clip was not shared');
    app.showToast?.(shared ? '分享成功' : '分享失败');
  });
}
