/** Finds a Chromium, or installs one, and opens it. */
import { accessSync, constants, existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { fail, run } from './process';

/**
 * In order of preference: a name further left wins, whichever folder of PATH it is in.
 */
const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const FLAGS = [
  '--disable-quic',
  '--no-first-run',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  // Draws without a graphics card, the same everywhere.
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
];

export async function openBrowser(): Promise<Browser> {
  return chromium.launch({ executablePath: await findBrowser(), args: FLAGS, timeout: 180_000 });
}

/**
 * Goes from the cheapest way to the dearest; each is tried only if those before it gave nothing,
 * so nothing is installed where a browser is found.
 */
export async function findBrowser(): Promise<string> {
  const named = process.env.CHROMIUM_PATH;
  // A wrong path ends the command instead of quietly taking another browser. An empty variable
  // counts as unset.
  if (named && !existsSync(named)) fail(`CHROMIUM_PATH names "${named}", which does not exist.`);
  return (
    named ||
    onPath() ||
    (await systemPackage()) ||
    (await ownInstall()) ||
    fail(
      'There is no Chromium here, and none could be installed. ' +
        'Install Chromium or Chrome, or set CHROMIUM_PATH to its program file.',
    )
  );
}

function onPath(): string | undefined {
  const places = (process.env.PATH ?? '').split(delimiter);
  return NAMES.flatMap((name) => places.map((place) => join(place, name))).find((file) => {
    try {
      // Throws for a missing file as well as for one that may not be run; both just lead to the
      // next candidate.
      accessSync(file, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

/** Only Debian has a real package; Ubuntu's is a stand-in for a snap, which containers cannot run. */
async function systemPackage(): Promise<string | undefined> {
  const system = existsSync('/etc/os-release') ? readFileSync('/etc/os-release', 'utf8') : '';
  // Installing needs root, and `getuid` does not exist on Windows. The pattern wants a whole line,
  // so `ID_LIKE=debian` does not match.
  if (process.getuid?.() !== 0 || !/^ID=debian$/m.test(system)) return undefined;
  console.log('Installing Chromium …');
  await run('apt-get', 'update', '-qq');
  await run('apt-get', 'install', '-qqy', '--no-install-recommends', 'chromium');
  // Whether the program can now be found decides, not the exit codes above.
  return onPath();
}

async function ownInstall(): Promise<string | undefined> {
  // The path is known before anything is installed there, hence the check before and after.
  const file = chromium.executablePath();
  if (!existsSync(file)) {
    const libraries = process.getuid?.() === 0 ? ['--with-deps'] : [];
    await run('node_modules/.bin/playwright-core', 'install', ...libraries, 'chromium');
  }
  return existsSync(file) ? file : undefined;
}
