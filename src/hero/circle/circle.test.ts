/*
 * Plays the circles, their bones and their windows against a sandbox server, and checks the
 * arithmetic of circleRules beside them. holding builds a player with given things and returns the
 * game with short helpers; those that tap or send wait until everything has settled, so the next
 * line sees the outcome. The window tests compare what is shown, what was sent and what the server
 * holds. The tests of the rules alone call ready() first, since the rules read Conf.
 */
import { expect, test } from 'vitest';
import { ready } from '../../../sandbox/battle/ready';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { itemsBack, project, suitsOf } from './circleRules';
import { MYZLCtrl } from './MYZLCtrl';
import { MYZLModel } from './MYZLModel';

/**
 * One of them gives 10 experience, which the sums below rely on: 10 make 100, the price of the
 * first level.
 */
const CRYSTAL = 120201;
/** Those of the first circle, from the left arm to the right foot. */
const LIMBS = [80112, 80122, 80132, 80142] as const;
/**
 * Is not offered as material in the feeding test, and fits slot5 in the test of the bones.
 */
const HEAD = 80156;

interface Bone {
  no: number;
  star?: number;
  count?: number;
}

/** A player whose first circle is at that level, with these things in his bag: their ids count from 1. */
async function holding(things: readonly Bone[], { grade = 1, exp = 0, cash = 1_000_000 } = {}) {
  // A missing star spreads to nothing, so such a bone has no Star field at all, like one that
  // nobody has raised.
  const items = things.map(({ no, star, count = 1 }, i) => ({ Id: i + 1, ItemNo: no, Amount: count, ...(star && { Star: star }) }));
  // Three more circles at level 1 with no experience; the options of holding reach the first
  // circle alone.
  const rest = [1, 1, 1].map((one) => ({ grade: one, exp: 0, select_rare: [2] }));
  const game = await play({
    bag: { items, lastId: 99 }, circles: [{ grade, exp, select_rare: [2] }, ...rest],
    campaign: { won: 45, last: 0, taken: [] }, role: { numbers: { Grade: 30, Cash: cash } },
  });
  MYZLCtrl.ins().sendMainUI();
  await game.settle();
  // All names are tapped before the one wait, so a list of names is a burst that no answer can
  // interrupt.
  const tap = async (...names: string[]) => {
    for (const name of names) game.tap(name);
    await game.settle();
  };
  const row = async (list: string, at: number) => {
    game.row(list, at).tap();
    await game.settle();
  };
  // Speaks to the sandbox server itself, for instance to make it refuse the next message of a
  // kind.
  const order = async (text: string) => {
    MainSocket.ins.sendMsg(3101, { text }, () => {});
    await game.settle();
  };
  // Answers the confirm window by position: 0 gives up, 1 goes on.
  const button = async (at: number) => {
    new Seen(game.part('grpBtns').at(at)).tap();
    await game.settle();
  };
  // Scores by career, so that a test can tell the heroes of one circle from the others.
  const powers = () => Object.fromEntries(HeroModel.ins().heroes.map(({ HeroNo, Score = 0 }) => [Conf.HeroData[HeroNo]!.Career, Score]));
  // Read from the server's state, not from the client's model, so it shows what was really
  // granted.
  const level = () => [game.world.state.circles[0]!.grade, game.world.state.circles[0]!.exp];
  return { game, tap, row, order, button, powers, level, crystals: () => BagModel.ins().getItemNum(CRYSTAL) };
}

// The second row traced: 700 pays 100, 200 and 300 for levels 1 to 3, and the 100 left over are
// part of the 500 that level 4 takes. In the last row 3621 less 3600 leaves 21 in userExp, while
// the bar stays full at 3600 of 3600.
test.each([
  ['exactly a level', 1, 100, 0, { nextGrade: 2, needCash: 2000, pValue: 0, pMax: 200 }],
  ['three levels, and a part of the fourth', 1, 700, 0, { nextGrade: 4, needCash: 2000 + 8000 + 18000, pValue: 100, pMax: 500 }],
  ['with what was there', 2, 50, 60, { nextGrade: 2, needCash: 0, pValue: 110, pMax: 200 }],
  ['past the last level', 9, 3621, 0, { nextGrade: 10, userExp: 21, pValue: 3600, pMax: 3600 }],
])('experience: %s', (_, grade, added, held, reached) => {
  ready();
  expect(project(1, grade, added, held)).toMatchObject(reached);
});

