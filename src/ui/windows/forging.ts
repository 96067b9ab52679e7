import type { WindowRows } from './row';

/** Making equipment better. */
export const forging = {
  ZhuzaoDlg: { path: 'zhuzao/ZhuzaoDlgUI' },
  QianghuaView: { path: 'zhuzao/QianghuaUI' },
  ShenzhuangView: { path: 'zhuzao/ShenzhuangUI' },
  CuilianView: { path: 'zhuzao/CuilianUI' },
  BaoshiView: { path: 'zhuzao/BaoshiUI' },
  BaoshiPopDlg: { path: 'zhuzao/BaoshiPopUI' },
  ComposeDlg: { path: 'compose/ComposeDlg' },
  ComposeView: { path: 'compose/ComposeView' },
  DecomposeView: { path: 'compose/DecomposeView' },
  AutoDecomposeSettingsDlg: { path: 'compose/AutoDecomposeSettingsDlg' },
  JinJieView: { path: 'compose/JinJieView' },
  LianHunDlg: { path: 'lianhun/LianHunDlgUI' },
  XingXiuDlg: { path: 'xingxiu/XingXiuDlg' },
  ShengXingView: { path: 'xingxiu/ShengXingView' },
  ChongZhuView: { path: 'xingxiu/ChongZhuView' },
  XingXiuSelectEquip: { path: 'xingxiu/XingXiuSelectEquip' },
  XingXiuPopDlgUI: { path: 'xingxiu/XingXiuPopDlgUI' },
  LunHuiDlg: { path: 'lunhui/LunHuiDlgUI' },
  XunLongDlg: { path: 'lunhui/XunLongDlgUI' },
  LunHuiView: { path: 'lunhui/LunHuiViewUI' },
  JingLianView: { path: 'lunhui/JingLianViewUI' },
  FeiShengView: { path: 'lunhui/FeiShengViewUI' },
  FuMoView: { path: 'lunhui/FuMoViewUI' },
  MingJieXiuWeiPop: { path: 'lunhui/MingJieXiuWeiPopUI' },
} satisfies WindowRows;
