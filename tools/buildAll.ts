import { existsSync } from 'node:fs';
import { buildData } from './data/build';

/** Builds everything that the client reads at run time. */
export async function buildAll(): Promise<void> {
  const [{ buildFont }, { buildArt }] = await Promise.all([import('./font/build'), import('./art/build')]);
  await buildData();
  await buildFont();
  await buildArt();
}

/** Builds what tests without a screen read; font and pictures need only be there. */
export async function buildForTests(): Promise<void> {
  await (existsSync('build/font.stamp') && existsSync('build/art.stamp') ? buildData() : buildAll());
}
