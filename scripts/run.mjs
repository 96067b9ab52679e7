/** Runs `scripts/<command>.ts` for every npm command, after installing and making what is missing. */
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

// 'exit' is where everything that was started is ended, so every signal has to go through it.
for (const [signal, number] of Object.entries({ SIGHUP: 1, SIGINT: 2, SIGTERM: 15 })) {
  process.on(signal, () => process.exit(128 + number));
}
const [command, ...args] = process.argv.slice(2);
// npm, when it is stopped, ends only the shell between itself and this process. The studio is to stay.
const parent = process.ppid;
if (command !== 'studio') setInterval(() => process.ppid === parent || process.exit(1), 500).unref();

if (!process.stdout.isTTY) process.env.NO_COLOR ??= '1';
process.chdir(fileURLToPath(new URL('..', import.meta.url)));

if (!installed()) await install();
const { runnerImport } = await import('vite');
await run('make');
if (command !== 'make') await run(command, args);

/** A command that returns an exit code is over; one that returns none goes on until it is stopped. */
async function run(name, args) {
  try {
    const { module } = await runnerImport(`/scripts/${name}.ts`, { logLevel: 'error' });
    const code = await module.default(args);
    if (code !== undefined && (code || name === command)) process.exit(code);
  } catch (error) {
    console.error(error.stack ?? error.message);
    process.exit(1);
  }
}

/** Whether node_modules holds what the lock file names; packages for other systems may be missing. */
function installed() {
  try {
    const [wanted, there] = ['package-lock.json', 'node_modules/.package-lock.json'].map(
      (file) => JSON.parse(readFileSync(file, 'utf8')).packages,
    );
    return Object.entries(wanted).every(
      ([path, { version, optional }]) =>
        !path || (there[path] ? there[path].version === version && existsSync(path) : optional),
    );
  } catch {
    return false;
  }
}

async function install() {
  console.log('Installing packages …');
  const npm = spawn('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit' });
  process.on('exit', () => npm.kill());
  const code = await new Promise((resolve) => npm.on('exit', resolve).on('error', resolve));
  if (code !== 0) process.exit(1);
}
