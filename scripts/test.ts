/** Style, types, then the tests: first those beside the code, then those in a browser. */
import { run } from './lib/process';
import types from './types';

/** With words, only the test files that have one of them in their path: `npm test -- bag`. */
export default async function test(words: string[]): Promise<number> {
  const checks = words.length ? [] : [await style(), await types()];
  const tests = await run('node_modules/.bin/vitest', 'run', '--reporter=dot', ...words);
  return Math.max(...checks, tests);
}

function style(): Promise<number> {
  return run('node_modules/.bin/biome', 'ci', `--colors=${process.stdout.isTTY ? 'force' : 'off'}`);
}
