/** The landscape of the first scenes as the page shows it before there is a game: as a drawing it weighs next to nothing. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dusk, wholeLandscape } from '../../resources/images/landscape';
import { drawn } from '../../resources/images/svg';

export function makeCover(): void {
  mkdirSync('resources/made', { recursive: true });
  writeFileSync('resources/made/cover.svg', drawn(wholeLandscape(dusk)(1920, 910), 1920, 910));
}
