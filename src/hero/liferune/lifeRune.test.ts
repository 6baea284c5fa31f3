/*
 * Plays the life rune windows in a simulated game, from choosing a rune to giving it up. The
 * helper chosen sets up one hero with his materials and opens the hero window; the tests then tap
 * as a player would and compare the model, the screen and the messages sent. The numbers in a
 * setup are picked close to a limit, so small changes to them can turn a result round.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { frames } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { LifeRuneModel } from './LifeRuneModel';

const [ELIXIR, CINNABAR] = [10118, 10119];
const PAGE = 2;

/** A hero who can have a rune, or has one at that level. */
async function chosen(level: number, elixir: number, cinnabar: number, diamonds = 1000, Rare = 20) {
  // Level 0 gives an empty record, a hero without a rune; any other level lets him start with rune
  // 10011.
  const game = await play({
    heroes: { list: [{ Id: 1, HeroNo: 1001, Grade: 60, Rare, LockType: 2, ShowItemRed: 1 }], lastId: 1 },
    bag: { items: [{ Id: 1, ItemNo: ELIXIR, Amount: elixir }, { Id: 2, ItemNo: CINNABAR, Amount: cinnabar }], lastId: 9 },
    role: { numbers: { Grade: 60, RealYuanBao: diamonds } },
    lifeRunes: level ? { 1: { no: 10011, level } } : {},
  });
  const { heroInfo, heroes } = HeroModel.ins();
  await game.open('HeroFrameView', PAGE, heroes, 0, heroInfo[1]);
  const tap = async (name: string) => {
    game.tap(name);
    await game.settle();
  };
  /** A button of the tip or of a question. */
  const press = async (at: number) => {
    // Buttons are found by position, so the order in showMenu counts: 0 resets, 1 exchanges, 2
    // upgrades. In a question 0 cancels and 1 confirms.
    new Seen(game.part('grpBtns').at(at)).tap();
    await game.settle();
  };
  // A command to the test server: the next message with this id is refused once, and the same tap
  // afterwards succeeds.
  const refuse = async (id: number) => {
    MainSocket.ins.sendMsg(3101, { text: `refuse ${id}` }, () => {});
    await game.settle();
  };
  return { game, tap, press, refuse, hero: heroInfo[1]!, rune: () => LifeRuneModel.ins().getSerLifeRune(1) };
}

// The second row is tapped, so rune 10012 is expected and not 10011. The first press is refused
// and must leave the hero without a rune; the second one activates it and uses up the five
// elixirs.
test('a hero chooses one of his runes, and is stronger for it', async () => {
  const { game, tap, press, refuse, hero, rune } = await chosen(0, 5, 20);
  // A copy, so that the gain can be measured even if the attributes are changed in place.
  const before = { ...hero.attr };
  expect(game.redDot('lifeRuneItem')).toBe(true);
  await tap('lifeRuneItem');
  expect(game.front).toBe('TipLifeRune');
  game.row('list', 1).tap();
  await refuse(1354);
  await press(0);
  expect(rune()).toBeUndefined();
  await press(0);
  expect([rune(), game.text('labName')]).toEqual([{ hero_id: 1, ItemNo: 50004, Streng: 1, lifeRuneNo: 10012 }, '断岳　1级']);
  const more = (key: string) => hero.attr[key]! - (before[key] ?? 0);
  expect([more('MaxHp'), more('Def'), more('RageSubHurt')]).toEqual([1600, 60, 200]);
  expect([BagModel.ins().getItemNum(ELIXIR), game.redDot('lifeRuneItem')]).toEqual([0, false]);
});

// Rank 8 is below what the hero needs, so the press brings only a message and 1354 is not sent.
test('a hero of a low rank only reads of them', async () => {
  const { game, tap, press } = await chosen(0, 5, 20, 0, 8);
  await tap('lifeRuneItem');
  await press(0);
  expect([game.sent(1354), game.told]).toEqual([[], [expect.stringContaining('品阶后可激活')]]);
});

