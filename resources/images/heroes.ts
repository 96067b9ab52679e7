/** The four characters that a new player chooses from, drawn large. Each stands on (0, 0), up is negative. */
import {
  ball,
  both,
  CYAN,
  DARK_STEEL,
  DEEP_RED,
  finished,
  flat,
  GILT,
  GOLD,
  gem,
  glow,
  HAIR,
  INK,
  LINEN,
  line,
  moved,
  neck,
  oval,
  RED,
  SHINE,
  SKIN,
  STEEL,
  shape,
  tone,
} from './figurePen';
import type { Drawing } from './svg';

// ---------------------------------------------------------------- heads; the chin is at (0, 0)

interface Face {
  /**
   * When left out, the male face is drawn, because the default in the signature of face is false.
   */
  female?: boolean;
  /** Iris. */
  eyes: string;
}

/**
 * Builds the head as layers from back to front, since in SVG a later element covers an earlier
 * one: ears, jaw, shadow below the hairline, cheek shade, eyes, nose, mouth. The ears come first
 * so that the jaw hides their inner edge. No hair is included; each figure appends its own front
 * hair after this string, so that it falls over the forehead.
 */
function face({ female = false, eyes }: Face): string {
  // Both outlines run from -49 to 49 at eye height and have their crown near y -109, so the same
  // hair shapes fit either. The chin curve ends only about one unit below 0: for the woman, the
  // middle of -2, 4, -2 is 0.25 * -2 + 0.5 * 4 + 0.25 * -2 = 1.
  const jaw = female
    ? 'M-49 -68C-50 -38 -36 -17 -11 -2Q0 4 11 -2C36 -17 50 -38 49 -68C49 -122 -49 -122 -49 -68Z'
    : 'M-49 -70C-50 -44 -46 -26 -18 -3Q0 6 18 -3C46 -26 50 -44 49 -70C49 -122 -49 -122 -49 -70Z';
  // Drawn for the left side only, as are the lid and the white below; all three end up in the eye,
  // which is then doubled.
  const brow = female
    ? flat('M-43 -76C-34 -86 -20 -85 -10 -77C-22 -82 -34 -81 -43 -76Z', INK)
    : flat('M-47 -74C-36 -84 -22 -82 -8 -70L-10 -65C-22 -74 -34 -76 -47 -74Z', INK);
  // The lid is a filled crescent and not a line, so that it can hide the top of the iris: the
  // woman's iris reaches up to -49 - 13 = -62, and her lid covers about -66 to -59 in the middle.
  // Her path has two more closed parts, which are the lashes at the outer corner.
  const lid = female
    ? 'M-45 -50C-40 -71 -16 -73 -8 -50C-18 -63 -34 -62 -45 -50ZM-43 -53L-52 -60L-42 -61ZM-41 -59L-47 -68L-37 -65Z'
    : 'M-46 -53C-38 -69 -18 -68 -7 -49C-18 -60 -34 -60 -46 -53Z';
  const white = female
    ? 'M-41 -50C-38 -65 -18 -67 -11 -50C-12 -40 -18 -34 -26 -34C-34 -34 -40 -40 -41 -50Z'
    : 'M-42 -51C-38 -63 -18 -64 -10 -49C-13 -40 -19 -37 -26 -37C-34 -37 -39 -42 -42 -51Z';
  // Half the height of the iris. The coloured oval takes 0.7 of it and sits 3 lower, so the dark
  // oval behind shows as a wide band above and a thin rim below: for 13, the colour spans -55.1 to
  // -36.9 inside a dark -62 to -36.
  const iris = female ? 13 : 11.5;
  // One whole left eye with its brow and, for the woman, the blush. Because it is doubled as a
  // unit, the white highlights are mirrored too and sit on the outer side of each iris. The order
  // matters: the lid must follow the iris, and the highlights must follow the pupil.
  const eye = `
    ${flat(white, '#fff')}${oval(-25.5, -49, 9.8, iris, '#241019')}${oval(-25.5, -46, 7.6, iris * 0.7, eyes)}
    ${oval(-25.5, -50, 3.8, 5, '#160A10')}${ball(-29, -54.5, 3.8, '#fff')}${ball(-21.5, -42.5, 1.9, '#fff')}
    ${flat(lid, INK)}${brow}${female ? oval(-34, -27, 10, 5.5, '#F58A6A', 0.42) : ''}`;
  // The man's extra cheek shade lies only on the right, outside the doubled parts, and so makes
  // the light come from the left, as it does in the shading of the bodies.
  return [
    female
      ? ''
      : both(
          shape('M-47 -66C-60 -70 -62 -40 -46 -34Z', SKIN, 2.6) +
            line('M-53 -58Q-49 -52 -51 -44', '#B8764F', 2),
        ),
    shape(jaw, SKIN),
    flat(
      'M-49 -72C-46 -98 -24 -104 0 -104S46 -98 49 -72C44 -84 24 -74 12 -88C0 -74 -34 -70 -49 -72Z',
      '#C4835E',
      0.38,
    ),
    female ? '' : flat('M18 -4C46 -26 50 -44 49 -70L49 -90C54 -50 34 -30 8 0Q14 0 18 -4Z', '#C4835E', 0.35),
    both(eye),
    line(female ? 'M-1 -32Q3 -28 0 -25' : 'M-2 -44Q6 -30 0 -25', '#B8764F', 2.2),
    female
      ? flat('M-9 -15Q-4 -18 0 -16Q4 -18 9 -15Q0 -6 -9 -15Z', '#D24B45') +
        line('M-9 -15Q0 -12 9 -15', '#8C2B26', 1.6)
      : line('M-10 -14Q2 -10 12 -16', '#8C3B2A', 2.8),
  ].join('');
}

// ---------------------------------------------------------------- male warrior

function greatSword(): string {
  const blade = 'M-16 0L-19 168L0 214L19 168L16 0Z';
  // The origin is the middle of the guard, with the blade pointing down to 214 and the grip going
  // up to -82. The figure can therefore place the sword near the fist and turn it about that
  // point. The glow comes first so that it stays behind the steel.
  return [
    oval(0, 120, 46, 140, glow('#DFF7FF', '#5CB8FF', '#2A7BFF'), 0.75),
    shape(blade, tone('#FFFFFF', '#BFE4FF', '#5B9FE0')),
    flat('M0 0H16L19 168L0 214Z', '#2D6FB8', 0.42),
    line('M0 14V186', '#fff', 3, 0.9),
    line('M-6 40L6 52M-6 70L6 82M-6 100L6 112', '#2E7BC8', 2.4, 0.8),
    shape('M-44 -10C-30 4 -14 -8 0 2C14 -8 30 4 44 -10C40 18 16 14 0 26C-16 14 -40 18 -44 -10Z', GOLD),
    gem(0, 10, 7),
    shape('M-6 -62H6V-2H-6Z', '#5A2418', 2.4),
    line('M-6 -50L6 -44M-6 -38L6 -32M-6 -26L6 -20M-6 -14L6 -8', GILT, 2),
    shape('M0 -82L12 -69L0 -56L-12 -69Z', GOLD, 2.4),
  ].join('');
}

