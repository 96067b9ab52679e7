/** A newcomer's first evenings, minute by minute: `npm test -- evening --silent=false` prints them. */
import { expect, test, vi } from 'vitest';

/** Minutes until there is something new, and until level 50: people who read and look around take twice as long. */
const [WAIT, EVENING] = [15, 75];

test.each([
  ['warrior', 0],
  ['mage', 1],
  ['taoist', 2],
])('up to level 60 a %s soon finds a new line, place, foe or window', async (name, job) => {
  vi.resetModules();
  const { play } = await import('../../tests/evening');
  const news = await play(name, job, 60, WAIT);
  const lines = news.map(({ minute, wait, lv, what }) =>
    [minute.toFixed(1).padStart(5), `+${wait.toFixed(1)}`.padStart(5), `${lv}级`, ...what].join('  '),
  );
  console.log(['minute, since the last, level, what is new', ...lines].join('\n'));
  expect(news.filter(({ wait }) => wait >= WAIT)).toEqual([]);
  expect(news.find(({ lv }) => lv >= 50)?.minute).toBeLessThan(EVENING);
});
