/*
 * Plays the windows for giving heroes back, and the change of camp, from tap to result in a
 * simulated game. begin sets up heroes, money, bag and line-ups; pick, press and agree tap and
 * then let the game settle, so that answers are in before the next step. The tests compare what
 * the player sees, such as the front window, the texts and the messages in game.told, with the
 * state of the world or of HeroModel. Messages pile up in game.told until a test empties it.
 */
import { expect, test } from 'vitest';
import { giveHero } from '../../../sandbox/hero/heroes';
import { gameDay, nextDay } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { stage } from '../../engine';
import { RoleModel } from '../../role/RoleModel';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';

const GUARD = 1015, GIRL = 1002, TRAVELLER = 1025, SWORD = 30001, CARD = 10078;
/**
 * More is spread last and so overrides any default. LockType 2 leaves a hero free to be chosen;
 * the tests use 1 for a locked one.
 */
const hero = (Id: number, more = {}) => ({ Id, HeroNo: GUARD, Grade: 1, Rare: 2, LockType: 2, ShowItemRed: 1, ...more });
const [LAY_OFF, GO_BACK, RESET] = [0, 1, 2];

/** The player is far enough for all three tabs. */
const begin = (list: ReturnType<typeof hero>[], more: Parameters<typeof play>[0] = {}) =>
  play({
    campaign: { won: 41, last: 0, taken: [] },
    heroes: { list, lastId: 99 },
    lineup: { owarlist: [], assist_id: 0 },
    role: { numbers: { Cash: 0, HeroExp: 0, RealYuanBao: 500, Grade: 60, HeroGridCnt: 100 }, texts: { Name: '归客' } },
    bag: { items: [], lastId: 0 },
    ...more,
  });

const ids = () => HeroModel.ins().heroes.map(({ Id }) => Id);
/**
 * An empty place counts as 0, so [4, 5, 0] means two chosen and the third place free.
 */
const strip = (game: Game) => game.part('strip').rows.items.map((one: { Id: number } | null) => one?.Id ?? 0);

/** Taps heroes of the list by their ids. */
async function pick(game: Game, ...wanted: number[]) {
  for (const id of wanted) {
    // Looked up anew for each id, as a row's place in the list is not the hero's id.
    const at = game.part('list').rows.items.findIndex(({ Id }: { Id: number }) => Id === id);
    game.row('list', at).tap();
    await game.settle();
  }
}
async function press(game: Game, button: string) {
  game.tap(button);
  await game.settle();
}
async function agree(game: Game) {
  // The second button of the group is the yes.
  game.part('grpBtns').at(1).raise('tap');
  await game.settle();
}
const bagOf = ({ world }: Game, no: number) => world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;

test('ten can go at once, the others move up, and what comes is what was shown', async () => {
  const list = Array.from({ length: 12 }, (_, i) => hero(i + 1, { Grade: i === 11 ? 1 : 5 }));
  // Hero 3 wears the sword. Laying him off has to give it back, which is why it leads the expected
  // yield and its WearId ends up empty.
  const game = await begin(list, { bag: { items: [{ Id: 1, ItemNo: SWORD, Amount: 1, WearId: '3' }], lastId: 1 } });
  await game.open('HeroPlayBackView');
  await press(game, 'btnLayOff');
  await pick(game, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11);
  // The first message comes from pressing with nobody chosen, the second from tapping an eleventh
  // hero. The splice empties the log as it reads it.
  expect(game.told.splice(0)).toEqual(['未选中英雄，无法遣散', '最多可选10个英雄进行遣散']);
  // A second tap on hero 2 drops him: 3 to 10 move up and the tenth place becomes 0.
  await pick(game, 2);
  expect(strip(game)).toEqual([1, 3, 4, 5, 6, 7, 8, 9, 10, 0]);
  await press(game, 'btnLayOff');
  const shown = game.part('scroll').view.rows.items.map(({ ItemNo, Num }: { ItemNo: number; Num: number }) => [ItemNo, Num]);
  await press(game, 'btnOk');
  // Cash and HeroExp start at 0 in begin, so the balances afterwards are the yield itself.
  const { Cash, HeroExp, HeroCoin } = game.world.state.role.numbers;
  const brought = [[SWORD, 1], ['herocoin', HeroCoin], ['cash', Cash], ['heroexp', HeroExp]];
  expect([game.front, ids(), shown]).toEqual(['RewardView', [2, 11, 12], brought]);
  expect(game.world.state.bag.items[0]).toMatchObject({ WearId: '' });
});