/**
 * Draws the body with its feet near y 0 and the chin at -368. Parts that exist twice are drawn at
 * negative x and passed through both, while the arms differ and are drawn one by one. The sword is
 * on the left here; the list of heroes shows him mirrored.
 */
function warriorMan(): string {
  // The knee plate from -134 to -82 is painted after thigh and boot because it hides their seam:
  // the thigh ends at -92 and the boot begins at -108.
  const leg = [
    shape('M-54 -212L-2 -212L-12 -92L-54 -92Z', tone('#5B4A60', '#3A2D42', '#201827')),
    shape('M-60 -108L-12 -108L-17 -26Q-14 2 -24 3L-70 3Q-78 -8 -64 -18Q-54 -28 -60 -108Z', STEEL),
    flat('M-36 -104L-14 -104L-19 -24Q-17 0 -26 0L-40 0Z', '#1E2A42', 0.28),
    shape('M-66 -118Q-36 -134 -8 -118L-14 -92Q-36 -82 -60 -92Z', GOLD, 2.6),
    gem(-36, -106, 6, CYAN),
    line('M-58 -66Q-38 -56 -18 -66M-60 -42Q-40 -32 -20 -42M-66 -8H-22', GILT, 2.6),
  ].join('');
  // The upper edge at -236 is covered later by the belt, which belongs to the torso. The gilt line
  // repeats the curve of the lower edge, so both paths have to change together.
  const tasset = [
    shape('M-16 -236L-58 -236Q-74 -180 -92 -146Q-56 -116 -14 -130Z', DARK_STEEL),
    line('M-64 -214L-16 -206M-72 -190L-16 -182M-82 -164L-15 -156', '#18202F', 2.4),
    line('M-92 -146Q-56 -116 -14 -130', GILT, 4),
    line('M-56 -232Q-72 -182 -88 -150', '#DCE8F6', 2, 0.7),
  ].join('');
  const pauldron = [
    shape('M-122 -330L-142 -396L-84 -356Z', GOLD, 2.6),
    shape(
      'M-50 -352C-84 -368 -122 -346 -124 -304C-124 -286 -116 -276 -106 -272C-92 -296 -72 -306 -46 -308Z',
      STEEL,
    ),
    shape('M-58 -362C-88 -378 -126 -360 -134 -318L-120 -316C-108 -338 -86 -344 -54 -340Z', GOLD, 2.6),
    line('M-118 -300Q-96 -322 -52 -326M-112 -284Q-92 -304 -50 -312', '#26324A', 2.2),
    gem(-94, -350, 6),
  ].join('');
  // The hem is deliberately uneven and swings out to x 204 on the right, away from the sword. The
  // last line traces that hem with the same coordinates; if one is changed alone, the gilt trim
  // leaves the edge of the cloth.
  const cape = [
    shape(
      'M-62 -340C-104 -230 -132 -120 -112 -22C-84 -36 -64 -16 -38 -26C-10 -14 14 -26 40 -14C70 -28 96 -4 124 -24C160 -22 176 -50 204 -62C164 -130 150 -240 62 -340Z',
      DEEP_RED,
    ),
    flat(
      'M62 -330C110 -250 120 -130 124 -26C158 -24 176 -50 202 -63C164 -130 148 -240 62 -330Z',
      '#E2583E',
      0.45,
    ),
    line(
      'M-86 -230Q-102 -120 -92 -40M88 -230Q120 -130 116 -40M50 -200Q74 -110 66 -34M130 -190Q156 -110 172 -60',
      '#2E0807',
      3,
      0.55,
    ),
    line(
      'M-112 -22C-84 -36 -64 -16 -38 -26C-10 -14 14 -26 40 -14C70 -28 96 -4 124 -24C160 -22 176 -50 204 -62',
      GILT,
      3.4,
    ),
  ].join('');
  // The half-transparent dark shape follows the right outline of the breastplate exactly and stops
  // at x 0, giving one lit and one shaded half. Collar, medallion and belt come after it and so
  // keep their full colours.
  const torso = [
    shape('M-62 -336Q0 -362 62 -336L54 -276Q44 -250 50 -226H-50Q-44 -250 -54 -276Z', STEEL),
    flat('M0 -350Q34 -350 62 -336L54 -276Q44 -250 50 -226H0Z', '#1E2A42', 0.28),
    line(
      'M-56 -306Q-30 -286 0 -298Q30 -286 56 -306M-50 -276Q0 -256 50 -276M-46 -254Q0 -238 46 -254',
      '#26324A',
      2.4,
    ),
    shape('M-30 -352L0 -318L30 -352L40 -346Q28 -300 0 -292Q-28 -300 -40 -346Z', RED, 2.6),
    line('M-36 -346Q-26 -306 0 -298Q26 -306 36 -346', GILT, 2.8),
    ball(0, -282, 23, GOLD, 2.8),
    ball(0, -282, 15, CYAN, 1.8),
    line('M-9 -286a11 11 0 0 1 9 -8', '#fff', 3),
    shape('M-54 -248H54V-222H-54Z', '#4E2016'),
    line('M-52 -243H52M-52 -227H52', GILT, 2.4),
    shape('M-24 -256Q0 -266 24 -256L26 -226Q0 -204 -26 -226Z', GOLD, 2.6),
    gem(0, -238, 8),
  ].join('');
  const sash = [
    shape('M-19 -222H19L28 -104L0 -78L-28 -104Z', RED),
    line('M-14 -218L-22 -106L0 -86L22 -106L14 -218', GILT, 3),
    line('M0 -200C-14 -200 -14 -180 0 -180S14 -160 0 -160C-12 -160 -14 -142 0 -134', '#FFD777', 3.2),
  ].join('');
  // Only the upper arm of the sword side. Forearm guard and fist are separate strings, because the
  // sword has to be painted between them and this arm.
  const armUp = shape('M-108 -296C-122 -270 -128 -246 -128 -222L-96 -216C-94 -240 -86 -262 -74 -284Z', RED);
  const guard = [
    shape('M-134 -244L-94 -238L-100 -186L-130 -190Z', STEEL),
    line('M-133 -232L-96 -226M-131 -204L-99 -200', GILT, 3),
  ].join('');
  // Spans about x -132 to -92 and y -200 to -160, which is where the turned grip passes. If the
  // sword is moved, this has to move with it.
  const fist =
    shape('M-132 -194Q-116 -202 -98 -192Q-92 -170 -104 -162Q-122 -158 -132 -168Z', SKIN) +
    line('M-128 -184H-102M-127 -175H-102', '#C07A55', 1.8);
  // The other arm, folded so that the hand rests at the belt. It needs to come after the torso, or
  // the breastplate would cover the hand.
  const bent = [
    shape('M106 -298C130 -276 142 -252 142 -232L112 -222C108 -246 94 -266 76 -284Z', RED),
    shape('M146 -240Q150 -222 136 -212L66 -202L62 -230L112 -244Z', STEEL),
    line('M122 -243L126 -210M82 -236L84 -204', GILT, 3),
    shape('M72 -236Q54 -238 48 -224Q46 -206 58 -200L74 -202Z', SKIN),
  ].join('');
  // Split because the face lies between the two: the tail hangs behind the body, the front lies
  // over the forehead. Coordinates are relative to the chin, as in face, so both parts need the
  // same shift of -368.
  const hair = {
    tail: [
      shape(
        'M-8 -148C20 -190 84 -176 104 -120C118 -78 150 -66 172 -78C156 -36 112 -36 88 -66C100 -40 94 -16 84 -4C78 -56 62 -116 12 -132Z',
        HAIR,
      ),
      line('M22 -150C66 -146 86 -110 96 -84M40 -152C84 -140 100 -96 128 -72', SHINE, 2.6, 0.7),
    ].join(''),
    front: [
      shape(
        'M-60 -50C-72 -116 -46 -144 0 -144S72 -116 60 -50C56 -66 54 -78 48 -92C38 -88 26 -96 20 -112C12 -96 -6 -84 -26 -82C-18 -90 -14 -98 -14 -106C-24 -92 -38 -84 -48 -88C-54 -78 -56 -66 -60 -50Z',
        HAIR,
      ),
      line('M-44 -112Q-24 -134 8 -134M26 -128Q46 -114 52 -92', SHINE, 3.6, 0.8),
      shape('M-26 -148L-16 -140L-11 -162L0 -146L11 -162L16 -140L26 -148L22 -126Q0 -118 -22 -126Z', GOLD, 2.6),
      gem(0, -133, 6),
    ].join(''),
  };
  // The order is the depth of the picture. The neck goes before the torso so that the collar
  // covers its lower end, and the shoulder plates after both arms to hide where these begin.
  // Turned by 38 degrees at (-122, -162), the sword has its tip, 214 below its origin, at about
  // (-254, 7), just beside the ground line.
  return [
    cape,
    moved(0, -368, hair.tail),
    both(leg),
    shape('M-58 -228H58L70 -176Q40 -158 0 -164Q-40 -158 -70 -176Z', DEEP_RED),
    both(tasset),
    sash,
    armUp,
    moved(0, -368, neck(19)),
    torso,
    bent,
    both(pauldron),
    moved(-122, -162, greatSword(), 38),
    guard,
    fist,
    moved(0, -368, face({ eyes: '#C4702E' }) + hair.front),
  ].join('');
}

