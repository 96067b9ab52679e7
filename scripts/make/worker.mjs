/** A worker of `world.ts`: loads the drawing code and draws what it is told to. */
import { parentPort } from 'node:worker_threads';
import { runnerImport } from 'vite';

const { module } = await runnerImport('/scripts/make/draw.ts', { logLevel: 'error' });
parentPort.on('message', async (job) => parentPort.postMessage(await module.draw(job)));
