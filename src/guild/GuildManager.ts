import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ShortcutBtnType } from '../data/const/messages';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { Singleton } from '../kit/Singleton';
import type { Reply } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { BangPaiList, ShowBangPaiInfoResp } from '../net/proto/messages';
import { MapManager } from '../play/MapManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { LayerManager } from '../ui/LayerManager';

/** Posts: the smaller the number, the higher. */
export const Post = { leader: 1, vice: 2, elder: 3, member: 4 } as const;

interface GuildInfo extends Partial<ShowBangPaiInfoResp> {
  /** The same as `bangPaiName`. */
  familyname?: string;
  /** Guilds at war with this one. */
  pkGuilds?: readonly string[];
}

const raise = (event: 'FAMILY_INFO' | 'FAMILY_JOB_CHANGE' | 'FAMILY_APPLY' | 'FAMILY_RED_REWARD') =>
  EventCenter.instance.emit(EventType[event]);

/** Windows in which only members have something to do. */
const forMembers = [
  DialogName.GuildApplyListDlg,
  DialogName.GuildUpLvUI,
  DialogName.GuildJuanXianUI,
  DialogName.GuildShopBuyDlg,
  DialogName.GuildRedPackageView,
  DialogName.GuildRedGetDlg,
  DialogName.GuildHeBingListUI,
  DialogName.GuildHeBingShenQingListUI,
];

/** So much waits in the window, and was there before. */
function notify(window: DialogName, count = 1, before = 0): void {
  const { Guild } = ShortcutBtnType;
  if (count > before) LayerManager.instance.remindOf(window, Guild);
  else if (!count) LayerManager.instance.nothingWaits(window, Guild);
}

/**
 * The player's own guild. Whether there is one, the player's attributes say: the record keeps what was known last.
 */
export class GuildManager extends Singleton {
  guildInfo: GuildInfo = {};
  /** Red packets that wait. The server tells of what waits also after a lost line: only more of it is news. */
  #packets = 0;
  readonly #events = EventProxy.create(null);

  static getGuildInfo(): GuildInfo {
    return GuildManager.getInstance().guildInfo;
  }
  /** Nothing for 0 and empty texts. */
  static getGuildInfoByKey<Key extends keyof GuildInfo>(key: Key): GuildInfo[Key] {
    return GuildManager.getGuildInfo()[key] || undefined;
  }
  static reSetGuildInfoByKey<Key extends keyof GuildInfo>(key: Key, value: GuildInfo[Key]): void {
    GuildManager.getGuildInfo()[key] = value;
  }
  static getPkGuilds(): readonly string[] {
    return GuildManager.getGuildInfo().pkGuilds ?? [];
  }
  static hasGuild(): boolean {
    return GlobalData.playerData.getNetString(NET_ATT.net_guild_name) !== '';
  }
  static sendMsgGetGuildInfo(): void {
    NetClient.sendMsg(MsgId.C2S_553);
  }
  static getGuildConst(key: string): string {
    return ConfigManager.getData(DataFileName.GuildConstData, key)?.value ?? '';
  }

  static get guildId(): string {
    return GlobalData.playerData.getNetString(NET_ATT.net_guild_id);
  }
  /** 0 without a guild. */
  static get level(): number {
    return GuildManager.hasGuild() ? (GuildManager.getGuildInfo().lv ?? 0) : 0;
  }
  static get rank(): number {
    return GuildManager.getGuildInfo().rank || Post.member;
  }
  /** Members that a guild of that level can have. */
  static roomOf(level: number): number {
    return ConfigManager.getData(DataFileName.GuildData, String(level))?.maxCount ?? 0;
  }