// ---------------------------------------------------------------- female warrior

function spear(): string {
  // Five strands that start close together and spread on the way down. For x = 9 a strand starts
  // at 4.5, bends at 11.7 and ends at 17.1; for x = 0 it hangs straight.
  const tassel = [-9, -5, 0, 5, 9].map((x) =>
    line(`M${x * 0.5} -486Q${x * 1.3} -460 ${x * 1.9} -438`, '#7E130C', 5),
  );
  // The shaft stands on the ground line and runs past it to y 20, while the tip is at -584. The
  // spread tassel lies over the shaft but under the blade and its socket, which hide the upper
  // ends of the strands.
  return [
    oval(0, -536, 40, 66, glow('#FFF3D0', '#FFB347', '#FF7A1A'), 0.8),
    shape('M-4 -490H4V20H-4Z', tone('#A8552E', '#6B2A1C', '#3C140D'), 2.6),
    ...tassel,
    line('M-4 -486Q-8 -462 -12 -446M4 -486Q8 -462 11 -448M0 -486V-444', '#F0644A', 2.6),
    shape(
      'M0 -584C13 -560 17 -536 9 -508L0 -498L-9 -508C-17 -536 -13 -560 0 -584Z',
      tone('#FFFFFF', '#D3E1F0', '#7E95B4'),
      2.6,
    ),
    line('M0 -572V-508', '#8FA6C4', 2.4),
    shape('M-10 -508H10L7 -484H-7Z', GOLD, 2.4),
    shape('M-6 -330H6V-318H-6ZM-6 -120H6V-108H-6Z', GOLD, 2),
  ].join('');
}

/**
 * Built like the male warrior, with the chin 24 units lower. Here the head parts share one
 * constant, while everything else is given in heights above the ground.
 */
