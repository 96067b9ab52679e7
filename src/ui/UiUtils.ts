import {
  Button,
  type Component,
  type EditBox,
  engine,
  Handler,
  isValid,
  Layout,
  type Node,
  type PointerInput,
  type RichText,
  type Slider,
  type Toggle,
  type ToggleGroup,
  type Type,
  tween,
} from '../engine';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';

export type ClickFn = (event: PointerInput) => void;

Button.playSound = () => rooms.sound.playClick();
Button.isGift = (caption) => caption.startsWith('领取');

/** Milliseconds from which on a press is a long one. */
const LONG_PRESS = 400;
/** Seconds in which a second tap makes a double click. */
const DOUBLE_CLICK = 0.399;

/** What `onAddEvent` has bound to each node. */
const bound = new WeakMap<
  Node,
  { clickFn: ClickFn; doubleFn: ClickFn | null; longFn: ClickFn | null; longPress: number }
>();

/** Binds controls to a component's methods by name, and finds the parts of a window. */
export const UiUtils = {
  /** Replaces all earlier handlers of the button; the others below add theirs. */
  bindBtnClick(button: Button | null, ...handler: HandlerSpec): void {
    if (button) button.clickHandlers = made(handler);
  },
  bindEditBoxStart(box: EditBox | null, ...handler: HandlerSpec): void {
    box?.beganHandlers.push(...made(handler));
  },
  bindEditBoxInput(box: EditBox | null, ...handler: HandlerSpec): void {
    box?.changedHandlers.push(...made(handler));
  },
  bindEditBoxOver(box: EditBox | null, ...handler: HandlerSpec): void {
    box?.endedHandlers.push(...made(handler));
  },
  bindEditBoxEnter(box: EditBox | null, ...handler: HandlerSpec): void {
    box?.enterHandlers.push(...made(handler));
  },
  bindToggleCheckClick(toggle: Toggle | null, ...handler: HandlerSpec): void {
    toggle?.checkHandlers.push(...made(handler));
  },
  bindToggleContainerCheckEvent(group: ToggleGroup | null, ...handler: HandlerSpec): void {
    group?.checkHandlers.push(...made(handler));
  },
  bindSliderEvent(slider: Slider | null, ...handler: HandlerSpec): void {
    slider?.slideHandlers.push(...made(handler));
  },

  /**
   * A click in place of what was bound here before, for nodes that the layout does not know yet; others take `click`.
   * With a handler for double clicks a single one waits until no second tap can follow. While the node's button is off,
   * nothing happens.
   */
  onAddEvent(
    node: Node,
    clickFn: ClickFn,
    doubleFn: ClickFn | null = null,
    longFn: ClickFn | null = null,
    longPress = LONG_PRESS,
  ): void {
    if (!isValid(node)) return;
    const button = node.getComponent(Button) ?? node.addComponent(Button);
    const before = bound.get(node);
    const binding = Object.assign(before ?? {}, { clickFn, doubleFn, longFn, longPress });
    // Rows are bound anew whenever they are drawn, also in the middle of a press or between two taps.
    if (before) return;
    bound.set(node, binding);

    // A press that began before the first binding is no long one.
    let pressedAt = Number.POSITIVE_INFINITY;
    let taps = 0;
    node.on('touchstart', () => {
      pressedAt = engine.time;
    });
    node.on('touchend', (event: PointerInput) => {
      if (!button.isOn) return;
      const { clickFn, doubleFn, longFn, longPress } = binding;
      if (longFn && Math.round(engine.time - pressedAt) >= longPress) longFn(event);
      else if (!doubleFn) clickFn(event);
      else if (++taps === 1) {
        const answer = () => {
          const fn = taps > 1 ? doubleFn : clickFn;
          taps = 0;
          // Its window may have been closed meanwhile.
          if (node.activeInTree) fn(event);
        };
        tween(binding, node).delay(DOUBLE_CLICK).call(answer).start();
      }
    });
  },

  getChild,

  /** Sets the markup and lays out what is around it at once. */
  setRichText(richText: RichText | null, markup: string | null | undefined): void {
    if (!richText) {
      MyLog.error('rich 不能为空');
      return;
    }
    richText.string = markup ?? '';
    if (richText.node.activeInTree) richText.node.findAbove(Layout)?.updateLayout();
  },
};

/** The node that carries the component, the component, its method, and what the method gets last. */
type HandlerSpec = [target: Node, component: Type<Component> | string, method: string, data?: unknown];

function made([target, component, method, data = '']: HandlerSpec): Handler[] {
  const owner = target.getComponent(component) as Component | null;
  if (owner) return [new Handler(owner, method, data)];
  MyLog.error(`"${target.path}" has no ${typeof component === 'string' ? component : component.name}`);
  return [];
}

/** The part at a path of direct children, or a component of it. */
function getChild(node: Node | null, path: string): Node | null;
function getChild<T>(node: Node | null, path: string, type: Type<T>): T | null;
function getChild<T>(node: Node | null, path: string, type?: Type<T>): Node | T | null {
  if (!node) {
    MyLog.error(`"${path}" is asked for below a node that is not there`);
    return null;
  }
  return type ? node.getChild(path, type) : node.getChild(path);
}
