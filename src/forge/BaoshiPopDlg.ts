/*
 * Shows what the upgrade of a gem in its socket needs and yields, and asks Gems for it. Just the
 * place and the socket are kept; the gem is read anew for each drawing, so after an upgrade the
 * same dialog offers the next step. Changes of gems, items and money all lead to that one drawing.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { greenIf } from '../data/const/colours';
import { Button, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { MoneyConsume } from '../ui/MoneyConsume';
import { type Gem, Gems } from './Gems';

/** The socket whose gem is upgraded, whatever is chosen behind it. */
interface Opened {
  readonly place: number;
  readonly socket: number;
}

/** Makes the gem of a socket the next level, as often as the player likes. */
export class BaoshiPopDlg extends BaseDialog {
  readonly #ui = this.refs({
    material: [ItemCell],
    lock: [Node],
    result: ItemCell,
    price: MoneyConsume,
    btnUpgrade: Button,
    imgMax: Node,
  });
  #opened: Opened = { place: 0, socket: 0 };

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.GEMS_CHANGE, this.#draw);
    this.hear(EventType.ITEM_CHANGE, this.#draw);
    this.watch([NET_ATT.attr_money, NET_ATT.attr_bind_money], this.#draw);
  }

  override refresh(opened: Opened): void {
    this.#opened = opened;
    this.#draw();
  }

  /**
   * A socket that does not exist is looked up like an empty one.
   */
  get #gem(): Gem | null {
    const { place, socket } = this.#opened;
    return Gems.gemOf(Gems.socketsOf(place)[socket]?.itemId ?? '');
  }

  #draw(): void {
    const gem = this.#gem;
    // It has been taken out.
    if (!gem) {
      this.onClickCloseBtn();
      return;
    }
    const { material, lock, result, price, btnUpgrade, imgMax } = this.#ui;
    const next = Gems.nextOf(gem);
    // The gem itself comes first, as 1/1, because it already sits in the socket. Further materials
    // pair needItem with count by position: the second item needs count[1]. At the highest level
    // the list is empty.
    const needs: (readonly [id: string, owned: number, need: number])[] = next
      ? [
          [gem.gemId, 1, 1],
          ...(gem.needItem ?? []).map(
            (id, i) => [id, ItemManager.getAllItemCountById(id), Number(gem.count?.[i])] as const,
          ),
        ]
      : [];
    material.forEach((cell, i) => {
      // A cell beyond the list gets no id: it is hidden and its lock shown instead.
      const [id, owned = 0, need = 0] = needs[i] ?? [];
      cell.node.active = id !== undefined;
      lock[i]!.active = id === undefined;
      if (!id) return;
      // A cell is filled again just when its item changes; the numbers below are renewed each
      // time.
      if (cell.dataSource?.id !== id) cell.init({ id, count: 1, isBinded: 0 });
      cell.setCount(`${owned}/${need}`, greenIf(owned >= need));
    });
    // At the highest level the gem stands as its own result, beside imgMax.
    const { gemId } = next ?? gem;
    if (result.dataSource?.id !== gemId) result.init({ id: gemId, count: 1, isBinded: 0 });
    price.node.active = !!next && !!gem.needMoney;
    if (next && gem.needMoney) price.init(gem.needMoney);
    btnUpgrade.node.active = next !== null;
    btnUpgrade.meaning = (gem.needItem ?? []).join();
    imgMax.active = !next;
  }

  onUpgrade(): void {
    const { place, socket } = this.#opened;
    Gems.upgrade(place, socket, this.#ui.btnUpgrade);
  }
}
