/** Draws the sample world and records its sounds for the sandbox's content server, on all processors. */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import { type Model, writeModels } from '#src/data/files/modelFile';
import { MAPS } from '../../sandbox/art/maps';
import { MODELS } from '../../sandbox/art/models';
import { drawnWith } from './bitmap';
import { draw } from './draw';
import { keptModel, painters } from './kept';
import { progress } from './progress';
import { shareDrawn, takeDrawn, takeLatest } from './shared';
import { SOUNDS } from './sounds';

/**
 * Brings the models, maps and sounds in MADE up to date, where a part is stale when the hash of
 * its sources differs from the one in its stamp file. A finished copy from another work tree is
 * taken if there is one; otherwise the stale parts become jobs, done here when they are few and by
 * workers when they are many. Stamps are written after all results are in, and only then is the
 * folder shared.
 */
const MADE = 'sandbox/made';
/** What each part is made from. */
const SOURCES = {
  models: ['figures', 'effects', 'models', '../../resources/images/paints.ts'],
  maps: ['scenery', 'maps'],
  sounds: ['sounds', '../../scripts/make/flac.ts'],
} as const;
type Part = keyof typeof SOURCES;
const PARTS = Object.keys(SOURCES) as Part[];
/**
 * These go into the hash of each part, so a change to one of them makes all parts stale.
 */
const SHARED = [
  'resources/images/pen.ts',
  'scripts/make/bitmap.ts',
  'scripts/make/maps.ts',
  'scripts/make/sheets.ts',
  'src/data/files/modelFile.ts',
  'src/world/map/grid.ts',
];

/** A model by its place in the list, a map by its id, or a sound by its name. */
export type Job = { readonly model: number } | { readonly map: string } | { readonly sound: string };

export async function makeWorld(): Promise<void> {
  const isStale = (part: Part) => stampOf(part) !== hashOf(part);
  if (!PARTS.some(isStale)) return;
  // Sixteen hex digits from each part name the shared copy, so it fits only when all parts agree.
  const looks = PARTS.map((part) => hashOf(part).slice(0, 16)).join('');
  // False also notes this process as the one that draws: other work trees with the same hashes
  // wait until shareDrawn is done or this process has ended.
  if (await takeDrawn(looks, MADE)) return;
  takeLatest(MADE, painters());
  // Asked again because takeLatest may have brought newer stamps along with the pictures.
  const stale = PARTS.filter(isStale);
  const models = stale.includes('models') ? MODELS.map(keptModel) : [];
  // Maps take longest, so they begin.
  const jobs: Job[] = [
    ...(stale.includes('maps') ? Object.keys(MAPS).map((map) => ({ map })) : []),
    ...(stale.includes('sounds') ? SOUNDS.map((sound) => ({ sound })) : []),
    ...models.flatMap((kept, model) => (kept ? [] : [{ model }])),
  ];
  // A worker takes longer to begin than to draw an effect.
  const results = jobs.length > 3 ? await work(jobs) : await Promise.all(jobs.map(draw));
  // Results stand in the order of the jobs, so each drawn model fills the gap that keptModel left
  // at its index.
  for (const [i, job] of jobs.entries()) if ('model' in job) models[job.model] = results[i] as Model;
  if (models.length) writeModelData(models as Model[]);
  // If drawing fails, this is not reached, and the old stamps let the next run find the parts
  // stale again.
  for (const part of stale) writeFileSync(`${MADE}/${part}.hash`, hashOf(part));
  writeFileSync(`${MADE}/painters`, painters());
  shareDrawn(looks, MADE);
}

/** Gives each job to the next free worker; the results keep the jobs' order. */
async function work(jobs: readonly Job[]): Promise<unknown[]> {
  const told = progress('Drawing the sample world', jobs.length);
  const results: unknown[] = [];
  let next = 0;
  const run = (worker: Worker) =>
    new Promise<void>((resolve, reject) => {
      // The job this worker has in hand; `next` is common to all workers, so no job is given out
      // twice.
      let at = -1;
      const go = () => {
        at = next++;
        if (at < jobs.length) worker.postMessage(jobs[at]);
        else resolve();
      };
      worker.once('error', reject);
      // Also fires when the workers are terminated at the end, but rejecting a promise that is
      // already resolved does nothing.
      worker.once('exit', (code) => {
        const job = JSON.stringify(jobs[at]);
        reject(new Error(`the worker that drew ${job} ended without a result (exit code ${code})`));
      });
      worker.on('message', (result: unknown) => {
        results[at] = result;
        told();
        go();
      });
      go();
    });
  const workers = Array.from(
    { length: Math.min(availableParallelism(), jobs.length) },
    () => new Worker('./scripts/make/worker.mjs'),
  );
  try {
    await Promise.all(workers.map(run));
  } finally {
    // Runs after a failure too, since workers left alive would keep the process from ending.
    await Promise.all(workers.map((worker) => worker.terminate()));
  }
  return results;
}

function writeModelData(models: readonly Model[]): void {
  const kinds = new Map(MODELS.map(({ kind }) => [kind, new Map<number, Model>()]));
  for (const [i, { kind, ids }] of MODELS.entries()) {
    for (const id of ids) {
      // Thrown before any file is written, so a doubled id leaves the old config as it was.
      if (kinds.get(kind)!.has(id)) throw new Error(`${kind} ${id} is drawn twice`);
      kinds.get(kind)!.set(id, models[i]!);
    }
  }
  mkdirSync(`${MADE}/config`, { recursive: true });
  for (const [kind, list] of kinds) writeFileSync(`${MADE}/config/${kind}.bin`, writeModels(list));
}

/**
 * A missing stamp gives null, which equals no hash, so the part counts as stale.
 */
function stampOf(part: string): string | null {
  const stamp = `${MADE}/${part}.hash`;
  return existsSync(stamp) ? readFileSync(stamp, 'utf8') : null;
}

function hashOf(part: Part): string {
  const hash = createHash('sha256').update(drawnWith());
  for (const source of [...SOURCES[part].map((name) => join('sandbox/art', name)), ...SHARED])
    for (const file of filesIn(source)) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

function filesIn(path: string): string[] {
  if (path.endsWith('.ts')) return [path];
  // Sorted because the hash depends on the order of the files; tests are left out, so editing one
  // draws nothing anew.
  return readdirSync(path, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.ts') && !name.includes('.test.'))
    .sort()
    .map((name) => join(path, name));
}
