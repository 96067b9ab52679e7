/** Whatever has a picture opens without a page and a server, too, with the sample world's tables. */
import { expect, test } from 'vitest';
import { sampleTables } from '../../tests/tables';
import { ConfigManager } from '../data/config/ConfigManager';
import { sceneRoot } from '../engine';
import { settle, startHeadless, step } from '../engine/headless';
import { textsOn } from '../ui/headless';
import { sampleNames, takeShot } from './shots';

sampleTables();
ConfigManager.loadComp = true;
const clock = { rest: settle, wait: async (seconds: number) => step(seconds) };

test.each(await sampleNames())('%s', async (name) => {
  startHeadless();
  await takeShot(name, clock);
  expect(textsOn(sceneRoot).length).toBeGreaterThan(0);
});
