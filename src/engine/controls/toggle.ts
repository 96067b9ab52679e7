import { Component } from '../component';
import { callAll, type Handler } from '../handler';
import type { PointerInput } from '../input/control';
import { Button } from './button';

/** A button that is on or off; its child "Checkmark" shows while it is on. */
export class Toggle extends Button {
  /** Its child "Background" shows only while it is off. */
  swaps = false;
  /** Called with (toggle, data) after every change, also to off; they may set it back. */
  checkHandlers: Handler[] = [];
  #checked = false;

  /** Adds a handler. */
  get check(): Handler | null {
    return null;
  }
  set check(handler: Handler | null) {
    if (handler) this.checkHandlers.push(handler);
  }

  get isChecked(): boolean {
    return this.#checked;
  }
  set isChecked(on: boolean) {
    this.setChecked(on);
  }

  /** The nearest group above: at most one of its toggles is on. */
  get group(): ToggleGroup | null {
    return this.node.findAbove(ToggleGroup);
  }

  setChecked(on: boolean, announce = true): void {
    if (on === this.#checked) return;
    this.#checked = on;
    this.#show();
    if (on) this.group?._switchOff(this, announce);
    // Those that went off may have answered by switching this one off again.
    if (announce && on === this.#checked) this.notify();
  }

  /** Announces its state again, to its group as well. */
  notify(): void {
    callAll(this.checkHandlers, this);
    const group = this.#checked ? this.group : null;
    if (group) callAll(group.checkHandlers, this);
  }

  override onLoad(): void {
    super.onLoad();
    this.#show();
  }

  override get _state(): readonly string[] {
    return ['_checked', 'checkHandlers', 'swaps', ...super._state];
  }
  /** @internal For clones: nobody is told. */
  get _checked(): boolean {
    return this.#checked;
  }
  set _checked(on: boolean) {
    this.#checked = on;
  }

  protected override _click(event: PointerInput): void {
    if (!this.#checked || !this.group) this.isChecked = !this.#checked;
    super._click(event);
  }

  #show(): void {
    const mark = this.node.getChild('Checkmark');
    if (mark) mark.active = this.#checked;
    const back = this.swaps ? this.node.getChild('Background') : null;
    if (back) back.active = !this.#checked;
  }
}

/** Keeps at most one of the toggles below it on; a tap on that one leaves it on, and only its `click` is called. */
export class ToggleGroup extends Component {
  /** Called with (toggle, data) for the one that was switched on. */
  checkHandlers: Handler[] = [];

  /** Adds a handler. */
  get check(): Handler | null {
    return null;
  }
  set check(handler: Handler | null) {
    if (handler) this.checkHandlers.push(handler);
  }

  get toggles(): Toggle[] {
    return this.node.findBelow(Toggle).filter((toggle) => toggle.group === this);
  }

  override get _state(): readonly string[] {
    return ['checkHandlers'];
  }

  /** @internal */
  _switchOff(except: Toggle, announce: boolean): void {
    for (const toggle of this.toggles) if (toggle !== except) toggle.setChecked(false, announce);
  }
}
