/** What stands before the lines of the tracker, by the kind of task. */
import { type Drawing, down, GILT, INK, type SheetSource, type Stops } from '../svg';

/**
 * Upper and lower colour of a seal. The constant assertion keeps them as pairs and makes the keys
 * the only faces that a seal accepts.
 */
const faces = {
  red: ['#D8543A', '#7A1B12'],
  blue: ['#5A93D6', '#1D437C'],
  green: ['#4FB39A', '#17584D'],
  amber: ['#E6A544', '#8A4D14'],
} as const;

/** One sign on a small notched seal. */
const seal =
  (sign: string, face: keyof typeof faces): Drawing =>
  (w, h) => {
    const [light, dark] = faces[face];
    // The declared type matters: without it these would be inferred as plain arrays instead of
    // pairs of position and colour.
    const stops: Stops = [
      [0, light],
      [1, dark],
    ];
    // Everything is drawn on a field of 28 by 28 and scaled to the size asked for, so the numbers
    // inside stay valid at other sizes. The golden line runs inside the dark edge, and the sign's
    // outline is painted before its fill, so it doesn't eat into the strokes.
    return `${down('gilt', GILT)}${down('face', stops)}
    <g transform="scale(${w / 28} ${h / 28})">
      <path d="M7 1H21L27 7V21L21 27H7L1 21V7Z" fill="url(#face)" stroke="${INK}" stroke-width="2"/>
      <path d="M7.8 2.8H20.2L25.2 7.8V20.2L20.2 25.2H7.8L2.8 20.2V7.8Z" fill="none" stroke="url(#gilt)" stroke-width="1.3"/>
      <text x="14" y="19.6" text-anchor="middle" font-family="Noto Sans SC" font-weight="700" font-size="15.5"
        fill="#FFF5E4" stroke="${INK}" stroke-opacity=".55" stroke-width="2" paint-order="stroke">${sign}</text>
    </g>`;
  };

/** The arrow that folds the panel of phones away, or back. */
const fold =
  (angle: number): Drawing =>
  (w, h) =>
    `${down('gilt', GILT)}
    <g transform="translate(${w / 2} ${h / 2}) rotate(${angle}) scale(${w / 28})">
      <path d="M5-8L-5 0L5 8" fill="none" stroke="${INK}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>
      <path d="M5-8L-5 0L5 8" fill="none" stroke="url(#gilt)" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"/>
    </g>`;

/**
 * The keys are picture names, and each is entered a second time with _m behind it, so a new kind
 * needs just one line.
 */
const kinds = {
  maiui_task_tuijian: seal('荐', 'amber'),
  task_main: seal('主', 'red'),
  task_branch: seal('支', 'blue'),
  task_daily: seal('日', 'green'),
  task_hunt: seal('除', 'amber'),
};

/**
 * Both names of a kind hold the same drawing at the same size. The arrow points left by itself,
 * and the turn of 180 degrees about its middle makes it point right.
 */
export default {
  pictures: {
    ...Object.fromEntries(
      Object.entries(kinds).flatMap(([name, draw]) => [
        [name, [28, 28, null, draw]],
        [`${name}_m`, [28, 28, null, draw]],
      ]),
    ),
    mainui_m_pic16: [28, 28, null, fold(0)],
    mainui_m_pic17: [28, 28, null, fold(180)],
  },
} satisfies SheetSource;
