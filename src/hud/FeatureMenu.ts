import { EventType } from '../kit/EventType';
import { MyComponent } from '../ui/MyComponent';
import type { SystemRow } from '../ui/opening/rules';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PoolManager, type PoolType } from '../ui/PoolManager';
import { arrive } from './flights';
import { MenuBtn } from './MenuBtn';

/** Buttons that lead to features. Those with the same picture share one, which stands for the feature that is open. */
export abstract class FeatureMenu extends MyComponent {
  /** By their pictures. */
  readonly btnMap = new Map<string, MenuBtn>();
  protected abstract readonly pool: PoolType;

  /** Empty for a feature that has no button here. */
  protected abstract pictureOf(row: SystemRow): string;
  /** Puts the button where its row says. */
  protected abstract place(button: MenuBtn): void;

  override onLoad(): void {
    super.onLoad();
    for (const row of SysOpenManager.instance.getAllData())
      if (row.alwaysShow === 1 || row.isOpen) this.#add(row);
    this.hear(EventType.SYSTEM_OPEN, this.#opened);
    this.hear(EventType.SYSTEM_CLOSE, this.#closed);
  }

  /** The button goes on to another one that is open. */
  #closed(row: SystemRow): void {
    const picture = this.pictureOf(row);
    const button = this.btnMap.get(picture);
    if (!button || button.isOpen) return;
    const other = SysOpenManager.instance.getOpenedData().find((open) => this.pictureOf(open) === picture);
    if (other) button.setData(other);
    else button.updateStatus();
  }

  /** Tabs have the button of their window. */
  #opened(opened: SystemRow): void {
    const row = (opened.parentId && SysOpenManager.getSystemById(opened.parentId)) || opened;
    const isNew = this.#add(row);
    const button = this.btnMap.get(this.pictureOf(row));
    if (button && (isNew || button.dataSource === opened)) arrive(button.node);
  }

  /** Whether it has brought a new button. */
  #add(row: SystemRow): boolean {
    const picture = this.pictureOf(row);
    if (!picture) return false;
    const known = this.btnMap.get(picture);
    if (known) {
      if (!known.isOpen && row.isOpen) known.setData(row);
      else known.updateStatus();
      return false;
    }
    const node = PoolManager.create(this.pool);
    const button = node?.getComponent(MenuBtn);
    if (!node || !button) return false;
    node.name = row.id;
    this.btnMap.set(picture, button);
    button.setData(row);
    this.place(button);
    node.active = true;
    return true;
  }
}
