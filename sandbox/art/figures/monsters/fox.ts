/*
 * Paints a four-legged beast with three tails in two coats, one of which also burns. A coat is
 * bound first, and the resulting painter takes a view and a motion. Body, tails and head pass
 * through one function that leans and lifts them in a leap, while the paws are set separately so
 * that they can stay near the ground. The head has its own camera and is painted by a function
 * that can also be used alone. The parts are handed over as layers with a depth, so their order
 * follows the view.
 */
import { add, both, d, glow, INK, type Layer, mix, oval, shape, stack, tone, tube } from '../../pen';
import { heights, rings, type View } from '../space';
import { ball, claws, glare, type Motion, ORIGIN, portrait } from './common';

const FOX_HEAD = rings('14 1 1, 12 8 7, 7 13 12, 1 16 14, -4 18 13, -8.5 12 9, -11 4 4');

interface Coat {
  readonly fur: string;
  /**
   * Chest, tail tips, cheeks and muzzle.
   */
  readonly cream: string;
  /**
   * Lower legs, and also the inside of the ears.
   */
  readonly sock: string;
  /** The sign on the brow. */
  readonly flame: string;
  /** It burns in cold fire. */
  readonly ghostly?: readonly string[];
}

/**
 * The call stands above beast, which works because function declarations are hoisted; as a
 * constant arrow function it would fail on loading.
 */
export const fox = beast({
  fur: tone('#FFC27A', '#EE7A35', '#B5401C'),
  cream: '#FFF3DE',
  sock: '#4A1E14',
  flame: '#FF3B22',
});
export const DUSK: Coat = {
  fur: tone('#8E7CC0', '#463474', '#1A1238'),
  cream: '#E6BCF6',
  sock: '#140C2A',
  flame: '#FF8AF0',
  ghostly: ['#FFE6FF', '#D070F0', '#5A2AC0'],
};
/** A fox of shadows, with fire where others have white fur. */
export const shade = beast(DUSK);

function beast(coat: Coat) {
  return (view: View, motion: Motion): string => paint(view, motion, coat);
}

