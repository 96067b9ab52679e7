/** A sandbox that begins anew when its own files change, always at the same address. */
import { resolve, sep } from 'node:path';
import { runnerImport } from 'vite';

const OWN = resolve('sandbox') + sep;

export async function keptSandbox() {
  let code = await load();
  let sandbox = await code.startSandbox();
  const { url } = sandbox;

  return {
    url,
    /** Whether it runs or reads this file. */
    isMadeOf: (file: string) => code.files.has(file) || (file.startsWith(OWN) && /\.(ts|txt)$/.test(file)),

    /** A mistake in the new code leaves the old sandbox running. */
    async renew(): Promise<void> {
      code = await load();
      await sandbox.close();
      sandbox = await code.startSandbox({ port: Number(new URL(url).port) });
    },
  };
}

async function load() {
  const { module, dependencies } =
    await runnerImport<typeof import('../../sandbox/server')>('/sandbox/server.ts');
  return { startSandbox: module.startSandbox, files: new Set(dependencies) };
}
