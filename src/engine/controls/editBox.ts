import { callAll, type Handler } from '../handler';
import { Control, type PointerInput } from '../input/control';
import { input, type Typing } from '../input/input';
import { Node } from '../node';
import { Mask, Sprite } from '../sprite';
import { Label } from '../text/label';

/** The real input field, which the page lays over the box that has the focus. */
export interface EditPort {
  /** Shows the field with the box's text and takes the keyboard. */
  open(box: EditBox): void;
  /** The box's text was changed by code, or what was typed was cut: the field must show `box.string`. */
  update(box: EditBox): void;
  /** Takes the field away. What an input method still held is handed to `box._typed` first. */
  close(box: EditBox): void;
}

/**
 * A field for text. Its child "Text" shows what stands in it while nobody types, and gives the
 * style; when that label wraps, the box takes several lines.
 */
export class EditBox extends Control implements Typing {
  static port: EditPort | null = null;

  /** Called with (box, data), "changed" with (text, data). */
  beganHandlers: Handler[] = [];
  changedHandlers: Handler[] = [];
  endedHandlers: Handler[] = [];
  enterHandlers: Handler[] = [];
  /** Signs that can be typed, 0 = any number; code may set more. */
  maxLength = 0;
  digitsOnly = false;
  /** The player writes here, as in a chat: a press goes on behind what stands there. Elsewhere it is typed anew. */
  prose = false;
  /** The picture of its node while somebody types; empty: as ever. */
  focusFrame = '';
  #plainFrame = '';
  #string = '';
  #placeholder = '';
  #color = '#ffffff';

  /** Adds a handler. */
  get began(): Handler | null {
    return null;
  }
  set began(handler: Handler | null) {
    if (handler) this.beganHandlers.push(handler);
  }
  get changed(): Handler | null {
    return null;
  }
  set changed(handler: Handler | null) {
    if (handler) this.changedHandlers.push(handler);
  }
  get ended(): Handler | null {
    return null;
  }
  set ended(handler: Handler | null) {
    if (handler) this.endedHandlers.push(handler);
  }
  get enter(): Handler | null {
    return null;
  }
  set enter(handler: Handler | null) {
    if (handler) this.enterHandlers.push(handler);
  }

  /** Setting it calls no handler. */
  get string(): string {
    return this.#string;
  }
  set string(string: string | number) {
    const text = String(string ?? '');
    if (text === this.#string) return;
    this.#string = text;
    this.#update();
  }
  /** Stands in the empty box. */
  get placeholder(): string {
    return this.#placeholder;
  }
  set placeholder(text: string) {
    this.#placeholder = text;
    this.#update();
  }
  get color(): string {
    return this.#color;
  }
  set color(color: string) {
    this.#color = color;
    this.#update();
  }

  /** The part that shows the text. */
  get label(): Label | null {
    return this.node.getChild('Text', Label);
  }
  get multiline(): boolean {
    return this.label?.overflow === 'resizeHeight';
  }
  get focused(): boolean {
    return input.typing === this;
  }

  focus(): void {
    if (this.focused) return;
    input.typing?.blur();
    if (!this.running) return;
    input._type(this);
    this.#light(true);
    this.#show();
    EditBox.port?.open(this);
    callAll(this.beganHandlers, this);
  }

  blur(): void {
    if (!this.focused) return;
    input._type(null);
    EditBox.port?.close(this);
    this.#light(false);
    this.#show();
    callAll(this.endedHandlers, this);
  }

  onLoad(): void {
    if (!this.label) {
      const node = new Node('Text');
      node.addComponent(Label);
      node.anchorX = 0;
      node.setPosition(8 - this.node.anchorX * this.node.width, (0.5 - this.node.anchorY) * this.node.height);
      node.parent = this.node;
    }
    // A long text must not run out of the box.
    if (!this.getComponent(Mask)) this.node.addComponent(Mask);
    this.#show();
  }
  onDisable(): void {
    this.blur();
  }

  override get _state(): readonly string[] {
    const lists = ['beganHandlers', 'changedHandlers', 'endedHandlers', 'enterHandlers'];
    return ['string', 'placeholder', 'color', 'maxLength', 'digitsOnly', 'prose', 'focusFrame', ...lists];
  }

  /** @internal */
  override _pointer(event: PointerInput, capture: boolean): void {
    if (capture || !event.type.startsWith('touch')) return;
    event.stop();
    if (event.type === 'touchend') this.focus();
  }

  /** @internal The player has changed the field to this text; not called while an input method composes. */
  _typed(text: string): void {
    const wanted = this.digitsOnly ? text.normalize('NFKC').replace(/\D/g, '') : text;
    const string = this.maxLength ? fitted(this.#string, wanted, this.maxLength) : wanted;
    const changed = string !== this.#string;
    this.#string = string;
    if (string !== text && this.focused) EditBox.port?.update(this);
    if (changed) callAll(this.changedHandlers, string);
  }

  /** @internal The Enter key. */
  _enter(): void {
    if (this.multiline) return;
    callAll(this.enterHandlers, this);
    this.blur();
  }

  #light(on: boolean): void {
    const sprite = this.getComponent(Sprite);
    if (!sprite || !this.focusFrame) return;
    if (on) this.#plainFrame = sprite.frameName;
    sprite.frame = on ? this.focusFrame : this.#plainFrame;
  }

  #update(): void {
    this.#show();
    if (this.focused) EditBox.port?.update(this);
  }

  #show(): void {
    const { label } = this;
    if (!label) return;
    label.enabled = !this.focused;
    label.string = this.#string || this.#placeholder;
    label.color = this.#color;
    label.node.opacity = this.#string ? 255 : 140;
  }
}

/** What was put into a full text is cut, not the text's end. */
function fitted(before: string, after: string, maxLength: number): string {
  const old = [...before];
  const signs = [...after];
  const over = signs.length - Math.max(maxLength, old.length);
  if (over <= 0) return after;
  let tail = 0;
  while (tail < old.length && old.at(-1 - tail) === signs.at(-1 - tail)) tail++;
  signs.splice(signs.length - tail - over, over);
  return signs.join('');
}
