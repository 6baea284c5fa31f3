/*
 * Drives HeroCtrl and BagCtrl against a sandbox server and checks what arrives in the models. A
 * test starts a game with play, sends a request, lets the game settle and then compares; reading
 * earlier would miss the answer. The last two tests put prepared replies in place of send, as the
 * sandbox does not know those requests.
 */
import { expect, test, vi } from 'vitest';
import { give } from '../../sandbox/bag/bag';
import { play } from '../../tests/kit/play';
import { BagCtrl } from '../bag/BagCtrl';
import { BagModel } from '../bag/BagModel';
import { frames } from '../engine';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { BagItemInfo } from '../records/BagItemInfo';
import { HeroCtrl } from './HeroCtrl';
import { HeroModel } from './HeroModel';
import { WarForceFormulaUtils } from './WarForceFormulaUtils';

/**
 * Cash comes first and HeroExp second in every pair below.
 */
const money = () => [RoleAttr.Cash, RoleAttr.HeroExp].map((id) => RoleModel.ins().getAttrValue(id));
const power = () => RoleModel.ins().getAttrValue(RoleAttr.CamAttackScore);

test('a level costs what the table says, and the hero, his power and that of the player follow', async () => {
  const game = await play({});
  const heroes = HeroModel.ins();
  const [hero] = heroes.heroes;
  // The numbers are copied out now because the hero object itself is updated in place by the
  // answer.
  const before = [hero!.Score, power()] as const;
  expect([money(), hero!.Grade, heroes.currentScore]).toEqual([[1000, 800], 1, power()]);
  let onAnswer: unknown;
  // Reads money and grade inside the event, which proves that the cost and the new level are both
  // in the models by the time listeners hear of it.
  heroes.onEv('HERO_GRADE_CHANGE', (id: number) => (onAnswer = [id, money(), hero!.Grade]), {});
  HeroCtrl.ins().sendHeroUpStageMsg(hero!.Id);
  await game.settle();
  // The first level takes 50 of 1000 Cash and 40 of 800 HeroExp.
  expect(onAnswer).toEqual([hero!.Id, [950, 760], 2]);
  expect(power() - before[1]).toBe(hero!.Score - before[0]);
  expect(hero!.Score).toBeGreaterThan(before[0]);
  expect(WarForceFormulaUtils.heroFightCount1(hero!)).toBe(hero!.Score);
  // Until the money is gone: then nothing is taken, and the player reads why.
  for (let i = 0; i < 6; i++) {
    // Six tries start at grade 2: four succeed and lead to grade 6, the last two are refused,
    // hence the message twice and money that stays at 250 and 200.
    HeroCtrl.ins().sendHeroUpStageMsg(hero!.Id);
    await game.settle();
  }
  expect([hero!.Grade, money(), game.told]).toEqual([6, [250, 200], ['货币不足', '货币不足']]);
});

test('behind a break the stones are gone and its window comes, but not for a quiet one', async () => {
  const game = await play({ role: { numbers: { Cash: 1e6, HeroExp: 1e6 } } });
  const [first, second] = HeroModel.ins().heroes;
  // Twelve stones pay for two breaks of six: 6 are left after the first hero and 0 after the
  // second.
  game.world.world.change(() => give(game.world.player, 100005, 12));
  // Twenty levels from grade 1 lead across the break to 21; being quiet, it leaves isCanUpgrade
  // true at once.
  HeroCtrl.ins().sendHeroUpStageMsg(first!.Id, 20, true);
  await game.settle();
  expect([first!.Grade, HeroModel.ins().isCanUpgrade, BagModel.ins().getItemNum(100005)]).toEqual([21, true, 6]);
  // Stops at grade 20, right before the break, so that the next single level is the one that
  // breaks through.
  HeroCtrl.ins().sendHeroUpStageMsg(second!.Id, 19);
  await game.settle();
  HeroCtrl.ins().sendHeroUpStageMsg(second!.Id);
  const free: boolean[] = [];
  // Listens only from here on, so just the event of the break is recorded. At that moment
  // isCanUpgrade is false, and it is true again once the time below has passed.
  HeroModel.ins().onEv('HERO_GRADE_CHANGE', () => free.push(HeroModel.ins().isCanUpgrade), free);
  await game.pass(600);
  expect([...free, HeroModel.ins().isCanUpgrade, BagModel.ins().getItemNum(100005)]).toEqual([false, true, 0]);
  HeroCtrl.ins().sendHeroUpStageMsg(second!.Id, 10);
  await game.settle();
  // The refused request leaves the grade at 21.
  expect([second!.Grade, game.told.at(-1)]).toEqual([21, '达到条件的英雄不足']);
});