function warriorWoman(): string {
  // Only the sign of side counts. The two curves are not mirror images: the left ends at (-150,
  // -480), the right sweeps further out to (204, -456). Both begin at y -484, which is 140 above
  // the chin and behind the crown, so they have to be adjusted by hand if the chin moves.
  const feather = (side: number) => {
    const path =
      side < 0
        ? 'M-12 -484C-26 -566 -70 -590 -104 -572C-134 -556 -148 -520 -150 -480'
        : 'M12 -484C30 -572 104 -598 154 -562C186 -536 200 -498 204 -456';
    // One path is stroked three times. Ink of width 11 under red of 6.5 leaves a rim of 2.25 on
    // each side, and the dashes of 7 with gaps of 15 lay a light bar on the red every 22 units.
    return (
      line(path, INK, 11) +
      line(path, '#C8452E', 6.5) +
      `<path d="${path}" fill="none" stroke="#FFE3A0" stroke-width="6.5" stroke-dasharray="7 15"/>`
    );
  };
  // Bare skin ends near -97 and the boot starts at -132, so they overlap; the gold plate over both
  // hides the upper edge of the boot.
  const leg = [
    shape('M-48 -200H-2L-10 -96L-48 -98Z', SKIN),
    shape(
      'M-54 -132Q-32 -120 -8 -132L-12 -30Q-10 1 -18 3L-58 3Q-66 -6 -54 -18Q-44 -30 -54 -132Z',
      tone('#FBF3E6', '#E2CDB2', '#A98A68'),
    ),
    flat('M-32 -126L-8 -132L-12 -30Q-10 0 -20 1L-36 1Z', '#7A4A2E', 0.2),
    shape('M-58 -146L-32 -158L-5 -146L-10 -118L-32 -104L-52 -118Z', GOLD, 2.6),
    gem(-32, -132, 6),
    line('M-51 -80L-12 -70M-50 -60L-12 -50M-54 -8H-16', '#B93A26', 3),
  ].join('');
  const tails = [
    shape(
      'M-40 -226C-84 -170 -116 -100 -128 -34C-104 -44 -88 -30 -66 -44C-52 -80 -40 -120 -34 -150Z',
      DEEP_RED,
    ),
    shape('M40 -226C84 -170 128 -110 162 -62C134 -58 124 -36 92 -44C66 -80 48 -120 34 -150Z', DEEP_RED),
    line('M-128 -34C-104 -44 -88 -30 -66 -44M162 -62C134 -58 124 -36 92 -44', GILT, 3.4),
    line('M-60 -180Q-96 -110 -100 -50M62 -180Q100 -110 122 -58', '#2E0807', 2.6, 0.6),
  ].join('');
  // The red line repeats the scalloped hem point by point. The side panels leave the middle of the
  // linen open, and the gold and red tab is painted last to cover the inner edges of the panels at
  // the waist.
  const skirt = [
    shape('M-38 -232H38L74 -140Q56 -118 34 -128Q18 -116 0 -126Q-18 -116 -34 -128Q-56 -118 -74 -140Z', LINEN),
    line('M-26 -220L-46 -130M-12 -220L-18 -122M12 -220L18 -122M26 -220L46 -130', '#B79C78', 2.2),
    line('M-74 -140Q-56 -118 -34 -128Q-18 -116 0 -126Q18 -116 34 -128Q56 -118 74 -140', '#C8452E', 4),
    both(
      shape('M-18 -234L-46 -234Q-74 -196 -92 -160Q-72 -134 -40 -146Q-24 -190 -18 -234Z', RED) +
        line('M-54 -212L-24 -200M-70 -188L-32 -172', '#5A0F0B', 2.4) +
        line('M-92 -160Q-72 -134 -40 -146', GILT, 4) +
        line('M-46 -230Q-72 -194 -88 -162', '#FFC2A8', 2, 0.7),
    ),
    shape('M-13 -228H13L18 -150L0 -132L-18 -150Z', tone('#FFF4C4', '#F4BE4E', '#A8641C'), 2.6),
    shape('M-7 -222H7L10 -156L0 -145L-10 -156Z', RED, 1.8),
  ].join('');
  // From the inside outwards: linen, the red breast piece, the white collar, then the dark corset
  // and the belt. The belt covers both the lower edge of the corset and the top of the skirt, so
  // this must be painted after the skirt.
  const torso = [
    shape(
      'M-46 -324Q0 -344 46 -324C50 -304 44 -292 36 -276L32 -228H-32L-36 -276C-44 -292 -50 -304 -46 -324Z',
      LINEN,
    ),
    shape(
      'M-44 -304C-30 -318 -14 -314 0 -300C14 -314 30 -318 44 -304C48 -284 34 -270 18 -268L0 -258L-18 -268C-34 -270 -48 -284 -44 -304Z',
      RED,
    ),
    line(
      'M-42 -303C-30 -314 -14 -310 0 -297C14 -310 30 -314 42 -303M-38 -282Q-22 -266 0 -262Q22 -266 38 -282',
      GILT,
      3,
    ),
    shape('M-16 -338L0 -302L16 -338L26 -332L2 -290H-2L-26 -332Z', tone('#FFFFFF', '#F4E9D6', '#CDB795'), 2.2),
    shape('M-30 -268L0 -256L30 -268L33 -226H-33Z', DARK_STEEL),
    line('M-31 -254L0 -242L31 -254M-32 -241L0 -230L32 -241', GILT, 2),
    gem(0, -283, 8, CYAN),
    shape('M-38 -242H38V-220H-38Z', '#5A2418', 2.6),
    line('M-36 -237H36M-36 -225H36', GILT, 2.2),
    shape('M-17 -248Q0 -256 17 -248L18 -220Q0 -206 -18 -220Z', GOLD, 2.4),
    gem(0, -232, 6),
  ].join('');
  const shoulder = [
    shape(
      'M-38 -334C-62 -350 -92 -334 -96 -302C-96 -288 -90 -280 -82 -276C-74 -294 -58 -302 -38 -304Z',
      GOLD,
    ),
    shape('M-44 -340C-70 -362 -104 -350 -116 -322L-98 -316C-88 -332 -66 -336 -42 -326Z', RED, 2.6),
    line('M-90 -294Q-74 -312 -42 -316', '#8A4F18', 2.2),
    gem(-76, -334, 5, CYAN),
  ].join('');
  // Kept apart from the right arm because this one comes after the spear, and the right one comes
  // even before the torso.
  const armLeft = [
    shape('M-84 -296C-98 -278 -108 -262 -114 -246L-90 -232C-84 -248 -72 -266 -60 -280Z', LINEN),
    shape('M-122 -262L-92 -240L-112 -206L-138 -220Z', GOLD, 2.8),
    line('M-126 -246L-100 -228M-132 -234L-108 -217', '#8A4F18', 2.2),
  ].join('');
  const hand =
    shape('M-146 -222Q-134 -232 -118 -222Q-110 -204 -122 -194Q-138 -192 -146 -204Z', SKIN, 2.6) +
    line('M-142 -214H-120M-141 -205H-121', '#C07A55', 1.6);
  const armRight = [
    shape('M84 -296C104 -276 112 -256 110 -240L84 -232C82 -250 70 -266 58 -280Z', LINEN),
    shape('M112 -248Q118 -228 104 -218L56 -210L52 -234L88 -250Z', GOLD, 2.8),
    line('M92 -248L96 -216M76 -244L80 -214', '#8A4F18', 2.2),
    shape('M60 -238Q44 -240 38 -228Q38 -212 48 -207L62 -210Z', SKIN, 2.6),
  ].join('');
  const tail = [
    shape(
      'M-4 -146C34 -186 96 -160 112 -96C124 -34 96 6 124 62C142 92 172 96 188 84C170 138 108 132 86 82C66 34 92 -6 78 -52C66 -94 38 -116 -2 -124Z',
      HAIR,
    ),
    line(
      'M22 -146C70 -146 98 -104 98 -60C98 -10 82 20 104 70M40 -140C86 -120 92 -70 88 -40',
      SHINE,
      2.8,
      0.7,
    ),
    shape('M18 -152C44 -158 70 -146 84 -128L74 -108C56 -126 36 -130 16 -128Z', RED, 2.4),
  ].join('');
  // Has a notch between x -26 and 26 that ends at y -22, so that the hair frames the neck without
  // hanging below it. It is joined with the neck into one string, with the neck second and
  // therefore in front.
  const back = shape(
    'M-54 -76C-62 -44 -58 -16 -48 6C-38 0 -30 -8 -26 -22H26C30 -8 38 0 48 6C58 -16 62 -44 54 -76Z',
    HAIR,
  );
  // The side locks reach from -88 to 8 beside the cheeks, where the man's face has its ears; the
  // woman's face is drawn without any.
  const front = [
    shape(
      'M-59 -46C-70 -112 -46 -144 0 -144S70 -112 59 -46C56 -62 54 -76 48 -90C36 -84 18 -88 8 -108C0 -90 -20 -80 -40 -82C-46 -82 -50 -84 -50 -84C-54 -74 -57 -60 -59 -46Z',
      HAIR,
    ),
    both(shape('M-56 -88C-68 -56 -66 -22 -52 8C-46 -14 -44 -44 -46 -74Z', HAIR, 2.6)),
    line('M-44 -112Q-24 -134 8 -134M26 -128Q46 -114 52 -90', SHINE, 3.6, 0.8),
    shape(
      'M-44 -124C-34 -134 -18 -140 -12 -138L0 -158L12 -138C18 -140 34 -134 44 -124C30 -126 20 -122 14 -114L0 -104L-14 -114C-20 -122 -30 -126 -44 -124Z',
      GOLD,
      2.6,
    ),
    gem(0, -126, 7),
  ].join('');
  // Height of the chin above the ground. It moves the hair, neck and face together, but torso,
  // shoulders and feathers have fixed heights and do not follow.
  const chin = -344;
  // Feathers and ponytail open the list, so that they are behind all clothing; the face with the
  // front hair closes it, so that the crown covers the roots of the feathers.
  return [
    feather(-1),
    feather(1),
    moved(0, chin, tail),
    tails,
    both(leg),
    skirt,
    moved(0, chin, back + neck(14)),
    armRight,
    torso,
    both(shoulder),
    moved(-138, 0, spear(), -5),
    armLeft,
    hand,
    moved(0, chin, face({ female: true, eyes: '#B5522A' }) + front),
  ].join('');
}

