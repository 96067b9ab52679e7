/** Holy beasts: they look like what carries the strongest of players, but nobody has ever put a saddle on them. */
import { round } from '../../pen';
import { shadow } from '../materials';
import { claws, type Motion } from '../monsters/common';
import type { Mount } from '../mounts/gait';
import { qilin as drawQilin } from '../mounts/qilin';
import { redTiger as drawRed, tiger } from '../mounts/tiger';
import { FOOT, type View } from '../space';

type Beast = (view: View, frame: number, running: boolean, isRidden?: boolean) => Mount;

/** It breathes, gallops, rears up for a blow, and breaks down. */
const free =
  (draw: Beast) =>
  (view: View, { action, frame, reach, fall }: Motion): string => {
    const [x, y] = FOOT;
    const runs = action === 'walk' || action === 'strike';
    const moment = runs ? frame : [0, 0.5, 1, 0.5][frame];
    const rears = `rotate(${round(-reach * 11 * view.sin)})`;
    const leaps = `translate(${round(x + reach * 15 * view.sin)} ${round(y + reach * 9 * view.cos - Math.max(0, reach) * 7)})`;
    const sinks = `scale(${round(1 + fall * 0.1)} ${round(1 - fall * 0.42)})`;
    const picture = draw(view, moment, runs, false).flat().join('');
    const blow = reach === 1 && view.cos > -0.3 ? claws(view, [0, 76, 44], 20) : '';
    return `${shadow(44)}<g transform="${leaps} ${rears} ${sinks} translate(${-x} ${-y})">${picture}</g>${blow}`;
  };

export const whiteTiger = free(tiger);
export const redTiger = free(drawRed);
export const qilin = free(drawQilin);
