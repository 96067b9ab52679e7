import type { WindowRows } from './row';

/** Recharge, privileges and offers. */
export const commerce = {
  RechargeDlg: { path: 'recharge/RechargeDlgUI' },
  RechargeKYTBView: { path: 'recharge/RechargeKYTBViewUI' },
  RechargePop: { path: 'recharge/RechargePopUI' },
  RechargeDaiBiPopDlg: { path: 'recharge/RechargeDaiBiPopUI' },
  RechargeWebDlg: { path: 'recharge/RechargeWebDlgUI', scale: 1 },
  RechargeQrcodeDlg: { path: 'recharge/RechargeQrcodeDlgUI', scale: 1 },
  VipDlg: { path: 'vip/VipDlg' },
  PrivilegeView: { path: 'vip/PrivilegeView' },
  HunHuanView: { path: 'vip/HunHuanView' },
  ZanzhuView: { path: 'vip/ZanzhuView' },
  HBRecycleDlg: { path: 'hbrecycle/HBRecycleDlg' },
  DanjianView: { path: 'hbrecycle/DanjianView' },
  TaozhuangView: { path: 'hbrecycle/TaozhuangView' },
  DoubleView: { path: 'hbrecycle/DoubleView' },
  HBRechargeSuccessDlg: { path: 'hbrecycle/HBRechargeSuccessDlg' },
  TouZiDlg: { path: 'touzi/TouZiDlgUI' },
  ChaoZhiTouZiView: { path: 'touzi/ChaoZhiTouZiViewUI' },
  ChaoZhiHaoLiDlg: { path: 'chaozhihaoli/ChaoZhiHaoLiDlgUI' },
  BaFuJiHuaDlg: { path: 'chaozhihaoli/BaFuJiHuaDlgUI' },
  XianShiJingXiDlg: { path: 'chaozhihaoli/XianShiJingXiDlgUI' },
  ShouChongDlg: { path: 'shouchong/ShouChongDlgUI', scale: 1 },
  SuperVipDlg: { path: 'supervip/SuperVipDlg' },
  'BaFuXuanBingDlg ': { path: 'bafuxuanbing/BaFuXuanBingDlgUI' },
  'XuanBingPopDlg ': { path: 'bafuxuanbing/XuanBingPopUI', scale: 1 },
} satisfies WindowRows;
