/*
 * Plays the destiny windows in a game world whose bag holds the pieces that a test names. A test
 * opens a window, taps, and compares what is shown, what was sent and what the models hold. The
 * function fated builds the world and returns the tools for this; its tap and say wait until the
 * game has settled, so that answers are in before anything is compared. The steps within a test
 * build on each other, for stock, stars and locks carry over from one to the next.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { TipWin } from '../../bag/TipWin';
import { frames, stage } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { DestinyEnter } from './DestinyEnter';
import { DestinyHelper } from './DestinyHelper';
import { DestinyModel } from './DestinyModel';

const [FIRST, SECOND, THIRD, FIFTH] = [17010001, 17010002, 17010003, 17010005];
const [SAND, ESSENCE, DEW] = [200901, 200902, 200903];
const hero = (Id: number, HeroNo: number) => ({ Id, HeroNo, Grade: 45, Rare: 6, LockType: 2, ShowItemRed: 1 });
/**
 * Places are numbered from 1 in the order given, and the lock is 0 unless a third value sets it.
 */
const washed = (...values: [string, number, number?][]) => values.map(([name, value, lock = 0], i) => ({ no: i + 1, name, value, lock }));

type Piece = { ItemNo: number; WearId?: string; DestinyInfo?: { DestinyStar: number; shufAttr?: ReturnType<typeof washed> } };

/** Two heroes, these pieces, and so much of all that destiny costs. */
async function fated(pieces: readonly Piece[], stock = 1000) {
  // Material gets ids from 90 on and pieces count from 1, so the two don't meet; lastId lies above
  // both. With a stock of 0 there are no stacks at all.
  const stacks = stock ? [SAND, ESSENCE, DEW].map((ItemNo, i) => ({ Id: 90 + i, ItemNo, Amount: stock })) : [];
  const game = await play({
    heroes: { list: [hero(1, 1001), hero(2, 1002)], lastId: 2 }, lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 },
    bag: { items: [...pieces.map((piece, i) => ({ Id: i + 1, Amount: 1, ...piece })), ...stacks], lastId: 99 },
    role: { numbers: { Grade: 60, Cash: 5_000_000 } },
  });
  const tap = async (name: string) => {
    game.tap(name);
    await game.settle();
  };
  // The text is a command to the world: after 'refuse 2153' the next message of that number is
  // refused, and the one after it works again.
  const say = async (text: string) => {
    MainSocket.ins.sendMsg(3101, { text }, () => {});
    await game.settle();
  };
  const bag = BagModel.ins(), { heroInfo } = HeroModel.ins();
  // Functions and not values, so that each call reads what the models hold at that moment.
  const [piece, ack] = [(id: number) => bag.getBagInfoById(id)!, (id: number) => heroInfo[id]!.attr.Ack!];
  return { game, tap, say, piece, ack, held: (no: number) => bag.getItemNum(no) };
}

