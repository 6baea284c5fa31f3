/*
 * Plays the badge windows from the outside: a simulated game starts from a given state, parts are
 * tapped by name, and the screen is compared with what the client's model and the simulated server
 * hold. The hall function builds the start state, opens BadgeView and adds helpers that wait until
 * the game has settled. The tests read game.sent for messages that went out, game.told for what
 * the player was told, and game.front for the window on top. Tests that need the moment between a
 * tap and its answer call game.tap directly and move time on themselves.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { frames } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { BadgeCtrl } from './BadgeCtrl';
import { BadgeShowType } from './BadgeInfo';
import { BadgeModel } from './BadgeModel';

/**
 * The server state keys its badges by these numbers, and infoOf takes the same ones.
 */
const [LION, FOX, CRANE, CARP, DRAGON, PHOENIX] = [1, 3, 4, 5, 7, 9] as const;
const [LION_PIECE, DUST, JADE, CAST] = [10081, 120011, 120012, 120013];
/**
 * A player number that differs from the test player's own Uid, so the badge counts as somebody
 * else's.
 */
const MADE_UP = 10_000_007;

type Badges = Record<number, { grade: number; star: number }>;

async function hall(badges: Badges = {}, items: Record<number, number> = {}, Cash = 1_000_000, skeletons = false) {
  // Stack ids count from 1, so they stay below the lastId of 99 that the bag starts with.
  const stacks = Object.entries(items).map(([no, Amount], i) => ({ Id: i + 1, ItemNo: Number(no), Amount }));
  const game = await play({ badges, bag: { items: stacks, lastId: 99 }, role: { numbers: { Grade: 80, Cash } } }, { skeletons });
  await game.open('BadgeView');
  return Object.assign(game, {
    tapped: async (name: string) => {
      game.tap(name);
      await game.settle();
    },
    // Gives the simulated server an order as text. After 'refuse 1358' one message of that number
    // is turned down, and the next one goes through.
    order: async (text: string) => {
      MainSocket.ins.sendMsg(3101, { text }, () => {});
      await game.settle();
    },
  });
}

const page = async (game: Game, index: number) => {
  game.row('tabBtn', index).tap();
  await game.settle();
};
const names = (game: Game) => game.part('list').rows.items.map((_: unknown, i: number) => game.row('list', i).text('lblName'));
/**
 * This is what the client believes, while game.world.state is what the server holds; several tests
 * compare the two.
 */
const info = (no: number) => BadgeModel.ins().infoOf(no);

test('fragments wake a badge, also after a refusal; all heroes are stronger for it', async () => {
  const game = await hall({}, { [LION_PIECE]: 60 }), [hero] = HeroModel.ins().heroes, before = hero!.attr.Ack!;
  expect([names(game), game.row('tabBtn', 1).shows('imgRed')]).toEqual([['金龙 0级', '云鲸 0级'], true]);
  await page(game, 1);
  // The refused try must leave the badge without data and BadgeView in front, so that the same
  // button works at the second tap.
  await game.order('refuse 1358');
  await game.tapped('btnDo');
  expect([info(LION).data, game.front]).toEqual([undefined, 'BadgeView']);
  await game.tapped('btnDo');
  expect([game.front, game.text('labSkill'), hero!.attr.Ack! > before]).toEqual(['BadgeUpSuccessView', '铜狮　1星', true]);
  Vclose('BadgeUpSuccessView');
  // Waking took 50 of the 60 fragments, and the button has changed over to stars.
  expect([game.text('btnDo'), BagModel.ins().getItemNum(LION_PIECE), game.text('powerLab')]).toEqual(['升 星', 10, '总评分：220']);
});

test('a badge that has woken and can have a star more at once says so', async () => {
  // Waking takes 50 of the 99 fragments; the 49 left and the jade are enough for a star, so the
  // button keeps its red dot.
  const game = await hall({}, { [LION_PIECE]: 99, [JADE]: 9 });
  await page(game, 1);
  await game.tapped('btnDo');
  Vclose('BadgeUpSuccessView');
  expect([game.text('btnDo'), game.redDot('btnDo')]).toEqual(['升 星', true]);
});

