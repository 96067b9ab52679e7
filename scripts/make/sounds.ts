/** Plays the music and the sounds of the sample world into files. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { effects, recordEffect } from '../../sandbox/art/sounds/effects';
import { recordTune } from '../../sandbox/art/sounds/score';
import { tunes } from '../../sandbox/art/sounds/tunes';
import { writeFlac } from './flac';

const FOLDER = 'sandbox/made/sound';

/** Music takes longest, so it begins. */
export const SOUNDS = [...Object.keys(tunes), ...Object.keys(effects)];

export function recordSound(name: string): void {
  mkdirSync(FOLDER, { recursive: true });
  // Browsers read it whatever its name ends in.
  writeFileSync(
    `${FOLDER}/${name}.mp3`,
    writeFlac(name in tunes ? recordTune(tunes[name]) : recordEffect(effects[name])),
  );
}