test('a hero takes the destiny of another one, which is stronger than his; then he lays it down', async () => {
  const { game, piece, ack } = await fated([
    { ItemNo: FIRST, WearId: '1' }, { ItemNo: SECOND, WearId: '2', DestinyInfo: { DestinyStar: 3, shufAttr: washed(['Ack', 100]) } },
    { ItemNo: THIRD },
  ]);
  // The slot of hero 1 stands on the stage outside the windows, which shows that its text follows
  // each change by itself.
  const slot = stage.add(new DestinyEnter());
  slot.data = 1;
  const seen = new Seen(slot), before = [ack(1), ack(2)];
  expect([seen.text(), DestinyModel.ins().heroId]).toEqual(['天机命格', 1]);
  await game.open('DestinyList', 1);
  const row = (at: number) => game.row('list', at);
  // One row for each state of a piece: worn by this hero, free in the bag, worn by another hero,
  // and not owned.
  expect([0, 1, 2, 3].map((at) => row(at).text())).toEqual([
    expect.stringMatching(/天机命格.*卸 下/), expect.stringMatching(/贪狼命格.*装 备/), expect.stringMatching(/紫微命格.*替 换/),
    expect.stringMatching(/破军命格.*获 取/),
  ]);
  row(2).tap('btnOn');
  await game.settle();
  // The piece moves over in one step: it now names hero 1, the one he wore names nobody, and the
  // window has closed.
  expect([game.front === 'DestinyList', piece(2).WearId, piece(1).WearId, seen.text()]).toEqual([false, '1', '', '紫微命格']);
  // The new piece has three stars and a washed attack of 100, so hero 1 gains attack by the change
  // while hero 2 loses it.
  expect([ack(1) > before[0]!, ack(2) < before[1]!]).toEqual([true, true]);

  await game.open('DestinyList', 1);
  row(0).tap('btnOff');
  await game.settle();
  // Exactly one message to take off was sent, and it names piece 2, not the one worn at the start.
  expect([piece(2).WearId, seen.text(), game.sent(2250)]).toEqual(['', '命格装备', [{ equip_id: 2 }]]);
  expect(ack(1)).toBeLessThan(before[0]!);
  // The stage outlives the test, so the slot is taken off by hand.
  slot.removeSelf();
});

test('the piece that a hero wears comes off, also where a better one of its kind lies in the bag', async () => {
  // Both pieces have the same item number. Only the first is worn, and it has to be the one that
  // comes off although the other has two stars.
  const { game, piece } = await fated([{ ItemNo: FIRST, WearId: '1' }, { ItemNo: FIRST, DestinyInfo: { DestinyStar: 2 } }]);
  await game.open('DestinyList', 1);
  game.row('list', 0).tap('btnOff');
  await game.settle();
  expect([game.told, piece(1).WearId]).toEqual([[], '']);
});

test('a star takes its material, brings a skill and a place to wash; at the last one nothing is left to do', async () => {
  // The second piece already has all five stars and serves for the last check.
  const pieces = [{ ItemNo: SECOND, WearId: '1' }, { ItemNo: FIRST, DestinyInfo: { DestinyStar: 5 } }];
  const { game, tap, piece, held, say } = await fated(pieces, 250);
  const red = () => HeroModel.ins().getRedPoint(10, 1);
  await game.open('DestinyView', 0, piece(1));
  expect([red(), game.redDot('btn'), game.text('listMaterial')]).toEqual([true, true, expect.stringContaining('250/15')]);
  await say('refuse 2153');
  await tap('btn');
  // The refusal leaves the window in front and the star at 0, with one notice to the player. The
  // splice counts the notices and empties the list for later checks.
  expect([game.front, piece(1).DestinyInfo?.DestinyStar, game.told.splice(0).length]).toEqual(['DestinyView', 0, 1]);
  await tap('btn');
  expect([game.front, game.text('grpAll')]).toEqual(['DestinyUpStarSucView', expect.stringContaining('【本命】')]);
  // One star was paid, 250 - 15 = 235, so the refused attempt cost nothing. With star 1 came place
  // 1, not locked.
  expect([held(SAND), piece(1).DestinyInfo]).toEqual([235, { DestinyStar: 1, shufAttr: [expect.objectContaining({ no: 1, lock: 0 })] }]);
  expect(HeroModel.ins().heroInfo[1]!.ExtraPassSkills).toEqual([9090101]);
  Vclose('DestinyUpStarSucView');
  await game.settle();
  await tap('btn');
  // Star 2 brings no skill, so no name in brackets stands in the window.
  expect([game.front, game.text('grpAll')]).toEqual(['DestinyUpStarSucView', expect.not.stringContaining('【')]);
  Vclose('DestinyUpStarSucView');
  // These are stars 3 and 4. They use up so much of the stock that the next one can't be paid.
  for (let i = 0; i < 2; i++) {
    await tap('btn');
    Vclose('DestinyUpStarSucView');
    await game.settle();
  }
  game.told.length = 0;
  await tap('btn');
  expect([game.front, game.told, red()]).toEqual(['ItemGetWayView', ['材料不足'], false]);
  Vclose('ItemGetWayView');
  await game.open('DestinyView', 0, piece(2));
  // At the last star the button and the price give way to the label.
  expect([game.shows('btn'), game.shows('labMax'), game.shows('listMaterial')]).toEqual([false, true, false]);
});