// ---------------------------------------------------------------- mages

/** Wide sleeves that hang from raised hands. */
const sleeve = (fill: string, lining: string, trim: string) =>
  [
    shape(
      'M-44 -336C-82 -336 -106 -296 -128 -262C-152 -214 -158 -150 -142 -104C-108 -106 -84 -140 -70 -188C-62 -226 -56 -258 -50 -290Z',
      fill,
    ),
    shape('M-128 -262C-152 -214 -158 -150 -142 -104C-130 -128 -118 -190 -112 -240Z', lining, 2.6),
    line('M-128 -262C-152 -214 -158 -150 -142 -104C-108 -106 -84 -140 -70 -188', trim, 4),
    line('M-96 -270Q-92 -190 -112 -136M-74 -282Q-76 -220 -92 -160', INK, 2, 0.35),
  ].join('');

/**
 * Drawn around its own middle, so that turn and scale leave it at (x, y). At a scale of 0.9 the
 * paper is 23.4 wide instead of 26. The strokes on it are plain zigzags and not text.
 */
const talisman = (x: number, y: number, turn: number, scale = 1) =>
  moved(
    x,
    y,
    oval(0, 0, 30, 42, glow('#FFF3B0', '#FFB347', '#FF7A1A'), 0.7) +
      shape('M-13 -26H13V26H-13Z', tone('#FFF0A8', '#F7CE5A', '#D9982E'), 2) +
      line('M0 -20V20M-7 -12H7M-7 -2L7 4M7 -2L-7 4M-6 14H6', '#B3261A', 2.4),
    turn,
    scale,
  );

/**
 * The shaft ends at y 14, a little below the ground line, and the crystal has its top at -536. The
 * claw of gold is painted before the crystal, which therefore appears to sit in front of it.
 */
function crystalStaff(): string {
  return [
    oval(0, -478, 74, 78, glow('#E6FBFF', '#5CC8FF', '#2A7BFF'), 0.9),
    shape('M-5 -440H5V14H-5Z', tone('#F6E0B0', '#B97C45', '#5E3A1C'), 2.6),
    shape(
      'M-8 -448C-40 -452 -52 -492 -30 -526C-32 -496 -22 -478 -8 -472H8C22 -478 32 -496 30 -526C52 -492 40 -452 8 -448L6 -424H-6Z',
      GOLD,
    ),
    shape('M0 -536L19 -500L0 -464L-19 -500Z', tone('#FFFFFF', '#8FE3F7', '#2B7FD0'), 2.6),
    flat('M0 -536L19 -500L0 -464Z', '#1D5FB0', 0.35),
    line('M-9 -500L0 -520', '#fff', 3),
    shape('M-8 -300H8V-286H-8ZM-8 -60H8V-46H-8Z', GOLD, 2),
  ].join('');
}

/**
 * Both mages share the sleeves above and the raised hands at about the same height, but each has
 * an own chin height, staff and robe.
 */
