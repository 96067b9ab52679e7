import { Button, Component, clone, Handler, Label, type Node, ProgressBar, Sprite } from '../engine';

interface Chest {
  /** How far the player must be. */
  readonly at: number;
  readonly taken: boolean;
}

/** How far something is, with chests on the way at equal distances: "bar" and, to copy, "chest". */
export class ChestBar extends Component {
  /** The player pressed a chest; `ready` says that he may take it. */
  onPress: ((index: number, ready: boolean) => void) | null = null;
  #chests: Node[] = [];
  #template: Node | null = null;

  setData(value: number, chests: readonly Chest[]): void {
    this.#template ??= this.node.getChild('chest')!;
    this.#template.active = false;
    for (const chest of this.#chests) chest.destroy();
    this.#chests = chests.map((chest, i) => this.#add(value, chest, (i + 1) / chests.length, i));
    this.getComponent(ProgressBar)!.progress = partOf(value, chests);
  }

  #add(value: number, { at, taken }: Chest, part: number, index: number): Node {
    const chest = clone(this.#template!);
    const ready = value >= at && !taken;
    chest.active = true;
    chest.parent = this.node;
    chest.x = (part - this.node.anchorX) * this.node.width;
    chest.getChild('txt', Label)!.string = at;
    const icon = chest.getChild('icon', Sprite)!;
    icon.frame = `windows/chest${taken ? '-open' : ''}`;
    icon.grey = !ready && !taken;
    chest.getChild('redpoint')!.active = ready;
    chest.getComponent(Button)!.click = new Handler(this, () => this.onPress?.(index, ready));
    return chest;
  }
}

/** Each way from one chest to the next is a part of the same length. */
function partOf(value: number, chests: readonly Chest[]): number {
  const next = chests.findIndex(({ at }) => value < at);
  if (next < 0) return 1;
  const from = chests[next - 1]?.at ?? 0;
  return (next + (value - from) / (chests[next]!.at - from)) / chests.length;
}
