/*
 * Plays the hero window against a simulated world and checks what the player sees, what is sent
 * and what the world holds afterwards. Each test starts its own game from a small state built by
 * the helpers below, opens a window, presses parts and then lets time pass, because answers and
 * redraws come later than the tap. Message 48 carries the raising of levels, so its list of
 * `upgrade` values tells how a press or a hold was split into requests.
 */
import { expect, test } from 'vitest';
import { give } from '../../../sandbox/bag/bag';
import { type Game, play } from '../../../tests/kit/play';
import { BagModel } from '../../bag/BagModel';
import { touches } from '../../engine';
import { theLine } from '../../framework/net/line';
import { BREAK_STONE } from '../../records/itemKinds';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';

/**
 * Cash first, HeroExp second, the same order in which currencyGroup writes its two prices.
 */
const money = () => [RoleAttr.Cash, RoleAttr.HeroExp].map((id) => RoleModel.ins().getAttrValue(id));
const rich = { role: { numbers: { Cash: 1e6, HeroExp: 1e6 } } };
/**
 * LockType 2 means not locked; the lock test below sees it turn to 1.
 */
const hero = (Id: number, HeroNo: number, Grade: number) => ({ Id, HeroNo, Grade, Rare: 6, LockType: 2, ShowItemRed: 1 });
/**
 * Ids count from 1 and hero numbers from 1001, so company(26, 4) gives hero 1 at level 26 and hero
 * 2 at level 4.
 */
const company = (...grades: number[]) => ({ heroes: { list: grades.map((grade, i) => hero(i + 1, 1001 + i, grade)), lastId: 9 } });

/** Holds a finger on a part for so long. */
async function hold(game: Game, name: string, ms: number) {
  // The touch goes down in the middle of the part, turned into stage coordinates, and stays there
  // while game time runs. This is how a repeating button is driven, where a tap would give a
  // single press.
  const part = game.part(name);
  const { x, y } = part.toStage(part.width / 2, part.height / 2);
  touches.down(0, x, y);
  await game.pass(ms);
  touches.up(0, x, y);
  await game.settle();
}

// The new player has 1000 Cash and 800 HeroExp. Five levels cost 750 and 600, which leaves 250 and
// 200 at level 6. The next step asks for 300 and 240, so the second press opens ItemGetWayView and
// the single request of the first press remains the only one sent.
test('one press spends what is shown and raises level and power; then the way to more money opens', async () => {
  const game = await play({});
  await game.open('HeroFrameView');
  const [first] = HeroModel.ins().heroes;
  const before = first!.Score;
  expect([game.text('gradeBtn'), game.text('currencyGroup')]).toEqual(['升5级', '1000/750 800/600']);
  game.tap('gradeBtn');
  await game.pass(1000);
  expect([money(), game.text('labGrade'), game.text('currencyGroup')]).toEqual([[250, 200], '6', '250/300 200/240']);
  expect([first!.Score > before, game.part('rollScore').text]).toEqual([true, `${first!.Score}`]);
  game.tap('gradeBtn');
  await game.settle();
  expect([game.front, game.sent(48)]).toEqual(['ItemGetWayView', [{ id: 1, upgrade: 5 }]]);
});

// From level 1 the requests add 5, 5, 5 and 4, which makes 20: the last one is cut short so that
// it ends exactly at the break. Without stones the hold then ends in ItemGetWayView.
test('a held button goes on, one request at a time, until the hero must break through', async () => {
  const game = await play({ ...rich, ...company(1) });
  await game.open('HeroFrameView');
  await hold(game, 'gradeBtn', 2000);
  expect([HeroModel.ins().heroes[0]!.Grade, game.front]).toEqual([20, 'ItemGetWayView']);
  expect(game.sent(48).map(({ upgrade }) => upgrade)).toEqual([5, 5, 5, 4]);
});

