import { spawn } from 'node:child_process';
import { text } from 'node:stream/consumers';

/** Runs a program to its end and gives its exit code. It never outlives this process. */
export const run = (command: string, ...args: string[]): Promise<number> =>
  begin('inherit', command, args).end;

/** The same with what it says, for whoever wants to read that first. */
export async function listen(command: string, ...args: string[]): Promise<{ code: number; said: string }> {
  const { child, end } = begin('pipe', command, args);
  const [said, code] = await Promise.all([text(child.stdout!), end]);
  return { code, said };
}

function begin(output: 'inherit' | 'pipe', command: string, args: readonly string[]) {
  // A group of its own, so that what the program starts ends with it.
  const child = spawn(command, args, { stdio: ['ignore', output, 'inherit'], detached: true });
  const kill = () => {
    try {
      process.kill(-child.pid!);
    } catch {
      // It was over already.
    }
  };
  process.once('exit', kill);
  const end = new Promise<number>((resolve, reject) => {
    child.once('error', reject);
    child.once('exit', (code) => {
      process.off('exit', kill);
      resolve(code ?? 1);
    });
  });
  return { child, end };
}

/** Ends the command for a reason that its user can mend. */
export function fail(reason: string): never {
  console.error(reason);
  process.exit(1);
}
