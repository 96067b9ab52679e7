/** Icons of clothes and weapons are what the figure wears, so their colours cannot differ. */
import type { Drawing } from '../../resources/images/svg';
import { SETS as EQUIPMENT } from '../tables/EquipsData';
import { FASHION_ARMS } from './figures/arms';
import { FASHIONS, type Look } from './figures/outfits';
import { clothes } from './figures/person';
import { arm, outfit, SETS } from './figures/sets';
import type { Weapon } from './figures/weapons';
import { inked } from './pen';

/** The soft light and the shadow of the other icons. */
const lit = (body: string, size: number, place: string): string =>
  inked(`
  <filter id="lit" filterUnits="userSpaceOnUse" x="0" y="0" width="${size}" height="${size}" color-interpolation-filters="sRGB">
    <feGaussianBlur in="SourceAlpha" stdDeviation="1.6" result="edge"/>
    <feSpecularLighting in="edge" surfaceScale="1.6" specularConstant=".6" specularExponent="12" lighting-color="#FFF6E0" result="spark"><feDistantLight azimuth="235" elevation="46"/></feSpecularLighting>
    <feComposite in="spark" in2="SourceGraphic" operator="arithmetic" k2=".38" k3="1" result="bright"/><feComposite in="bright" in2="SourceAlpha" operator="in" result="body"/>
    <feGaussianBlur in="SourceAlpha" stdDeviation="1.3"/><feOffset dy="1.6"/><feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 .8 0" result="shadow"/>
    <feMerge><feMergeNode in="shadow"/><feMergeNode in="body"/></feMerge></filter>
  <g filter="url(#lit)"><g transform="scale(${size / 64}) ${place}">${body}</g></g>`);

/** The coat on an invisible body: no head, hands or legs. */
const garment =
  (look: Look): Drawing =>
  (size) =>
    lit(clothes(look), size, 'translate(32 32.5) scale(.98) translate(-120 -155.5)');

/** From corner to corner; of a staff only its upper half. */
const weapon =
  ({ picture, reach, upright }: Weapon): Drawing =>
  (size) => {
    const [foot, head] = upright ? [4, 8] : [11, 0];
    const scale = 78 / (reach + foot + head);
    const place = `rotate(45) scale(${scale * 1.12} ${scale}) translate(0 ${(reach + head - foot) / 2})`;
    return lit(picture, size, `translate(32 32) ${place}`);
  };

/** Spread, its grip at the lower left. */
const spread =
  ({ picture, reach }: Weapon): Drawing =>
  (size) =>
    lit(picture, size, `translate(25 50) rotate(24) scale(${50 / reach})`);

/** "jade-sword" is that of the set made of jade, "reborn-sword" that of former lives; the wardrobe's are counted. */
export const wornIcons: Readonly<Record<string, Drawing>> = Object.fromEntries([
  ...[...EQUIPMENT.map(({ material }) => material), 'reborn'].flatMap((material, step) => [
    [`${material}-armour`, garment(outfit('warrior', SETS[step]))],
    [`${material}-sword`, weapon(arm('warrior', SETS[step]))],
    [`${material}-staff`, weapon(arm('mage', SETS[step]))],
    [`${material}-fan`, spread(arm('taoist', SETS[step]))],
  ]),
  ...FASHIONS.map((look, i) => [`fashion-${i + 1}`, garment(look)]),
  ...FASHION_ARMS.map((one, i) => [`fashion-arm-${i + 1}`, weapon(one)]),
]);
