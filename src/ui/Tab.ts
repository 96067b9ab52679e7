import { Label, type Node, Toggle } from '../engine';
import { MyLog } from '../kit/MyLog';
import { MyComponent } from './MyComponent';
import { UiUtils } from './UiUtils';

/** A bar of tabs: the toggles "Toggle1", "Toggle2"… of its node, which a `ToggleGroup` keeps to one at a time. */
export class Tab extends MyComponent {
  static override type = 'Tab';

  /** Choosing the chosen tab calls the handler again. */
  isRepeatEvent = false;
  onSelectHandler: ((index: number) => void) | null = null;
  /** None until one is chosen. */
  _curSelect = -1;

  start(): void {
    this.node.children.forEach((_, i) => {
      UiUtils.bindBtnClick(this.#toggle(i), this.node, Tab, 'onClick', String(i));
    });
  }

  onClick(_event: unknown, data: string): void {
    this.selectIndex = Number(data);
  }

  bindSelectHandler(handler: (index: number) => void): void {
    this.onSelectHandler = handler;
  }

  get selectIndex(): number {
    return this._curSelect;
  }
  /** A hidden tab can be chosen, too. */
  set selectIndex(index: number) {
    if (!Number.isInteger(index) || index < 0) {
      MyLog.error('Tab selectIndex error:   ', index);
      return;
    }
    if (index !== this._curSelect) {
      this._curSelect = index;
      const toggle = this.#toggle(index);
      if (toggle) toggle.isChecked = true;
    } else if (!this.isRepeatEvent) return;
    this.onSelectHandler?.(index);
  }

  /** Of all tabs, unless one is named. */
  setEnable(index = -1, enabled = true): void {
    this.node.children.forEach((_, i) => {
      const toggle = index < 0 || i === index ? this.#toggle(i) : null;
      if (toggle) toggle.interactable = enabled;
    });
  }

  getBtnNode(index: number): Node | null {
    return this.node.getChild(`Toggle${index + 1}`);
  }
  getBtnShowOrHide(index: number): boolean | null {
    return this.getBtnNode(index)?.active ?? null;
  }
  setTabShowOrHide(index: number, visible: boolean): void {
    const node = this.getBtnNode(index);
    if (node) node.active = visible;
  }

  /** Both captions: of the plain and of the chosen look. */
  setTabBtnLabel(index: number, text: string): void {
    const node = this.getBtnNode(index);
    const name = node?.getChild('Label') ? 'Label' : 'txt';
    for (const path of [name, `Checkmark/${name}`]) {
      const label = node?.getChild(path, Label);
      if (label) label.string = text;
    }
  }

  getFirstActiveIndex(): number {
    return this.node.children.findIndex((node) => node.active);
  }
  selectedFirstActive(): void {
    this.selectIndex = this.getFirstActiveIndex();
  }

  #toggle(index: number): Toggle | null {
    return this.getBtnNode(index)?.getComponent(Toggle) ?? null;
  }
}
