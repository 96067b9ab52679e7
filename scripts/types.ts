/** Checks the types of the game, of what touches the page, and of what runs in Node.js. */
import { listen } from './lib/process';

const PROJECTS = ['tsconfig.json', 'tsconfig.page.json', 'tsconfig.tools.json'];

export default async function types(): Promise<number> {
  const checks = await Promise.all(PROJECTS.map((file) => listen('node_modules/.bin/tsc', '-p', file)));
  // They share many files: what is wrong there is told once. Lines that explain a mistake begin with a blank.
  const mistakes = new Set(checks.flatMap(({ said }) => said.trim().split(/\n(?=\S)/)));
  for (const mistake of mistakes) if (mistake) console.log(mistake);
  return Math.max(...checks.map(({ code }) => code));
}
