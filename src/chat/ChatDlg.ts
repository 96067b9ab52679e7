import { NET_ATT } from '../data/attr/NetAtt';
import { CHANNEL_TAG } from '../data/const/chat';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { Node } from '../engine';
import { type ChatTarget, EventType } from '../kit/EventType';
import { SocialManager } from '../social/SocialManager';
import { BaseDialog } from '../ui/BaseDialog';
import { DropDown } from '../ui/DropDown';
import { LayerManager } from '../ui/LayerManager';
import { Tab } from '../ui/Tab';
import { ChatInput } from './ChatInput';
import { ChatLog } from './ChatLog';

const { CURRENT, WORLD, GROUP, GUILD, PRIVATE, ALL } = CHANNEL_TAG;
/** As their tabs stand. */
const shown = [ALL, WORLD, CURRENT, GUILD, GROUP, PRIVATE];
/** As they can be chosen to write to. */
const written = shown.slice(1);

interface Params {
  readonly type: number;
  readonly data: ChatTarget;
}

/** The chat for fingers: what is read and where one writes are chosen apart. */
export class ChatDlg extends BaseDialog<Params | null> {
  readonly #ui = this.refs({
    menus: Tab,
    selectMenus: DropDown,
    noTeam: Node,
    noGuild: Node,
    log: ChatLog,
    input: ChatInput,
  });

  override onLoad(): void {
    super.onLoad();
    const { menus, selectMenus, input } = this.#ui;
    menus.bindSelectHandler((index) => this.#read(shown[index]!));
    selectMenus.onSelect = (index) => {
      input.channel = written[index]!;
    };
    this.hear(EventType.CHAT_SEND_TARGET, this.#speakTo);
    this.hear(EventType.TEAM_UPDATE, this.#cover);
    this.watch([NET_ATT.net_guild_id, NET_ATT.net_teamid], this.#cover);
  }

  override refresh(params: Params | null): void {
    if (params?.type === PRIVATE) this.#speakTo(params.data);
    else if (!params) this.#ui.menus.selectIndex = 0;
  }
  /** Lines come by themselves, and whom the player writes to must not change behind his back. */
  override renew(): void {}

  #read(channel: number): void {
    const { log, input } = this.#ui;
    input.clear();
    log.channel = channel;
    this.#writeTo(channel === ALL ? WORLD : channel);
    this.#cover();
  }

  #writeTo(channel: number): void {
    this.#ui.input.channel = channel;
    this.#ui.selectMenus.selected = written.indexOf(channel as (typeof written)[number]);
  }

  #speakTo(player: ChatTarget): void {
    const { menus, input } = this.#ui;
    if (input.channel !== PRIVATE) menus.selectIndex = shown.indexOf(PRIVATE);
    // That tab may have been the chosen one, with another channel to write to.
    this.#writeTo(PRIVATE);
    input.setTarget(player);
  }

  #cover(): void {
    const { noTeam, noGuild, log } = this.#ui;
    const { hasTeam, hasGuild } = GlobalData.playerData;
    noTeam.active = log.channel === GROUP && !hasTeam;
    noGuild.active = log.channel === GUILD && !hasGuild;
  }

  onCreateTeam(): void {
    SocialManager.createTeam();
  }
  onJoinGuild(): void {
    LayerManager.instance.showDlg(DialogName.GuildDlg);
  }
}
