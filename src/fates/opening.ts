/** What it takes until a hole of fate is open. */
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { format } from '../kit/format';
import { formatNum } from '../kit/numbers';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { paint } from '../ui/markup/HtmlUtils';
import { LieMingManager } from './LieMingManager';

export const HOLES = 12;
/** On the pages of fate enough is green, and too little red. */
export const [ENOUGH, SHORT] = ['#64EA1A', '#F10101'];
export const paintIf = (isMet: boolean, text: string | number): string => paint(isMet ? ENOUGH : SHORT, text);

/** What a star is worth to others. */
export const devoured = (step: RowOf<'LieMingUpLvData'> | null): string =>
  step ? `吞噬可得${paintIf(true, step.tsexp)}经验` : '';

export const isOpen = (index: number): boolean =>
  LieMingManager.getLieMingEquipDataByIndex(index)?.status === 1;

export const priceOf = (index: number): number => ConfigManager.getLieMingOpenPlaceCost(index)?.cost ?? 0;

function conditionsOf(index: number): (readonly [text: string, isMet: boolean])[] {
  const place = ConfigManager.getLieMingOpenPlaceCost(index);
  if (!place) return [];
  const { onpenday, zslv, cost } = place;
  const { zsLevel, allGold } = GlobalData.playerData;
  const [day, life] = [SvrTimeUtils.getOpenServerDay() >= onpenday, zsLevel >= zslv];
  const before = format('开启第%d孔位', index);
  return [
    [`开服${paintIf(day, onpenday)}天`, day],
    [`转生${paintIf(life, zslv)}转`, life],
    ...(cost > 0 ? [[`钻石${paintIf(allGold >= cost, formatNum(cost))}`, allGold >= cost] as const] : []),
    ...(index > 0 ? [[paintIf(isOpen(index - 1), before), isOpen(index - 1)] as const] : []),
  ];
}

/** For diamonds, by the player himself. */
export const canOpen = (index: number): boolean =>
  !isOpen(index) && priceOf(index) > 0 && conditionsOf(index).every(([, isMet]) => isMet);

export const describeOpening = (index: number): string =>
  ['开启条件：', ...conditionsOf(index).map(([text]) => text)].join('<br/>');

/** The red dot of the fates: a star can rise, or a hole can be opened. */
export const hasNews = (): boolean =>
  Array.from({ length: HOLES }, (_, i) => i).some((i) => LieMingManager.canRise(i) || canOpen(i));