test('the page opens at the best badges also for who comes back to it', async () => {
  const game = await hall({ [DRAGON]: { grade: 1, star: 1 } }), first = names(game);
  await page(game, 1);
  await page(game, 0);
  expect([first[0], names(game)]).toEqual(['金龙 1级', first]);
});

test('a hidden badge is seen by who has it; a tap on a missing one leads to its fragments', async () => {
  const game = await hall({ [PHOENIX]: { grade: 3, star: 2 }, [LION]: { grade: 1, star: 1 } });
  // The phoenix is listed because it is owned: the first test opens the same page without it and
  // finds two names.
  expect(names(game)).toEqual(['金龙 0级', '云鲸 0级', '炎凤 3级']);
  game.row('tab', 0).tap();
  await game.settle();
  expect(names(game)).toEqual(['铜狮 1级', '青龟 0级', '灰狐 0级']);
  // Row 1 is a badge that the player lacks, so the tap opens the ways to get its fragments instead
  // of a tip.
  game.row('list', 1).tap('grpAll');
  await game.settle();
  expect(game.front).toBe('ItemGetWayView');
  game.row('list', 0).tap('btnGo');
  await game.settle();
  // The button for ten casts belongs to the workshop page, so seeing it proves that the way led to
  // that tab and not just to the window.
  expect([game.front, game.shows('btnTen')]).toEqual(['BadgeView', true]);
});

test('a level costs dust and gold up to what the stars allow; a star more allows more', async () => {
  // The amounts are two levels' worth plus a rest: 32 + 35 dust and 19,000 gold lead from level 8
  // to 10, which leaves 900 dust and 999 gold for the last step of the test.
  const game = await hall({ [LION]: { grade: 8, star: 1 } }, { [DUST]: 32 + 35 + 900, [JADE]: 2, [LION_PIECE]: 20 }, 19_000 + 999);
  game.row('list', 0).tap('grpAll');
  await game.settle();
  expect([game.front, game.text('labName'), new Seen(game.part('grpBtns').at(0)).shows('imgRed')]).toEqual(['TipsBadge', '铜狮 8级', true]);
  new Seen(game.part('grpBtns').at(0)).tap();
  await game.settle();
  expect([game.text('addLab1'), game.text('tipsLab')]).toEqual(['(+45)', '当前星级最高可升到10级']);
  await game.order('refuse 1359');
  await game.tapped('btnDo');
  expect(info(LION).lv).toBe(8);
  await game.tapped('btnDo');
  await game.tapped('btnDo');
  expect([info(LION).lv, game.text('lvLab')]).toEqual([10, '10']);
  // One star allows level 10, so this tap only tells the player. The three messages are the
  // refused one and the two that worked.
  await game.tapped('btnDo');
  expect([game.sent(1359).length, game.told.at(-1)]).toEqual([3, '等级到达上限']);
  await game.open('BadgeUpView', info(LION), false);
  await game.tapped('btnDo');
  // The second star lifts the cap from 10 to 15, which makes room for another level below.
  expect([game.front, info(LION).star, info(LION).lvCap]).toEqual(['BadgeUpSuccessView', 2, 15]);
  Vclose('BadgeUpSuccessView');
  await game.tapped('btnDo');
  // The first star used up the materials. The next tap therefore shows where to get more, and the
  // number of star requests stays at 1.
  expect([game.front, game.sent(1360).length]).toEqual(['ItemGetWayView', 1]);
  Vclose('ItemGetWayView');
  await game.open('BadgeUpView', info(LION), true);
  await game.tapped('btnDo');
  // Stars no longer stand in the way now, and the window names gold as the thing that is short.
  expect([game.front, game.text('labName')]).toEqual(['ItemGetWayView', expect.stringContaining('金币')]);
});