test('one press chooses ranks, but nobody who is held; high ranks are asked about', async () => {
  const game = await begin([hero(1, { LockType: 1 }), hero(2), hero(3, { Rare: 4 }), hero(4), hero(5)], {
    lineup: { owarlist: [{ hero_id: 2, pos: 1 }], assist_id: 0 },
  });
  await game.open('HeroPlayBackView');
  // Rank 1 is row 0, hence rank - 1.
  const chooseRank = async (rank: number) => {
    await press(game, 'btnOneKey');
    game.row('list', rank - 1).tap();
    await press(game, 'btnOk');
  };
  await chooseRank(2);
  // Of the heroes with Rare 2, the first is locked and the second stands in the line-up, which
  // leaves 4 and 5.
  expect(strip(game).slice(0, 3)).toEqual([4, 5, 0]);
  await press(game, 'btnLayOff');
  expect(game.front).toBe('HeroLayOffConfirmView');
  await press(game, 'btnCancel');
  await chooseRank(4);
  await press(game, 'btnLayOff');
  // Now hero 3 with Rare 4 is chosen, and an extra question comes before the usual confirmation.
  expect([game.front, game.text('labText')]).toEqual(['ConfirmWin', expect.stringContaining('史诗')]);
  await agree(game);
  await press(game, 'btnCancel');
  // Nobody has Rare 9. The strip is empty afterwards, so the earlier choice is not kept.
  await chooseRank(9);
  expect([game.told, strip(game)[0]]).toEqual([['没有对应品质的英雄'], 0]);
});

test('who is locked, needed or in the hall does not simply go', async () => {
  const game = await begin([hero(1, { LockType: 1 }), hero(2), hero(3), hero(4, { Grade: 30, BackupGrade: 4 })], {
    lineups: { '3_1': { owarlist: [{ hero_id: 2, pos: 1 }], assist_id: 0 } },
    throne: { slots: [{ heroId: 4, until: 0 }] },
  });
  await game.open('HeroPlayBackView', LAY_OFF);
  await pick(game, 1, 2);
  // Hero 1 brings only the message, hero 2 only the window; neither gets into the strip.
  expect([game.told, game.front, strip(game)[0]]).toEqual([['英雄已被锁定'], 'HeroCanDelView', 0]);
  await press(game, 'btnClose');
  await pick(game, 4);
  // Another filter meanwhile: he is found all the same.
  game.part('campTab').raise('selected', 0);
  await agree(game);
  expect([strip(game).slice(0, 2), HeroModel.ins().heroInfo[4]!.BackupGrade]).toEqual([[4, 0], 0]);
});

test('a locked hero is not chosen from his own page either', async () => {
  const game = await begin([hero(1, { Grade: 30, LockType: 1 })]);
  await game.open('HeroPlayBackView', RESET, HeroModel.ins().heroInfo[1]);
  // At Grade 30 a chosen hero would be offered the free reset, so the hidden button shows that he
  // was not chosen.
  expect([game.told, game.shows('btnFree')]).toEqual([['英雄已被锁定'], false]);
});

test('a way back costs what it says, and nothing is sent without it', async () => {
  const game = await begin([hero(1, { HeroNo: GIRL, Rare: 9, Grade: 30 }), hero(2, { HeroNo: GIRL, Rare: 21 })]);
  await game.open('HeroPlayBackView', GO_BACK, HeroModel.ins().heroInfo[1]);
  // His levels come first.
  await press(game, 'btnFree');
  await press(game, 'btnDo');
  await press(game, 'backRect');
  expect([HeroModel.ins().heroInfo[1]!.Grade, game.front]).toEqual([1, 'HeroPlayBackView']);
  // Held against needed: 500 for 200, which leaves the 300 checked below.
  expect(game.text('costs')).toBe('500/200');
  await press(game, 'btnPaid');
  await press(game, 'btnOk');
  expect([HeroModel.ins().heroInfo[1]!.Rare, bagOf(game, CARD), game.world.state.role.numbers.RealYuanBao]).toEqual([4, 14, 300]);
  await press(game, 'backRect');
  await pick(game, 2);
  await press(game, 'btnPaid');
  await press(game, 'btnOk');
  // The message 118 went out once, for hero 1; the attempt with hero 2 ended at the missing item.
  expect([game.told, game.sent(118).length]).toEqual([['突破石不足'], 1]);
});

