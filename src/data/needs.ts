/**
 * Whether somebody may wear or use a thing, or take part in something. Tooltips, offers, automatic play and the
 * sandbox's server all ask here.
 */
import type { RowOf } from './config/rows';

export interface Candidate {
  readonly job: number;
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
export type Asking = Partial<Pick<RowOf<'EquipsData'>, 'needLv' | 'needZSLv' | 'checkXiTong'>>;
interface ForJob {
  readonly needJob?: number | null;
}

const ALL_JOBS = 3;
export const suitsJob = ({ needJob }: ForJob, { job }: Pick<Candidate, 'job'>): boolean =>
  [ALL_JOBS, job].includes(needJob ?? ALL_JOBS);

/** How far he must have grown. Tooltips name the first of it. */
export function needsOf(
  { checkXiTong, needZSLv, needLv }: Asking,
  who: Candidate,
): readonly [Need, ...Need[]] {
  const [system, text = '', need = ''] = checkXiTong ?? [];
  const level: Need = ['等  级：', needLv ? `${needLv}级` : '无级别', who.level >= Number(needLv ?? 0)];
  const rebirths: Need = ['转  生：', `${needZSLv}转`, who.zsLevel >= Number(needZSLv)];
  const needs: readonly [Need, ...Need[]] = Number(needZSLv) > 0 ? [rebirths, level] : [level];
  return system ? [['穿  戴：', text, hasGrown(system, need, who)], ...needs] : needs;
}

export const isGrownFor = (thing: Asking, who: Candidate): boolean =>
  needsOf(thing, who).every(([, , isMet]) => isMet);

/** The level, and at times the rebirths, that an event asks for. */
export const entryOf = ({ enterlv }: Pick<RowOf<'ActivityData'>, 'enterlv'>): Asking => ({
  needLv: enterlv?.[0],
  needZSLv: enterlv?.[1],
});

function hasGrown(system: string, need: string, who: Candidate): boolean {
  if (system === 'so_xingxiu') {
    const [type = '', least] = need.split('#');
    return who.starsOf(type) >= Number(least);
  }
  if (system === 'so_shengshou') return who.beastStars >= Number(need);
  return system !== 'so_lunhui' || who.mingJieStar >= Number(need);
}
