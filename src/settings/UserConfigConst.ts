/** The player's settings: their names in code, the keys under which they are stored and sent, and how they start. */
import type { SettingValue } from './SetManager';

/** By name in code. Those at null have no value until something sets one. */
const start = {
  autoAddFriends: 1,
  autoJoinTeam: 1,
  playerLv: 40,
  friendsOnlineWarning: 0,
  autocastYinshenSkill: 1,
  blockOtherPetName: 0,

  musicOpen: 1,
  /** 0 to 100. */
  musicVol: 50,
  soundOpen: 1,
  soundVol: 50,

  showName: 1,
  showMonster: 1,
  showHpBar: 1,
  showMpBar: 1,
  showHpNum: 1,
  showShake: 1,
  autoUseExp: 0,
  /** `autoUseExp` was switched on once, when the player first had the right to it. */
  setAutoUseExp: null,
  monsterSimple: 0,
  otherUserSimple: null,
  /** Free drops are left alone. */
  pickupOwn: 1,
  /** Drops are left to the pet that picks them up. */
  isSelfPickup: 1,
  blockPickAni: 0,
  nearDeathWarning: 1,
  refuseFriend: 0,
  refuseTrade: 0,
  refuseGuild: 0,
  assistNoCount: null,
  sceneZoom: 1,

  // Automatic play; "VPT" is the percentage of life or power below which it acts
  autoUseBack: 1,
  autoUseRandomTeleport: 1,
  useBackVPT: 10,
  useRandomVPT: 30,
  autoGameScope: 0,
  autoUseHpDrug: 1,
  autoUseMpDrug: 1,
  useHpDrugVPT: 60,
  useMpDrugVPT: 60,
  autoBuyDrug: 1,
  autoOfflineBagFull: 1,
  /** At most two map ids with "&" between them. */
  botGameMap: '',
  autoMove: 0,
  autoBlocking: 1,

  shieldTitle: 0,
  shieldFenghao: 0,
  shieldHunhuan: 0,
  shieldWing: 0,
  blockSkillEffect: 0,
  blockOtherPet: 0,
  blockPickPet: 0,
  blockSummoner: 0,
  blockBoss: 0,
  blockRareBoss: 0,
  blockPKFriend: 0,
  blockPlayer: 0,
  blockMyGuild: 0,
  blockMyTeam: 0,

  autoSummonPet: 1,
  autoUseSkills: 0,
  autoSkills: [],
  autoRecycling: 0,
  prioritizeRecyclingHB: 1,
  lastItem2Recharge: 0,
  autoSheHun: 0,
  autoSheHunLv: 0,
  kuangbaozhili_task: 0,
  XunBaoRecycle: 0,
  xunbaoShowReward: 0,
  LMTunShiQuality: 2,
  lingChongUpLvSet: 0,
  feiJianUpLvSet: 0,
  baoshiJumpAnimation: 0,
} as const satisfies Readonly<Record<string, SettingValue | null>>;

type Setting = keyof typeof start;

/** The keys that differ from the name: those that the server knows. */
const serverKeys: Partial<Record<Setting, string>> = {
  autoUseBack: 'IsAutoFlyHC',
  autoUseRandomTeleport: 'IsAutoFlySJJ',
  useBackVPT: 'AutoFlyHCHp',
  useRandomVPT: 'AutoFlySJJHp',
  autoUseHpDrug: 'IsAutoDrugHp',
  autoUseMpDrug: 'IsAutoDrugMp',
  useHpDrugVPT: 'AutoDrugHp',
  useMpDrugVPT: 'AutoDrugMp',
  autoBuyDrug: 'AutoBuyDrug',
  autoOfflineBagFull: 'AutoBagFullOnline',
  autoRecycling: 'IsAutoRecycle',
  autoSheHun: 'IsAutoUseCard',
  autoSheHunLv: 'AutoUseCard',
};

const names = Object.keys(start) as Setting[];
const keyOf = (name: Setting) => serverKeys[name] ?? name;

export const UserConfigConst = {
  /** Under this name the settings are stored: the role's full name. */
  saveName: 'UserConfig',
  ...(Object.fromEntries(names.map((name) => [name, keyOf(name)])) as Readonly<Record<Setting, string>>),
};

/** What a player without stored settings has. */
export function startSettings(): Map<string, SettingValue> {
  const settings = new Map<string, SettingValue>();
  for (const name of names) if (start[name] !== null) settings.set(keyOf(name), start[name]);
  return settings;
}