test('washing leaves what is locked, costs more for it, and asks before a rare value goes', async () => {
  const shufAttr = washed(['Ack', 190], ['Crit', 100], ['MaxHp', 300]);
  const { game, tap, piece, held, say } = await fated([{ ItemNo: FIRST, WearId: '1', DestinyInfo: { DestinyStar: 3, shufAttr } }], 20);
  const names = () => piece(1).DestinyInfo!.shufAttr!.map(({ name, value }) => `${name} ${value}`);
  await game.open('DestinyView', 1, piece(1));
  const row = (at: number) => game.row('list', at);
  // The piece has three stars, so row 3, which is place 4, is still closed and names the star it
  // waits for. The costs read as held against needed.
  expect([row(0).text(), row(3).text(), game.text('costs')]).toEqual(['攻击 190/200', '???   命格4星激活', '500万/10000 20/2']);
  // The box of a closed place takes no touch, so the tap itself must fail.
  expect(() => row(3).tap('check')).toThrow('lies under');

  await tap('btn');
  expect([game.front, game.text('grpBody')]).toEqual(['ConfirmWin', expect.stringContaining('稀有属性')]);
  // Closed without consent: the count of washes further down shows that nothing was sent.
  Vclose('ConfirmWin');
  await say('refuse 2157');
  row(0).tap('check');
  await game.settle();
  // After the refusal the box is empty again and the price is still that for no lock.
  expect([(row(0).part('check') as any).selected, game.text('costs')]).toEqual([false, '500万/10000 20/2']);
  for (const at of [0, 1]) {
    row(at).tap('check');
    await game.settle();
  }
  // Each lock sends the full set. Two locks raise the price from 10000 and 2 to 22000 and 5.
  expect([game.sent(2157).at(-1), game.text('costs')]).toEqual([{ equip_id: 1, locks: [1, 2] }, '500万/22000 20/5']);
  await tap('btn');
  // The locked values stay and the third is new. Of 20 there are 15 left, so only this one wash
  // was paid; no question came, as what is rare was locked.
  expect([names().slice(0, 2), names()[2] !== 'MaxHp 300', held(DEW)]).toEqual([['Ack 190', 'Crit 100'], true, 15]);
  expect(game.sent(2152)).toEqual([{ equip_id: 1, locks: [1, 2] }]);

  row(2).tap('check');
  await game.settle();
  await tap('btn');
  // With all three locked there is nothing to wash: the player is told so, and the count of sent
  // washes stays at 1.
  expect([game.told.at(-1), game.sent(2152).length]).toEqual(['没有可以洗练的属性', 1]);
});

test('after a lost line the page shows what the server has, and goes on', async () => {
  const { game, tap, piece } = await fated([{ ItemNo: FIRST, WearId: '1', DestinyInfo: { DestinyStar: 1, shufAttr: washed(['Def', 10]) } }]);
  await game.open('DestinyView', 1, piece(1));
  // The plain tap does not wait for an answer: after a single frame the line is cut, with the wash
  // still under way.
  game.tap('btn');
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const { shufAttr } = game.world.state.bag.items[0]!.DestinyInfo!;
  // Whether the wash got through is left open; what counts is that the piece holds the same values
  // as the world.
  expect(piece(1).DestinyInfo!.shufAttr).toEqual(shufAttr);
  if (Vmgr.getTop()?.name !== 'DestinyView') await game.open('DestinyView', 1, piece(1));
  const asked = game.sent(2152).length;
  await tap('btn');
  // The values may have come anew, so a rare one can be among them and bring up the question; the
  // second button agrees to it.
  if (game.front === 'ConfirmWin') {
    new Seen(game.part('grpBtns').at(1)).tap();
    await game.settle();
  }
  // One more message shows that the page is no longer held by the request that was lost.
  expect(game.sent(2152).length).toBe(asked + 1);
});

