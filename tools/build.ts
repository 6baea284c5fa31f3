/*
 * Builds the data, bundles the client with Vite and lays the launch script and the pictures beside
 * it in dist/.
 */
import { copyFileSync, cpSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { build } from 'vite';
import { buildAllArt } from './art/build';
import { buildAll } from './buildAll';

export const HELP = `npm run build
  writes static files for any web server into dist/`;

export async function main(args: string[]) {
  // No options are declared, so any argument throws before something is built.
  parseArgs({ args });
  await buildAll();
  await build({ logLevel: 'warn' });
  // Copied after Vite's build, which by default empties dist/ first.
  copyFileSync('tools/launch.js', 'dist/launch.js');
  const { folder, guessed } = await buildAllArt();
  cpSync(folder, 'dist', { recursive: true });
  if (guessed.length) console.warn(`No rule of sandbox/art/kinds.ts knows what these show:\n  ${guessed.join('\n  ')}`);
  console.log('dist/ holds the client: any web server can serve it. What it connects to stands in dist/launch.js.');
}
