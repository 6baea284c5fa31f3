/*
 * Runs the builders of tables, messages, texts, errors and animations on a tiny game in a
 * temporary folder. One group of tests compares the files they return, the other breaks one thing
 * at a time and expects a message that names the place. The builders find their sources through
 * the shared project.folder, which is therefore set before each test and put back after it.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { buildAnimations } from './animations';
import { buildMessages } from './messages';
import { project } from './sources';
import { buildTables, readTables } from './tables';
import { buildErrors, buildTexts } from './texts';

/**
 * Sound on its own, so that a test which changes one file knows where a mistake comes from.
 * Between them the files use an inherited field, optional fields, a reference to another row,
 * lists, a pair, a map, and messages with and without a question.
 */
const GAME = {
  'tables/shared.ts': 'export interface Thing { Name: string }',
  'tables/Hero.ts': `import type { Id, Int } from './kinds';
    /** Heroes; all of them. */
    export interface Hero extends Thing {
      Camp: 1 | 2; Friend?: Id<'Hero'>; Goods?: { No: Int; Cnt: number }[]; Pos?: [Int, Int];
    }`,
  'tables/Hero.json': '{\n  "1": { "Name": "Bo", "Camp": 1, "Friend": 2 },\n  "2": { "Name": "Li", "Camp": 2 }\n}',
  'messages/hero.proto': `syntax = "proto2";
package hero;
// 48: Ask -> Answer (asks)
message Ask { required int32 id = 1; repeated Part parts = 2; }
message Answer { optional int32 grade = 1; map<string, int64> sums = 2; }
// 50: -> Part
message Part { required string key = 1; }`,
  'texts/a.json': '{ "A": "一" }',
  'texts/b.json': '{ "B": "二", "LIST": ["三"] }',
};

beforeEach(() => {
  project.folder = mkdtempSync(join(tmpdir(), 'game-'));
});

afterEach(() => {
  rmSync(project.folder, { recursive: true });
  project.folder = '.';
});

function build(changes: Record<string, string> = {}) {
  // A change with the name of a file in GAME replaces that file whole; any other name adds a file.
  for (const [name, text] of Object.entries({ ...GAME, ...changes })) {
    const path = `${project.folder}/game/${name}`;
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, text);
  }
  // The builders run in this order and the first mistake ends the run, so a case shows only the
  // earliest one.
  return { ...buildTables(), ...buildMessages(), ...buildTexts(), ...buildErrors(), ...buildAnimations() };
}

test('a sound source gives the files of the client', () => {
  // Skeleton 2 stands for the actions of 1, so both get the same. The pages belong to the pictures
  // and not to the actions, so only 1 has an entry for them. An event at frame 40 of 40 is still
  // allowed; one beyond the length is a mistake.
  const files = build({ 'anim/battle/a.json': '{ "1": { "pages": 2, "attack": "40 hit1@37 e1@40" }, "2": "1" }' });
  const json = (name: string) => JSON.parse(files[`public/${name}`] as string);
  // Number 50 has nothing before its arrow, so it has no request; the mark (asks) turns into asks:
  // 1.
  expect(json('config/protoMap.json')).toEqual({
    48: { request: 'hero.Ask', response: 'hero.Answer', asks: 1 },
    50: { response: 'hero.Part' },
  });
  // The type Part is given with its package, and an optional field has no rule.
  expect(json('protobuf-bundles.json').nested.hero.nested).toEqual({
    Ask: { fields: { id: { rule: 'required', type: 'int32', id: 1 }, parts: { rule: 'repeated', type: 'hero.Part', id: 2 } } },
    Answer: { fields: { grade: { type: 'int32', id: 1 }, sums: { keyType: 'string', type: 'int64', id: 2 } } },
    Part: { fields: { key: { rule: 'required', type: 'string', id: 1 } } },
  });
  expect(json('config/i18n_cn.json')).toEqual({ A: '一', B: '二', LIST: ['三'] });
  const attack = { duration: 40, events: [{ name: 'hit1', frame: 37 }, { name: 'e1', frame: 40 }] };
  expect(json('config/dbSke.json')).toEqual({ 1: { attack }, 2: { attack } });
  expect(json('config/dbMulti.json')).toEqual({ 1: 2 });
});

test('the types of tables say what pictures their rows show', () => {
  build({
    'tables/Face.ts': "export type KeyArt = 'frame_{}_png';\nexport interface Face { Img?: Art<'{}_png' | 'icon/{}.jpg', string>; Icon: Art<'s{}_png'>[] }",
    'tables/Face.json': '{ "7": { "Img": "a|b", "Icon": [1, 2] }, "8": { "Img": "", "Icon": [] } }',
  });
  // Row 7 gives "a|b", which is split, and each part fills both patterns before the next part
  // comes. The list 1, 2 gives s1_png and s2_png, and the empty text and the empty list of row 8
  // give nothing. KeyArt is filled with the keys of the rows, after all the fields.
  expect(readTables().art).toEqual([
    'a_png', 'icon/a.jpg', 'b_png', 'icon/b.jpg', 's1_png', 's2_png', 'frame_7_png', 'frame_8_png',
  ]);
});

