import { greenIf } from '../../data/const/colours';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, Node, RichText } from '../../engine';
import { ItemManager } from '../../items/ItemManager';
import { format } from '../../kit/format';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { BaseDialog } from '../../ui/BaseDialog';
import { ItemCell } from '../../ui/ItemCell';
import { LayerManager } from '../../ui/LayerManager';
import { cleared, floorAt, keyOf } from './vault';

/** Who lets players in. */
const KEEPER = '1001005';
const [DIAMONDS, KEY] = [1, 2];

interface Opened {
  /** What the last floor has brought. */
  readonly items?: { readonly strValue: string; readonly intValue: number };
  /** 0: all floors are cleared, and the first one is open again. */
  readonly isSet?: number;
}

/** The way into the next floor of the vault, or out of the last one. */
export class TianGuanPopDlg extends BaseDialog {
  readonly #ui = this.refs({
    prize: Node,
    cell: ItemCell,
    txtDesc: RichText,
    ways: Node,
    txtGold: Label,
    txtKey: Label,
    btnOk: Node,
  });
  #beginsAnew = false;
  #opened: Opened | null = null;

  override refresh(opened: Opened | null): void {
    this.#opened = opened;
    const { items, isSet } = opened ?? {};
    const { prize, cell, txtDesc, ways, txtGold, txtKey, btnOk } = this.#ui;
    this.#beginsAnew = isSet === 0;
    const next = this.#beginsAnew ? null : floorAt(cleared() + 1);
    prize.active = !!items;
    if (items) cell.init({ id: items.strValue, count: items.intValue, isBinded: 0 });
    const question = items ? '是否前往下一关?' : format(LanguageConst.tianguan_enter_desc, cleared() + 1);
    const farewell = this.#beginsAnew ? LanguageConst.tianguan_setOne_desc : LanguageConst.tianguan_3;
    txtDesc.string = next ? question : farewell;
    ways.active = !!next;
    btnOk.active = !next;
    if (!next) return;
    const key = keyOf(next);
    txtGold.string = `${next.consumeGold}钻石`;
    txtGold.color = greenIf(GlobalData.playerData.allGold >= next.consumeGold);
    txtKey.string = key.text;
    txtKey.color = greenIf(ItemManager.getAllItemCountById(key.id) >= key.count);
  }

  onDiamonds(): void {
    this.#enter(DIAMONDS);
  }
  onKey(): void {
    this.#enter(KEY);
  }
  /** Closed at once, so that nobody pays twice. Who may not enter finds it again. */
  #enter(means: number): void {
    const next = floorAt(cleared() + 1);
    const again = () => LayerManager.instance.showDlg(this.dlgName, this.#opened);
    if (next) NetClient.ask(MsgId.C2S_1044, { intValue: means, strValue: next.mapId }, () => {}, again);
    this.onClickCloseBtn();
  }

  /** Whoever may begin anew is taken back to the keeper as soon as he is out. */
  onOk(): void {
    const back = this.#beginsAnew ? { cmd: 'flynpc', pars: KEEPER } : null;
    MapManager.getInstance().leaveMap(GlobalData.playerData.curMapId, back);
    this.onClickCloseBtn();
  }
}
