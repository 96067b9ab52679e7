/*
 * Decides which guild pages can be opened, on top of the general rules of HubDialog. Without a
 * guild only the list of guilds remains, and gaining, losing or renaming one builds the tabs anew.
 * The shop also needs a guild level taken from the constants.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { DialogName } from '../data/DialogName';
import { HubDialog, type HubPage } from '../ui/HubDialog';
import { MsgManager } from '../ui/messages/MsgManager';
import { GuildManager } from './GuildManager';

/** The own guild; without one, those that there are. */
export class GuildDlg extends HubDialog {
  override onLoad(): void {
    super.onLoad();
    this.watch([NET_ATT.net_guild_id, NET_ATT.net_guild_name], () => {
      this.showTabs();
      this.refresh(null);
    });
  }

  protected override isOpen(page: HubPage): boolean {
    return super.isOpen(page) && (GuildManager.hasGuild() || page.view === DialogName.GuildListView);
  }

  protected override choose(asked: number | null): number {
    // Without a guild the tab asked for may be closed, so the request is dropped and the base
    // class chooses.
    return super.choose(GuildManager.hasGuild() ? asked : null);
  }

  protected override mayShow({ view }: HubPage): boolean {
    const needed = Number(GuildManager.getGuildConst('shopopenfamilylv'));
    // Other pages pass whatever the level; the shop passes from exactly the needed level on.
    if (view !== DialogName.GuildShopView || GuildManager.level >= needed) return true;
    MsgManager.showErrorText(`帮会${needed}级开启`);
    return false;
  }
}