test('what the tables say of prices, suits, ranges and skills', async () => {
  const grades = [{ kind: 1602, grade: 12 }, { kind: 1601, grade: 30 }, { kind: 1603, grade: 30 }];
  await fated([{ ItemNo: FIRST, WearId: '2', DestinyInfo: { DestinyStar: 5 } }, { ItemNo: FIFTH, WearId: '1' }]);
  HeroModel.ins().heroInfo[1]!.godsoul_grade_info = grades;
  const cost = (locked: number) => DestinyHelper.getWaskMaterial(FIRST, locked).map(({ needNum }) => needNum);
  // Gold and material for no, one and two locks; the steps are not even, so the sum can't be
  // guessed from the first price.
  expect([cost(0), cost(1), cost(2)]).toEqual([[10000, 2], [15000, 3], [22000, 5]]);
  const suits = (given: readonly number[], reached = 0) => DestinyHelper.getSuitTxt(FIRST, given, reached)!.split('\n');
  // The grades 3, 5 and 1 complete the first suit, while the other two stay grey at one of three
  // and one of four.
  expect(suits([3, 5, 1])).toEqual([
    '|C=0x25D84B&T=2条玄品属性激活（2/2）生命+800、防御+40|', expect.stringMatching(/C=0x8E8E8E.*（1\/3）/), expect.stringMatching(/（1\/4）战斗开始时/),
  ]);
  // A suit given as reached counts as complete even without any grades.
  expect(suits([], 2)[0]).toMatch(/C=0x25D84B.*（2\/2）/);
  expect(DestinyHelper.getMaxPreview(FIRST)[0]).toEqual({ Attr: 'MaxHp', min: 10, max: 1500 });
  // The upper end of a grade belongs to it: 70 is still grade 1 and 71 is grade 2. A value beyond
  // the table gets 0.
  expect([70, 71, 500].map((value) => DestinyHelper.getWashAttrInfo(FIRST, 'Ack', value)!.color)).toEqual([1, 2, 0]);
  // Hero 1 can pay for a star. Hero 2 wears a piece with all five and is left out.
  expect(DestinyModel.ins().postUpstar()).toEqual({ 1: true });
  DestinyModel.ins().heroId = 1;
  expect([9090101, 9090102, 9090103].map((no) => DestinyHelper.getSkillDesc(no))).toEqual([
    '攻击提升12%。', '造成的伤害提升11%。', expect.stringContaining('50%攻击'),
  ]);
  // At star 1 only the skill of star 1 is active; the one of star 3 is listed too, with its
  // condition.
  expect(DestinyHelper.getSkillInfo(FIFTH, 1).map(({ skillNo, isAct, condition }) => [skillNo, isAct, condition])).toEqual([
    [9090101, false, '命格3星激活'], [9090104, true, '命格1星激活'],
  ]);
});

test('spirits still say what they can do', async () => {
  const { game } = await fated([]);
  TipWin.showItemTipsByNo(110001);
  await game.settle();
  expect([game.front, game.text('scrollGroup')]).toEqual(['TipSpiril', expect.stringContaining('恢复生命')]);
});

test('from every button the player comes back', async () => {
  const DestinyInfo = { DestinyStar: 2, shufAttr: washed(['Ack', 30], ['Def', 10]) };
  const { game, piece } = await fated([{ ItemNo: FIRST, WearId: '1', DestinyInfo }]);
  // The lists name what must be among the buttons reached; others may be there as well.
  expect(await tapAll(game, 'DestinyView', 0, piece(1))).toEqual(expect.arrayContaining(['btn', 'DestinySkill', 'item']));
  expect(await tapAll(game, 'DestinyView', 1, piece(1))).toEqual(expect.arrayContaining(['btn', 'btnRange', 'check']));
  expect(await tapAll(game, 'DestinyList', 1)).toEqual(expect.arrayContaining(['btnOff', 'btnWay']));
});
