import { isValid, Node } from '../../engine';
import type { Reply } from '../../net/MessageProto';
import { ActiveManager } from '../ActiveManager';
import { ActivityView } from '../ActivityView';

/** A toy that shows what the server has drawn. However the show ends, the prize is asked for. */
export abstract class DrawView<Id extends 2090 | 2093> extends ActivityView {
  /** Draws, and gives the prize. */
  protected abstract readonly ids: readonly [draw: Id, prize: number];
  protected readonly draws = ActiveManager.instance.draws;
  readonly #ui = this.refs({ txtSkip: Node });
  /** The activity whose draw is shown. */
  #shown = '';

  override onLoad(): void {
    super.onLoad();
    this.hear(this.ids[1], () => this.running && this.requestRes());
  }
  onDisable(): void {
    this.onSkip();
  }
  protected override forget(): void {
    this.onSkip();
    super.forget();
  }

  /** Nothing can be drawn before the last show is over and its prize is there. */
  protected get isReady(): boolean {
    return !this.#shown && !this.draws.isOpen(this.data.id);
  }

  protected begin(): void {
    const { id } = this.data;
    this.draws.draw(
      this.ids[0],
      id,
      (reply) => {
        if (!isValid(this) || !this.running || this.data.id !== id) this.draws.take(id);
        else {
          this.#shown = id;
          this.#ui.txtSkip.active = true;
          this.play(reply);
        }
      },
      () => isValid(this) && this.draw(),
    );
    this.draw();
  }

  /** Moves towards the result, and ends with `finish`. */
  protected abstract play(result: Reply<Id>): void;
  /** Shows the result at once. */
  protected abstract halt(): void;

  protected finish(): void {
    const activity = this.#shown;
    this.#shown = '';
    if (isValid(this.#ui.txtSkip)) this.#ui.txtSkip.active = false;
    this.draws.take(activity);
    // After a new connection the prize may have come before the show was over.
    if (this.running) this.draw();
  }

  /** For the impatient, and when the page is left. */
  onSkip(): void {
    if (!this.#shown) return;
    this.halt();
    this.finish();
  }
}
