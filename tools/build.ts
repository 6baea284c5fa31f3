import { build } from 'vite';
import { buildAll } from './buildAll';

/** `npm run build` writes static files for any web server into `dist`. */
export async function main() {
  await buildAll();
  await build({ logLevel: 'warn' });
  console.log('dist/ holds the client: any web server can serve it.');
}