test('the light plays before a star is asked for, once; nothing closes the window meanwhile', async () => {
  const game = await hall({ [LION]: { grade: 1, star: 1 } }, { [JADE]: 99, [LION_PIECE]: 99 }, 0, true);
  await game.open('BadgeUpView', info(LION), false);
  // No time passes between these taps, so the second one and the one on the close button fall into
  // the running light.
  for (const name of ['btnDo', 'btnDo', 'btnClose']) game.tap(name);
  expect(game.sent(1360)).toEqual([]);
  await game.pass(3000);
  // One request for two taps, and the window lived long enough to show the success.
  expect([game.sent(1360).length, info(LION).star, game.front]).toEqual([1, 2, 'BadgeUpSuccessView']);
});

test('after a lost line level, star and materials are those of the server', async () => {
  const game = await hall({ [LION]: { grade: 3, star: 1 } }, { [DUST]: 500, [JADE]: 9, [LION_PIECE]: 99 });
  await game.open('BadgeUpView', info(LION), true);
  game.tap('btnDo');
  // A single frame passes, so the line breaks right after the tap, before the test has waited for
  // an answer.
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const { badges, bag } = game.world.state, dust = bag.items.find(({ ItemNo }) => ItemNo === DUST)!;
  // The comparison is with the server's state and not with fixed numbers, as it must hold whether
  // or not the request got through before the cut.
  expect([info(LION).lv, BagModel.ins().getItemNum(DUST)]).toEqual([badges[LION]!.grade, dust.Amount]);
  await game.open('BadgeUpView', info(LION), true);
  await game.tapped('btnDo');
  expect([info(LION).lv, game.text('lvLab')]).toEqual([badges[LION]!.grade, `${badges[LION]!.grade}`]);
  // Guards against both sides agreeing merely because nothing happened at all.
  expect(badges[LION]!.grade).toBeGreaterThan(3);
});

test('the atlas leads around through all badges; each tip tells of its own', async () => {
  const game = await hall();
  await page(game, 2);
  await game.open('TipsBadge', BadgeModel.ins().getMapData(DRAGON, 0), BadgeShowType.preview);
  const all = new Set<string>();
  for (let i = 0; i < 9; i++) {
    all.add(game.text('labName'));
    await game.tapped('btnRight');
  }
  // Nine steps to the right meet nine different names and end where they began, so the atlas is a
  // ring. The level shown is the highest one, although the player owns nothing.
  expect([all.size, game.text('labName'), game.shows('btnShare'), game.shows('grpBtns')]).toEqual([9, '金龙 30级', false, false]);
  // Quickly: only the last answer counts.
  for (let i = 0; i < 4; i++) game.tap('btnLeft');
  await game.settle();
  expect(game.text('labName')).toBe('紫貂 30级');
  // Four requests were under way at once, yet the heading of the basic attributes may stand there
  // just once: the body is built for the last badge alone.
  expect([game.text('scrollGroup').match(/基础属性/g), game.text('scrollGroup')]).toEqual([['基础属性'], expect.stringMatching(/攻击 360 .*偷走过月亮/s)]);
});

test('a shared badge shows what its owner has, and nothing for numbers that name none', async () => {
  const game = await hall({ [CRANE]: { grade: 2, star: 1 } }), ctrl = BadgeCtrl.ins();
  // The badge number comes as text here and must still find the badge.
  ctrl.sendLookOtherInfo('4' as never, 12, 3, MADE_UP, 1, 0);
  await game.settle();
  expect([game.text('labName'), game.shows('btnShare'), game.shows('grpBtns'), game.shows('btnLeft')]).toEqual(['银鹤 12级', false, false, false]);
  Vclose('TipsBadge');
  // No badge has the number 777, so nothing is asked of the server; the single 1396 counted below
  // belongs to the call before.
  ctrl.sendLookOtherInfo(777, 12, 3, MADE_UP, 1, 0);
  // With the player's own Uid the tip shows the own badge: level 2 as it really is, not the 12
  // from the call, and with the share button.
  ctrl.sendLookOtherInfo(CRANE, 12, 3, game.world.state.role.numbers.Uid!, 1, 0);
  await game.settle();
  expect([game.sent(1396).length, game.text('labName'), game.shows('btnShare')]).toEqual([1, '银鹤 2级', true]);
  await game.tapped('btnShare');
  await game.tapped('btnWorld');
  expect(game.sent(724)).toMatchObject([{ hero_id: `${CRANE}`, chat_type: 3 }]);
});

