import { buildArt } from './art/build';
import { buildData } from './data/build';
import { buildFont } from './font/build';

/** Builds everything that the client reads at run time. */
export async function buildAll() {
  await buildData();
  await buildFont();
  buildArt();
}
