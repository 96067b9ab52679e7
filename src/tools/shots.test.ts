/** Whatever has a picture opens without a page and a server, too, with the sample world's tables. */
import { expect, test } from 'vitest';
import { sampleTables } from '../../tests/tables';
import { ConfigManager } from '../data/config/ConfigManager';
import { sceneRoot } from '../engine';
import { settle, startHeadless, step } from '../engine/headless';
import { textsOn } from '../ui/headless';
import { ofTheWorld, sampleNames, takeShot } from './shots';

sampleTables();
ConfigManager.loadComp = true;
const clock = { rest: settle, wait: async (seconds: number) => step(seconds) };

const names = (await sampleNames()).filter((name) => !ofTheWorld.test(name));

test.each(names)('%s', async (name) => {
  startHeadless();
  await takeShot(name, clock);
  expect(textsOn(sceneRoot).length).toBeGreaterThan(0);
});
