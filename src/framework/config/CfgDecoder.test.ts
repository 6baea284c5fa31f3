/*
 * Writes small tables by hand as hex bytes and checks what the decoders make of them. `archive`
 * zips texts and bytes, `decode` runs them through `CfgDecoder` and drives a frame by hand, and
 * `outcome` turns tables or a complaint into a string, so that damaged files can be compared with
 * whole ones. `CfgDecoder1` is tested apart, as it reads single tables by an index.
 */
import { strToU8, zipSync } from 'fflate';
import { expect, test, vi } from 'vitest';
import { frames, Random, trouble } from '../../engine';
import { CfgDecoder } from './CfgDecoder';
import { CfgDecoder1 } from './CfgDecoder1';

const bytes = (hex: string) => Uint8Array.from(hex.split(' '), (byte) => parseInt(byte, 16));

/**
 * Entry 0 holds the texts, whose last character parts them; entry 1 begins with two bytes for the
 * number of the first counted text.
 */
function archive(texts: string, hex: string, more: Record<string, string> = {}) {
  const files = Object.fromEntries(Object.entries(more).map(([name, text]) => [name, strToU8(text)]));
  return zipSync({ 0: strToU8(texts), 1: bytes(hex), ...files });
}

/** Unpacks over frames, and answers the tables and how many frames that took. */
async function decode(file: Uint8Array, sliceSize?: number) {
  let tables: Record<string, any> | undefined;
  await new CfgDecoder().decode(file, (root) => (tables = root), sliceSize);
  // Unpacking waits for a frame, so nothing is handed over yet. Small slices still end in one
  // frame, since the decoder goes on until its 100 ms are spent.
  expect(tables).toBeUndefined();
  frames.frame(16);
  return tables!;
}

test.each([undefined, 1, 2, 3])('a hero with a name, in slices of %s', async (sliceSize) => {
  // 81 opens a numbered table and 80 a row; 41 takes text 0, Bo, and FF names it with text 1. Two
  // 00 close row and table, then FF names the table with text 2, Hero.
  const file = archive('Bo,Name,Hero,', '00 00 81 80 41 FF 00 00 FF 00');
  expect(await decode(file, sliceSize)).toEqual({ Hero: { 1: { Name: 'Bo' } } });
});

// Each value is the only entry of the root, under the name "x" (text 0); the texts counted in order begin at 1.
test.each([
  ['10', false],
  ['11', true],
  ['12', 0],
  ['13', ''],
  ['14', null],
  ['15', undefined],
  ['1F', undefined],
  ['16', NaN],
  ['21 05', -5],
  ['22 01 00', -256],
  ['31 FF', 255],
  ['32 FF FF', 65535],
  ['34 7F FF FF FF', 2147483647],
  ['34 80 00 00 00', -2147483648],
  ['38 3F F8 00 00 00 00 00 00', 1.5],
  ['28 3F F8 00 00 00 00 00 00', -1.5],
  ['41', 'a'],
  ['82 41 40 00 02 41 00', ['a', 'b', 'b']], // a text named by its place does not move the counter
  ['82 00', []],
  ['80 00', {}],
  ['82 11 82 12 00 10 00', [true, [0], false]],
  ['81 61 04 11 51 02 10 00', { 4: false, 5: true }],
  ['81 11 62 01 00 10 00', { 1: true, 258: false }],
  ['80 11 FF 10 FF 00', { a: true, b: false }],
  ['90 11 FF 00', { a: true }], // an unknown tag opens a record
])('%s', async (hex, value) => {
  // After the value, 00 00 names it x and the next 00 ends the root; the FF FF behind that must
  // stay unread.
  const file = archive('x,a,b,', `00 01 ${hex} 00 00 00 FF FF`);
  const slow = await decode(file, 1);
  expect(await decode(file)).toStrictEqual({ x: value });
  expect(slow).toStrictEqual({ x: value });
});

