import type { Actor, AttChanges } from '../data/attr/Actor';
import type { AttValue, NetData } from '../data/attr/NetData';
import type { AUTO_STATE } from '../data/const/combat';
import type { ShortcutBtnType } from '../data/const/messages';
import type { Values } from '../data/const/values';
import type { GuildSummon, SkillRecord, TaskRecord } from '../data/player/records';
import type { Component, Point } from '../engine';
import type { Reply } from '../net/MessageProto';
import type { ErrorMsg, ItemMsg } from '../net/proto/messages';
import type { SystemRow } from '../ui/opening/rules';
import type { RedPointChange } from '../ui/reddots/RedPointManager';

/** The names under which the event hub carries what happened in the game; the texts are the keys. */
export const EventType = {
  SOCKET_CONNECT: 'SOCKET_CONNECT',
  SOCKET_CONNECT_ERROR: 'SOCKET_CONNECT_ERROR',
  LOGIN_CHECK_RESP: 'LOGIN_CHECK_RESP',
  LOGIN_INIT_RESP: 'LOGIN_INIT_RESP',
  ENTER_GAME: 'ENTER_GAME',
  INIT_MANAGER: 'INIT_MANAGER',
  CLIENT_INIT_OVER: 'CLIENT_INIT_OVER',
  RECEIVE_MSG: 'RECEIVE_MSG',
  ITEM_BAG_INIT: 'ITEM_BAG_INIT',
  ITEM_CHANGE: 'ITEM_CHANGE',
  STORAGE_CHANGE: 'STORAGE_CHANGE',
  HONGBAO_RECYCLE_EQUIP: 'HONGBAO_RECYCLE_EQUIP',
  ITEM_QUICKUSE_REFRESH: 'ITEM_QUICKUSE_REFRESH',
  EVENT_SKILL2_CHANGE: 'EVENT_SKILL2_CHANGE',
  PLAY_MONEY_ANIMATION: 'PLAY_MONEY_ANIMATION',
  SERVER_INIT_OVER: 'SERVER_INIT_OVER',
  CAME_BACK: 'CAME_BACK',
  SET_CHANGE: 'SET_CHANGE',
  DROP_RULES_CHANGE: 'DROP_RULES_CHANGE',
  KEY_DOWN: 'KEY_DOWN',
  GAME_ENTER_BG_CHANGE: 'GAME_ENTER_BG_CHANGE',
  ATTR_CHANGE: 'ATTR_CHANGE',
  NAME_CHANGE: 'NAME_CHANGE',
  OTHER_NAME_CHANGED: 'OTHER_NAME_CHANGED',
  ROLE_ATTR_LEVEL_CHANGE: 'ROLE_ATTR_LEVEL_CHANGE',
  THING_HP_CHANGE: 'THING_HP_CHANGE',
  SELF_INJURY: 'SELF_INJURY',
  THING_INJURY: 'THING_INJURY',
  REMOVE_ENEMY: 'REMOVE_ENEMY',
  ADD_ENEMY: 'ADD_ENEMY',
  THING_DEAD: 'thing_die',
  THING_RELIVE: 'thing_relive',
  PLAYER_ATTACK_SELF: 'PLAYER_ATTACK_SELF',
  DROP_ITEM_ADDED: 'DROP_ITEM_ADDED',
  UPDATE_BUFF: 'UPDATE_BUFF',
  NPC_LEAVE_VISUAL: 'NPC_LEAVE_VISUAL',
  PKMODE_CHANGE: 'PKMODE_CHANGE',
  PK_RELATION_CHANGE: 'PK_RELATION_CHANGE',
  CITY_HOLDER_CHANGE: 'CITY_HOLDER_CHANGE',
  THING_MOVE_END: 'THING_MOVE_END',
  THING_REMOVE: 'THING_REMOVE',
  THING_PLAYER_ADD: 'THING_PLAYER_ADD',
  THING_MONSTER_ADD: 'THING_MONSTER_ADD',
  SCROLL_DISABLE: 'SCROLL_DISABLE',
  SCROLL_ENABLE: 'SCROLL_ENABLE',
  SHAKE_SCREEN: 'SHAKE_SCREEN',
  TASK_REMOVE: 'TASK_REMOVE',
  FRESH_NPC_FLAG: 'FRESH_NPC_FLAG',
  TASK_REMOVE_BY_TYPE: 'TASK_REMOVE_BY_TYPE',
  TASK_WEEK_ADD: 'TASK_WEEK_ADD',
  TASK_ADD: 'TASK_ADD',
  TASK_CHANGE: 'TASK_CHANGE',
  OPEN_DIALOG: 'OPEN_DIALOG',
  CLOSE_DIALOG: 'CLOSE_DIALOG',
  AUCTION_SEARCH: 'AUCTION_SEARCH',
  AUCTION_BUY_RESP: 'AUCTION_BUY_RESP',
  AUCTION_JINGPAILIST: 'AUCTION_JINGPAILIST',
  AUCTION_JINGPAI: 'AUCTION_JINGPAI',
  AUCTION_JINGPAICHANGE: 'AUCTION_JINGPAICHANGE',
  AUCTION_MYLIST: '',
  SYSTEM_OPEN: 'SYSTEM_OPEN',
  SYSTEM_CLOSE: 'SYSTEM_CLOSE',
  SHOP_LIMIT_REFRESH: 'SHOP_LIMIT_REFRESH',
  SHOP_BUY_SUC: 'SHOP_BUY_SUC',
  DAY_UPDATE: 'DAY_UPDATE',
  FAMILY_INFO: 'FAMILY_INFO',
  FAMILY_JOB_CHANGE: 'FAMILY_JOB_CHANGE',
  FAMILY_LV_CHANGE: 'FAMILY_LV_CHANGE',
  HANG_HUI_HEBONG_APPLY_CHANGE: 'HANG_HUI_HEBONG_APPLY_CHANGE',
  GUILD_SHOPBUY_SUC: 'GUILD_SHOPBUY_SUC',
  FAMILY_APPLY: 'FAMILY_APPLY',
  BOSS_HELP_CHANGE: 'BOSS_HELP_CHANGE',
  FAMILY_RED_REWARD: 'FAMILY_RED_REWARD',
  EVENT_REFRESH_FAMILYZHAOJILIST: 'EVENT_REFRESH_FAMILYZHAOJILIST',
  GUILD_UPDATE_INFO: 'GUILD_UPDATE_INFO',
  GUILD_GATHER: 'GUILD_GATHER',
  MAIL_UPDATEVIEW: 'MAIL_UPDATEVIEW',
  FRIEND_UPDATE: 'FRIEND_UPDATE',
  FRIEND_APPLY_UPDATE: 'FRIEND_APPLY_UPDATE',
  TEAM_UPDATE: 'TEAM_UPDATE',
  TEAM_APPLY: 'TEAM_APPLY',
  CHAT_CHANNEL_CHANGE: 'CHAT_CHANNEL_CHANGE',
  FRIEND_ONLINE: 'FRIEND_ONLINE',
  CHAT_MSG_UPDATE: 'CHAT_MSG_UPDATE',
  CHAT_MSG_DELETE: 'CHAT_MSG_DELETE',
  CHAT_SEND_MSG: 'CHAT_SEND_MSG',
  CHAT_SEND_TARGET: 'CHAT_SEND_TARGET',
  SHORTCUT_UPDATE: 'SHORTCUT_UPDATE',
  MAP_WILL_CHANGE: 'MAP_WILL_CHANGE',
  MAP_ENTER: 'mapchange',
  MAP_LOADED: 'maploaded',
  /** The ground and the own character are seen. */
  MAP_SHOWN: 'MAP_SHOWN',
  AREA_CHANGE: 'areachange',
  LOGIC_STATE_CHANGE: 'logicstatechange',
  DECOMPOSE_ITEMS: 'DECOMPOSE_ITEMS',
  CHIBANG_LV_UP: 'CHIBANG_LV_UP',
  CHIBANG_HUANHUA: 'CHIBANG_HUANHUA',
  FABAO_LV_UP: 'FABAO_LV_UP',
  FABAO_HUANHUA: 'FABAO_HUANHUA',
  ZUOQI_LV_UP: 'ZUOQI_LV_UP',
  ZUOQI_HUANHUA: 'ZUOQI_HUANHUA',
  LINGCHONG_LV_UP: 'LINGCHONG_LV_UP',
  LINGCHONG_HUANHUA: 'LINGCHONG_HUANHUA',
  FEIJIAN_LV_UP: 'FEIJIAN_LV_UP',
  FEIJIAN_HUANHUA: 'FEIJIAN_HUANHUA',
  ZUJI_LV_UP: 'ZUJI_LV_UP',
  ZUJI_HUANHUA: 'ZUJI_HUANHUA',
  ITEM_CD: 'ITEM_CD',
  SKILL_CHANGE: 'SKILL_CHANGE',
  QUICK_SKILL_CHANGE: 'QUICK_SKILL_CHANGE',
  QUICK_ITEM_CHANGE: 'QUICK_ITEM_CHANGE',
  SKILL_CDSHOW: 'SKILL_CDSHOW',
  SKILL_LOCKBYVALUE: 'SKILL_LOCKBYVALUE',
  SKILL_EXP_CHANGE: 'SKILL_EXP_CHANGE',
  COLLECT_REXP: 'COLLECT_REXP',
  SKILL2_CHANGE: 'SKILL2_CHANGE',
  SKILL_ADD_OR_REMOVE: 'SKILL_ADD_OR_REMOVE',
  QUICK_CELL_REMOVE: 'QUICK_CELL_REMOVE',
  TITLE_CHANGE: 'TITLE_CHANGE',
  FASHION_CHANGE: 'FASHION_CHANGE',
  FASHION_JLLV_CHANGE: 'FASHION_JLLV_CHANGE',
  YICHU_LV_CHANGE: 'YICHU_LV_CHANGE',
  AUTOMOVE_END: 'automoveend',
  GUAJI_XUNLU: 'autofightmove',
  PLAYER_ACTIONEND: 'playeractionend',
  FENGHAO_UPGRADE: 'FENGHAO_UPGRADE',
  PLACE_GROWN: 'PLACE_GROWN',
  GEMS_CHANGE: 'GEMS_CHANGE',
  BAOSHI_KAIKONG: 'BAOSHI_KAIKONG',
  BAOSHI_UPLV_REQ: 'BAOSHI_UPLV_REQ',
  BAOSHI_UPLV_SUCCESS: 'BAOSHI_UPLV_SUCCESS',
  ACTIVE_TIME_OVER: 'ACTIVE_TIME_OVER',
  ACTIVE_OPEN_CHANGE: 'ACTIVE_OPEN_CHANGE',
  ACTIVE_STATUS_CHANGE: 'ACTIVE_STATUS_CHANGE',
  ACTIVE_LOCAL_STATUS_REFRESH: 'ACTIVE_LOCAL_STATUS_REFRESH',
  NEW_EVERY_DAY_RECHARGE: 'NEW_EVERY_DAY_RECHARGE',
  ACTIVE_TIMEOVER: 'EVENT_ACTIVE_TIMEOVER',
  KAIFU_HUODONG_TOUZI_REFRESH: 'KAIFU_HUODONG_TOUZI_REFRESH',
  RECHARGE_INFO_REFRESH: 'RECHARGE_INFO_REFRESH',
  RECHARGE_SUCCESS: 'RECHARGE_SUCCESS',
  RED_POINT_CHANGE: 'RED_POINT_CHANGE',
  SHOW_TOPBTN: 'SHOW_TOPBTN',
  RECYLE_SET_CHANGE: 'RECYLE_SET_CHANGE',
  HB_RECYLE_SET_CHANGE: 'HB_RECYLE_SET_CHANGE',
  RECYCLE_EQUIP_OPEN: 'RECYCLE_EQUIP_OPEN',
  RECYCLE_EQUIP_CLOSE: 'RECYCLE_EQUIP_CLOSE',
  RECYCLE_SELECTED_CHANGE: 'RECYCLE_SELECTED_CHANGE',
  RECYCLE_EQUIP_CHANGE: 'RECYCLE_EQUIP_CHANGE',
  RECYCLE_SUCCESSFUL: 'RECYCLE_SUCCESSFUL',
  YUANSHEN_UPGRADE: 'YUANSHEN_UPGRADE',
  ADD_TRACK: 'ADD_TRACK',
  REMOVE_TRACK: 'REMOVE_TRACK',
  DONATE_EQUIP_ADD: 'DONATE_EQUIP_ADD',
  DONATE_EQUIP_DROP: 'DONATE_EQUIP_DROP',
  DONATE_EQUIP_REMOVE: 'DONATE_EQUIP_REMOVE',
  DONATE_EQUIP_CANCLE: 'DONATE_EQUIP_CANCLE',
  DONATE_EQUIP_CLEAR: 'DONATE_EQUIP_CLEAR',
  DAY_RECHARGE_CHANGE: 'DAY_RECHARGE_CHANGE',
  TISHENG_LIST_CHANGE: 'TISHENG_LIST_CHANGE',
  PLAY_EXP_ANIMATION: 'PLAY_EXP_ANIMATION',
  PLAY_ITEM_ANIMATION: 'PLAY_ITEM_ANIMATION',
  LOOT_TAKEN: 'LOOT_TAKEN',
  REDDOT_HBR_CHANGE: 'REDDOT_HBR_CHANGE',
  STORE_EXPAND: 'EVENT_STORE_EXPAND',
  PACKAGE_EXPAND: 'PACKAGE_EXPAND',
  CHAOZHI_GIFT_CHANGE: 'CHAOZHI_GIFT_CHANGE',
  EVENT_BAFUJIHUA_GIFT: 'EVENT_BAFUJIHUA_GIFT',
  JINENG_GIFT_CHANGE: 'JINENG_GIFT_CHANGE',
  VIP_GET_REWARD_SUC: 'VIP_GET_REWARD_SUC',
  MOUSE_DOWN_GLOBAL: 'MOUSE_DOWN_GLOBAL',
  CHAO_JI_ZHANLING: 'CHAO_JI_ZHANLING',
  CHAO_JI_ZHANLING_TASK_REFRESH: 'CHAO_JI_ZHANLING_TASK_REFRESH',
  CHANGE_TARGET: 'CHANGE_TARGET',
  ACTIVE_AREA_CHANGE: 'ACTIVE_AREA_CHANGE',
  GET_NEW_SKILL: 'GET_NEW_SKILL',
  TU_JIAN_LV_CHANGE: 'TU_JIAN_LV_CHANGE',
  TU_JIAN_QIANGHUA_CHANGE: 'TU_JIAN_QIANGHUA_CHANGE',
  TU_LIAN_HUA_INFO: 'TU_LIAN_HUA_INFO',
  EVENT_XIANSHIJINGXI: 'EVENT_XIANSHIJINGXI',
  GEM_BOSS_TOWER_CHANGE: 'GEM_BOSS_TOWER_CHANGE',
  EVENT_XIANSHIJINGXI_REDNODE: 'EVENT_XIANSHIJINGXI_REDNODE',
  XING_XIU_LV_CHANGE: 'XING_XIU_LV_CHANGE',
  XING_XIU_FANGRU: 'XING_XIU_FANGRU',
  APPLY_LIANMENG_INFO: 'APPLY_LIANMENG_INFO',
  LIANMENG_SQLB: 'LIANMENG_SQLB',
  QUICK_CHANGE_PK: 'QUICK_CHANGE_PK',
  TUJIAN_SHEHUN_CANUSE: 'TUJIAN_SHEHUN_CANUSE',
  ZUANSHI_DUIHUAN: 'ZUANSHI_DUIHUAN',
  EVENT_FIRSTRECHARGE_TIME: 'EVENT_FIRSTRECHARGE_TIME',
  YJFS_LV_CHANGE: 'YJFS_LV_CHANGE',
  ROLE_HUNHUANLV_CHANGE: 'ROLE_HUNHUANLV_CHANGE',
  PLATFORM_QQ_LVCHANGE: 'PLATFORM_QQ_LVCHANGE',
  PLATFORM_QQ_DATINGSTATUS: 'PLATFORM_QQ_DATINGSTATUS',
  PLATFORM_QQ_DAKASTATUS: 'PLATFORM_QQ_DAKASTATUS',
  XUNBAO_AGAIN_SEND: 'XUNBAO_AGAIN_SEND',
  XUNBAO_QUCHUCANGKU: 'XUNBAO_QUCHUCANGKU',
  SHENG_SHOU_CHANGE: 'SHENG_SHOU_CHANGE',
  NEI_GONG_LV_CHANGE: 'NEI_GONG_LV_CHANGE',
  PLATFORM_QQ_ZONE_STATUS: 'PLATFORM_QQ_ZONE_STATUS',
  PORTAL_GIFTS: 'PORTAL_GIFTS',
  YA_BIAO_STATUS_TRACK: 'YA_BIAO_STATUS_TRACK',
  STOP_MOVE_DOUBLE: 'STOP_MOVE_DOUBLE',
  MING_JIE_EXP_CHANGE: 'MING_JIE_EXP_CHANGE',
  MING_JIE_STAR_CHANGE: 'MING_JIE_STAR_CHANGE',
  MING_JIE_DUICOUNT_CHANGE: 'MING_JIE_DUICOUNT_CHANGE',
  MING_GE_SUO: 'MING_GE_SUO',
  LIEMING_EQUIP_CHANGED: 'LIEMING_EQUIP_CHANGED',
  HOTUPDATE_PROGRESS: 'HOTUPDATE_PROGRESS',
  HOTUPDATE_UPDATE_NEED: 'HOTUPDATE_UPDATE_NEED',
  HOTUPDATE_UPDATE_FINISH: 'HOTUPDATE_UPDATE_FINISH',
  HOTUPDATE_ALREADY_UP_TO_DATE: 'HOTUPDATE_ALREADY_UP_TO_DATE',
  HOTUPDATE_FAIL_UPDATE: 'HOTUPDATE_FAIL_UPDATE',
  NATIVE_INIT: 'NATIVE_INIT',
  ORIENTATION_CHANGE: 'ORIENTATION_CHANGE',
} as const;

