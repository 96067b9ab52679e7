import type { Values } from './values';

/** Item containers; also the `weiDu` column of the equipment tables. */
export const ItemIndex = {
  None: -1,
  equip: 0,
  packge: 1,
  storage: 2,
  equipNormal: 3,
  xunBaoStoreIndex: 4,
  liemingBagIndex: 10,
  chibang: 11,
  douli: 12,
  dunpai: 13,
  fazhen: 14,
  renhun: 15,
  dipo: 16,
  tianling: 17,
  shenhuang: 18,
  shenzun: 19,
  shenzhuang: 20,
  zhanshen: 21,
  pangufu: 22,
  baguaEquip: 24,
  xixueEquip: 25,
  peishiEquip: 26,
  xingzuoEquip: 27,
  xingxiuEquip: 28,
  hunhuanIndex: 29,
  shengshouEquipIndex: 30,
  lunhuiEquipIndex: 31,
  wushengEquipIndex: 32,
  lunhuiPeiShiEquipIndex: 33,
  xunlongEquipIndex: 34,
  liemingEquipIndex: 35,
  Max: 36,
} as const;
export type ItemIndex = Values<typeof ItemIndex>;

/** The containers that are asked for when the game is entered, in this order. */
export const ENTER_GAME_CONTAINERS: readonly ItemIndex[] = [
  ItemIndex.packge,
  ItemIndex.storage,
  ItemIndex.equip,
  ItemIndex.peishiEquip,
  ItemIndex.xingzuoEquip,
  ItemIndex.renhun,
  ItemIndex.shenzhuang,
  ItemIndex.pangufu,
  ItemIndex.baguaEquip,
  ItemIndex.chibang,
  ItemIndex.xixueEquip,
  ItemIndex.xingxiuEquip,
  ItemIndex.hunhuanIndex,
  ItemIndex.wushengEquipIndex,
  ItemIndex.shengshouEquipIndex,
  ItemIndex.lunhuiEquipIndex,
  ItemIndex.lunhuiPeiShiEquipIndex,
  ItemIndex.xunlongEquipIndex,
  ItemIndex.liemingBagIndex,
  ItemIndex.liemingEquipIndex,
];

/** Slots inside a container; which name applies to 1 depends on the container. */
export const ItemPlace = { WEAPON: 0, CLOTHES: 1, PLACE_HAT: 1, PLACE_SHIELD: 2 } as const;
export type ItemPlace = Values<typeof ItemPlace>;

/** What happened to an item in the bag. */
export const ItemAction = {
  item_change_del: 1,
  item_change_add: 2,
  item_change_count: 3,
  item_change_index: 4,
} as const;
export type ItemAction = Values<typeof ItemAction>;

/** Which table an item id belongs to: `Item` or `Equip`. */
export const ItemType = { Item: 0, Equip: 1 } as const;
export type ItemType = Values<typeof ItemType>;

/** Items that stand for currencies in rewards and costs. Several names may share one id. */
export const FAKE_ITEM = {
  RES_1: '280001',
  RES_2: '280101',
  RES_3: '280201',
  RES_4: '280501',
  RES_5: '280401',
  RES_6: '280601',
  RES_7: '111',
  MONEY_BIND: '280001',
  MONEY: '280501',
  GOLD: '280101',
  GOLD_BIND: '280601',
  JINGHUA: '280201',
  RONGYU: '280401',
} as const;
export type FAKE_ITEM = Values<typeof FAKE_ITEM>;

/** Items that the game tests by name. */
export const ITEM_ID = {
  /** Real money. */
  RMB_ITEM_ID: '280301',
  FirstRecharge_YHJ: '322001',
  WangZhe_YHJ: '322002',
  HDSS_ID: '243001',
  YUNGUAJI: '322301',
} as const;
export type ITEM_ID = Values<typeof ITEM_ID>;

/** What the bag window shows beside itself. */
export const BAG_RIGHT_TYPE = {
  BAG: 1,
  STORE: 2,
  AUCTION: 3,
  TRADE: 4,
  RECYLE: 5,
  DONATE: 6,
} as const;
export type BAG_RIGHT_TYPE = Values<typeof BAG_RIGHT_TYPE>;

export const ItemConst = {
  /** Teleports the player to a random place. */
  RandomItemId: '220601',
  GoHomeItemId: '220501',
  /** Teleports the player to the guild. */
  GoFamilyItemId: '220701',
  /** On an empty quick bar from the start, with the two above it. */
  QUICK_ITEM3: '210001',
  /** Goes to a free quick-bar cell when it enters the bag. */
  QUICK_ITEM4: '210005',
  /** Main and sub type of skill books. */
  SKILL_BOOK_TYPE: 27,
  SKILL_BOOK_TYPE2: 2701,
  /** Frame names of the ten equipment slots, in slot order. */
  rolePlaceImgs: [
    'role_icon_wuqi',
    'role_icon_yifu',
    'role_icon_toukui',
    'role_icon_xianglian',
    'role_icon_zuowan',
    'role_icon_youwan',
    'role_icon_zuojie',
    'role_icon_youjie',
    'role_icon_yaodai',
    'role_icon_xiezi',
  ] as readonly string[],
  /** The same for the forging windows. */
  zhuZaoPlaceImgs: [
    'zhuzao_wuqi',
    'zhuzao_yifu',
    'zhuzao_toukui',
    'zhuzao_xianglian',
    'zhuzao_zuowan',
    'zhuzao_youwan',
    'zhuzao_zuojie',
    'zhuzao_youjie',
    'zhuzao_yaodai',
    'zhuzao_xiezi',
  ] as readonly string[],
} as const;
