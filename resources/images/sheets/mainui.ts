/** What only the main interface shows. */
import { iconPicture, medal, rankRing, redPacket } from '../marks';
import type { Drawing, Enamel, PictureRow, SheetSource } from '../svg';
import { copies, menu } from './icons';

/** Features that have a button in the menus. */
const features =
  'role bag skills forge gear mount wings rebirth treasure pet fashion guild mail ranking settings friends souls constellation underworld spirit body auction donation rage'.split(
    ' ',
  );

/** On the desktop, under the pointer, and for fingers. */
const buttons = features.flatMap((name): [string, PictureRow][] => {
  // A feature needs an entry of the same name in the menu table. Without one, taking undefined
  // apart throws as soon as this module loads.
  const [icon, kind] = menu[name]!;
  // The icon takes .6 of the medal: at 56 points it is 33.6 wide with 11.2 on either side. It sits
  // slightly above the middle, and its upper distance too comes from the width, so the medal has
  // to be square.
  const onMedal: Drawing = (w, h) =>
    `${medal('lacquer')(w, h)}<g transform="translate(${w * 0.2} ${w * 0.19})">${iconPicture(icon, kind)(w * 0.6, h * 0.6)}</g>`;
  return [
    [`menu-${name}_normal`, [42, 42, null, iconPicture(icon, kind)]],
    [`menu-${name}_hover`, [42, 42, null, iconPicture(icon, 'cream')]],
    [`menu-${name}`, [56, 56, null, onMedal]],
  ];
});

/**
 * One string with spaces between the names, handed to the copying function undivided.
 */
const few =
  'menu-search menu-auto menu-pick menu-menu menu-exit menu-market menu-team menu-refresh menu-sound menu-eye attr-attack skill-haste activity-boss activity-gift';
/**
 * Idle and recording differ in the enamel alone. The offset of .22 on both sides of an icon of .56
 * fills the width exactly.
 */
const camera =
  (enamel: Enamel): Drawing =>
  (w, h) =>
    `${medal(enamel)(w, h)}<g transform="translate(${w * 0.22} ${w * 0.2})">${iconPicture('video-camera', 'cream')(w * 0.56, h * 0.56)}</g>`;

export default {
  step: 4,
  pictures: {
    ...copies(few),
    mainui_m_start_record: [56, 56, null, camera('lacquer')],
    mainui_m_record: [56, 56, null, camera('cinnabar')],
    ...Object.fromEntries(buttons),
    'rank-ring': [84, 84, null, rankRing],
    mainui_piaoqiu: [48, 48, null, medal('cinnabar')],
    mainui_piaoqiu_hb: [48, 48, null, redPacket],
  },
} satisfies SheetSource;
