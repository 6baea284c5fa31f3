/*
 * Paints the named pictures one after another and sets them in rows from left to right, each over
 * its label. The pieces are gathered as SVG text, since the height is known only after the last
 * row; then the whole becomes one picture.
 */
import { writeFile } from 'node:fs/promises';
import sharp from 'sharp';
import { plain } from './Pen';
import { artNames } from './names';
import { paintArt } from './paint';
import { embedded, raster } from './raster';

/** Pictures side by side with their names, to be looked at. */
export async function contactSheet(names: readonly string[], width = 1600, cell = 120): Promise<Uint8Array> {
  const parts: string[] = [];
  let [x, y, row] = [10, 10, 0];
  for (const name of names) {
    const art = await paintArt(name);
    // The 1 keeps small pictures from being enlarged. With a cell of 120 the limits are 192 by
    // 120, so one of 400 by 100 shrinks by 0.48 to 192 by 48.
    const fit = Math.min(1, (cell * 1.6) / art.width, cell / art.height);
    const [w, h] = [art.width * fit, art.height * fit];
    const room = Math.max(w, cell * 0.8);
    // The right side is read before anything is assigned, so `y` still adds the height of the row
    // just ended; 26 leaves space for its labels.
    if (x + room > width) [x, y, row] = [10, y + row + 26, 0];
    const png = await sharp(art.bytes).png().toBuffer();
    const label = plain(name.replace(/^.*\//, '').slice(0, Math.floor(room / 5.6)));
    parts.push(
      embedded(png, [x, y, w, h]) +
        `<text x="${x}" y="${y + h + 13}" font-size="10" font-family="Noto Sans SC">${label}</text>`,
    );
    x += room + 10;
    row = Math.max(row, h);
  }
  const height = Math.ceil(y + row + 26);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="${width}" height="${height}" fill="#c9b48e"/>${parts.join('')}</svg>`;
  return raster(svg, 1, true).bytes;
}

/** `npx tsx sandbox/art/sheet.ts out.png [part of a name]` */
export async function main([file = 'sheet.png', part = '']: readonly string[]) {
  const names = artNames().filter((name) => name.includes(part));
  await writeFile(file, await contactSheet(names.slice(0, 400)));
  console.log(`${file} shows ${Math.min(400, names.length)} of ${names.length} pictures`);
}

if (/sheet\.ts$/.test(process.argv[1] ?? '')) void main(process.argv.slice(2));