function mageMan(): string {
  // Robe, chest and sleeves take this same fill, so one change recolours the whole garment.
  const blue = tone('#6E9BE0', '#2F5AA8', '#152C62');
  // The back part falls to 150 below the chin, that is to y -212 in the figure, where robe and
  // torso cover its middle and leave strands at the sides. In the front part the topknot comes
  // before its clasp and pin, so that both appear to hold it.
  const hair = {
    back: [
      shape(
        'M-56 -80C-74 -20 -78 70 -62 150C-40 138 -30 150 0 142C30 150 40 138 62 150C78 70 74 -20 56 -80Z',
        HAIR,
      ),
      line('M-58 -10Q-62 60 -54 126M58 -10Q62 60 54 126', SHINE, 2.6, 0.5),
    ].join(''),
    front: [
      shape(
        'M-58 -44C-72 -114 -46 -144 0 -144S72 -114 58 -44C56 -62 54 -76 46 -92C36 -96 14 -100 4 -118C-2 -102 -20 -90 -44 -90C-52 -78 -56 -62 -58 -44Z',
        HAIR,
      ),
      both(shape('M-56 -92C-72 -50 -72 10 -58 66C-48 30 -46 -34 -48 -76Z', HAIR, 2.6)),
      line('M-44 -112Q-24 -134 8 -134M26 -128Q46 -114 52 -90', SHINE, 3.6, 0.8),
      shape('M-20 -134C-24 -166 -12 -182 0 -182S24 -166 20 -134Z', HAIR),
      shape(
        'M-24 -152C-16 -164 16 -164 24 -152L20 -130Q0 -122 -20 -130Z',
        tone('#F0FFF6', '#7FDDB8', '#23806A'),
        2.6,
      ),
      line('M-46 -150L46 -144', INK, 7) + line('M-46 -150L46 -144', GILT, 3.6),
      gem(0, -143, 5, CYAN),
    ].join(''),
  };
  // The linen panel is painted over the blue and its shade, so the shade remains visible only on
  // the right side of the blue cloth. The hem of all layers stays close to y 0; no feet are drawn
  // below it.
  const robe = [
    shape(
      'M-44 -236C-70 -160 -92 -80 -104 -10C-78 4 -58 -8 -36 2C-12 -8 12 -8 36 2C58 -8 78 4 104 -10C92 -80 70 -160 44 -236Z',
      blue,
    ),
    flat('M20 -236L44 -236C70 -160 92 -80 104 -10C78 4 58 -8 40 2C44 -80 36 -170 20 -236Z', '#0C1B45', 0.35),
    shape('M-22 -236H22C30 -150 36 -70 38 0C12 -9 -12 -9 -38 0C-36 -70 -30 -150 -22 -236Z', LINEN),
    line('M-22 -232C-30 -150 -36 -70 -38 0M22 -232C30 -150 36 -70 38 0', GILT, 4),
    line('M-8 -200Q-12 -100 -13 -8M10 -200Q14 -100 15 -8', '#C9B48C', 2.2),
    line('M-103 -22C-78 -8 -58 -20 -40 -10M103 -22C78 -8 58 -20 40 -10', GILT, 3.4),
    line('M-50 -200Q-74 -110 -80 -24M50 -200Q74 -110 80 -24', '#0C1B45', 2.4, 0.6),
    both(
      line('M-72 -70C-84 -70 -84 -54 -72 -54S-60 -40 -72 -38C-80 -38 -82 -44 -78 -48', '#9FC4FF', 2.6, 0.8),
    ),
  ].join('');
  // The collar halves cross, and the second one with its gilt edge lies on top. The red tab hangs
  // down to -104, far below the belt, and needs the robe to be painted before it.
  const torso = [
    shape('M-50 -334Q0 -356 50 -334L42 -232H-42Z', blue),
    shape('M-34 -346L8 -262L-4 -236H-20L-42 -330Z', LINEN, 2.4),
    shape('M34 -346L-14 -248L-4 -234H20L42 -330Z', tone('#FFFFFF', '#F4E9D6', '#CDB795'), 2.4),
    line('M36 -342L-12 -248', GILT, 3),
    shape('M-46 -262H46L48 -224H-48Z', tone('#3F63A8', '#20376C', '#101E40')),
    line('M-46 -256H46M-47 -230H47', GILT, 2.6),
    ball(0, -243, 15, GOLD, 2.4),
    gem(0, -243, 8, CYAN),
    shape('M-6 -226H6L10 -120L0 -104L-10 -120Z', RED, 2.4),
    line('M0 -214V-122', GILT, 2.2),
  ].join('');
  const mantle =
    shape('M-42 -346C-74 -346 -94 -322 -100 -296C-78 -304 -62 -300 -46 -288Z', GOLD, 2.8) +
    line('M-92 -306Q-70 -314 -48 -302', '#8A4F18', 2.2);
  // A flame around its own origin, with its foot just above 0. Placed at (152, -290), it floats
  // over the open hand, and its tip at -78 comes to y -368, about level with the face.
  const orb = [
    oval(0, -34, 56, 60, glow('#FFF7D8', '#FFB347', '#FF5A1A')),
    flat(
      'M0 -78C20 -54 26 -38 22 -22C16 -2 -16 -2 -22 -22C-26 -36 -12 -44 -8 -56C-4 -48 2 -50 0 -78Z',
      '#FF8A2E',
    ),
    flat('M2 -54C14 -38 16 -28 12 -18C6 -8 -8 -8 -12 -18C-14 -28 -4 -32 2 -54Z', '#FFF0A8'),
  ].join('');
  const chin = -362;
  // The staff follows the sleeves and the hand follows the staff, so that the fingers close over
  // the shaft. The other hand comes before the flame, which thus glows over the palm.
  return [
    moved(0, chin, hair.back),
    robe,
    moved(0, chin, neck(17)),
    torso,
    both(sleeve(blue, tone('#FFFDF6', '#DCC9A2', '#A98F62'), GILT)),
    both(mantle),
    moved(-142, 0, crystalStaff(), -2),
    shape('M-156 -268Q-142 -278 -126 -266Q-118 -246 -130 -236Q-148 -234 -156 -248Z', SKIN, 2.6) +
      line('M-151 -259H-128M-150 -249H-129', '#C07A55', 1.6),
    shape('M122 -262C128 -276 148 -272 160 -286Q170 -288 166 -276C158 -256 144 -244 126 -244Z', SKIN, 2.6),
    moved(152, -290, orb),
    talisman(196, -180, 14, 0.9),
    talisman(184, -420, -12, 0.8),
    moved(0, chin, face({ eyes: '#3F8FD0' }) + hair.front),
  ].join('');
}

/**
 * Same arrangement as the crystal staff, with the foot at y 14, so that both mages can hold theirs
 * with the same lean of -2 degrees. The ribbons are painted before the gems that hide their lower
 * ends.
 */
function moonStaff(): string {
  return [
    oval(0, -492, 80, 80, glow('#FFF0FF', '#E59BFF', '#9A4BFF'), 0.85),
    shape('M-4.5 -450H4.5V14H-4.5Z', GOLD, 2.6),
    shape(
      'M4 -448C-44 -448 -58 -512 -14 -544C-34 -506 -10 -474 34 -488C30 -464 18 -450 4 -448Z',
      tone('#FFFFFF', '#FFE9A8', '#E59A2E'),
    ),
    ball(10, -510, 15, tone('#FFFFFF', '#F0A8FF', '#8A3FD8'), 2.4),
    ball(5, -516, 4.5, '#fff'),
    line('M-14 -448Q-24 -420 -18 -392M14 -448Q24 -424 18 -400', '#E86A9A', 3.4),
    gem(-18, -388, 5) + gem(18, -396, 5),
    shape('M-7 -300H7V-288H-7Z', tone('#FFC2D8', '#E0588A', '#8A1F4C'), 2),
  ].join('');
}