test('one point too much brings an item back, and so do ten', () => {
  ready();
  // What is too much is divided by 10 and rounded up: 1 and 10 points each bring one item back, 11
  // bring two.
  expect([3600, 3601, 3610, 3611].map((exp) => itemsBack(1, project(1, 9, exp, 0)))).toEqual([0, 1, 1, 2]);
  // Level 9 alone takes 3600, so 2700 from level 8 cannot reach the last level, and nothing comes
  // back.
  expect(itemsBack(1, project(1, 8, 2700, 0))).toBe(0);
});

test('of two bones and of four the highest star counts that all of them have', () => {
  ready();
  const stars = (...all: number[]) => suitsOf(1, all.map((Star) => ({ ItemNo: LIMBS[0], Star })));
  expect(stars(5)).toEqual([]);
  // Two bones have star 3 or more, but only star 1 is reached by all four. Star 5 is held by one
  // bone, too few for any entry.
  expect(stars(5, 3, 1, 1)).toEqual([{ Star: 3, Amount: 2 }, { Star: 1, Amount: 4 }]);
});

test('a circle is fed by taps and by one press, once however quickly it is pressed; its heroes alone are stronger', async () => {
  const things = [{ no: CRYSTAL, count: 99 }, { no: 80112 }, { no: 80124 }, { no: HEAD }];
  const { game, tap, row, powers, level, crystals } = await holding(things);
  await game.open('MYZLUpGradeView', 1);
  const listed = game.part('itemList').rows.items.map(({ ItemNo }: any) => ItemNo);
  // The head is not among the materials, no gold is asked while nothing is chosen, and the first
  // circle has no arrow to the left.
  expect([listed, game.shows('moneyItem'), game.shows('btnLeft'), game.shows('btnRight')]).toEqual([[CRYSTAL, 80112, 80124], false, false, true]);
  await row('itemList', 0);
  await row('itemList', 0);
  // Two crystals make 20 of the 100 needed, so no level is promised yet.
  expect([game.text('labAddExp'), game.text('labNext')]).toEqual(['+20', '']);
  await tap('btnQuickSelect');
  // One press fills up exactly to the next level: 80 more make 100.
  expect([game.text('labAddExp'), game.text('labNext'), game.shows('moneyItem')]).toEqual(['+100', '+1', true]);
  await tap('btnQuickSelect');
  await tap('btnQuickSelect');
  // Two more presses add 200 and 300 for the next two levels, 600 in all.
  expect([game.text('labAddExp'), game.text('labNext')]).toEqual(['+600', '+3']);
  const before = powers();
  await tap(...Array<string>(10).fill('btnUpGrade'));
  // Ten quick taps send one message with 60 crystals; 99 less 60 leaves 39.
  expect([game.sent(1103), level(), crystals()]).toEqual([[expect.objectContaining({ item_cnt: 60 })], [4, 0], 39]);
  // The three levels cost 2000, 8000 and 18000 gold.
  expect(game.world.state.role.numbers.Cash).toBe(1_000_000 - 28_000);
  const after = powers();
  expect(after[1]).toBeGreaterThan(before[1]!);
  expect([after[2], after[3], after[4]]).toEqual([before[2], before[3], before[4]]);
  // Success also empties the selection, in the window and in the model.
  expect([game.text('labLv'), game.text('labAddExp'), MYZLModel.ins().getAddExp()]).toEqual(['苍龙   4级', '', 0]);
});

test('past the last level it asks, and the rest comes back; then nothing can be fed', async () => {
  const { game, tap, button, level, crystals } = await holding([{ no: CRYSTAL, count: 20 }], { grade: 9, exp: 3500 });
  await game.open('MYZLUpGradeView', 1);
  // 12 crystals add 120 to the 3500 held. That is 20 more than the 3600 of level 9, hence the two
  // crystals named in the question.
  MYZLModel.ins().postSelectItem(1, 12);
  await tap('btnUpGrade');
  expect([game.front, game.text('labText'), game.sent(1103)]).toEqual(['ConfirmWin', expect.stringContaining('20,确认强化将回退【青鳞魂晶】*2'), []]);
  await button(0);
  await tap('btnUpGrade');
  await button(1);
  // 20 less 12 fed and plus 2 returned makes 10. At the last level the picture stands in for the
  // button.
  expect([level(), crystals(), game.shows('imgMax'), game.shows('btnUpGrade')]).toEqual([[10, 0], 10, true, false]);
});

