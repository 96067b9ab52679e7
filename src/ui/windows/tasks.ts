import type { WindowRows } from './row';

/** Tasks, guidance and automatic play. */
export const tasks = {
  TaskDlg: { path: 'task/TaskDlgUI' },
  TianGuanDlg: { path: 'task/TianGuanDlgUI' },
  ChuMoRenWuDlg: { path: 'task/ChuMoRenWuDlgUI' },
  TianGuanRewardDlg: { path: 'task/TianGuanRewardDlgUI' },
  MijiDlg: { path: 'miji/MijiDlgUI' },
  MijiView: { path: 'miji/MijiView' },
  HuodongView: { path: 'miji/HuodongView' },
  MubiaoView: { path: 'miji/MubiaoView' },
  AutoHangUpView: { path: 'miji/AutoHangUpView' },
  AutoMapSetDlg: { path: 'miji/AutoMapSetDlgUI' },
  AutoLogDlg: { path: 'miji/AutoLogDlgUI' },
  GuideRechargePopDlg: { path: 'guide/GuideRechargePopUI' },
} satisfies WindowRows;