test('a break shows what it costs and brings, takes the stones, and is celebrated', async () => {
  const game = await play({ ...rich, ...company(20) });
  // Eight stones against a price of six: the label reads 8/6 before, and two are left after the
  // break.
  game.world.world.change(() => give(game.world.player, BREAK_STONE, 8));
  await game.open('HeroFrameView');
  expect([game.text('gradeBtn'), game.text('currencyGroup')]).toEqual(['突 破', expect.stringMatching(/ 8\/6$/)]);
  game.tap('gradeBtn');
  await game.settle();
  const [first] = HeroModel.ins().heroes;
  // The power is copied now because `first` is a live record whose Score changes with the break;
  // the promised line must name both the old and the new value.
  const power = first!.Score;
  // The empty list proves that the press on gradeBtn merely opens the question; nothing is sent
  // before okBtn.
  expect([game.front, game.text('lab_CurGrade'), game.text('lblMaxGrade'), game.sent(48)]).toEqual(['HeroBreakGradePopView', '20', '40', []]);
  const shown = game.row('attList', 0).text();
  game.tap('okBtn');
  await game.pass(1000);
  expect([game.front, first!.Grade, BagModel.ins().getItemNum(BREAK_STONE)]).toEqual(['HeroBreGraSucPopView', 21, 2]);
  expect(shown).toBe(`战力 ${power} ${first!.Score}`);
  expect(game.text('labSkill')).toBe('剑心');
  await hold(game, 'imgTipsClose', 50);
  expect(game.front).toBe('HeroFrameView');
});

test.each([
  ['the best hero of a camp shows his place in its ranking', 1, 20, '1'],
  ['no other one of the player does', 2, 20, false],
  ['nor one whose camp has no ranking', 3, 20, false],
  ['nor anybody before the hall of rankings is open', 1, 19, false],
])('%s', async (_, id, Grade, place) => {
  // Heroes 1 and 2 share the number 1001 but differ in strength, and hero 3 has another number.
  // The place is thus seen to hang on the single hero and on his camp, while role Grade 20 against
  // 19 marks the edge at which rankings open.
  const list = [{ ...hero(1, 1001, 300), Rare: 15 }, hero(2, 1001, 1), hero(3, 1026, 1)];
  const game = await play({ role: { numbers: { Grade } }, heroes: { list, lastId: 3 } });
  await game.open('HeroFrameView', 0, undefined, undefined, HeroModel.ins().heroInfo[id]);
  // Gives false when the badge is hidden and its text when it is shown, so one expected value
  // covers both.
  expect(game.shows('gpRank') && game.text('labRank')).toBe(place);
});

test('the answer for a hero whom the player has left changes nothing that is shown', async () => {
  const game = await play({ ...rich, ...company(1, 3) });
  await game.open('HeroFrameView');
  // No time passes between the two taps, so the answer for hero 1 arrives when hero 2 is already
  // on the page. Hero 1 must rise to 6 in the model while the label keeps the 3 of hero 2.
  game.tap('gradeBtn');
  game.tap('rightBtn');
  await game.settle();
  expect([game.text('rareItem'), game.text('labGrade'), HeroModel.ins().heroes[0]!.Grade]).toEqual(['凌波仙子 传说 · 水 · 法师', '3', 6]);
  game.tap('gradeBtn');
  await game.settle();
  expect([game.sent(48).map(({ id }) => id), game.text('labGrade')]).toEqual([[1, 2], '8']);
});

test('after a refusal a held button works again', async () => {
  const game = await play({ ...rich, ...company(1) });
  await game.open('HeroFrameView');
  // The cash is taken in the world's state, so the refusal comes as an answer to a request. The
  // hold afterwards shows that the button is not left waiting for that request.
  game.world.world.change(() => (game.world.state.role.numbers.Cash = 0));
  game.tap('gradeBtn');
  await game.settle();
  expect(game.told).toEqual(['货币不足']);
  game.world.world.change(() => (game.world.state.role.numbers.Cash = 1e6));
  await hold(game, 'gradeBtn', 700);
  expect(HeroModel.ins().heroes[0]!.Grade).toBeGreaterThan(1);
});

test('a refusal ends the hold, with the server\'s words once', async () => {
  const game = await play({ ...rich, ...company(1) });
  await game.open('HeroFrameView');
  // Message 3101 tells the sandbox to refuse request 48. The same two seconds of holding send four
  // requests in the test above; here one must be the end of it.
  theLine().send(3101, { text: 'refuse 48' }, () => {});
  await game.settle();
  await hold(game, 'gradeBtn', 2000);
  expect([game.sent(48).length, game.told.length, HeroModel.ins().heroes[0]!.Grade]).toEqual([1, 1, 1]);
});

// Level 38 offers 2 levels because the break at 40 is next. Level 30 waits for three heroes of
// level 20, and level 140 is the cap for a hero of Rare 6, so the button leads to the raising of
// his rank instead.
test('what a press does is written on the button, and why it does nothing below', async () => {
  const cases: [grade: number, rare: number, button: string, reason: string][] = [
    [38, 6, '升2级', ''], [41, 6, '升 级', ''], [30, 6, '升5级', '拥有3个20级的英雄后，可提升等级'],
    [140, 6, '前往升阶', '升阶英雄提升等级上限'],
  ];
  for (const [grade, rare, button, reason] of cases) {
    const game = await play({ ...rich, heroes: { list: [{ ...hero(1, 1001, grade), Rare: rare }], lastId: 1 } });
    await game.open('HeroFrameView');
    // Price and reason exclude each other: an empty reason stands for a visible currencyGroup.
    expect([game.text('gradeBtn'), game.shows('currencyGroup') ? '' : game.text('desLab')]).toEqual([button, reason]);
  }
});

