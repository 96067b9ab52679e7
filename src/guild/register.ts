/*
 * Plugs the guild code into the client as a side effect of being loaded. It types the guild
 * windows, offers guild functions to other features through the social room, passes incoming
 * summonses to their handler and sets the rules for two red dots. The exported entry lets the boot
 * code start and stop the manager.
 */
import type { Managers } from '../boot/managers';
import { GlobalData } from '../data/player/GlobalData';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { onSuccess, registerHandlers } from '../net/netFun';
import { redDots } from '../ui/reddots/rules';
import type { GuildDlg } from './GuildDlg';
import { GuildManager } from './GuildManager';
import type { GuildRedGetDlg } from './GuildRedGetDlg';
import type { GuildShopBuyDlg } from './GuildShopBuyDlg';
import type { GuildUpLvUI } from './GuildUpLvUI';
import type { GuildZhaoJiUI } from './GuildZhaoJiUI';
import { endAnswer, receiveSummons } from './summons';

/**
 * Merges into the existing interface, for the type checker alone; nothing of it remains at run
 * time.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    GuildDlg: GuildDlg;
    GuildRedGetDlg: GuildRedGetDlg;
    GuildUpLvUI: GuildUpLvUI;
    GuildZhaoJi: GuildZhaoJiUI;
    GuildShopBuyDlg: GuildShopBuyDlg;
  }
}

fillRoom('social', {
  setPkGuilds: (guildIds) => GuildManager.reSetGuildInfoByKey('pkGuilds', guildIds),
  getPkGuilds: GuildManager.getPkGuilds,
  getGuildLv: () => GuildManager.level,
  dealHanghuizhaoji: endAnswer,
});

registerHandlers(onSuccess({ 1845: receiveSummons }));

redDots({
  bangHui_shenHe: {
    system: 'so_banghui',
    events: [EventType.FAMILY_APPLY, EventType.HANG_HUI_HEBONG_APPLY_CHANGE],
    // Either reason is enough: with the point at 0 and one merger request waiting, the dot is
    // still lit.
    isOn: () => {
      const { bangHui_shenHePoint, family_hebing_apply } = GlobalData.playerData;
      return bangHui_shenHePoint === 1 || family_hebing_apply.length > 0;
    },
  },
  banghui_hongbao: {
    system: 'so_banghui',
    events: [EventType.FAMILY_RED_REWARD],
    isOn: () => GlobalData.playerData.bangHui_redBoxPoint === 1,
  },
});

export const managers = {
  GuildManager: {
    start: () => GuildManager.getInstance().init(),
    stop: () => GuildManager.destroyInstance(),
  },
} satisfies Managers;