  init(): void {
    this.destroy();
    // The login has told of the enemies already.
    const { pkGuilds } = this.guildInfo;
    this.guildInfo = { pkGuilds };

    const hear = <Id extends number>(id: Id, fn: (reply: Reply<Id> | null, code: number) => void) =>
      this.#events.addEvent(id, ((code: number, reply: Reply<Id> | null) => fn(reply, code)) as never);
    const onSuccess = <Id extends number>(id: Id, fn: (reply: Reply<Id> | null) => void) =>
      hear(id, (reply, code) => {
        if (code === 0) fn(reply);
      });
    const player = () => GlobalData.playerData;

    onSuccess(MsgId.S2C_553, (info) => {
      if (!info) return;
      this.setGuildInfo(info);
      raise('FAMILY_INFO');
    });
    onSuccess(MsgId.S2C_582, (changes) => {
      if (!changes) return;
      this.setGuildInfo(changes);
      if (changes.lv !== 0 && changes.lv !== -1) EventCenter.instance.emit(EventType.FAMILY_LV_CHANGE);
      raise('FAMILY_INFO');
    });
    hear(MsgId.S2C_559, (reply) => {
      if (!reply) return;
      GlobalData.setPlayerValue(NET_ATT.net_guild_title, reply.intValue);
      this.setGuildInfo({ rank: reply.intValue });
      raise('FAMILY_JOB_CHANGE');
    });
    hear(MsgId.S2C_569, (reply) => {
      if (reply?.intValue !== 0) return;
      LayerManager.instance.showDlg(DialogName.GuildDlg);
      GuildManager.sendMsgGetGuildInfo();
    });
    onSuccess(MsgId.S2C_570, (reply) => {
      const count = reply?.intValue ?? 0;
      notify(DialogName.GuildApplyListDlg, count, player().familyApply);
      player().familyApply = count;
      player().bangHui_shenHePoint = count ? 1 : 0;
      raise('FAMILY_APPLY');
    });
    onSuccess(MsgId.S2C_599, (reply) => {
      const guilds = reply?.list ?? [];
      notify(DialogName.GuildHeBingShenQingListUI, guilds.length, player().family_hebing_apply.length);
      this.setMergeRequests(guilds);
    });
    onSuccess(MsgId.S2C_574, () => {
      if (!SetManager.isOn(UserConfigConst.refuseGuild)) notify(DialogName.GuildInviteListDlg);
    });
    onSuccess(MsgId.S2C_593, (reply) => {
      const count = reply?.intValue ?? 0;
      notify(DialogName.GuildRedPackageView, count, this.#packets);
      this.#packets = count;
      player().bangHui_redBoxPoint = count > 0 ? 1 : 0;
      raise('FAMILY_RED_REWARD');
    });
    onSuccess(MsgId.S2C_591, (reply) => {
      this.#fight(reply?.list.map(({ strValue }) => strValue) ?? []);
    });
    onSuccess(MsgId.S2C_587, (bought) => {
      if (bought) EventCenter.instance.emit(EventType.GUILD_SHOPBUY_SUC, bought);
    });
    let home = GuildManager.guildId;
    this.#events.addAttributes([NET_ATT.net_guild_id], () => {
      const before = home;
      home = GuildManager.guildId;
      // Also when it has become one with another.
      if (home !== before && before) this.#left();
      // He founds none any more, and whoever else has invited him waits in vain.
      if (home && !before) {
        for (const name of [DialogName.GuildCreateDlg, DialogName.GuildInviteListDlg])
          LayerManager.instance.closeDlg(name);
        notify(DialogName.GuildInviteListDlg, 0);
      }
    });
  }

  override destroy(): void {
    this.#events.removeAllEventListeners();
  }

  /** Takes over every field but those at -1, which have not changed. */
  setGuildInfo(fields: Partial<ShowBangPaiInfoResp>): void {
    const news = Object.entries(fields).filter(([, value]) => String(value) !== '-1');
    Object.assign(this.guildInfo, Object.fromEntries(news));
    if (this.guildInfo.bangPaiName !== undefined) this.guildInfo.familyname = this.guildInfo.bangPaiName;
  }

  /** Their members' names change colour. */
  #fight(guildIds: readonly string[]): void {
    this.guildInfo.pkGuilds = guildIds;
    MapManager.getInstance().updateAroundPKRelation();
  }

  /** Guilds that ask to join the player's own. */
  setMergeRequests(guilds: readonly BangPaiList[]): void {
    GlobalData.playerData.family_hebing_apply = guilds;
    EventCenter.instance.emit(EventType.HANG_HUI_HEBONG_APPLY_CHANGE);
  }

  /** What the old guild wanted from the player is over. */
  #left(): void {
    const player = GlobalData.playerData;
    player.familyApply = 0;
    player.bangHui_shenHePoint = 0;
    player.bangHui_redBoxPoint = this.#packets = 0;
    this.#fight([]);
    this.setMergeRequests([]);
    for (const window of forMembers) LayerManager.instance.closeDlg(window);
    // Some remind of what waits in them when they close.
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.Guild);
    raise('FAMILY_APPLY');
    raise('FAMILY_RED_REWARD');
  }
}