// A press would bring five levels, but 26 + 5 passes the waiting level of 30, so the button offers
// 4. At 30 the reason takes the place of the price, and no message is shown.
test('one press brings a hero up to the level where he waits for the others, and not in vain beyond it', async () => {
  const game = await play({ ...rich, ...company(26, 4) });
  await game.open('HeroFrameView');
  expect(game.text('gradeBtn')).toBe('升4级');
  game.tap('gradeBtn');
  await game.pass(1000);
  expect([game.text('labGrade'), game.text('desLab'), game.shows('btn_onekey'), game.told]).toEqual([
    '30', '拥有3个20级的英雄后，可提升等级', false, [],
  ]);
});

// A single hero of level 33 is past 30 already, though there are not three heroes of level 20. He
// still gets his full five levels, up to 38.
test('who has passed that level goes on rising when the others have left', async () => {
  const game = await play({ ...rich, ...company(33) });
  await game.open('HeroFrameView');
  game.tap('gradeBtn');
  await game.settle();
  expect([game.text('labGrade'), game.told]).toEqual(['38', []]);
});

test('a lock holds; pages that are closed say so and leave the page as it was', async () => {
  const game = await play(company(1));
  const view = await game.open('HeroFrameView');
  game.tap('lockCheckBtn');
  await game.settle();
  expect([game.told, game.world.state.heroes.list[0]!.LockType]).toEqual([['成功锁定英雄'], 1]);
  // Each tap brings one message, and the window puts the tab back a frame later, hence the wait
  // within the loop. With the message about the lock that makes four.
  for (const index of [2, 3, 4]) {
    game.row('listTab', index).tap();
    await game.settle();
  }
  expect([game.told.length, game.told[1], view.ui.listTab.selectedIndex]).toEqual([4, '英雄20级开启', 0]);
  game.tap('goBackBtn');
  await game.settle();
  expect([game.front === 'HeroFrameView', game.sent(717)[0]]).toEqual([false, { Id: 1 }]);
  // Opening the window straight on tab 3 does not ask whether the page may be used, so the tab
  // stays and the count of messages is still four.
  const { ui: { listTab } } = await game.open('HeroFrameView', 3);
  expect([listTab.selectedIndex, game.told.length]).toEqual([3, 4]);
});

test('who has risen while the player was asked rises no further than was said', async () => {
  const game = await play({ ...rich, ...company(1) });
  await game.open('HeroUpGradePopView', HeroModel.ins().heroes[0]!, 9);
  // The question was put for 1 + 9 = 10. He rises by 7 to level 8 while it is open, so the
  // confirmation may add 2 more and not another 9.
  HeroCtrl.ins().sendHeroUpStageMsg(1, 7);
  await game.settle();
  game.tap('okBtn');
  await game.settle();
  expect(HeroModel.ins().heroes[0]!.Grade).toBe(10);
});

test('many levels at one press cost all that lies between, breaks too, and no break is celebrated', async () => {
  // The three heroes of level 25 meet the demand for three of level 20, so the two at level 1 are
  // not held back by it.
  const game = await play({ ...rich, heroes: { list: [1, 1, 25, 25, 25].map((grade, i) => hero(i + 1, 1001 + i, grade)), lastId: 5 } });
  game.world.world.change(() => give(game.world.player, BREAK_STONE, 6));
  await game.open('HeroFrameView');
  game.tap('gradeBtn');
  await game.pass(600);
  expect(game.text('btn_onekey')).toBe('升20级');
  // From 6, eighteen levels lead to 24 and cross the break at 20. Its six stones are therefore
  // part of the price, and the whole way goes out as one request.
  await game.open('HeroUpGradePopView', HeroModel.ins().heroes[0]!, 18);
  expect([game.text('lab_CurGrade'), game.text('lblMaxGrade'), game.text('currencyGroup'), game.row('skillList', 0).text()]).toEqual(['6', '24', expect.stringMatching(/ 6\/6$/), '+1 剑心']);
  game.tap('okBtn');
  await game.pass(1000);
  expect([game.front, game.text('labGrade'), game.sent(48).at(-1)]).toEqual(['HeroFrameView', '24', { id: 1, upgrade: 18 }]);
});
