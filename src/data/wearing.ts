/** What a thing asks of whoever wears or uses it. Its tooltip says so, and the sandbox's server asks for just that. */
import type { RowOf } from './config/rows';

export interface Candidate {
  readonly level: number;
  /** Rebirths. */
  readonly zsLevel: number;
  /** Of the underworld. */
  readonly mingJieStar: number;
  readonly beastStars: number;
  /** Of one of the constellations. */
  starsOf(type: string): number;
}
export type Need = readonly [label: string, value: string, isMet: boolean];
type Asking = Partial<Pick<RowOf<'EquipsData'>, 'needLv' | 'needZSLv' | 'checkXiTong'>>;

export function needOf({ checkXiTong, needZSLv, needLv }: Asking, who: Candidate): Need {
  const [system, text = '', need = ''] = checkXiTong ?? [];
  if (system) return ['穿  戴：', text, hasGrown(system, need, who)];
  if (Number(needZSLv) > 0) return ['转  生：', `${needZSLv}转`, who.zsLevel >= needZSLv!];
  return ['等  级：', needLv ? `${needLv}级` : '无级别', who.level >= Number(needLv ?? 0)];
}

function hasGrown(system: string, need: string, who: Candidate): boolean {
  if (system === 'so_xingxiu') {
    const [type = '', least] = need.split('#');
    return who.starsOf(type) >= Number(least);
  }
  if (system === 'so_shengshou') return who.beastStars >= Number(need);
  return system !== 'so_lunhui' || who.mingJieStar >= Number(need);
}
