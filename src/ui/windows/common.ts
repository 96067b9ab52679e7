import type { WindowRows } from './row';

/** Boxes, tips and panels that every feature opens. */
export const common = {
  CommonPop: { path: 'common/CommonPopUI' },
  PlayerMenuTips: { path: 'common/PlayerMenuTipsUI' },
  RuleDlg: { path: 'common/RuleDlgUI' },
  EquipTips: { path: 'tips/EquipTipsUI' },
  ItemTips: { path: 'tips/ItemTipsUI' },
  ItemSpecialTips: { path: 'tips/ItemSpecialTipsUI' },
  FashionTips: { path: 'tips/FashionTipsUI' },
  TitleTips: { path: 'tips/TitleTipsUI' },
  SkillTips: { path: 'tips/SkillTipsUI' },
  NormalTips: { path: 'tips/NormalTipsUI' },
  BuffTips: { path: 'tips/BuffTipsUI' },
  TalentTips: { path: 'tips/TalentTipsUI' },
  TipsDlg: { path: 'tips/TipsDlgUI' },
  TianGuanPopDlg: { path: 'pop/TianGuanPopDlgUI' },
  SkillGetPopDlg: { path: 'pop/SkillGetPopDlgUI' },
  HelpDlg: { path: 'pop/HelpDlgUI' },
  ChangeNameDlg: { path: 'pop/ChangeNameDlgUI' },
  ChooseItemDlg: { path: 'pop/ChooseItemDlgUI' },
  UseRedbagDlg: { path: 'pop/UseRedbagDlgUI' },
  XunShouZhuPop: { path: 'pop/XunShouZhuPopUI' },
  ItemDropPop: { path: 'pop/ItemDropPopUI' },
  BlockInputEventDlg: { path: 'pop/BlockInputEventDlg' },
} satisfies WindowRows;
