/*
 * Runs the music game on a bare stage with a made-up configuration, and drives it frame by frame.
 * `begin` writes the configuration, starts the core and runs one frame, which already brings the
 * first group. After that a test moves time with `run` or `pass`, taps by raising events or by
 * real touches, and reads the notes from `area` and the callbacks from `scores` and `bombs`.
 * Engine and singletons are reset before each test, so no core outlives its test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { frames, Group, resetEngine, stage, touches, trouble } from '../../engine';
import { DBFactory } from '../../framework/anim/DBFactory';
import { Conf } from '../../framework/config/Conf';
import { dropAll } from '../../framework/event/Singleton';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { MusicGameCore } from './MusicGameCore';
import { type MusicGameNote, NoteType } from './MusicGameNote';

const FRAME = 1000 / 60;
const { PLUS, MINUS, BOMB, DOUBLE } = NoteType;
/**
 * A rate is met when a draw from 0 to 100 is not above it. So -1 can't be met and 100 always is,
 * while 0 would still be met by a draw of 0.
 */
const [NEVER, ALWAYS] = [-1, 100];

let area: Group;
let scores: [score: number, isDouble: boolean][];
let bombs: number;
/** Missing animations end at once; these never do. */
let build: typeof DBFactory.build;

beforeEach(() => {
  resetEngine();
  dropAll();
  // There is no art here.
  trouble.report = () => {};
  // Keeps the real `build`, which `afterEach` puts back; one test replaces it once more.
  ({ build } = DBFactory);
  DBFactory.build = async () => null;
  vi.spyOn(SoundMgr.prototype, 'playSoundById').mockImplementation(() => {});
  area = stage.add(Object.assign(new Group(), { width: 720, height: 1000 }));
  scores = [];
  bombs = 0;
});
afterEach(() => {
  DBFactory.build = build;
});

/**
 * Fixed ranges make the sums certain: a good note is worth 3 and a bad one 2, shared out by equal
 * weights.
 */
const group = (size: number, more: object = {}) => ({
  RandomCnt: [size, size], AddScope: [3, 3], ReduceScope: [2, 2], BombRate: NEVER, DoubleRate: NEVER, AddWeight: 1, ReduceWeight: 1,
  ...more,
});

/** Begins a round of these groups. Good notes fall 7 pixels a frame, others 5. */
function begin(groups: object[], more: object = {}): MusicGameCore {
  const LinkActBubbleTapPlay = { 1: { GameTime: 30, GroupCd: 500, BombCnt: 9, DoubleCnt: 9, Bubble: 1, GroupNo: groups, ...more } };
  // Only good notes have a row here, giving speed 7 for a score of 3. The other kinds find none
  // and fall back to 5.
  Object.assign(Conf, { LinkActBubbleTapPlay, LinkActBubbleTapBubble: { 1: { 1: { Speed: [[3, 7]], Color: [[3, 4]] } } } });
  const core = MusicGameCore.ins();
  core.init(1, area, (...told) => scores.push(told), () => bombs++);
  core.start();
  run(1);
  return core;
}

/**
 * Runs frames without a break, so promises don't settle in between. Where an animation has to be
 * built and end, use `pass`, which lets them settle after each frame.
 */
function run(count: number) {
  for (let i = 0; i < count; i++) frames.frame(FRAME);
}
const pass = async (ms: number) => {
  for (let passed = 0; passed < ms; passed += FRAME) {
    run(1);
    await new Promise(setImmediate);
  }
};
const notes = () => Array.from({ length: area.count }, (_, i) => area.at(i) as MusicGameNote);
const typed = (type: number) => notes().find((note) => note.getType() === type)!;
const types = () => notes().map((note) => note.getType()).sort();

// With five notes and both rates met, three remain after bomb and double: half of 3, rounded up,
// gives two good ones and one bad. Types are sorted by number, hence the order good, bad, bomb,
// double.
test.each([
  ['one alone is a good one, whatever the rates say', group(1, { BombRate: ALWAYS, DoubleRate: ALWAYS }), [PLUS]],
  ['one bomb and one that doubles at most', group(5, { BombRate: ALWAYS, DoubleRate: ALWAYS }), [PLUS, PLUS, MINUS, BOMB, DOUBLE]],
  ['two of them leave no room for others', group(2, { BombRate: ALWAYS, DoubleRate: ALWAYS }), [BOMB, DOUBLE]],
  ['an odd one is good', group(3), [PLUS, PLUS, MINUS]],
  ['even ones are shared out', group(4), [PLUS, PLUS, MINUS, MINUS]],
])('a group: %s', (_, one, wanted) => {
  begin([one]);
  expect(types()).toEqual(wanted);
  expect(new Set(notes().map(({ atColumn }) => atColumn)).size).toBe(wanted.length);
});

