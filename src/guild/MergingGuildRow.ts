/*
 * Paints one guild in a list of those that could merge with the player's own, and asks him before
 * something is done about it. Subclasses call question() with their text and with what follows on
 * his consent. Both parts read the guild from dataSource, so a row needs its data first.
 */
import { GameUtils } from '../data/GameUtils';
import { Label } from '../engine';
import { format } from '../kit/format';
import type { BangPaiList } from '../net/proto/messages';
import { ListItem } from '../ui/ListItem';
import { richName } from '../ui/markup/richName';
import { PopManager } from '../ui/pop/PopManager';
import { GuildManager } from './GuildManager';

/**
 * An empty familyName gives way to bangPaiName too, not just a missing one.
 */
const nameOf = ({ familyName, bangPaiName }: BangPaiList) => familyName || bangPaiName;

/** A guild with which the player's own one could become one. */
export abstract class MergingGuildRow extends ListItem<BangPaiList> {
  readonly #ui = this.refs({ txtName: Label, txtGuildName: Label, txtLv: Label, txtPeople: Label });

  override updateByDataSource(): void {
    const guild = this.dataSource!;
    const { txtName, txtGuildName, txtLv, txtPeople } = this.#ui;
    txtName.string = GameUtils.getRealName(guild.name);
    txtGuildName.string = GameUtils.getRealName(nameOf(guild));
    txtLv.string = `${guild.lv}级`;
    txtPeople.string = `${guild.count}/${GuildManager.roomOf(guild.lv)}`;
  }

  protected question(text: string, ok: () => void): void {
    PopManager.showPop(format(text, richName(nameOf(this.dataSource!))), ok, null, { btnNum: 2 });
  }
}
