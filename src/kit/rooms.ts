import type { Actor } from '../data/attr/Actor';
import type { NetData } from '../data/attr/NetData';
import type { AUTOMOVE_TYPE } from '../data/const/ThingConst';
import type { VipPermission } from '../data/const/vip';
import type { QuickBarEntry, TargetCmd } from '../data/player/records';
import type { AudioSource, Node } from '../engine';
import type { Mover } from '../net/movement';
import type { BufferMsg, LoginRes2, LoginRes4, SkillMsg } from '../net/proto/messages';
import type { SystemRow } from '../ui/opening/rules';

export interface ChatAnnouncement {
  readonly id: number;
  readonly text: string;
  readonly text1: string;
  /** The routes (`MsgType`) on which it is shown as well. */
  readonly pos: readonly number[];
  /** The chat channel. Without one it stands where all lines are read. */
  readonly type: number | undefined;
}

export interface AltarOwner {
  readonly owner: string;
  readonly color: string;
  readonly isShow: boolean;
}

/**
 * What a room asks of others that it may not import: mostly the floor the features. Each question has a neutral answer
 * until the feature's `register.ts` fills in its own. Whoever may import a manager asks that. Only what comes with the
 * program's first file, as `LayerManager` does, asks here for more: it would bring all that it imports.
 */