test('a chest gives what is in it; fragments become a hero', async () => {
  const game = await play({});
  BagCtrl.ins().sendBagmsg(10031, 2);
  await game.settle();
  // Each of the two chests holds 10 stones, 2000 Cash and 1500 HeroExp, which takes 1000 and 800
  // to 5000 and 3800.
  expect([BagModel.ins().getItemNum(10031), BagModel.ins().getItemNum(100005), money()]).toEqual([0, 20, [5000, 3800]]);
  BagCtrl.ins().sendBagmsg(21011, 30);
  await game.settle();
  expect([BagModel.ins().getItemNum(21011), HeroModel.ins().getHeroAry(1011).length]).toEqual([0, 1]);
  // Both chests are used up, so a third is refused, and that is the only message of the whole
  // test.
  BagCtrl.ins().sendBagmsg(10031, 1);
  await game.settle();
  expect(game.told).toEqual(['道具不足']);
});

test('ten lost lines in the middle of it, and a server that starts anew: both sides still agree', async () => {
  const game = await play({ role: { numbers: { Cash: 1e6, HeroExp: 1e6 } } });
  const { world } = game;
  const agree = () => {
    const { heroes, bag, role } = world.state;
    expect(HeroModel.ins().heroes.map(({ Id, Grade }) => [Id, Grade])).toEqual(heroes.list.map(({ Id, Grade }) => [Id, Grade]));
    // The client's map may keep an item with a count of 0, so such entries are dropped before the
    // comparison with the server's list.
    const inBag = [...BagModel.ins().numMap].filter(([, count]) => count);
    expect(inBag.sort()).toEqual(bag.items.map(({ ItemNo, Amount }) => [ItemNo, Amount]).sort());
    expect(money()).toEqual([role.numbers.Cash, role.numbers.HeroExp]);
  };
  agree();
  for (let i = 0; i < 10; i++) {
    // Ten rounds over the ids 1 to 5 ask for each hero twice.
    HeroCtrl.ins().sendHeroUpStageMsg(1 + (i % 5));
    BagCtrl.ins().sendBagmsg(21011, 1);
    // Every other round runs a frame before the cut, so the line is lost at different points of
    // the exchange.
    if (i % 2) frames.frame(16);
    world.cut();
    // The gift is made while the line is down, so the client can learn of it only after the line
    // is back.
    world.world.change(() => give(world.player, 10001 + i, 3));
    world.lineIs = 'up';
    await game.pass(3000);
    agree();
  }
  world.restart();
  await game.pass(3000);
  agree();
  // The last round, with i = 9, gave three of 10001 + 9; they must have outlived the restart too.
  expect(BagModel.ins().getItemNum(10010)).toBe(3);
});

/** Answers in place of the server, which does not know these yet. */
function answer(replies: Record<number, object>) {
  // Calls the reply at once, with an empty body for an id that has none prepared. The callback for
  // refusals is never called.
  vi.spyOn(HeroCtrl.ins(), 'send').mockImplementation((id: number, _body?: unknown, reply?: (body: any) => void) => reply?.(replies[id] ?? {}));
}

test('a better piece that comes on takes the awakening over, and only then', async () => {
  const game = await play({});
  answer({ 50: { equip_id: 7 } });
  const piece = (Rare: number, AwakeLv = 0) => Object.assign(new BagItemInfo(), { ItemNo: 30001, Rare, AwakeLv });
  // Offered are a rarity of 4 over 3 with awakening 2 against 0 or 1. Not offered are an equal
  // piece, an old one without awakening, and a better one whose awakening is already 2.
  const cases: [old: BagItemInfo, fresh: BagItemInfo, isOffered: boolean][] = [
    [piece(3, 2), piece(4), true], [piece(3, 2), piece(4, 1), true], [piece(3, 2), piece(3), false], [piece(3), piece(4), false],
    [piece(3, 2), piece(4, 2), false],
  ];
  for (const [old, fresh, isOffered] of cases) {
    HeroCtrl.ins().sendEquipMsg(1, 7, old, fresh);
    await game.settle();
    expect(game.front === 'EquipAwaExchangeView').toBe(isOffered);
    // The window has to go before the next case, or it would still be in front where none is
    // expected.
    if (isOffered) game.tap('btnKeep');
    await game.settle();
  }
});

test('heroes that stand in a line-up do not go; counts of resets are told by what was asked', async () => {
  const game = await play({});
  // Line-up 5 is named twice, as when several heroes stand in it. The reply to 741 has no cool
  // time, which has to come out as 0.
  answer({ 1293: { del_formation: [5, 5, 7].map((battle_type) => ({ battle_type })) }, 741: { left_cnt: 1, left_buycnt: 2, need_yb: 30 } });
  const heard: unknown[] = [];
  HeroModel.ins().onEv('HERO_BUY_RESET_TIME_BACK', (info) => heard.push(info), heard);
  // The player has no hero 99, so nothing is left to ask and yes is called without a request.
  HeroCtrl.ins().sendHeroCanDel([99], true, () => heard.push('yes'));
  HeroCtrl.ins().sendHeroCanDel([1], true, () => heard.push('yes'), () => heard.push('no'));
  HeroCtrl.ins().sendBuyResetTime();
  await game.settle();
  expect(heard).toEqual(['yes', 'no', { leftCnt: 1, leftBuyCnt: 2, coolTime: 0, needNum: 30 }]);
});
