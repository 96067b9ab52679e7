/** What an empty fate hole says. */
import type { TableProgram } from '../tables';
import { STARS } from './EquipsData.fates';

export default {
  rows: STARS.map(([name], hole) => ({ id: `35_${hole}`, desc: `可装备${name}星` })),
} satisfies TableProgram;