test('parts are joined in the order of their numbers, then of the archive', async () => {
  // Whole numbers come first among an object's keys, rising: 2, 9, 10, z. The number after tag 32
  // thus lies across two parts, 01 and 00, which makes 256.
  const file = zipSync({ 0: strToU8('x,'), z: bytes('00 00'), 10: bytes('00 00'), 9: bytes('32 01'), 2: bytes('00 00') });
  expect(await decode(file)).toEqual({ x: 256 });
});

test('single tables are unpacked once, when they are asked for', async () => {
  const file = archive('1;2;A;B;', '00 00 82 41 00 FF 82 41 00 FF 00', { p: '{"A":[0,2,6],"B":[2,6,10]}' });
  // Bytes 2 to 5 hold a list named A, so B, which points there too, finds no entry of its name. C
  // ends beyond the 11 bytes, and D is no place at all.
  const wrong = archive('1;A;2;B;', '00 00 82 41 00 FF 82 41 00 FF 00', { p: '{"A":[0,2,6],"B":[0,2,6],"C":[0,2,99],"D":5}' });
  const decoder = new CfgDecoder1();
  await decoder.unzip(wrong, (index) => expect(Object.keys(index)).toEqual(['A', 'B', 'C', 'D']));
  expect(decoder.getConf('A')).toEqual(['1']);
  expect(decoder.getConf('A')).toBe(decoder.getConf('A'));
  for (const name of ['B', 'C', 'D']) expect(decoder.getConf(name)).toBeUndefined();
  expect(() => decoder.getConf('E')).toThrow('There is no table E');
  expect(() => decoder.getConf('toString')).toThrow('There is no table');
  await decoder.unzip(file, () => {});
});

test('a name that means something to the language is only a name', async () => {
  const tables = await decode(archive('__proto__,', '00 00 80 11 00 00 00 00 00 00'));
  // A plain assignment would set the prototype and leave no key behind.
  expect(Object.keys(tables)).toEqual(['__proto__']);
  expect(({} as any).__proto__.constructor).toBe(Object);
  expect(Object.getPrototypeOf(tables)).toBe(Object.prototype);
});

/** What became of a file: its tables, or what is wrong with it. */
async function outcome(file: Uint8Array) {
  let told = '';
  const report = vi.spyOn(trouble, 'report').mockImplementation((error) => void (told = (error as Error).message));
  try {
    let tables: unknown;
    await new CfgDecoder().decode(file, (root) => (tables = root));
    frames.frame(16);
    return told || JSON.stringify(tables);
  } catch (error) {
    return (error as Error).message;
  } finally {
    report.mockRestore();
  }
}
const COMPLAINT = /^The packed tables (cannot be opened|hold no data|lack|are)/;

test('a file that was cut off or changed says so', async () => {
  const whole = archive('Bo,Name,Hero,', '00 00 81 80 41 FF 00 00 FF 00');
  const right = await outcome(whole);
  expect(right).toBe('{"Hero":{"1":{"Name":"Bo"}}}');
  for (let at = 0; at < whole.length; at++) {
    expect(await outcome(whole.slice(0, at))).toMatch(COMPLAINT);
    const changed = await outcome(whole.with(at, whole[at]! ^ 1));
    // A date is no harm.
    if (changed !== right) expect(changed).toMatch(COMPLAINT);
  }
});

test('tables of random bytes stop nothing', async () => {
  const random = new Random(3);
  const pick = () => (random.whole(0, 1) ? random.whole(0, 255) : random.pick([0, 0x11, 0x31, 0x41, 0x80, 0x81, 0x82, 0xff])!);
  const seen = new Set<boolean>();
  for (let i = 0; i < 10000; i++) {
    const data = Uint8Array.from({ length: random.whole(0, 40) }, pick);
    // Stored with a matching checksum, the random bytes get past `openArchive` and reach the
    // reader itself.
    const result = await outcome(zipSync({ 0: strToU8('a,b,c,'), 1: data }, { level: 0 }));
    seen.add(COMPLAINT.test(result));
    expect(result).toMatch(/^(The packed tables |\{)/);
  }
  // Both complaints and tables must have come up.
  expect(seen.size).toBe(2);
});
