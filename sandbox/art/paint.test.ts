/*
 * Checks the way from a name to its picture: size, sameness, difference and odd names first, then
 * packed sheets, and last a full run that writes into a temporary folder. Some tests compare the
 * markup or pixels of a sketch, others read the finished bytes back with imageSize. Sizes in the
 * table of kinds are units of the stage, while those of sheets and written files are counted in
 * pixels.
 */
import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { heroes, monsters } from '../../src/gallery/pages/newcomers';
import { imageSize } from '../../src/engine/res/imageSize';
import { addressOf } from './addresses';
import { sketchOf } from './kinds';
import { kit } from './kit';
import { packSheet, paintAll } from './paintAll';
import { paintArt } from './paint';
import { pixelsOf, raster } from './raster';
import { rowsOf } from './rows';

const KINDS: readonly (readonly [name: string, width: number, height: number])[] = [
  ['kit/button-gold.png', 76, 76],
  ['icon/item/30001.png', 96, 96],
  ['icon/item/21001.png', 96, 96],
  ['icon/avatar/small/1001.png', 96, 96],
  ['icon/avatar/head/1001_s2.png', 96, 96],
  ['icon/paint/hero_1001.png', 160, 224],
  ['icon/spirit/110001.png', 400, 400],
  ['icon/skill/heroskill/7.png', 96, 96],
  ['icon/badge/3.png', 96, 96],
  ['icon/headSkin/2.png', 128, 128],
  ['icon/legion/2.png', 120, 120],
  ['icon/heroBanner/1001.png', 656, 260],
  ['icon/funcicons/1041.png', 84, 84],
  ['fight/map/3.jpg', 720, 1560],
  ['img_zhucheng_beijing2_png', 552, 1560],
  ['building/SHOP.png', 340, 270],
  ['com_hero_bg_3_2_png', 104, 104],
  ['com_camp_2_png', 44, 44],
];

test.each(KINDS)('%s is a picture of its size', async (name, width, height) => {
  const art = await paintArt(name);
  expect(art).toMatchObject({ width, height });
  // The bytes hold pixels, not stage units: at scale 2 an item of 96 by 96 must measure 192 by
  // 192.
  expect(imageSize(art.bytes)).toEqual({ width: width * art.scale, height: height * art.scale });
});

test('a name gives the same picture each time, and another name another one', () => {
  const pixels = (name: string) => {
    // Goes through raster, since paintArt gives calls for one name that overlap the same promise.
    // As base64 the bytes compare by value, also inside a Set.
    const { svg, scale, written } = sketchOf(name);
    return Buffer.from(raster(svg, scale, written).bytes).toString('base64');
  };
  expect(pixels('icon/item/30001.png')).toBe(pixels('icon/item/30001.png'));
  const items = Array.from({ length: 40 }, (_, i) => pixels(`icon/item/${700 + i}.png`));
  expect(new Set(items).size).toBe(40);
});

/**
 * Rows may share an icon; without the Set a shared one would count as its own twin.
 */
const iconsOf = (table: string, field: string) => [...new Set(Object.values(rowsOf(table)).map((row) => row[field]))];

test.each([
  ['things', 'icon/item', iconsOf('ItemData', 'IconNo')],
  ['heroes', 'icon/avatar/small', iconsOf('HeroData', 'Icon')],
  ['monsters', 'icon/avatar/small', iconsOf('MonsterData', 'Icon')],
  ['newcomers', 'icon/paint', [...heroes, ...monsters]],
])('of all %s none is blank and none looks like another', (_, folder, icons) => {
  const seen = icons.map((icon) => {
    const { svg, written } = sketchOf(`${folder}/${icon}.png`);
    // So small that only what is seen at a glance remains.
    return pixelsOf(svg, 0.2, written).data;
  });
  seen.forEach((one, i) => {
    // Every fourth byte is opacity. At a fifth of its size a 96 unit icon has about 19 by 19
    // pixels, and more than 40 must be clearly visible.
    expect(one.filter((value, at) => at % 4 === 3 && value > 99).length, `${icons[i]} is nearly blank`).toBeGreaterThan(40);
    // Looks only at earlier pictures, so each pair is compared once. Twins differ by less than 24
    // in every channel of every pixel; one clear difference anywhere sets them apart.
    const twin = seen.findIndex((other, k) => k < i && one.every((value, at) => Math.abs(value - other[at]!) < 24));
    // Without a twin the index is -1 and icons[-1] is undefined; otherwise the failure shows which
    // icon it resembles.
    expect(icons[twin], `${icons[i]} has a twin`).toBeUndefined();
  });
});

