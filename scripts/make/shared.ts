/** The work trees of one machine share what is drawn: it takes minutes, and most of them have the same recipes. */
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

const SHELF = join(homedir(), '.cache/jiuzhou-drawn');
/** Older ones are thrown away. */
const KEPT = 6;

/** Fills the folder with what another work tree has drawn, or is just drawing; false: it is yours to draw. */
export async function takeDrawn(hash: string, folder: string): Promise<boolean> {
  const drawn = join(SHELF, hash);
  let waits = false;
  while (!existsSync(drawn)) {
    if (!isDrawing(`${drawn}.by`)) {
      mkdirSync(SHELF, { recursive: true });
      writeFileSync(`${drawn}.by`, String(process.pid));
      return false;
    }
    if (!waits) console.log('Another work tree is drawing the sample world …');
    waits = true;
    await wait(500);
  }
  cpSync(drawn, folder, { recursive: true });
  return true;
}

export function shareDrawn(hash: string, folder: string): void {
  const drawn = join(SHELF, hash);
  const begun = `${drawn}.${process.pid}`;
  cpSync(folder, begun, { recursive: true });
  if (existsSync(drawn)) rmSync(begun, { recursive: true });
  else renameSync(begun, drawn);
  rmSync(`${drawn}.by`, { force: true });
  for (const name of newestFirst().slice(KEPT)) rmSync(join(SHELF, name), { recursive: true, force: true });
}

/** Fills the folder with what the same painters drew last elsewhere, if that is newer: most of it will still do. */
export function takeLatest(folder: string, painters: string): void {
  const by = (name: string) => join(SHELF, name, 'painters');
  const latest = newestFirst().find(
    (name) => existsSync(by(name)) && readFileSync(by(name), 'utf8') === painters,
  );
  const own = `${folder}/models.hash`;
  if (!latest || (existsSync(own) && age(latest) <= statSync(own).mtimeMs)) return;
  cpSync(join(SHELF, latest), folder, { recursive: true });
}

const age = (name: string) => statSync(join(SHELF, name)).mtimeMs;
const newestFirst = () =>
  existsSync(SHELF)
    ? readdirSync(SHELF)
        .filter((name) => !name.includes('.'))
        .sort((a, b) => age(b) - age(a))
    : [];

/** Its process may have been stopped. */
function isDrawing(note: string): boolean {
  try {
    process.kill(Number(readFileSync(note, 'utf8')), 0);
    return true;
  } catch {
    return false;
  }
}
