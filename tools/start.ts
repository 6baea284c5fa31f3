import { mkdirSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { buildAll } from './buildAll';
import { RUNNING, serveClient } from './client';

/** `npm start -- --account NAME --port N` */
export async function main(args: string[]) {
  const { values } = parseArgs({ args, options: { account: { type: 'string' }, port: { type: 'string' } } });
  await buildAll();
  const { address } = await serveClient({ port: values.port ? Number(values.port) : undefined, live: true });
  mkdirSync('build', { recursive: true });
  writeFileSync(RUNNING, address);
  const account = values.account ? `?account=${encodeURIComponent(values.account)}` : '';
  console.log(`\n  Open ${address}${account}\n`);
}
