import type { Values } from '../data/const/values';

/** The publishing platforms that the game tells apart. */
export const PLATFORM = {
  wan360: 'wan360',
  ku25: 'ku25',
  eyss: 'eyss',
  game45: 'game45',
  mirl37: 'mirl37',
  firstgame: 'firstgame',
  iqiyi: 'iqiyi',
  qidian: 'qidian',
  swjoy: 'swjoy',
  game4: 'game4',
  driving: 'driving',
  yy: 'yy',
  liebao: 'liebao',
  /** The QQ game hall. */
  vkr: 'vkr',
  wan511: 'wan511',
  aiwan: 'aiwan',
  fmang: 'fmang',
  xindie: 'xindie',
  /** A ByteDance mini game. */
  gowu: 'gowu',
  huya: 'huya',
  xunwan: 'xunwan',
  kuaiwan: 'kuaiwan',
  aotian: 'aotian',
  yqyqs: 'yqyqs',
  yaodou: 'yaodou',
  mirl3: 'mirl3',
  uu360: 'uu360',
  jiuhou: 'jiuhou',
  minitest: 'minitest',
  u43: 'u43',
  yx1912: 'yx1912',
  baidu: 'baidu',
  /** Qzone. */
  vkzn: 'vkzn',
  /** A publisher's page, and its WeChat mini game. */
  xmh5: 'xmh5',
  xmxcx: 'xmxcx',
  // Installed apps
  rjquick: 'rjquick',
  rjzk: 'rjzk',
} as const;
export type PLATFORM = Values<typeof PLATFORM>;