/**
 * The first row is sound and stands on the second line, so the row under test is on the third,
 * which the messages must name. Text that holds a line break and a further row reaches the fourth.
 */
const rows = (row: string) => ({ 'tables/Hero.json': `{\n  "1": { "Name": "Bo", "Camp": 1 },\n  "2": ${row}\n}` });
/**
 * The head takes two lines, so the given text begins on the third. The file is added beside
 * hero.proto and has a package of its own, b.
 */
const proto = (text: string) => ({ 'messages/b.proto': `syntax = "proto2";\npackage b;\n${text}` });

// Each case is a change to GAME and the one message it must lead to, without the leading "game/".
// A number used twice is reported in hero.proto although b.proto is the added file, because
// b.proto is read first and has taken it. Where no line is known, as with a missing base type, the
// message names just the file or the field.
test.each([
  [rows('{ "Name": "Li" }'), 'tables/Hero.json:3: row 2, field Camp: the field is missing'],
  [rows('{ "Name": 5, "Camp": 1 }'), 'tables/Hero.json:3: row 2, field Name: 5 is not a string'],
  [rows('{ "Name": "Li", "Camp": 3 }'), 'tables/Hero.json:3: row 2, field Camp: 3 is none of 1, 2'],
  [rows('{ "Name": "Li", "Camp": 1, "Camb": 1 }'), 'tables/Hero.json:3: row 2, field Camb: there is no such field'],
  [rows('{ "Name": "Li", "Camp": 1, "Friend": 7 }'), 'tables/Hero.json:3: row 2, field Friend: Hero has no row 7'],
  [rows('{ "Name": "Li", "Camp": 1, "Goods": [{ "No": 1.5, "Cnt": 2 }] }'), 'tables/Hero.json:3: row 2, field Goods.0.No: 1.5 is not a whole number'],
  [rows('{ "Name": "Li", "Camp": 1, "Pos": [1] }'), 'tables/Hero.json:3: row 2, field Pos: [1] is not a list of 2'],
  [rows('{ "Name": "Li", "Camp": 1 },\n  "1": {}'), 'tables/Hero.json:4: 1 is there twice'],
  [rows('{ "Name": "Li" "Camp": 1 }'), /^game\/tables\/Hero\.json:3: /],
  [{ 'tables/Hero.json': '{ "one": { "Name": "Li", "Camp": 1 } }' }, 'tables/Hero.json:1: row one: the key is not a whole number'],
  [{ 'tables/Hero.ts': 'export interface Hero { Name: strin }' }, 'tables/Hero.ts:1: strin is no type that a table can have'],
  [{ 'tables/Way.ts': 'export interface Way { To: Window }', 'tables/Way.json': '{ "1": { "To": "NoView" } }' }, 'tables/Way.json:1: row 1, field To: there is no window "NoView"'],
  [{ 'tables/Hero.ts': 'export interface Hero extends Think { Camp: Int }' }, 'tables/Hero.ts: there is no type Think'],
  [{ 'tables/Item.ts': 'export interface Item { Name: string }' }, 'tables/Item.ts: its rows in game/tables/Item.json are missing'],
  [{ 'texts/b.json': '{\n"A": "二" }' }, 'texts/b.json:2: A is in game/texts/a.json already'],
  [{ 'texts/b.json': '{ "B": 2 }' }, 'texts/b.json:1: B is not a text or a list of texts'],
  [{ 'errors/a.json': '{ "x1": "二" }' }, 'errors/a.json:1: x1 cannot be a key here'],
  [proto('// 48: -> M\nmessage M { required int32 id = 1; }'), 'messages/hero.proto:3: 48 is taken, see game/messages/b.proto:3'],
  [proto('// 49: N -> M\nmessage M { required int32 id = 1; }'), 'messages/b.proto:3: there is no message b.N'],
  [proto('// 49: M\nmessage M { required int32 id = 1; }'), 'messages/b.proto:3: a number is written as "// 48: Question -> Answer"'],
  [proto('// 49: M -> (ask)\nmessage M { required int32 id = 1; }'), 'messages/b.proto:3: a question can be marked with (asks) or (aside)'],
  [proto('message M { required Thing thing = 1; }'), 'messages/b.proto: message M, field thing: there is no type Thing'],
  [proto('message M { required int32 id = 1 }'), "messages/b.proto:3: illegal token '}', ';' expected"],
  [proto('message M { required int32 a = 1; required int32 b = 1; }'), 'messages/b.proto: duplicate id 1 in Type M'],
  [{ 'anim/ui/a.json': '{ "door": { "open": "20 bang@30" } }' }, 'anim/ui: door, open: bang comes after the end'],
])('a mistake is told in one line: %#', (changes, message) => {
  expect(() => build(changes as Record<string, string>)).toThrow(
    typeof message === 'string' ? expect.objectContaining({ name: 'Mistake', message: `game/${message}` }) : message,
  );
});
