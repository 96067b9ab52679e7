/*
 * Shows two lists of finds for one activity, the player's own and those of everybody. `refresh`
 * asks for both at once and remembers the activity, so that a late reply for another one is
 * dropped. `FindLine` draws a single entry, a name and an item, as rich text with links.
 */
import { LanguageConst } from '../../data/text/LanguageConst';
import { RichText } from '../../engine';
import { ItemManager } from '../../items/ItemManager';
import { format } from '../../kit/format';
import type { Reply } from '../../net/MessageProto';
import { MsgId } from '../../net/proto/MsgId';
import { BaseView } from '../../ui/BaseView';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { onRichLink } from '../../ui/markup/richLink';
import { richName } from '../../ui/markup/richName';
import type { ActivityRow } from '../schedule';

/** What was found in the treasure hunt, by the player and by everybody. */
export class XunBaoJiLuView extends BaseView<ActivityRow> {
  readonly #ui = this.refs({ myList: List, allList: List });
  #id = '';

  override refresh({ id }: ActivityRow): void {
    const { myList, allList } = this.#ui;
    // Lines of another activity must not stand there until the reply comes. For the same activity
    // they stay, and the reply replaces them.
    if (id !== this.#id) for (const list of [myList, allList]) list.clear();
    this.#id = id;
    this.ask(MsgId.C2S_2334, { strValue: id }, (reply) => {
      if (this.#id !== id) return;
      myList.setData(reply.myList);
      allList.setData(reply.list);
    });
  }
}

export class FindLine extends ListItem<Reply<2334>['list'][number]> {
  readonly #ui = this.refs({ txt_limit: RichText });

  override onLoad(): void {
    super.onLoad();
    this.#ui.txt_limit.onLink = onRichLink;
  }
  override updateByDataSource(): void {
    // A line is drawn for an entry that is already set; the assertion relies on that.
    const { strValue: name, strValue2: item } = this.dataSource!;
    this.#ui.txt_limit.string = format(
      LanguageConst.xunbao_desc2,
      richName(name),
      ItemManager.getXunBaoItemRichName(item, true, true),
    );
  }
}
