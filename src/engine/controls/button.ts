import { engine } from '../engine';
import { callAll, type Handler } from '../handler';
import { Control, type PointerInput } from '../input/control';
import { input } from '../input/input';
import { Sprite } from '../sprite';
import { Text } from '../text/text';
import { stopTweens, tween } from '../tween';

/** Milliseconds in which a player sees that something else stands under his pointer. */
const SEEN = 1000;

type Face = 'normal' | 'hover' | 'pressed' | 'disabled';

/** Calls its handlers when it is clicked, and changes its picture with the pointer. */
export class Button extends Control {
  /** The sound of a press. */
  static playSound: (() => void) | null = null;
  /** Whether a caption promises something that costs nothing. */
  static isGift: (caption: string) => boolean = () => false;

  /** Called with (event, data); the event's target is the button's node. */
  clickHandlers: Handler[] = [];
  readonly #frames: Record<Face, string> = { normal: '', hover: '', pressed: '', disabled: '' };
  /** Of the captions right below its node while it is disabled; empty: their own. */
  disabledColor = '';
  /** No sound at a press. */
  quiet = false;
  /** Waits for the answer to its last click: takes no other one, and looks as always. */
  resting = false;
  /** On the engine's clock: until then it takes none either. */
  restsUntil = 0;
  #unseenUntil = 0;
  #interactable = true;
  #dull = false;
  #hovered = false;
  #pressed = false;

  /** Adds a handler. */
  get click(): Handler | null {
    return null;
  }
  set click(handler: Handler | null) {
    if (handler) this.clickHandlers.push(handler);
  }

  /** Off: no click, but the press still ends here. */
  get interactable(): boolean {
    return this.#interactable;
  }
  set interactable(on: boolean) {
    if (on === this.#interactable) return;
    this.#interactable = on;
    this.#press(false);
  }

  /** It looks as if it were off, and takes clicks: to tell why there is nothing. */
  get dull(): boolean {
    return this.#dull;
  }
  set dull(on: boolean) {
    this.#dull = on;
    this.#draw();
  }

  /** Pictures "sheet/frame" for the node's sprite or that of its child "Background"; an empty one means normal. */
  get normal(): string {
    return this.#frames.normal;
  }
  set normal(frame: string) {
    this.#setFrame('normal', frame);
  }
  get hover(): string {
    return this.#frames.hover;
  }
  set hover(frame: string) {
    this.#setFrame('hover', frame);
  }
  get pressed(): string {
    return this.#frames.pressed;
  }
  set pressed(frame: string) {
    this.#setFrame('pressed', frame);
  }
  get disabled(): string {
    return this.#frames.disabled;
  }
  set disabled(frame: string) {
    this.#setFrame('disabled', frame);
  }

  /** Whether a press would be a click. */
  get isOn(): boolean {
    const isAwake = !this.resting && engine.time >= Math.max(this.restsUntil, this.#unseenUntil);
    return this.#interactable && this.enabled && isAwake;
  }

  /**
   * It stands for something else from now on: another thing, or another price. A pointer that rests on it was meant for what
   * was there before: it takes no press until that has left it, or a second has gone by. Gifts may be taken one after the
   * other.
   */
  renew(): void {
    if (!input.restsOn(this.node)) return;
    if (this.node.findBelow(Text).some(({ string }) => Button.isGift(string))) return;
    this.#unseenUntil = engine.time + SEEN;
    this.#press(false);
  }

  #meaning = '';
  /** What a press takes or brings, in any words: when it is something else, the button renews itself. */
  get meaning(): string {
    return this.#meaning;
  }
  set meaning(meaning: string) {
    if (meaning !== this.#meaning) this.renew();
    this.#meaning = meaning;
  }

  onLoad(): void {
    this.#draw();
  }
  onEnable(): void {
    this.#draw();
  }
  onDisable(): void {
    this.#hovered = false;
    this.#press(false);
  }

  override get _state(): readonly string[] {
    return [
      'clickHandlers',
      'interactable',
      'dull',
      'normal',
      'hover',
      'pressed',
      'disabled',
      'disabledColor',
      'quiet',
    ];
  }

  /** @internal */
  override _pointer(event: PointerInput, capture: boolean): void {
    if (capture) return;
    if (event.type === 'mouseenter' || event.type === 'mouseleave') {
      this.#hovered = event.type === 'mouseenter';
      if (!this.#hovered) this.#unseenUntil = 0;
      this.#draw();
    }
    if (!event.type.startsWith('touch')) return;
    event.stop();
    if (event.type === 'touchmove') return;
    const clicked = this.#pressed && event.type === 'touchend';
    const pressed = event.type === 'touchstart' && this.isOn;
    if (pressed && !this.quiet) Button.playSound?.();
    this.#press(pressed);
    if (clicked) this._click(event._with(event.type, this.node));
  }

  /** @internal The press has become something else. */
  _release(): void {
    this.#press(false);
  }

  protected _click(event: PointerInput): void {
    callAll(this.clickHandlers, event);
  }

  #setFrame(face: Face, frame: string): void {
    this.#frames[face] = frame;
    this.#draw();
  }

  #press(on: boolean): void {
    if (on !== this.#pressed) {
      this.#pressed = on;
      this.#squeeze(on);
    }
    this.#draw();
  }

  #draw(): void {
    // Before that the child with the picture may still be missing.
    if (!this._loaded || !this._valid) return;
    const { normal, hover, pressed, disabled } = this.#frames;
    const off = !this.#interactable || !this.enabled || this.#dull;
    if (this.disabledColor) {
      for (const child of this.node._childList) {
        const caption = child.getComponent(Text);
        if (caption) caption._shade = off ? this.disabledColor : '';
      }
    }
    let frame = this.#hovered ? hover : normal;
    if (this.#pressed) frame = pressed;
    if (off) frame = disabled;
    frame ||= normal;
    if (!frame) return;
    const sprite = this.getComponent(Sprite) ?? this.node.getChild('Background', Sprite);
    if (sprite) sprite.frame = frame;
  }

  /** A key has done what a press does. */
  showPress(): void {
    this.#squeeze(false);
  }

  /** Only the picture shrinks, for the node's scale belongs to the game; wide rows less than small buttons. */
  #squeeze(on: boolean): void {
    const small = 1 - Math.min(0.04, 6 / Math.max(this.node.width, this.node.height, 1));
    stopTweens({ target: this });
    const motion = tween(this);
    if (on) motion.to(0.06, { _size: small }, 'sineOut');
    else {
      // A short tap is seen too: it first goes down all the way.
      const rest = Math.max(0, (this._size - small) / (1 - small));
      motion.to(0.06 * rest, { _size: small }).to(0.09, { _size: 1 }, 'sineOut');
    }
    motion.start();
  }

  /** @internal */
  get _size(): number {
    return this.node.squeeze;
  }
  set _size(size: number) {
    this.node.squeeze = size;
  }
}
