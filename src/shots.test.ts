/** Whatever has a picture opens without a page and a server, too, with the sample world's tables. */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { table } from '../sandbox/content/tables';
import { ConfigManager } from './data/config/ConfigManager';
import type { DataFileName } from './data/config/DataFileName';
import { sceneRoot } from './engine';
import { settle, startHeadless, step } from './engine/headless';
import { sampleNames, takeShot } from './shots';
import { textsOn } from './ui/headless';

const tables = 'sandbox/tables';
for (const file of readdirSync(tables).filter((name) => name.endsWith('.txt'))) {
  const text = readFileSync(`${tables}/${file}`, 'utf8');
  // The file's name without its ending is the table's key, so a table added to the folder is
  // loaded without being listed here.
  ConfigManager.decodeData(file.replace('.txt', '') as DataFileName, table(text));
}
ConfigManager.loadComp = true;
/**
 * Shots wait by stepping the headless engine: wait(20) becomes step(20).
 */
const clock = { rest: settle, wait: async (seconds: number) => step(seconds) };

test.each(await sampleNames())('%s', async (name) => {
  startHeadless();
  await takeShot(name, clock);
  // Some text on the scene is proof enough that the picture opened; what it says is not compared.
  expect(textsOn(sceneRoot).length).toBeGreaterThan(0);
});