// The 379 cinnabar are one less than levels 9 and 10 take together: the first rise goes through,
// the second needs one more.
test('one material short leads to it; the last level is celebrated and closes the window', async () => {
  const { game, tap, press, refuse, rune } = await chosen(8, 95, 379);
  await tap('lifeRuneItem');
  await press(2);
  expect([game.front, game.redDot('btnDo')]).toEqual(['LifeRuneUpGradeView', true]);
  await refuse(1349);
  await tap('btnDo');
  expect(rune()!.Streng).toBe(8);
  await tap('btnDo');
  expect([game.front, rune()!.Streng, game.text('item1'), game.redDot('btnDo')]).toEqual([
    'LifeRuneUpGradeView', 9, expect.stringMatching(/10级.*\+1500[^]*30%/), false,
  ]);
  await tap('btnDo');
  // Two requests are the refused one and the rise to 9; the third tap stopped at the missing
  // material and sent nothing.
  expect([game.front, game.sent(1349).length]).toEqual(['ItemGetWayView', 2]);
  Vclose('ItemGetWayView');
  MainSocket.ins.sendMsg(3101, { text: `give ${CINNABAR} 1` }, () => {});
  await game.settle();
  await tap('btnDo');
  // The attack goes from 1350 at level 9 to 1500 at level 10, which shows that the window kept the
  // last pair.
  expect([game.front, game.text('grpSkill'), game.text('steps')]).toEqual([
    'LifeUpSucView', expect.stringContaining('流云　10级'), expect.stringMatching(/攻击 1350 1500/),
  ]);
  Vclose('LifeUpSucView');
  expect(game.front).toBe('HeroFrameView');
});

test('after a lost line the rune and its materials are those of the server', async () => {
  const { game, tap, press, rune } = await chosen(3, 500, 500);
  await tap('lifeRuneItem');
  await press(2);
  game.tap('btnDo');
  // The line is cut just after the tap, when the request may or may not have counted. That is why
  // the level is compared with the state of the server and not with a fixed number.
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const { lifeRunes, bag } = game.world.state, { level } = lifeRunes[1]!;
  expect([rune()!.Streng, BagModel.ins().getItemNum(ELIXIR)]).toEqual([level, bag.items[0]!.Amount]);
  // The window finds its rune by the current hero, so he is set by hand before it is opened
  // directly.
  HeroModel.ins().currentHeroId = 1;
  await game.open('LifeRuneUpGradeView', rune()!, 0);
  await tap('btnDo');
  expect(rune()!.Streng).toBe(level + 1);
});

// The price at level 3 is 80. With 79 the question still comes and only confirming it brings the
// refusal, without a message to the server; with exactly 80 the exchange goes through.
test('an exchange keeps the level; without diamonds the player hears it after the question', async () => {
  const poor = await chosen(3, 0, 0, 79);
  await poor.tap('lifeRuneItem');
  await poor.press(1);
  await poor.tap('btnDo');
  expect([poor.game.front, poor.game.text('grpBody')]).toEqual(['ConfirmBuyUseMonWin1', expect.stringContaining('80对该英雄本命神通进行切换')]);
  await poor.press(1);
  expect([poor.game.sent(1350), poor.game.told]).toEqual([[], ['钻石不足，无法切换']]);

  const { game, tap, press, rune } = await chosen(3, 0, 0, 80);
  await tap('lifeRuneItem');
  await press(1);
  await tap('btnDo');
  await press(0);
  // Cancelling sends nothing and leaves the window open, so the same button can ask again.
  expect(game.sent(1350)).toEqual([]);
  await tap('btnDo');
  await press(1);
  expect([rune(), game.front, game.text('labName')]).toEqual([{ hero_id: 1, ItemNo: 50004, Streng: 3, lifeRuneNo: 10012 }, 'TipLifeRune', '断岳　3级']);
});

// The bag starts without materials, so the 30 and 120 counted at the end come from the refund
// alone. The attack falls by the 450 that the rune gave.
test('a rune is given up, and all that it took comes back', async () => {
  const { game, tap, press, hero, rune } = await chosen(3, 0, 0);
  const attack = hero.attr.Ack!;
  await tap('lifeRuneItem');
  await press(0);
  await tap('btnDo');
  await press(1);
  const back = [ELIXIR, CINNABAR].map((no) => BagModel.ins().getItemNum(no));
  expect([rune(), hero.attr.Ack! - attack, back]).toEqual([undefined, -450, [30, 120]]);
  expect(game.front).toBe('RewardView');
});

test('from every button the player comes back', async () => {
  const { game, rune } = await chosen(3, 500, 500);
  Vclose('HeroFrameView');
  // With the hero window closed, the current hero is set here for the upgrade window that the tip
  // leads to.
  HeroModel.ins().currentHeroId = 1;
  expect((await tapAll(game, 'TipLifeRune', rune()!)).length).toBeGreaterThan(3);
  expect(await tapAll(game, 'LifeItemPreInfoView', 10100)).toContain('item');
});