function paint(view: View, { t, pace, reach, hurt, fall }: Motion, coat: Coat): string {
  const { fur, cream, sock, ghostly } = coat;
  const away = view.cos < -0.3;
  const bob = pace ? Math.abs(Math.sin(t)) * 2 : Math.sin(t) * 0.7;
  // Drawing back counts for only 0.35, so at front 20 the crouch is 4.2 deep while the leap rises
  // 12. The turning point is at front -20, near the hind legs. While the fox falls, each height
  // keeps at least 0.3 of its value, so nothing sinks through the ground.
  const spring = reach > 0 ? reach : reach * 0.35;
  // in a leap the front rises, before it the fox crouches
  const at = (side: number, front: number, up: number) => [
    side,
    front + (reach * 12 * (front + 26)) / 48,
    Math.max(up * 0.3, up - fall * 11 + bob + spring * (front + 20) * 0.3),
  ];

  // Legs across from each other share a phase, 0.4 or 3.5, about half a turn apart, which gives a
  // trot.
  const leg = (side: number, front: number, phase: number): Layer => {
    const paw = front > 0 ? Math.max(0, reach) * 13 : 0;
    const stride = pace * Math.cos(t + phase) * 8 + reach * 7 + fall * 5 + paw;
    const top = at(side * 6, front, 17);
    // The paw is lifted while -sin is positive, which is just when the cosine in stride carries it
    // forward; on the way back it stays down.
    const foot = [
      side * (6.5 + fall * 9),
      front + stride,
      3 + paw + pace * Math.max(0, -Math.sin(t + phase)) * 5,
    ];
    const knee = add(mix(top, foot, 0.5), [0, front < 0 ? -2 : 1, 0]);
    const [a, b, c] = [top, knee, foot].map(view);
    const toes = view(add(foot, [0, 2.5, -0.8]));
    return [
      view.depth(top),
      shape(tube([a, b, c], [5.4, 4, 3.4]), fur) +
        shape(tube([mix(b, c, 0.45), c, toes], [3.8, 3.5, 3]), sock, 0.9),
    ];
  };
  const tail = (side: number) => {
    const sway = Math.sin(t + side) * 3;
    const [a, b, c, e] = [
      at(0, -19, 23),
      at(side * 9 + sway, -30, 33),
      at(side * 17 + sway, -34, 50),
      at(side * 15 + sway * 2, -29, 66),
    ].map(view);
    // The pale tip starts three quarters of the way from b to c and is painted over the fur, whose
    // shape it follows.
    const tip = tube([mix(b, c, 0.75), mix(c, e, 0.25), e], [7.6, 8, 1]);
    const burning = ghostly ? oval(mix(c, e, 0.4), 17, 20, glow(...ghostly), 0, 0.7) : '';
    return burning + shape(tube([a, b, c, e], [3.5, 7.5, 8.5, 1]), fur) + shape(tip, cream, 0.9);
  };
  /** Wisps circle around whoever is made of shadows. */
  const wisps = (colours: readonly string[]): Layer[] =>
    [0, 2.1, 4.2].map((turn) => {
      // The three turns are about a third of a circle apart. Each wisp has the depth of its own
      // place, so it passes behind the fox and then before it.
      const at = [Math.cos(t + turn) * 30, Math.sin(t + turn) * 30, 20 + Math.sin(t * 2 + turn) * 5];
      return [view.depth(at), oval(view(at), 7, 7, glow(...colours), 0, 0.9 - fall * 0.7)];
    });
  const body = tube([at(0, -15, 21), at(0, 0, 20), at(0, 13, 23)].map(view), [10.5, 9.8, 11]);
  const chest = tube([view(at(0, 17, 26)), view(at(0, 20, 15))], [7, 4]);

  // The fall lowers the head twice, by 8 here and by 11 in at: from 39 to 20, apart from the bob.
  const face = portrait(view, at(0, 21, 39 - fall * 8));
  return stack([
    [view.depth([0, -30]) - 8, both(tail) + tail(0)],
    leg(-1, -13, 0.4),
    leg(1, -13, 3.5),
    leg(-1, 11, 3.5),
    leg(1, 11, 0.4),
    [0, shape(body, fur) + (away ? '' : shape(chest, cream, 0.8))],
    [view.depth([0, 24]) + 8, visage(face, coat, hurt)],
    ...(ghostly ? wisps(ghostly) : []),
    [60, reach === 1 && !away ? claws(view, [0, 46, 34], 15) : ''],
  ]);
}

/** The head of a fox around the middle of its view. */
export function visage(face: View, { fur, cream, sock, flame }: Coat, hurt: boolean): string {
  const away = face.cos < -0.3;
  const head = ball(face, ORIGIN, FOX_HEAD);
  const ear = (side: number) => {
    const flap = d`M${face([side * 3, 0, 11])}L${face([side * 15, 1, 4])}L${face([side * 16, -2, 28])}Z`;
    const inner = d`M${face([side * 6.5, 1, 11])}L${face([side * 13.5, 2, 7])}L${face([side * 14.6, -1, 22])}Z`;
    return shape(flap, fur) + (away ? '' : shape(inner, sock, 0));
  };
  const looks = [
    shape(head.wrap('M-78 -3Q-44 -5 -12 -1L12 -1Q44 -5 78 -3L64 -7Q0 -13 -64 -7Z'), cream, 0),
    both((side) => glare(head, side, { hurt, up: 3 })),
    shape(head.wrap('M0 6C-11 8 -9 11 0 13C9 11 11 8 0 6Z'), flame, 0),
    shape(tube([face([0, 8, -6]), face([0, 19, -7.5])], [5.6, 2.8]), cream, 0.9),
    oval(face([0, 21.5, -6]), 2, 1.7, INK),
  ].join('');
  // The ears come first so that the skull covers their roots.
  return both(ear) + shape(head.outline(heights(FOX_HEAD)), fur) + (away ? '' : looks);
}
