import type { Values } from './values';

/** Rights that come with VIP and soul-ring levels and with sponsoring: the columns of `VipData` that grant them. */
export const VipPermission = {
  Storage: 'storage',
  Recycle: 'recycle',
  Boss: 'boss',
  Title: 'title',
  Map: 'map',
  AddRecycle: 'addRecycle',
  AddAttack: 'addAttack',
  AutoRecycle: 'autoRecyle',
  EquipLootBuff: 'equipLootBuff',
  AutoDecompose: 'autoSplit',
  ReduceDamage: 'reduceDamage',
  AllMapHangUp: 'allMapHangup',
  FreeInMap: 'freeInMap',
  GetLingfu: 'payCount',
  AutoUseExp: 'autoUseExp',
  PickPetSpeed: 'pickpetSpeed',
} as const;
export type VipPermission = Values<typeof VipPermission>;
