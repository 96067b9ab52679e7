import { spawn } from 'node:child_process';

/** Runs a program to its end and gives its exit code. It never outlives this process. */
export function run(command: string, ...args: string[]): Promise<number> {
  // A group of its own, so that what the program starts ends with it.
  const child = spawn(command, args, { stdio: ['ignore', 'inherit', 'inherit'], detached: true });
  const end = () => {
    try {
      process.kill(-child.pid!);
    } catch {
      // It was over already.
    }
  };
  process.once('exit', end);
  return new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('exit', (code) => {
      process.off('exit', end);
      resolve(code ?? 1);
    });
  });
}

/** Ends the command for a reason that its user can mend. */
export function fail(reason: string): never {
  console.error(reason);
  process.exit(1);
}