test('the server gives nothing that is not paid for or not there', async () => {
  const game = await hall({ [LION]: { grade: 10, star: 1 }, [FOX]: { grade: 30, star: 5 } }, { [DUST]: 999, [CAST]: 9 });
  const ctrl = BadgeCtrl.ins();
  const state = () => JSON.stringify([game.world.state.badges, game.world.state.bag.items]), before = state();
  ctrl.sendActivity(LION);
  ctrl.sendActivity(CRANE);
  for (const no of [LION, FOX, CRANE]) ctrl.sendLvUp(no);
  for (const no of [LION, FOX, CRANE]) ctrl.sendStarUp(no);
  // Ten casts need 10 raw pieces and 9 are there; the other counts differ from the 1 and 10 that
  // the workshop's buttons send.
  for (const count of [10, 0, -1, 7]) ctrl.sendWorkShop(1, count);
  // Level 31 lies one above the highest level.
  ctrl.sendGetItemInfo(LION, 31, 1);
  await game.settle();
  // Two wakings, three levels, three stars, four casts and one query make 13 refusals, and badges
  // and bag must be the same text as before.
  expect([game.told.length, state()]).toEqual([13, before]);
});

test('a suit counts from the stars that all its badges have', async () => {
  const game = await hall({ [CRANE]: { grade: 1, star: 5 }, [CARP]: { grade: 1, star: 3 }, [FOX]: { grade: 1, star: 1 } });
  await game.tapped('detailBtn');
  // The star total is 5 + 3 + 1.
  expect([game.front, game.text('numLab'), game.text('starLab')]).toEqual(['BadgeAllAttrView', '3', '9']);
  // 12 for their levels, 420 for the suit.
  expect(game.text('attrList')).toContain('防御 432');
});

test('the workshop casts fragments for what it costs', async () => {
  const game = await hall({}, { [CAST]: 11 });
  await page(game, 3);
  expect(game.row('list', 0).redDot('btnTen')).toBe(true);
  game.row('list', 0).tap('btnTen');
  await game.settle();
  // Ten casts cost 10 of the 11 raw pieces.
  expect([game.front, BagModel.ins().getItemNum(CAST), BadgeModel.ins().getDebrisData().length > 1]).toEqual(['RewardView', 1, true]);
  Vclose('RewardView');
  game.row('list', 0).tap('btnTen');
  await game.settle();
  // One raw piece is left, so the second tap leads to the ways to get more and sends nothing.
  expect([game.front, game.sent(3540).length]).toEqual(['ItemGetWayView', 1]);
});

test('fragments of a badge that has all its stars become dust, and the mark on their tab goes', async () => {
  const game = await hall({ [LION]: { grade: 1, star: 5 } }, { [LION_PIECE]: 12 });
  expect(game.row('tabBtn', 1).shows('imgRed')).toBe(true);
  await page(game, 1);
  await game.tapped('btnDo');
  Vclose('RewardView');
  await game.settle();
  // Each of the 12 fragments became 2 dust.
  expect([BagModel.ins().getItemNum(LION_PIECE), BagModel.ins().getItemNum(DUST), game.row('tabBtn', 1).shows('imgRed')]).toEqual([0, 24, false]);
});

test('everything in the window lets the player come back', async () => {
  const game = await hall({ [LION]: { grade: 1, star: 1 } }, { [LION_PIECE]: 99, [DUST]: 999 });
  // The place of a name in this list is the index of the tab where it must be found, from 'grpAll'
  // on tab 0 to 'btnTen' on tab 3.
  for (const [tab, name] of ['grpAll', 'btnDo', 'BadgeItemRender2', 'btnTen'].entries()) expect(await tapAll(game, 'BadgeView', tab)).toContain(name);
  expect(await tapAll(game, 'TipsBadge', info(LION), BadgeShowType.own)).toEqual(expect.arrayContaining(['btnShare', 'btnMore', 'GoldButton']));
  expect(await tapAll(game, 'BadgeUpView', info(LION), true)).toContain('btnDo');
});
