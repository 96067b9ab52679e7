/** The production build: `dist/` holds everything that a web server needs. */
import { build as bundle } from 'vite';

export default async function build(): Promise<number> {
  await bundle({ logLevel: 'warn' });
  console.log('The game is built: dist/ can be served by any web server.');
  return 0;
}