/**
 * One wing is drawn and doubled; the body line comes afterwards to cover the seam at x 0. The
 * caller makes the higher ones smaller, from 1 at -330 to 0.5 at -440, so they seem to fly away.
 */
const butterfly = (x: number, y: number, turn: number, scale: number) =>
  moved(
    x,
    y,
    oval(0, 0, 34, 30, glow('#FFFFFF', '#F5A8FF', '#B05CFF'), 0.8) +
      both(
        flat('M0 0C-8 -22 -30 -24 -28 -8C-26 2 -12 4 0 2C-12 6 -20 14 -14 20C-8 24 -2 12 0 4Z', '#FBD3FF'),
      ) +
      line('M0 -6V10', '#7A3FA8', 2.4),
    turn,
    scale,
  );

/**
 * The ribbons open the layers and the butterflies come near the end, which gives depth on both
 * sides of the body. Her chin is 20 lower than that of the male mage, which is why the shared
 * sleeves need an adjustment.
 */
function mageWoman(): string {
  const violet = tone('#D9A8F2', '#9A5CD0', '#4A2488');
  const rose = tone('#FFD9E6', '#F08BB4', '#B0467E');
  const silk = tone('#F2FFFF', '#9FE0F0', '#3F9CC4');
  // Takes the outline of the cloth and a separate open path for the light fold on it. The fold is
  // drawn second and should stay inside the outline.
  const ribbon = (path: string, fold: string) =>
    `${shape(path, silk, 2.4)}${line(fold, '#FFFFFF', 2.4, 0.8)}`;
  // The loops of hair at the top come before the main cap, which covers their roots. The back part
  // is 190 long and ends at y -152, behind the gown.
  const hair = {
    back: [
      shape(
        'M-54 -80C-74 -20 -84 80 -66 190C-50 172 -36 186 -20 172C0 184 12 170 30 184C44 170 60 182 72 166C84 70 72 -20 54 -80Z',
        HAIR,
      ),
      line('M-60 0Q-68 80 -56 160M60 0Q70 80 60 150', SHINE, 2.8, 0.5),
    ].join(''),
    front: [
      both(
        shape('M-26 -136C-70 -196 -92 -158 -74 -132C-62 -112 -40 -112 -26 -122Z', HAIR) +
          line('M-38 -138Q-60 -162 -72 -150', SHINE, 2.8, 0.7),
      ),
      shape(
        'M-58 -44C-70 -112 -46 -144 0 -144S70 -112 58 -44C56 -62 53 -78 46 -90C34 -88 12 -94 0 -114C-12 -94 -34 -88 -46 -90C-53 -78 -56 -62 -58 -44Z',
        HAIR,
      ),
      both(shape('M-55 -90C-70 -50 -70 0 -56 46C-48 14 -44 -36 -46 -76Z', HAIR, 2.6)),
      line('M-44 -112Q-26 -132 -4 -134M26 -128Q46 -114 52 -90', SHINE, 3.6, 0.8),
      shape(
        'M0 -164C10 -150 12 -142 10 -134C20 -146 34 -148 40 -146C38 -130 24 -118 0 -116C-24 -118 -38 -130 -40 -146C-34 -148 -20 -146 -10 -134C-12 -142 -10 -150 0 -164Z',
        tone('#FFF6FA', '#FFB0CE', '#D8588E'),
        2.6,
      ),
      gem(0, -130, 6, tone('#FFFFFF', '#FFE08A', '#D98A1E')),
      both(line('M-66 -126V-96', GILT, 2.6) + gem(-66, -92, 4.5)),
      gem(0, -92, 3.4, RED),
    ].join(''),
  };
  // The pale front panel widens from 24 to 62 on each side and covers the violet in the middle.
  // Its gold borders follow the same curves as its sides, so the two paths belong together.
  const gown = [
    shape(
      'M-34 -240C-64 -170 -104 -90 -134 -16C-108 2 -84 -12 -60 2C-34 -12 -14 4 8 -6C34 6 58 -10 82 4C104 -8 124 2 140 -18C108 -90 64 -170 34 -240Z',
      violet,
    ),
    shape(
      'M-24 -240C-40 -160 -56 -80 -62 0C-36 -13 -14 3 8 -7C28 4 44 -6 62 -4C56 -80 40 -160 24 -240Z',
      tone('#FFFFFF', '#F7E6FA', '#CFA8DE'),
    ),
    line('M-10 -200Q-22 -100 -24 -10M10 -200Q22 -100 26 -8M0 -200V-8', '#C79AD8', 2.2, 0.8),
    line('M-130 -30C-108 -12 -84 -26 -62 -14M132 -32C112 -14 90 -24 62 -16', '#FFD98A', 3.6),
    line('M-44 -200Q-88 -110 -104 -24M44 -200Q88 -110 108 -22', '#2F1460', 2.6, 0.5),
    line('M-24 -236C-40 -160 -56 -80 -62 0M24 -236C40 -160 56 -80 62 -4', '#FFD98A', 3.4),
  ].join('');
  // The two hanging cords are stroked twice along one path, ink of 8 under pink of 4.6, which
  // leaves a rim of 1.7. They reach down over the gown, so the torso has to follow it.
  const torso = [
    shape(
      'M-42 -322Q0 -340 42 -322C44 -300 38 -286 32 -270L30 -232H-30L-32 -270C-38 -286 -44 -300 -42 -322Z',
      LINEN,
    ),
    shape(
      'M-40 -306C-26 -318 -12 -312 0 -298C12 -312 26 -318 40 -306C42 -288 36 -276 32 -262H-32C-36 -276 -42 -288 -40 -306Z',
      rose,
    ),
    line('M-39 -305C-26 -315 -12 -309 0 -295C12 -309 26 -315 39 -305', '#FFE9B4', 3),
    shape('M-34 -268Q0 -256 34 -268L36 -226Q0 -214 -36 -226Z', tone('#8A55C8', '#552A94', '#2C1258')),
    line('M-33 -261Q0 -249 33 -261M-35 -233Q0 -221 35 -233', '#FFD98A', 2.6),
    ball(0, -241, 12, GOLD, 2.4),
    gem(0, -241, 7, tone('#FFFFFF', '#F0A8FF', '#8A3FD8')),
    line('M-10 -228C-20 -190 -12 -150 -24 -116M10 -228C22 -196 12 -160 22 -128', INK, 8) +
      line('M-10 -228C-20 -190 -12 -150 -24 -116M10 -228C22 -196 12 -160 22 -128', '#F08BB4', 4.6),
  ].join('');
  const chin = -342;
  // Fits the shared sleeves to narrower shoulders. The scale applies first, then the shift: the
  // shoulder at y -336 becomes -336 * 0.98 - 8 = -337.3, and the tip at x -142 moves in to -133.5.
  // Scaling around x 0 keeps both sides equal.
  const thin = (body: string) => `<g transform="translate(0 -8) scale(.94 .98)">${body}</g>`;
  return [
    ribbon(
      'M-30 -300C-130 -366 -228 -316 -232 -214C-234 -146 -190 -128 -222 -40C-160 -100 -200 -150 -196 -208C-190 -288 -116 -318 -30 -276Z',
      'M-60 -304C-140 -338 -212 -300 -214 -212C-214 -160 -188 -130 -204 -80',
    ),
    ribbon(
      'M30 -300C130 -372 236 -346 246 -244C254 -168 204 -150 240 -66C172 -118 212 -170 210 -236C204 -304 120 -326 30 -276Z',
      'M60 -306C140 -344 222 -324 228 -242C232 -182 202 -152 222 -104',
    ),
    moved(0, chin, hair.back),
    gown,
    moved(0, chin, neck(13)),
    torso,
    thin(both(sleeve(violet, rose, '#FFD98A'))),
    moved(-136, 0, moonStaff(), -2),
    shape('M-150 -268Q-138 -277 -122 -266Q-115 -248 -126 -239Q-142 -237 -150 -250Z', SKIN, 2.6) +
      line('M-146 -260H-124M-145 -251H-125', '#C07A55', 1.6),
    shape('M114 -262C122 -276 140 -272 152 -284Q162 -286 158 -274C150 -256 136 -246 118 -246Z', SKIN, 2.6),
    butterfly(158, -330, 16, 1),
    butterfly(206, -400, -18, 0.7),
    butterfly(118, -440, 8, 0.5),
    moved(0, chin, face({ female: true, eyes: '#9A5CD0' }) + hair.front),
  ].join('');
}

