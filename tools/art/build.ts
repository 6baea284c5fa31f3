import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { artNames } from '../../sandbox/art/names';
import { paintAll, paintKit } from '../../sandbox/art/paintAll';
import { write } from '../data/write';

const PAINTER = 'sandbox/art';
const STAMP = 'art.stamp';
const ALL = 'build/painted';
const ALL_STAMP = `${ALL}.json`;

/** Changes with the files of these folders, and with what else is named. */
function version(folders: readonly string[], recursive: boolean, ...also: string[]) {
  const sum = createHash('sha1').update(also.join());
  for (const folder of folders) {
    for (const file of readdirSync(folder, { recursive, encoding: 'utf8' }).sort()) {
      if (/(?<!\.test)\.(ts|json)$/.test(file)) sum.update(readFileSync(`${folder}/${file}`));
    }
  }
  return sum.digest('hex');
}

/** Paints the pieces of the interface as one picture. Does nothing while their drawings stay the same. */
export async function buildArt(): Promise<void> {
  const now = version([PAINTER], false);
  if (existsSync(`build/${STAMP}`) && readFileSync(`build/${STAMP}`, 'utf8') === now) return;
  const { files, assets } = await paintKit();
  write({
    ...Object.fromEntries(Object.entries(files).map(([file, data]) => [`public/${file}`, data])),
    'public/art.json': JSON.stringify({ assets }),
    [STAMP]: now,
  });
}

/**
 * Paints all that the tables and the windows ask for, unless neither they nor the painter have changed. Answers the
 * folder of it, and the names that no rule knows.
 */
export async function buildAllArt(): Promise<{ folder: string; guessed: string[] }> {
  const names = artNames();
  const now = version([PAINTER, 'game/tables', 'game/anim'], true, ...names);
  const last = existsSync(ALL_STAMP) ? JSON.parse(readFileSync(ALL_STAMP, 'utf8')) : {};
  if (last.version === now) return { folder: ALL, guessed: last.guessed };
  rmSync(ALL_STAMP, { force: true });
  rmSync(ALL, { recursive: true, force: true });
  const guessed = await paintAll(names, ALL);
  writeFileSync(ALL_STAMP, JSON.stringify({ version: now, guessed }));
  return { folder: ALL, guessed };
}
