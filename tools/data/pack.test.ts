/*
 * Checks the packer against the readers in `src/framework/config`: what `pack` writes must come
 * back equal, through a whole read, through a decoder that fetches single tables, and through
 * `Conf`. The last test feeds in damaged archives and accepts either other values or an error with
 * a known message.
 */
import { unzipSync, zipSync } from 'fflate';
import { expect, test } from 'vitest';
import { CfgDecoder1 } from '../../src/framework/config/CfgDecoder1';
import { Conf, fillConf } from '../../src/framework/config/Conf';
import { ValueStream } from '../../src/framework/config/ValueStream';
import { pack } from './pack';

const tables = {
  Numbers: { 0: 0, 1: 1, 7: -1, 300: 255, 301: 256, 70000: 65535, 70001: 65536, 70002: -65536, 70003: 0.1 },
  Large: [2 ** 31 - 1, 2 ** 31, -(2 ** 31), 2 ** 53, 1e300],
  Texts: { a: '', b: '青衣剑客', c: '青衣剑客', d: 'a\u0001,\n"', 12: 'mixed keys' },
  Others: [true, false, null, undefined, [], {}, [[1], { x: [] }]],
  One: 5,
  Name: 'Texts',
};

function unpack(archive: Uint8Array) {
  const { values } = ValueStream.unpack(archive, ['p']);
  values.read(Infinity);
  return values.root;
}

test('what is packed comes out again, whole or table by table', async () => {
  const archive = pack(tables);
  expect(unpack(archive)).toStrictEqual(tables);
  const decoder = new CfgDecoder1();
  await decoder.unzip(archive, () => {});
  // The order differs from that of packing, so each table must be found by its place.
  for (const name of ['Others', 'Name', 'Texts', 'Numbers'] as const) {
    expect(decoder.getConf(name)).toStrictEqual(tables[name]);
  }
});

test('Conf has the tables of a file by name', async () => {
  await fillConf(pack({ HeroData: { 7: { Name: 'Bo' } } }));
  expect(Object.keys(Conf)).toEqual(['HeroData']);
  expect(Conf.HeroData[7]?.Name).toBe('Bo');
  expect(Conf.HeroData).toBe(Conf.HeroData);
});

test('more texts than two bytes can count', () => {
  // Gives 70000 texts, each twice. That is more than the 65280 that can be shared, so the other
  // 4720 are written out at both places.
  const many = Array.from({ length: 140000 }, (_, i) => `text ${i >> 1}`);
  expect((unpack(pack({ many })).many as string[]).join()).toBe(many.join());
});

test('a damaged file is an error or other values, soon, and touches nothing else', () => {
  const archive = pack(tables), files = unzipSync(archive);
  let seed = 1;
  // The same seed gives the same damage on every run, so a failure can be repeated.
  const random = (n: number) => (seed = (seed * 48271) % 2147483647) % n;
  let errors = 0;
  function tryIt(damaged: Uint8Array) {
    try {
      unpack(damaged);
    } catch (error) {
      errors++;
      expect((error as Error).message).toMatch(/^The packed tables |not valid for encoding/);
    }
  }
  // An archive cut short anywhere must be an error, hence as many errors as there are sizes.
  for (let size = 0; size < archive.length; size++) tryIt(archive.slice(0, size));
  expect(errors).toBe(archive.length);
  for (let i = 0; i < 5000; i++) {
    // Every third round also cuts the data short.
    const data = files['1']!.slice(0, i % 3 ? undefined : random(files['1']!.length));
    for (let n = random(8) + 1; n > 0; n--) data[random(data.length)] = random(256);
    // Zipped anew, so that the damage reaches the table reader instead of failing as a broken
    // archive.
    tryIt(zipSync({ 0: files['0']!, 1: data }, { level: 0 }));
  }
  expect(Object.keys(Object.prototype)).toEqual([]);
});