test('a round has only so many bombs, and when the groups are over it goes on', () => {
  // The first two groups bring a bomb and a good note each. The third finds both bombs spent and
  // brings one good and one bad. A fourth call finds no group and reports it, once, though the
  // frames go on.
  const told = vi.spyOn(console, 'error').mockImplementation(() => {}), full = group(2, { BombRate: ALWAYS });
  begin([full, full, full], { BombCnt: 2, GroupCd: 100 });
  run(60);
  expect(types()).toEqual([PLUS, PLUS, PLUS, MINUS, BOMB, BOMB]);
  expect(told.mock.calls).toEqual([['config is null !!!']]);
});

test('a full field takes new notes where the last ones have fallen furthest', () => {
  begin([group(5), group(2)]);
  // 31 frames are just over the 500 ms between groups. Even the note at 900 gets no further than
  // 900 + 31 * 7 = 1117 by then, short of 1132 where notes leave, so the first five are still
  // there and `slice(5)` gives the new ones.
  notes().forEach((note, i) => Object.assign(note, { atColumn: i, y: [300, 900, 200, 800, 100][i] }));
  run(31);
  expect(notes().slice(5).map(({ atColumn }) => atColumn).sort()).toEqual([1, 3]);
});

test('each note counts once, wherever it is; the score never falls below nothing', async () => {
  const core = begin([group(5, { DoubleRate: ALWAYS })], { GroupCd: 1e6 });
  const [plus, minus, double] = [PLUS, MINUS, DOUBLE].map(typed) as [MusicGameNote, MusicGameNote, MusicGameNote];
  // 0 - 2 stays at 0, then 0 + 3 = 3, then doubled to 6. The second tap on the double finds it no
  // longer moving and is ignored.
  for (const note of [minus, plus, double, double]) note.raise('tap');
  expect([scores, core.score]).toEqual([[[0, false], [3, false], [6, true]], 6]);
  await pass(300);
  expect(area.count).toBe(2);
  // Those that fall out cost nothing, and come back as others.
  run(300);
  expect([area.count, core.score]).toEqual([0, 6]);
});

test('a note moves on under the finger, and counts; one that has left and come back as another does not', () => {
  begin([group(1), group(1)], { GroupCd: 3000 });
  run(20);
  // A note's `y` is its lower edge, so 60 above it is well inside.
  const [note] = notes(), hold = () => touches.down(1, note!.x, note!.y - 60);
  hold();
  run(40);
  // By now the note has fallen 40 * 7 = 280 pixels from under the finger, so the touch ends
  // outside it and must still count.
  touches.up(1, note!.x, note!.y - 400);
  expect(scores).toEqual([[3, false]]);
  run(125);
  const [next] = notes();
  // From 990 the note passes 1132 well within the 30 frames, so it leaves the field while held.
  // Letting go afterwards must change nothing.
  Object.assign(next!, { y: 990 });
  touches.down(1, next!.x, next!.y - 60);
  run(30);
  expect(area.count).toBe(0);
  touches.up(1, 5, 5);
  expect(scores.length).toBe(1);
});

test('two fingers hit two notes', () => {
  begin([group(4)], { GroupCd: 1e6 });
  // New notes start wholly above the field; 30 frames bring them down to where a finger can reach
  // them.
  run(30);
  const [a, b] = notes().filter((note) => note.getType() === PLUS);
  touches.down(1, a!.x, a!.y - 60);
  touches.down(2, b!.x, b!.y - 60);
  touches.up(1, a!.x, a!.y - 60);
  touches.up(2, b!.x, b!.y - 60);
  expect(scores.at(-1)).toEqual([6, false]);
});

test('a bomb takes all that still fall along, and ends the round after the last; nothing counts any more', async () => {
  const core = begin([group(5, { BombRate: ALWAYS })]);
  typed(PLUS).raise('tap');
  typed(BOMB).raise('tap');
  typed(MINUS).raise('tap');
  expect([core.pause, scores]).toEqual([true, [[3, false]]]);
  // One good note was tapped before, which leaves four to blow up, at 0, 60, 120 and 180 ms. After
  // 150 ms three are gone; the fourth and the rising score of the tapped one make two.
  await pass(150);
  expect([bombs, area.count]).toEqual([0, 2]);
  await pass(300);
  expect([bombs, area.count]).toEqual([1, 0]);
  core.over();
  core.start();
  run(1);
  expect([core.score, types().length]).toEqual([0, 5]);
});

test('a bomb ends the round even if its show never does', async () => {
  // The blast never reports its end here, so the core's limit of 4000 ms has to end the round.
  DBFactory.build = () => new Promise(() => {});
  begin([group(3, { BombRate: ALWAYS })]);
  typed(BOMB).raise('tap');
  await pass(3900);
  expect(bombs).toBe(0);
  await pass(200);
  expect(bombs).toBe(1);
});

test('a pause holds the notes; after the end there is another core, and none of the old one runs', () => {
  const core = begin([group(2)]);
  run(10);
  core.pause = true;
  const places = notes().map(({ y }) => y);
  run(100);
  typed(PLUS).raise('tap');
  expect([notes().map(({ y }) => y), scores]).toEqual([places, []]);
  core.exit();
  run(60);
  expect([area.count, MusicGameCore.ins() === core]).toEqual([0, false]);
});
