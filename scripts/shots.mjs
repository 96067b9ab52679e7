/**
 * Photographs windows and scenes by name; without names all of them. The work is done by the studio, which stays behind
 * for the next pictures: `studio.ts`.
 */
import { spawn } from 'node:child_process';
import { mkdirSync, openSync, readFileSync, rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const DOOR = '.cache/studio.json';
const LOG = '.cache/studio.log';
process.chdir(fileURLToPath(new URL('..', import.meta.url)));

for (;;) {
  const studio = (await find()) ?? (await open());
  const code = await ask(studio);
  if (code !== undefined) process.exit(code);
  // It has closed, since its own files have changed.
}

async function find() {
  try {
    const studio = JSON.parse(readFileSync(DOOR, 'utf8'));
    return (await fetch(studio.url)).ok ? studio : null;
  } catch {
    return null;
  }
}

async function open() {
  mkdirSync('.cache', { recursive: true });
  rmSync(DOOR, { force: true });
  console.log('Opening the game. It stays open for the next pictures …');
  const log = openSync(LOG, 'w');
  const studio = spawn('node', ['scripts/run.mjs', 'studio'], {
    detached: true,
    stdio: ['ignore', log, log],
  });
  studio.unref();
  let ended = false;
  studio.once('exit', () => {
    ended = true;
  });
  // Drawing all pictures takes a while: it says how far it is.
  for (let told = 0; ; ) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    const isOver = ended;
    const said = readFileSync(LOG);
    process.stdout.write(said.subarray(told));
    told = said.length;
    const found = await find();
    if (found) return found;
    if (isOver) process.exit(1);
  }
}

/** Prints what the studio says; its last word is the exit code. */
async function ask({ url }) {
  try {
    const answer = await fetch(url, { method: 'POST', body: JSON.stringify(process.argv.slice(2)) });
    let rest = '';
    for await (const part of answer.body.pipeThrough(new TextDecoderStream())) {
      const lines = (rest + part).split('\n');
      rest = lines.pop();
      for (const line of lines) console.log(line);
    }
    return rest === 'closed' ? undefined : Number(rest);
  } catch (error) {
    fail(`The studio has ended: ${error.cause?.message ?? error.message}\n${readFileSync(LOG, 'utf8')}`);
  }
}

function fail(text) {
  console.error(text);
  process.exit(1);
}
