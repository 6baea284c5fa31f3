import { existsSync, readFileSync } from 'node:fs';
import { paintKit } from '../../sandbox/art/paintAll';
import { painterVersion } from '../../sandbox/art/version';
import { write } from '../data/write';

const STAMP = 'art.stamp';

/** Paints the pieces of the interface as one picture. Does nothing while their drawings stay the same. */
export function buildArt(): void {
  const now = painterVersion();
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
