/** Checks the types of the game, of what touches the page, and of what runs in Node.js. */
import { run } from './lib/process';

export default async function types(): Promise<number> {
  const projects = ['tsconfig.json', 'tsconfig.page.json', 'tsconfig.tools.json'];
  return Math.max(...(await Promise.all(projects.map((file) => run('node_modules/.bin/tsc', '-p', file)))));
}
