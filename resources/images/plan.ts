/** The equipment of the plan, by number, and the ground on which it is shown. */
import { glint, group, lightOf, rays } from './gilt';
import { iconPicture } from './marks';
import { inked, shape, tone } from './pen';
import type { Drawing, Material } from './svg';

export const PIECES: readonly (readonly [sign: string, icon: string, material: Material, ground: string])[] =
  [
    ['赤霄剑', 'relic-blade', 'cinnabar', '#7A1F18'],
    ['玄龟盾', 'winged-shield', 'jade', '#14584A'],
    ['凌云杖', 'winged-scepter', 'azure', '#164A80'],
    ['乾坤钺', 'magic-axe', 'violet', '#4A2380'],
  ];

const SIZE = 96;
/** In the middle of (x, y). */
export function thing(i: number, x: number, y: number, size: number): string {
  const [, icon, material] = PIECES[i]!;
  return group(iconPicture(icon, material)(SIZE, SIZE), x - size / 2, y - size / 2, size / SIZE);
}

/** A painted ground with rays around x, on which things stand. */
export const card =
  (colour: string, x: number, things: string): Drawing =>
  (w, h) => {
    const ground = shape(`M0 0H${w}V${h}H0Z`, tone(colour, '#0E1A20'), 0);
    const light = lightOf(x, h / 2, h * 0.7, ['#FFF3B0', '#FFC53A', '#D9821A'], 0.5);
    const beams = rays(x, h / 2, h * 0.9, '#FFF3B0', 0.5);
    return inked(ground + beams + light + things + glint(x + h / 4, h / 4, 9));
  };
