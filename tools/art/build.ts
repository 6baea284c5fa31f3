import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { paintKit } from '../../sandbox/art/paintAll';
import { write } from '../data/write';

const PAINTER = 'sandbox/art';
const STAMP = 'art.stamp';

/** Changes with the painter's own files; the pieces depend on nothing else. */
function version() {
  const sum = createHash('sha1');
  for (const file of readdirSync(PAINTER).filter((name) => /(?<!\.test)\.ts$/.test(name))) {
    sum.update(readFileSync(`${PAINTER}/${file}`));
  }
  return sum.digest('hex');
}

/** Paints the pieces of the interface as one picture. Does nothing while their drawings stay the same. */
export function buildArt(): void {
  const now = version();
  if (existsSync(`build/${STAMP}`) && readFileSync(`build/${STAMP}`, 'utf8') === now) return;
  const { json, png, slices } = paintKit();
  const manifest = { assets: { kit: { url: 'art/kit.json', kind: 'sheet', frames: Object.keys(json.frames) } } };
  write({
    'public/art/kit.json': JSON.stringify({ ...json, slices }),
    'public/art/kit.png': png,
    'public/art.json': JSON.stringify(manifest),
    [STAMP]: now,
  });
}