export type EventType = Values<typeof EventType>;

/**
 * What goes with an event. One that is not named here comes with nothing; whoever raises it with more gives it its row.
 */
export interface Events {
  [EventType.SOCKET_CONNECT_ERROR]: [reason: number];
  [EventType.LOGIN_CHECK_RESP]: [code: number, roles: Reply<1>['list'] | null];
  [EventType.LOGIN_INIT_RESP]: [code: number, nothing: null];
  [EventType.INIT_MANAGER]: [code: 0, nothing: null];
  [EventType.ENTER_GAME]: [code: 0, nothing: null];
  [EventType.RECEIVE_MSG]: [id: number];
  /** Both are missing after a whole container was loaded. */
  [EventType.ITEM_CHANGE]: [changes?: ItemChanges, wornChanged?: boolean];
  [EventType.STORAGE_CHANGE]: [moved: readonly ItemMsg[]];
  [EventType.ITEM_CD]: [itemId: string, group: string];
  /** The request that is to be sent once more. */
  [EventType.XUNBAO_AGAIN_SEND]: [sent: { readonly intValue: number; readonly strValue: string }];
  [EventType.XUNBAO_QUCHUCANGKU]: [item: ItemMsg];
  /** 1 after a success, 0 after a try that failed. */
  [EventType.YJFS_LV_CHANGE]: [changed: 0 | 1];
  /** The level before. */
  [EventType.YUANSHEN_UPGRADE]: [change: { readonly oldlv: number; readonly oldexp: number }];
  /** For the chat's input: an emoticon by its number (type 0), or a thing that the player has (type 1). */
  [EventType.CHAT_SEND_MSG]: [
    link: { readonly type: number; readonly id: string | number; readonly realId?: string },
  ];
  /** Whom the player wants to speak to. */
  [EventType.CHAT_SEND_TARGET]: [player: ChatTarget];
  [EventType.CHAT_CHANNEL_CHANGE]: [channel: number];
  [EventType.DONATE_EQUIP_ADD]: [item: ItemMsg];
  [EventType.DONATE_EQUIP_REMOVE]: [item: ItemMsg];
  /** Dropped on the donation window: the record and its cell of the bag. */
  [EventType.DONATE_EQUIP_DROP]: [drop: { readonly data: ItemMsg; readonly cell: Component }];
  /** One piece is taken back, or all; `isExit`: the donation window has closed. */
  [EventType.DONATE_EQUIP_CANCLE]: [what: { readonly item?: ItemMsg; readonly isExit?: boolean }];
  [EventType.ITEM_BAG_INIT]: [code: number, nothing: null];
  [EventType.ATTR_CHANGE]: [changes: AttChanges];
  [EventType.ROLE_ATTR_LEVEL_CHANGE]: [oldLevel: number, level: number];
  [EventType.PLAY_MONEY_ANIMATION]: [attribute: number, gain: number];
  [EventType.PLAY_EXP_ANIMATION]: [gain: number];
  /** What the player picked up, by the drop's id or in a list. */
  [EventType.PLAY_ITEM_ANIMATION]: [
    drops: ReadonlyMap<string, PickedUp | null> | readonly (PickedUp | null)[],
  ];
  /** What the player or his pet has picked up is in the bag. */
  [EventType.LOOT_TAKEN]: [itemIds: readonly string[]];
  /** Whether all icons at the upper edge are shown, or only those that stay. */
  [EventType.SHOW_TOPBTN]: [all: boolean];
  [EventType.EVENT_FIRSTRECHARGE_TIME]: [milliseconds: number];
  [EventType.EVENT_XIANSHIJINGXI]: [offer?: TimedGifts];
  [EventType.THING_DEAD]: [id: string];
  [EventType.THING_RELIVE]: [id: string];
  [EventType.THING_HP_CHANGE]: [id: string];
  [EventType.THING_MOVE_END]: [id: string, thing: Actor];
  [EventType.THING_REMOVE]: [id: string];
  [EventType.THING_PLAYER_ADD]: [ids: readonly string[]];
  [EventType.THING_MONSTER_ADD]: [ids: readonly string[]];
  [EventType.NPC_LEAVE_VISUAL]: [id: string];
  [EventType.DROP_ITEM_ADDED]: [dropId: string];
  [EventType.ADD_ENEMY]: [data: NetData];
  [EventType.REMOVE_ENEMY]: [id: string];
  [EventType.PKMODE_CHANGE]: [mode: number];
  [EventType.OTHER_NAME_CHANGED]: [player: { readonly id: string; readonly newName: string }];
  [EventType.ROLE_HUNHUANLV_CHANGE]: [oldLevel: AttValue, level: AttValue];
  [EventType.SHAKE_SCREEN]: [delay: number, repeats: number];
  [EventType.YA_BIAO_STATUS_TRACK]: [escort: { readonly intValue: number }];
  /** The player has bought back a row of `HBRecycleData`. */
  [EventType.HONGBAO_RECYCLE_EQUIP]: [rowId: string];
  /** What can be bought back has changed: of one row, or of several. */
  [EventType.REDDOT_HBR_CHANGE]: [rowId?: string];
  /** Of this item the settings have changed: they hold again for all of it that the player had marked by hand. */
  [EventType.RECYCLE_SELECTED_CHANGE]: [itemId?: string];
  [EventType.VIP_GET_REWARD_SUC]: [level: number];
  /** A constellation and its star. */
  [EventType.XING_XIU_LV_CHANGE]: [risen: Reply<2221>];
  /** The piece from which another one is cast anew. */
  [EventType.XING_XIU_FANGRU]: [item: ItemMsg];
  /** In the sockets of a place; `set` names the one that has got a gem or a better one. */
  [EventType.GEMS_CHANGE]: [place: number, set?: number];
  /** The answer to a try with one of `src/forge/crafts.ts`: the level is the same when it has failed. */
  [EventType.PLACE_GROWN]: [
    step: { readonly craft: object; readonly place: number; readonly before: number; readonly level: number },
  ];
  /** The item, and how often the player has bought it by now. */
  [EventType.GUILD_SHOPBUY_SUC]: [bought: Reply<587>];
  [EventType.GUILD_UPDATE_INFO]: [summons: { readonly msg: GuildSummon; readonly flg?: 1 }];
  /** 1 adds or updates a notice bubble, 0 takes it away. */
  [EventType.SHORTCUT_UPDATE]: [flag: number, bubble: Bubble];
  [EventType.UPDATE_BUFF]: [bearerId: string];
  /** By how much the player's life changed: less than 0 when he was hurt. */
  [EventType.SELF_INJURY]: [change: number, by?: Actor | null];
  [EventType.THING_INJURY]: [id: string, life: number];
  [EventType.PLAYER_ATTACK_SELF]: [attacker: Actor];
  [EventType.SYSTEM_OPEN]: [row: SystemRow, flag: boolean];
  [EventType.SYSTEM_CLOSE]: [row: SystemRow];
  [EventType.RED_POINT_CHANGE]: [dot: RedPointChange];
  [EventType.OPEN_DIALOG]: [name: string];
  [EventType.CLOSE_DIALOG]: [name: string];
  [EventType.MAP_WILL_CHANGE]: [mapId: string, lastMapId: string];
  [EventType.MAP_ENTER]: [mapId: string, lastMapId: string];
  [EventType.MAP_SHOWN]: [mapId: string];
  [EventType.AREA_CHANGE]: [mayFight: boolean];
  [EventType.LOGIC_STATE_CHANGE]: [area: number, mayFight: boolean];
  [EventType.ACTIVE_AREA_CHANGE]: [parameter: string];
  [EventType.SET_CHANGE]: [key: string, value: any];
  /** It goes to another slot of the quick bar. */
  [EventType.QUICK_CELL_REMOVE]: [id: string];
  [EventType.KEY_DOWN]: [code: number];
  [EventType.MOUSE_DOWN_GLOBAL]: [uiPos: Point, screenPos: Point];
  [EventType.GAME_ENTER_BG_CHANGE]: [inBackground: boolean];
  [EventType.GUAJI_XUNLU]: [state: AUTO_STATE, ...more: any[]];
  [EventType.TU_JIAN_LV_CHANGE]: [card: Reply<2200>];
  [EventType.TU_JIAN_QIANGHUA_CHANGE]: [card: Reply<2200>];
  [EventType.TU_LIAN_HUA_INFO]: [refining: Reply<2206>];
  [EventType.TASK_ADD]: [task: TaskRecord, row: TaskRecord['config']];
  [EventType.TASK_CHANGE]: [task: TaskRecord, statusChanged: boolean];
  /** Twice the same, but only once when its table has no row for it. */
  [EventType.TASK_REMOVE]: [task: TaskRecord, same?: TaskRecord];
  [EventType.TASK_REMOVE_BY_TYPE]: [type: number];
  [EventType.CHAO_JI_ZHANLING_TASK_REFRESH]: [taskId: string];
  /** Who takes the task, and its status while it is there. */
  [EventType.FRESH_NPC_FLAG]: [npcId: string, status?: number];
  [EventType.ACTIVE_STATUS_CHANGE]: [activity: { readonly id: string; readonly status: number }];
  [EventType.ACTIVE_LOCAL_STATUS_REFRESH]: [activity: { readonly id: string }];
  /** 0: it has ended. */
  [EventType.ACTIVE_OPEN_CHANGE]: [activity: { readonly id: string; readonly status: number }];
  /** The feature of an icon, or the activity. */
  [EventType.ACTIVE_TIMEOVER]: [over: string | { readonly aId: string }];
  [EventType.ACTIVE_TIME_OVER]: [activity: { readonly id: string }];
  [EventType.NEW_EVERY_DAY_RECHARGE]: [state: Reply<1085>];
  /** The gift (0: none) and the row of `RechargeData`; whether it was a gift for the first recharge. */
  [EventType.RECHARGE_SUCCESS]: [
    paid: { readonly intValue: number; readonly strValue: string },
    isFirstGift: boolean,
  ];
  /** 0 ends the cool-down. */
  [EventType.SKILL_CDSHOW]: [skillId: number, milliseconds: number];
  /** The second skill stands where the first one stood. */
  [EventType.EVENT_SKILL2_CHANGE]: [swap: { readonly skillId: number; readonly skill2Id: number }];
  [EventType.GET_NEW_SKILL]: [skillId: string];
  /** Skills for a limited time, which take the place of all others; none when they have gone. */
  [EventType.SKILL_LOCKBYVALUE]: [skills: readonly SkillRecord[]];
  [EventType.ADD_TRACK]: [panel: string];
  [EventType.REMOVE_TRACK]: [panel: string];
  /** The chosen monster, when it is one of an event; none when nothing is chosen any more. */
  [EventType.CHANGE_TARGET]: [target?: { readonly templateId: string; readonly targetId: string }];
  /** Whether the chosen monster is weak enough for its soul to be captured. */
  [EventType.TUJIAN_SHEHUN_CANUSE]: [canUse: boolean];
  [EventType.HOTUPDATE_PROGRESS]: [loaded: number, total: number];
  [EventType.HOTUPDATE_FAIL_UPDATE]: [failure: unknown];
  [EventType.ORIENTATION_CHANGE]: [degrees: number];
}