/** Room for each of them. */
export const HERO_WIDTH = 560;
/**
 * The ground line is at 620 - 22 = 598. The spear, leaning by 5 degrees, has its tip about 582
 * above that and so leaves only some 16 units at the top; a taller figure needs more height here.
 */
export const HERO_HEIGHT = 620;
/**
 * Turns a figure into a drawing with fixed size: the width and height a caller passes are ignored.
 * Mirroring flips the light and shade of the figure together with its weapon.
 */
const standing =
  (figure: () => string, mirrored = false): Drawing =>
  () => {
    // The figure is built anew on each drawing, not once when the module loads.
    const body = figure();
    // The flip happens around x 0 before the shift, so a mirrored figure still stands at 560 / 2 =
    // 280. The 22 units below the ground line hold what reaches under it, such as the end of the
    // spear at y 20.
    return finished(
      moved(HERO_WIDTH / 2, HERO_HEIGHT - 22, mirrored ? `<g transform="scale(-1 1)">${body}</g>` : body),
    );
  };

/** By job and sex; a man and a woman beside each other hold their weapons outwards. */
export const heroes: readonly (readonly [woman: Drawing, man: Drawing])[] = [
  [standing(warriorWoman), standing(warriorMan, true)],
  [standing(mageWoman), standing(mageMan, true)],
];

/**
 * Also sets the type and the order of the rows: a new key here demands a value from every caller
 * of jobCard and adds a row below the others.
 */
const traits = { attack: '攻击', defence: '防御', range: '距离', ease: '上手' };

/** What a job is like: its name in brush strokes, two lines, and its strong and weak sides from 0 to 5. */
export const jobCard =
  (name: string, lines: readonly string[], values: Record<keyof typeof traits, number>): Drawing =>
  (w) => {
    // Centres on the width that is passed in, unlike the rows below, which have fixed positions.
    // Further attributes go in through the last parameter.
    const text = (y: number, size: number, fill: string, content: string, more = '') =>
      `<text x="${w / 2}" y="${y}" text-anchor="middle" font-size="${size}" fill="${fill}" ${more}>${content}</text>`;
    // Shared by the three layers of the name, because font and letter spacing must agree for the
    // rims to fit the letters.
    const brush = 'font-family="Ma Shan Zheng" stroke-linejoin="round" letter-spacing="6"';
    const rows = Object.entries(traits).map(([trait, label], i) => {
      // Baselines 268, 302, 336 and 370. The text lines above start at 168 with the same step, so
      // two or three fit, and a fourth at 270 would run into the first row.
      const y = 268 + i * 34;
      const pips = [0, 1, 2, 3, 4].map((at) => {
        // The value counts lit diamonds: 3 lights those at 0, 1 and 2, 0 lights none, and 5 or
        // more lights all.
        const on = at < values[trait as keyof typeof traits];
        // Centres are at x 100, 131, 162, 193 and 224, so with a half width of 10 the row ends at
        // 234 before its outline. They are raised by 7 from the baseline to stand level with the
        // middle of the label.
        return `<path transform="translate(${100 + at * 31} ${y - 7})" d="M0 -10L10 0L0 10L-10 0Z"
          fill="${on ? tone('#FFF3C4', '#F2B84B', '#A8651C') : '#1A100D'}" stroke="${on ? '#5A2A10' : '#6B4A2B'}" stroke-width="1.5"/>`;
      });
      return `<text x="32" y="${y}" font-family="ZCOOL XiaoWei" font-size="21" fill="#DFCAA4">${label}</text>${pips.join('')}`;
    });
    // The name is written three times from the widest stroke to none. Half of each stroke lies
    // outside the letter: dark reaches 8 out, gold covers the inner 4 of that, and the red fill
    // hides what falls inside. In the callback for the text lines, the parameter named line hides
    // the imported pen function.
    return finished(`
      ${text(104, 98, 'none', name, `${brush} stroke="#2A0906" stroke-width="16"`)}
      ${text(104, 98, 'none', name, `${brush} stroke="#F2C766" stroke-width="8"`)}
      ${text(104, 98, tone('#E0452A', '#A82217', '#5A0D0B'), name, brush)}
      ${lines.map((line, i) => text(168 + i * 34, 23, '#FFE7AE', line, 'font-family="ZCOOL XiaoWei" letter-spacing="1"')).join('')}
      ${rows.join('')}`);
  };
