/*
 * Starts the project's own server in a temporary copy of the project and checks that edits to its
 * files reach an open page and the server's answers while both keep running. The copy is made
 * first, then the server is started inside it, then a page is opened at the address it prints.
 * After each edit the test polls until the new value is seen. The checks build on one another,
 * since an expected pair still holds what the edit before it left.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { open } from './browser';

/** A copy of the project, so that the test can change its sources. */
function copyOfProject() {
  const folder = mkdtempSync(join(tmpdir(), 'live-'));
  // Such hooks run in reverse order, so the server that `start` registers later is gone before its
  // folder is removed.
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const built = readdirSync('build').filter((name) => /^(public|types)$|\.stamp$/.test(name));
  const parts = ['game', 'sandbox', 'src', 'tools', 'package.json', 'vite.config.ts', 'index.html', 'gallery.html'];
  for (const part of [...parts, ...built.map((name) => `build/${name}`)]) cpSync(part, join(folder, part), { recursive: true });
  // A real folder with links in it, not one link to the whole: what is newly created at its top
  // lands in the copy.
  mkdirSync(join(folder, 'node_modules'));
  for (const name of readdirSync('node_modules').filter((name) => !name.startsWith('.'))) {
    symlinkSync(resolve('node_modules', name), join(folder, 'node_modules', name), 'junction');
  }
  return folder;
}

/** What `npm start` does there; answers the address that it prints. */
async function start(folder: string) {
  const code = "import('./tools/start.ts').then(({ main }) => main([]))";
  const server = spawn(process.execPath, ['--import', 'tsx', '--eval', code], { cwd: folder });
  onTestFinished(async () => {
    // It still writes into its folder until it is gone.
    const gone = once(server, 'exit');
    // `kill` answers false when the server has already gone; its exit is then past, and waiting
    // for it would never end.
    if (server.kill()) await gone;
  });
  let said = '';
  server.stderr.on('data', (text) => (said += text));
  return new Promise<string>((done, failed) => {
    server.stdout.on('data', (text) => {
      const [, address] = /Open (\S+)/.exec((said += text)) ?? [];
      if (address) done(address);
    });
    // Once the address is answered this changes nothing, as a promise settles only once. Before
    // that, the error carries what both streams have said.
    server.on('exit', () => failed(new Error(said)));
  });
}

test('a changed number of a table, line of a skin and answer of the server show by themselves', async () => {
  const folder = copyOfProject(), address = await start(folder);
  const client = await open(new URL('gallery.html?page=list', address).href);
  // Replaces only the first match. If `from` is not in the file, the text stays as it was and the
  // poll that follows runs out.
  const change = (file: string, from: string, to: string) => {
    const path = join(folder, file);
    // As editors do: the server, which paints pictures by this table, never reads half of it.
    writeFileSync(`${path}~`, readFileSync(path, 'utf8').replace(from, to));
    renameSync(`${path}~`, path);
  };
  // The page goes away while it is asked.
  const firstRow = () =>
    client.ask('list', (list) => [list.rowAt(0).ui.slot.rank, list.rowAt(0).ui.labName.left]).catch(() => null);
  const look = () => expect.poll(firstRow);

  await look().toEqual([4, 118]);
  change('game/tables/bag/ItemData.json', '"Rare": 4', '"Rare": 5');
  await look().toEqual([5, 118]);
  change('src/gallery/pages/GoodsRow.ts', 'left: 118, top: 18', 'left: 140, top: 18');
  await look().toEqual([5, 140]);
  change('sandbox/login/web.ts', '本服为体验服', '本服为测试服');
  await expect.poll(() => fetch(new URL('api/getQualificationInfo', address)).then((answer) => answer.text())).toContain('本服为测试服');
});
