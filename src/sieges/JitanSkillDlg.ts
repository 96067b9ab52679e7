/*
 * Lists the skills of one altar and sends the wish to cast them. refresh makes the rites from the
 * altar's row and asks 2104 which of them are cooling; the reply is matched to the cells by altar
 * and key. Casting only sends 2103: the mask does not move until a 2104 arrives.
 */
import type { RowOf } from '../data/config/rows';
import { Label, Node } from '../engine';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { SkillCell } from '../skills/SkillCell';
import { SkillManager } from '../skills/SkillManager';
import { BaseDialog } from '../ui/BaseDialog';
import { CdMask } from '../ui/CdMask';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';

interface Rite {
  readonly altar: string;
  /** The skill's id, and its level in three digits. */
  readonly key: string;
  /** Milliseconds. */
  readonly cooling: number;
}
const SIZE = 70;
const ID_LENGTH = 6;

export class RiteCell extends ListItem<Rite> {
  readonly #ui = this.refs({ cell: SkillCell, txt: Label, cd: CdMask });

  override updateByDataSource(): void {
    const { key } = this.dataSource!;
    const { cell, txt, cd } = this.#ui;
    const model = SkillManager.getSkillConfig(key);
    // The whole key finds the skill's row, while the cell gets only its first six digits:
    // 123456003 gives the id 123456. Without a row the cell is given none and the name stays
    // empty.
    cell.init(model && { id: key.slice(0, ID_LENGTH), lv: 1, exp: 0, model }, false);
    txt.string = model?.name ?? '';
    cd.init(SIZE, SIZE);
  }

  cool(seconds: number): void {
    // The reply counts in seconds and cooling in milliseconds, so 12 left becomes 12000.
    this.#ui.cd.runCd(seconds * 1000, this.dataSource!.cooling);
  }

  onCast(): void {
    const { altar, key } = this.dataSource!;
    NetClient.sendMsg(MsgId.C2S_2103, { strValue: altar, strValue2: key });
  }
}

/** What an altar does for its owners. */
export class JitanSkillDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List, content: Node });
  #altar = '';

  override onLoad(): void {
    super.onLoad();
    this.hearReply(MsgId.S2C_2104, ({ list }) => {
      for (const rite of this.#ui.content.findBelow(RiteCell)) {
        // The altar is compared too, so a reply about another altar changes nothing here. Rites
        // that are not in the reply, or have 0 left, keep their mask as it is.
        const left = list.find(
          ({ strValue, strValue2 }) => strValue === this.#altar && strValue2 === rite.dataSource?.key,
        )?.intValue;
        if (left && left > 0) rite.cool(left);
      }
    });
  }

  override refresh({ id, skillid, cdtime }: RowOf<'JitanData'>): void {
    // Set before the request goes out, because the reply is compared with it.
    this.#altar = id;
    // Skills and cooling times belong together by their index; a skill without a time gets 0.
    const rites = (skillid ?? []).map((key, i): Rite => ({ altar: id, key, cooling: cdtime?.[i] ?? 0 }));
    this.#ui.list.setData(rites);
    NetClient.sendMsg(MsgId.C2S_2104, { strValue: id });
  }
}