/** Names are full ones, as the server keeps them. */
export interface ChatTarget {
  readonly id: string;
  readonly name: string;
  readonly serverId?: string;
}

export interface PickedUp {
  readonly itemId: string;
  /** The cell where it lay. */
  readonly logicX?: number;
  readonly logicY?: number;
}

/** Gifts that can be bought for a short time; `times` is the client time in ms at which one ends. */
export interface TimedGifts {
  readonly type: number;
  readonly timeLimit: readonly { readonly times: number }[];
}

/** A bubble beside the main interface that tells of something new. */
export interface Bubble {
  readonly type: ShortcutBtnType;
  readonly cb?: (() => void) | null;
  /** Shown when it is above 1. */
  readonly count?: number;
  /** A click leaves it where it is. */
  readonly noClickDel?: boolean;
  /** That it opens. With this a bubble only goes if it leads there. */
  readonly window?: string;
}

export interface ItemChange {
  readonly itemId: string;
  /** The container, an `ItemIndex`. */
  readonly posX: number;
  /** An `ItemAction`. */
  readonly action: number;
  /** By how many there are more or fewer, where only the count has changed. */
  readonly count?: number;
}
/** What changed in the containers, by item id. */
export type ItemChanges = Readonly<Record<string, ItemChange>>;

/** An event's name, or the id of a server message that no handler of the client takes. */
export type EventKey = EventType | number | `${number}`;
export type Payload<Key extends EventKey> = Key extends keyof Events
  ? Events[Key]
  : Key extends number
    ? [code: number, reply: Reply<Key> | null, error: ErrorMsg | null]
    : Key extends EventType
      ? []
      : any[];
export type Heard<Key extends EventKey> = (...args: Payload<Key>) => unknown;