test('what is refused or lost on the way can be sent again; the server has the last word', async () => {
  const { game, tap, order, level, crystals } = await holding([{ no: CRYSTAL, count: 20 }]);
  await game.open('MYZLUpGradeView', 1);
  MYZLModel.ins().postSelectItem(1, 10);
  await order('refuse 1103');
  await tap('btnUpGrade');
  // A refusal leaves the selection as it was, so the same press can be repeated without choosing
  // again.
  expect([level(), crystals(), game.text('labAddExp')]).toEqual([[1, 0], 20, '+100']);
  // Tapped without settling, so that the line can be cut while the message is still on its way.
  game.tap('btnUpGrade');
  await game.pass(32);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(9000);
  const [grade, exp] = level();
  expect([MYZLModel.ins().getCircleInfo(1), MYZLModel.ins().getAddExp()]).toEqual([expect.objectContaining({ grade, exp }), 0]);
  expect(crystals()).toBe(game.world.state.bag.items.find(({ ItemNo }) => ItemNo === CRYSTAL)!.Amount);
  // The message may or may not have arrived before the cut, so both ends are accepted, but never a
  // mixture: ten crystals gone and level 2, or none gone and level 1.
  expect([20 - crystals(), grade]).toEqual(grade === 2 ? [10, 2] : [0, 1]);
});

test('nothing chosen and no gold lead to where it comes from', async () => {
  const { game, tap } = await holding([{ no: CRYSTAL, count: 20 }], { cash: 100 });
  await game.open('MYZLUpGradeView', 1);
  await tap('btnUpGrade');
  expect([game.told, game.front]).toEqual([['未添加任何材料！'], 'ItemGetWayView']);
  Vclose('ItemGetWayView');
  await game.settle();
  MYZLModel.ins().postSelectItem(1, 10);
  await tap('btnUpGrade');
  // The first level costs 2000 gold and only 100 are there, so the client stops before anything is
  // sent.
  expect([game.told.at(-1), game.front, game.sent(1103)]).toEqual(['金币不足', 'ItemGetWayView', []]);
});

test('the rarities of one press are kept when they are confirmed, not when the window is cancelled', async () => {
  const { game, tap } = await holding([{ no: 80124 }]);
  const rares = () => MYZLModel.ins().getCircleInfo(1)!.setSelectRare;
  await game.open('MYZLUpGradeView', 1);
  await tap('btnQuickSelect');
  // The rarity chosen at the start does not cover this bone, so the press finds nothing to add.
  expect(game.told).toEqual(['当前没有可快速放入材料']);
  const choose = async (end: string) => {
    await tap('btnSetting');
    game.row('rareList', 1).tap('check');
    await tap(end);
  };
  await choose('btnCancel');
  expect(rares()).toEqual([2]);
  await choose('btnSure');
  await tap('btnQuickSelect');
  // With rarity 4 confirmed as well, the same press takes the bone, which is worth 60.
  expect([rares(), game.text('labAddExp')]).toEqual([[2, 4], '+60']);
});

test('a bone goes to the place that it was chosen for, also where another one was looked at since', async () => {
  const { game, tap } = await holding(LIMBS.slice(0, 2).map((no) => ({ no })));
  await game.open('MYZLMainView');
  await tap('slot2');
  game.row('list', 0).tap('putOnBtn');
  await game.settle();
  await tap('slot1');
  await game.open('MYZLMainView');
  await tap('slot2');
  // Closing these uncovers the list opened for slot1, although slot2 was looked at last.
  for (const window of ['TipCircleEquip', 'MYZLMainView'] as const) Vclose(window);
  await game.settle();
  game.row('list', 0).tap('putOnBtn');
  await game.settle();
  // The places sent are 12 for slot2 and then 11 for slot1: the list kept the place it was opened
  // for.
  expect([game.told, game.sent(1104).map(({ pos }) => pos)]).toEqual([[], [12, 11]]);
});