test('resets are free up to a level, then they cost diamonds; when none is left one can be bought', async () => {
  // Ids 1 to 5 get the Grades 40, 41, 9, 8 and 7. Grade 40 is still free, while 41 costs 10 and
  // takes the balance from 500 to 490.
  const game = await begin([40, 41, 9, 8, 7].map((Grade, i) => hero(i + 1, { Grade })));
  const diamonds = () => RoleModel.ins().getMoneyValue(2);
  await game.open('HeroPlayBackView', RESET);
  const reset = async (id: number, button: string) => {
    await pick(game, id);
    await press(game, button);
    await press(game, 'btnOk');
  };
  await pick(game, 1);
  await press(game, 'btnFree');
  game.world.player.visit!.troubles.set(117, 100);
  // A plain tap, because press would wait for the answer and the moment in between could not be
  // seen.
  game.tap('btnOk');
  await until(() => game.sent(117).length);
  // Nobody else is chosen meanwhile: what comes is what was shown.
  expect(stage.touchesOn).toBe(false);
  await game.settle();
  expect([HeroModel.ins().heroInfo[1]!.Grade, diamonds(), stage.touchesOn]).toEqual([1, 500, true]);
  await press(game, 'backRect');
  await reset(2, 'btnPaid');
  expect([HeroModel.ins().heroInfo[2]!.Grade, diamonds()]).toEqual([1, 490]);
  await press(game, 'backRect');
  await reset(3, 'btnFree');
  await press(game, 'backRect');
  // Heroes 1, 2 and 3 have used up the three resets of the day, so 4 and 5 each need one bought.
  for (const id of [4, 5]) {
    await reset(id, 'btnFree');
    expect(game.front).toBe('HeroPalyBackBuyTimeView');
    // The second purchase follows too soon after the first. The button counts down from about two
    // minutes, and 121 seconds take it past the end.
    if (id === 5) {
      expect(game.text('btnBuy')).toMatch(/^0[12]:/);
      await game.pass(121_000);
      expect(game.text('btnBuy')).toBe('购 买');
    }
    await press(game, 'btnBuy');
    expect([game.told.at(-1), game.front]).toEqual(['购买重置次数成功', 'HeroPlayBackConfirmView']);
    await press(game, 'btnOk');
    await press(game, 'backRect');
  }
  // The two purchases took 100 of the 490; these two resets themselves cost nothing.
  expect([[4, 5].map((id) => HeroModel.ins().heroInfo[id]!.Grade), diamonds()]).toEqual([[1, 1], 390]);
});

test('none is bought any more once a new day has brought some', async () => {
  const game = await begin([hero(1, { Grade: 20 })]), { world, state } = game.world;
  // Stops just short of the next day, so that the time passed below crosses it while the buying
  // window is open. With used at 3 nothing is left until then.
  world.turnOn(nextDay(world) - world.now - 10);
  Object.assign(state.resets, { day: gameDay(world), used: 3 });
  await game.open('HeroPlayBackView', RESET);
  await pick(game, 1);
  await press(game, 'btnFree');
  await press(game, 'btnOk');
  const before = game.front;
  await game.pass(15_000);
  expect([before, game.front, game.text('labLeft')]).toEqual(['HeroPalyBackBuyTimeView', 'HeroPlayBackConfirmView', '今日剩余重置次数：3']);
});

test('who is won while the player chooses can be chosen too', async () => {
  const game = await begin([hero(1), hero(2)]), { player, world } = game.world, listed = () => game.part('list').rows.items.length;
  await game.open('HeroPlayBackView', LAY_OFF);
  await pick(game, 1);
  const before = listed();
  // Given by the world and not by a tap, in the middle of a choice: the list grows from 2 to 3 and
  // hero 1 keeps his place in the strip.
  world.change(() => giveHero(player, GUARD));
  await game.settle();
  expect([before, listed(), strip(game)[0]]).toEqual([2, 3, 1]);
});

test('a linked hero changes his camp once a day', async () => {
  const game = await begin([hero(1, { HeroNo: TRAVELLER, Rare: 4, LinkCamp: 5 })]);
  await game.open('HeroChangeCampView', 1);
  const rows = game.part('list');
  const tick = async (index: number) => {
    game.row('list', index).tap('check');
    await game.settle();
  };
  await tick(0);
  // Ticking row 0 asks nothing and leaves it ticked; row 2 brings the question that agree answers.
  expect([game.front, rows.rowAt(0).ui.check.selected]).toEqual(['HeroChangeCampView', true]);
  await tick(2);
  await agree(game);
  expect([game.front, game.text('labOld'), game.text('labNew')]).toEqual(['HeroChangeSuccessView', '光系', '水系']);
  await press(game, 'backRect');
  expect([HeroModel.ins().judgeCamp(HeroModel.ins().heroInfo[1]!), game.text('labTime')]).toEqual([1, expect.stringContaining('23:59')]);
  // The new camp has to hold after a restart of the world too.
  game.world.restart();
  await game.pass(3000);
  expect(HeroModel.ins().judgeCamp(HeroModel.ins().heroInfo[1]!)).toBe(1);
  await game.open('HeroChangeCampView', 1);
  // Clears earlier messages, so that only the refusal of the next tick is compared.
  game.told.length = 0;
  await tick(3);
  expect(game.told).toEqual(['冷却期间内无法切换系别']);
  // Sent through the controller and not the window. The world refuses it as well: a second message
  // comes and LinkCamp stays 1.
  HeroCtrl.ins().heroLinkHeroChangeCampReq(1, 2, 1);
  await game.settle();
  expect([game.told.length, game.world.state.heroes.list[0]!.LinkCamp]).toEqual([2, 1]);
});
