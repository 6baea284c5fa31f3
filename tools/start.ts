/*
 * Builds the data, serves the client live and prints the address to open. The address is also
 * written to a file, by which `npm run shot` finds this server instead of starting its own.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { buildAll } from './buildAll';
import { RUNNING, serveClient } from './client';
import { numberIn, WrongWord } from './WrongWord';

export const HELP = `npm start -- [options]
  --account NAME the account of the printed address: 'rich' owns a lot, a new name is a new player
  --port N       the port of the page; the next free one from 5173 on if left out`;

export async function main(args: string[]) {
  const { values } = parseArgs({ args, options: { account: { type: 'string' }, port: { type: 'string' } } });
  const port = values.port === undefined ? undefined : numberIn(values.port, '--port', 65535);
  await buildAll();
  const { address } = await serveClient({ port, live: true, teaches: true }).catch((error: Error) => {
    // A port already in use becomes a WrongWord, so that tools/run.mjs answers with one line and
    // the help instead of a stack.
    throw / in use/.test(error.message) ? new WrongWord(error.message) : error;
  });
  mkdirSync('build', { recursive: true });
  writeFileSync(RUNNING, address);
  const account = values.account ? `?account=${encodeURIComponent(values.account)}` : '';
  console.log(`\n  Open ${address}${account}\n`);
}