test('bones: what fits is listed, else where to find it; four of them wake the skill of their heroes alone', async () => {
  const { game, tap, row, powers } = await holding([...LIMBS.slice(1), HEAD, 80112].map((no) => ({ no })));
  await game.open('MYZLMainView');
  const before = powers();
  const heroOf = (career: number) => HeroModel.ins().heroes.find(({ HeroNo }) => Conf.HeroData[HeroNo]!.Career === career)!;
  for (const place of [1, 2, 3]) {
    await tap(`slot${place}`);
    // The bag holds one bone for each of these places, so one row shows that the list is narrowed
    // to the place.
    expect([game.front, game.part('list').rows.length]).toEqual(['MYZLEquipReplaceView', 1]);
    game.row('list', 0).tap('putOnBtn');
    await game.settle();
  }
  expect([game.front, game.text('slot1')]).toEqual(['MYZLMainView', '苍龙左臂 1阶']);
  await tap('slot4');
  game.row('list', 0).tap('putOnBtn');
  await game.settle();
  expect([game.front, game.text('labName'), game.text('labTip')]).toEqual(['MYZLSkillUpPopView', '龙鳞·1级', '苍龙已镶嵌4个1阶魂骨，获得了龙鳞']);
  // The fourth bone wakes the skill for career 1 and leaves career 2 without one.
  expect([heroOf(1).ExtraPassSkills, heroOf(2).ExtraPassSkills]).toEqual([[9411], []]);
  const after = powers();
  expect(after[1]).toBeGreaterThan(before[1]!);
  expect([after[2], after[3], after[4]]).toEqual([before[2], before[3], before[4]]);
  Vclose('MYZLSkillUpPopView');
  await game.settle();
  // The only bone of its place is shown first, with the way to set it.
  await tap('slot5');
  expect([game.front, game.text('scrollContent')]).toEqual(['TipCircleEquip', expect.stringContaining('装 备')]);
  Vclose('TipCircleEquip');
  await tap('slot7');
  expect(game.told).toEqual(['命轮达到10级后开启圣印']);
  game.row('tabs', 1).tap();
  await game.settle();
  // The second circle has no bone in the bag, so its slot leads to where bones are found.
  await tap('slot1');
  expect(game.front).toBe('ItemGetWayViewMYZL');
  Vclose('ItemGetWayViewMYZL');
  game.row('tabs', 2).tap();
  await game.settle();
  // The player is at level 30 and the third circle asks for 35, so the tab chosen before stays
  // selected.
  expect([game.told.at(-1), game.part('tabs').selectedIndex]).toEqual(['朱雀命轮在角色35级开启', 1]);
  await row('tabs', 0);
  game.world.restart();
  await game.pass(9000);
  // After the restart the four bones are still worn.
  expect(MYZLModel.ins().getEquipArrByCircleId(1).map(({ ItemNo }) => ItemNo)).toEqual([...LIMBS]);
});

test('two bones of its star raise one; when they are chosen the others are locked', async () => {
  const { game, tap, row } = await holding([{ no: 80112 }, { no: 80122 }, { no: 80132, star: 2 }, { no: 80142 }, { no: 80212 }]);
  const bone = () => BagModel.ins().getBagInfoById(1)!;
  const begin = async () => {
    await game.open('TipCircleEquip', bone());
    const menu = game.part('scrollContent');
    const button = [...buttonsIn(menu)].find((one) => one.label === '升 阶');
    new Seen(button).tap();
    await game.settle();
  };
  await begin();
  // Four rows are three bones and the empty cell at the end. The bone to be raised is left out,
  // and so is 80212, which is not of its kind.
  expect([game.front, game.part('list').rows.length, game.text('labCount')]).toEqual(['MYZLUpStonePutInView', 4, '需要2个1阶以上本职业魂骨：0/2']);
  await row('list', 1);
  await row('list', 2);
  await row('list', 0);
  // Two chosen bones fill the need, so the third tap brings the notice and the count stays at 2.
  expect([game.told, game.text('labCount')]).toEqual([['魂骨已被锁定，无法被选中'], '需要2个1阶以上本职业魂骨：2/2']);
  await tap('btnClose');
  // Closing without confirming sends nothing and leaves the star alone.
  expect([game.sent(1101), bone().Star]).toEqual([[], 0]);
  await begin();
  await row('list', 1);
  await row('list', 2);
  await tap('btnPutIn');
  // The bones with Id 2 and 4 are used up, and the one with Id 1 has star 2.
  expect([game.front, bone().Star, game.world.state.bag.items.map(({ Id }) => Id)]).toEqual(['MYZLUpRockSucView', 2, [1, 3, 5]]);
});

/**
 * Walks depth first through nested groups. A part without count has no children and ends its
 * branch.
 */
function* buttonsIn(group: any): Generator<any> {
  if (group.label) yield group;
  for (let i = 0; i < (group.count ?? 0); i++) yield* buttonsIn(group.at(i));
}

test('everything in the window can be tapped, and leads back', async () => {
  const { game } = await holding([{ no: CRYSTAL, count: 5 }, ...LIMBS.map((no) => ({ no }))]);
  // These parts must be among those tapped; others may be there too.
  expect(await tapAll(game, 'MYZLMainView')).toEqual(expect.arrayContaining(['slot1', 'slot7', 'btnBag', 'btnSkill', 'btnUpRare']));
});
