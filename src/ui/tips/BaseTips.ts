import { Node } from '../../engine';
import { PlatformManager } from '../../platform/PlatformManager';
import { BaseView } from '../BaseView';
import { touchScale } from '../TouchSize';

/** Holds one kind of tooltip panel, which serves all nodes in turn. */
export class BaseTips {
  /** The node that the panel describes. */
  uuid = 0;
  readonly node: Node;
  readonly view: BaseView;
  /** Null until it is loaded. */
  tips: (BaseView & { showBtnsType?: number }) | null = null;
  data: unknown = null;
  showBtnsType = 0;

  /** `onRefreshSize` is called when the panel is there and whenever its size has changed. */
  constructor(
    readonly dlgName: string,
    readonly onRefreshSize: (holder: BaseTips) => void,
  ) {
    this.node = new Node(dlgName);
    this.node.scale = 0.9;
    this.view = this.node.addComponent(BaseView);
  }

  /** On the desktop not scaled. */
  get width(): number {
    return (this.tips?.node.width ?? 0) * this.#touch;
  }
  get height(): number {
    return (this.tips?.node.height ?? 0) * this.#touch;
  }
  get #touch(): number {
    const { width = 1, height = 1 } = this.tips?.node ?? {};
    return touchScale(1.5, width, height);
  }

  setTipsData(data: unknown, showBtnsType = 0): void {
    this.data = data;
    this.showBtnsType = showBtnsType;
    if (this.tips) this.#show();
    else this.#load();
  }

  /** Does nothing while it is loading. */
  #load(): void {
    this.view.showSubView(this.dlgName, this.node, 0, null, ({ uiPane }) => {
      const resize = () => this.#resized();
      this.tips = uiPane!;
      // What it describes may have changed since it last showed the same record.
      this.tips.isForcedRefresh = true;
      this.tips.resize = resize;
      this.tips.node.on('size-changed', resize);
      this.#show();
    });
  }

  #show(): void {
    const tips = this.tips!;
    if (tips.showBtnsType !== undefined) tips.showBtnsType = this.showBtnsType;
    tips.dataSource = this.data;
    this.#resized();
  }

  #resized(): void {
    this.node.scale = PlatformManager.isMobileGame ? this.#touch : 0.9;
    this.onRefreshSize(this);
  }
}