export const rooms = {
  items: {
    /** The item's name as coloured markup; the id itself when there is no such item. */
    getItemRichName: (id: string, _asLink = false, _haveColour = false): string => id,
    /** A container's items by slot; null until the server has sent it. */
    getItemsInfo: (_container: number): readonly ({ readonly id: string } | null | undefined)[] | null =>
      null,
    /** How many of an item the bag holds. */
    getAllItemCountById: (_id: string): number => 0,
    /** The item should be used now. */
    isShowRed: (_id: string): boolean => false,
    /** False when it is no better than what is worn; the first entry is false while the player may not wear it. */
    testBetterWearEquip: (_item: { readonly id: string }): false | readonly [first: unknown, worn: unknown] =>
      false,
    /** Offers items of the bag for use: 1 those for a new level. */
    checkItemUseByType: (_kind: number): void => {},
    /** How often items were used, from the login record. */
    setItemUserInfo: (_record: LoginRes2): void => {},
    /** Uses an item of that kind from the bag, when there is one. */
    try2UseItemById: (_id: string): void => {},
    /** Counts the occupied slots of the bag anew. */
    getItemCountByIndex: (): number => 0,
    /** Uses up the experience pills in the bag. */
    checkAutoUseExp: (): void => {},
    /** Whether the equipment can be handed in for a red packet. */
    checkIsHBEquip: (_id: string): boolean => false,
    /** Buys one in the shop, if it is sold there by now and the player can pay it. */
    quickBuy: (_id: string, _bought: () => void): void => {},
  },
  /** Maps and everything on them. */
  world: {
    getThing: (_id: string): Actor | null => null,
    /** The same actor, for whoever moves it. */
    getMover: (_id: string): Mover | null => null,
    /** The actor of that id, made from the attributes when it is new. */
    addThing: (_id: string, _data: NetData): Actor | null => null,
    /** Before the first map of a login. */
    init: (): void => {},
    doEnterMap: (_mapId: string, _x: number, _y: number): void => {},
    /** Asks the server for the way to another map. */
    enterMap: (_mapId: string): void => {},
    /** Takes the player to an NPC at once, or tells why not. */
    fly2Npc: (_npcId: string): void => {},
    /** The living actors of a kind. */
    getThingByType: (_kind: number): readonly Actor[] => [],
    thingDie: (_id: string): void => {},
    /** Works out what an actor looks like and draws it anew. */
    updateThingModel: (_data: NetData): void => {},
    updateHunHuanEffect: (_actor: Actor): void => {},
    updatePkRelation: (_data: NetData): void => {},
  },
  control: {
    /** The player's actor is there. */
    init: (): void => {},
    clearTarget: (): void => {},
    doThingClick: (_actor: Actor): void => {},
    startAutoFight: (): void => {},
    /** Chooses a monster of that kind, or sets out for where it lives and fights there: then true. */
    goFor: (_monsterId: string): boolean => false,
    /** Walks to a cell of any map; the command is run on arrival. */
    startAutoMoveToMap: (
      _mapId: string,
      _x: number,
      _y: number,
      _goal: AUTOMOVE_TYPE,
      _then?: TargetCmd | null,
      _transferId?: string,
    ): void => {},
    stopAutoMove: (): void => {},
    /** Picks up what lies nearest. */
    doManualPickup: (): void => {},
    /** The rules of what is picked up have changed. */
    refreshDropItems: (): void => {},
    /** The pet leaves alone what has reached its limit for today. */
    removeMaxItem: (): void => {},
    /** What the quick bar holds under a key. */
    getQuickBarDataByKeyCode: (_keyCode: number): QuickBarEntry | null => null,
    /** Leaves for a random place of the map, or for home, with a stone from the bag. */
    transferByRandom: (): void => {},
    transfer2Home: (): void => {},
    /** After a change of the attack speed. */
    updatePublicSkillCd: (): void => {},
  },
  skills: {
    initSkill: (_skills: readonly SkillMsg[]): void => {},
    /** After a lost line: the player's skills and buffs as they are now. */
    renew: (_skills: readonly SkillMsg[], _buffs: readonly BufferMsg[]): void => {},
    /** Casts a skill that the player has chosen. */
    manaulUseSkill: (_skillId: number): void => {},
    /** Replaces an actor's buffs. */
    initBuff: (_actorId: string, _buffs: readonly BufferMsg[]): void => {},
    /** Takes all buffs from the player. */
    resetSelfBuffs: (): void => {},
  },
  social: {
    /** Told at login, before the managers start. */
    setPkGuilds: (_guildIds: readonly string[]): void => {},
    /** The guilds at war with the own one. */
    getPkGuilds: (): readonly string[] => [],
    /** Level of the own guild, 0 without one. */
    getGuildLv: (): number => 0,
    /** The way that answers a guild summons has ended, with this result. */
    dealHanghuizhaoji: (_code: number): void => {},
    updateFriendName: (_id: string, _name: string): void => {},
    updateFriendGuildName: (_id: string, _name: string): void => {},
    updateTeamPlayerName: (_id: string, _name: string): void => {},
    updateTeamPlayerGuildName: (_id: string, _name: string): void => {},
    /** An announcement in the chat: with its link, and as plain text. */
    addChatMsg: (_line: ChatAnnouncement): void => {},
  },
  hud: {
    /** A line of the message log, as markup. */
    addMessageLog: (_markup: string): void => {},
    /** The icon of a feature, by its id in `SystemOpenData`. */
    getIcon: (_system: string): Node | null => null,
    /** Another one like those, for a menu: `PoolManager` takes it back. */
    makeIcon: (_row: SystemRow, _parent: Node): Node | null => null,
  },
  /** The rules by which features open: asked before a window opens, and told what changed on which they depend. */
  systems: {
    /** Whether a window may open now; when it may not, the player is told why. */
    checkIsOpen: (_window: string, _params: unknown): boolean => true,
    isOpenRecharge: (): boolean => false,
    /** Every level above the old one, up to the new one, may open something. */
    triggerByLv: (_level: number, _oldLevel: number): void => {},
    triggerByZsLevel: (): void => {},
    triggerByVipLv: (_vip: number): void => {},
    triggerBySpecial: (): void => {},
    triggerByOpenDay: (): void => {},
    triggerByTimeQuJian: (): void => {},
    triggerCloseTimeEnd: (): void => {},
  },
  platform: {
    /** An installed app takes the player back to its own login. */
    logout: (): void => {},
  },
  messages: {
    /** A line of the message log; the value fills the text's placeholder. */
    addMsgLog: (_text: string, _value?: string | number): void => {},
    /** The text of an id of `ErrorData`, or a text of its own. */
    showError: (_id: string, ..._values: (string | number)[]): void => {},
    showErrorText: (_text: string): void => {},
    /** The text of a result that the server sent. */
    showErrorByCode: (_code: number, _values?: readonly string[]): void => {},
    /** Asks the player to confirm something. */
    showPop: (
      _msg: string,
      _okFun: () => void,
      _cancelFun?: (() => void) | null,
      _params?: {
        readonly okStr?: string;
        readonly cancelStr?: string;
        readonly btnNum?: number;
        readonly showClose?: boolean;
        /** "Don't ask again" is remembered under this key. */
        readonly check?: string | number;
      },
    ): void => {},
  },
  settings: {
    /** A number that the role keeps on this device; 0 until there is one. */
    getNumber: (_key: string): number => 0,
    keep: (_key: string, _value: number): void => {},
  },
  sound: {
    /** The running scene's source takes over music and single sounds. */
    setAudioComp: (_source: AudioSource): void => {},
    playClick: (): void => {},
  },
  tips: {
    /** Markup that appears when the pointer rests on the node. */
    setText: (_node: Node, _markup: string): void => {},
  },
  activities: {
    activeIsOpen: (_activityId: string): boolean => false,
    /** Whether there is something to claim: one of `ACTIVE_STATUS`. */
    getStatus: (_activityId: string): number => 0,
    /** The window of which the activity is a tab; empty for others. */
    getContainer: (_activityId: string): string => '',
    /** The activities that such a window lists now. */
    getListedTabs: (_container: string): readonly string[] => [],
    /** Whether it is on, until the server says otherwise. */
    showActive: (_activityId: string, _isOn: boolean): void => {},
    /** When the next siege of the city begins, and the milliseconds until then: 0 while it runs, null without one. */
    getGongshaOpenLeftTime: (): readonly [start: number | null, left: number] => [null, 9_999_999_999],
  },
  /** The war for territories, as it stood last. */
  sieges: {
    /** Whether the way into the midst is open, to which people of the battlefield lead. */
    getBiqiShow: (): boolean => true,
    /** Who holds an altar, in which colour he is shown, and whether the altar is there by now. */
    getJitanOwner: (_altarId: string): AltarOwner => ({ owner: '', color: '#FF0000', isShow: true }),
  },
  recharge: {
    /** Asks for the gifts anew; the bought ones too, unless told to skip them. */
    initGiftData: (_skipBought: boolean): void => {},
    checkFirstRecharge: (): boolean => false,
    /** Orders a row of `GiftData` or `RechargeData`, for an activity and one of its rows when it is sold there. */
    sendRechargeById: (_id: string, _info?: { readonly id?: string; readonly subid?: string }): void => {},
    /** The yuan that such an order costs; null when there is no such product. */
    getPrice: (_id: string): number | null => null,
    /** The value of a VIP right; null for a player without it. */
    checkPermission: (_right: VipPermission): unknown => null,
    /** The lowest ranks that have the right, by name. */
    getPermissionWithMinLv: (_right: VipPermission): string => '没有配置',
  },
  guide: {
    /** Lists what the player could improve now, or takes it back. What `TiShengData` says of it counts first. */
    showTisheng: (
      _id: string,
      _isShow: boolean,
      _cmd: readonly string[] | null = null,
      _title = '',
      _index = 0,
    ): void => {},
    /** Lists that the next soul ring can be had, with a bubble at its icon, or takes both back. */
    showHunhuanUpgrade: (_isShow: boolean): void => {},
    /** Whether the game points at that step of `GuideArrowData`, and to stop it. */
    checkGuideIsShow: (_step: string): boolean => false,
    removeGuide: (_step: string): void => {},
  },
  tasks: {
    /** Null when the server sent no record of tasks. */
    initTask: (_record: LoginRes4 | null): void => {},
    /** The same after a lost line. */
    renewTasks: (_record: LoginRes4): void => {},
    /** The task of the main line that the player is at. */
    getMainTask: (): { readonly id: string } | null => null,
    /** From now on the main task may go on by itself. */
    startPlay: (): void => {},
    /** He has stood still for a minute: leads on in the main task, once play has started. */
    remind: (): void => {},
    /** The player stands before an NPC: it takes a finished task, or tells what it can do. */
    checkNpcTask: (_npcId: string, _cmd: TargetCmd | null): void => {},
    /** To whoever takes the finished main task. */
    getWayOn: (): TargetCmd | null => null,
    /** A blow has broken off his gathering. */
    resist: (): void => {},
    /** Does what the task asks for next. */
    doTaskById: (_taskId: string): void => {},
  },
};

type Rooms = typeof rooms;

export function fillRoom<Name extends keyof Rooms>(name: Name, answers: Partial<Rooms[Name]>): void {
  Object.assign(rooms[name], answers);
}
