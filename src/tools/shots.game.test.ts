/** The pictures that need somebody who has things, in the game itself. */
import { beforeAll, test } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { Tracker } from '../bosses/trackers/Tracker';
import { sceneRoot } from '../engine';
import { settle } from '../engine/headless';
import { textsOn } from '../ui/headless';
import { ofTheWorld, sampleNames, takeShot, windowsShown } from './shots';

beforeAll(async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  await until(me, step);
  return () => sandbox.close();
});

const clock = {
  rest: settle,
  /** The server answers between the frames. */
  async wait(seconds: number) {
    for (let passed = 0; passed < seconds; passed += 0.1) {
      await new Promise((resolve) => setTimeout(resolve, 25));
      step(0.1);
    }
  },
};

/** Nobody else is about, and a bubble is all picture. */
const wordless = /^(TargetHeadDlg|XuanBingPopDlg)\b/;
const names = (await sampleNames()).filter((name) => ofTheWorld.test(name) && !wordless.test(name));

test.each(names)('%s', async (name) => {
  await takeShot(name, clock);
  // Trackers stand on the main interface, which is never empty.
  const shown = () =>
    name.includes('Track') ? sceneRoot.findBelow(Tracker).map(({ node }) => node) : windowsShown(name);
  await until(() => shown().flatMap(textsOn).length, step);
});