test.each([
  ['icon/funcicons/mail.png', 'ui2/themeTab/mail.png'], ['icon/funcicons/arena.png', 'icon/funcicons/1041.png'],
])('%s and %s show one function by one picture', (one, other) => {
  // Equal hints for both leave the name as the only difference.
  const art = (name: string) => sketchOf(name, { width: 84, height: 84 }).svg;
  expect(art(one)).toBe(art(other));
});

test('a chest that is closed is no button that closes', () => {
  expect(sketchOf('img_chest_close_png').svg).not.toBe(sketchOf('btn_close_png').svg);
});

test.each(['称号', '神器', '圣诞袜', '突破石', '强化石', '竞技币', '迷宫币'])('%s is known by its name alone', (name) => {
  expect(sketchOf(`icon/item/${name}.png`).guessed).toBe(false);
});

/**
 * "constructor" and "__proto__" are found on plain objects by inheritance, so a table lookup that
 * ignores own keys would return something that is no row.
 */
const ODD = {
  'a way out': '../../x',
  nothing: '',
  'a slash': '/',
  markup: '<script>&"\'',
  'too much': `${'very_'.repeat(400)}long`,
  'no letters': '\u0000\ud800',
  'a member of objects': 'constructor',
  'one in the kit': 'kit/__proto__',
  'one in a table': 'icon/item/constructor.png',
};

test.each(Object.entries(ODD))('a name that is %s has a picture like any other', async (_, name) => {
  const { width, height } = await paintArt(name);
  expect(width).toBeGreaterThan(40);
  expect(height).toBeGreaterThan(20);
});

test('a resource looks the same by its name and by its address', async () => {
  for (const name of ['com_camp_2_png', 'bg_denglu2_jpg', 'btn_zhaohuan_call_png']) {
    const [one, other] = [await paintArt(name), await paintArt(addressOf(name))];
    expect(Buffer.compare(one.bytes, other.bytes)).toBe(0);
  }
});

test('a sheet holds each of its pictures apart', async () => {
  const { json, picture } = await packSheet(['kit/lock', 'icon/item/30001.png', 'com_camp_2_png']);
  const whole = imageSize(picture)!;
  const places = ['kit/lock', 'icon/item/30001.png', 'com_camp_2_png'].map((name) => json.frames[name]!);
  // Twice the stage size, as packSheet draws at scale 2: 44 becomes 88. The rims are not counted.
  expect(places.map(([, , width, height]) => [width, height])).toEqual([[88, 104], [192, 192], [88, 88]]);
  for (const [x, y, width, height] of places) {
    // Strictly less, because a rim of one pixel follows each picture on the right and below.
    expect(x + width < whole.width && y + height < whole.height).toBe(true);
    // Each place overlaps itself, so exactly one hit means no other touches it.
    const overlap = places.filter(([a, b, w, h]) => a < x + width && x < a + w && b < y + height && y < b + h);
    expect(overlap).toHaveLength(1);
  }
});

test('everything named is written where the list says, and nothing outside', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'art-'));
  try {
    // paintAll drops the name with "..", so it is neither painted nor reported as unknown.
    const names = ['com_camp_2_png', 'icon/item/30001.png', 'img_hero_lv_fnt', '../evil.png', 'img_qwxyz_png'];
    // What no rule knows is told each time, kept pictures or not.
    for (let i = 0; i < 2; i++) expect(await paintAll(names, folder)).toEqual(['img_qwxyz_png']);
    const { assets } = JSON.parse(await readFile(join(folder, 'art.json'), 'utf8'));
    expect(assets.com_camp_2_png).toBe('art/com_camp_2.png');
    expect(imageSize(await readFile(join(folder, assets.com_camp_2_png)))).toEqual({ width: 88, height: 88 });
    // A piece is either a frame of the shared sheet or has an entry of its own, so both are
    // gathered before looking for gaps.
    const pieces = new Set([...assets.kit.frames, ...Object.keys(assets)]);
    expect(Object.keys(kit).filter((name) => !pieces.has(`kit/${name}`))).toEqual([]);
    expect(imageSize(await readFile(join(folder, assets['kit/rays'])))).toEqual({ width: 720, height: 720 });
    const font = JSON.parse(await readFile(join(folder, assets.img_hero_lv_fnt.url), 'utf8'));
    expect(font.letters['7']).toBeDefined();
    // Names with a slash get no entry in art.json; their file lies at the name itself.
    expect(imageSize(await readFile(join(folder, 'icon/item/30001.png')))).toEqual({ width: 192, height: 192 });
    expect(await readdir(join(folder, '..'))).not.toContain('evil.png');
  } finally {
    await rm(folder, { recursive: true });
  }
});
