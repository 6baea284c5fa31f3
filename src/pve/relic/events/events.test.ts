/*
 * Plays the events of the relic tower in a game of the test kit. climb builds a player with
 * heroes, a line-up and a campaign and opens the tower; meet then puts him on a cell of a given
 * kind and returns the name of the window in front. The tests tap and read these windows, and
 * check messages and RelicModel where the screen does not tell enough.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { tables } from '../../../../sandbox/data';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 150, Rare: 12, LockType: 2, ShowItemRed: 1 });
/**
 * Heroes 1 to 5 stand at the places 1 to 5; the sixth that climb adds stays out of the line-up.
 */
const owarlist = [1, 2, 3, 4, 5].map((pos) => ({ hero_id: pos, pos }));

/** On the board of the relic tower. */
async function climb(): Promise<Game> {
  const game = await play({
    heroes: { list: [1, 2, 3, 4, 5, 6].map(hero), lastId: 6 }, lineup: { owarlist, assist_id: 0 },
    campaign: { won: 45, last: 0, taken: [1, 2, 3] }, role: { numbers: { Grade: 150 } },
  });
  await game.open('RelicTowerView');
  return game;
}

const here = () => RelicModel.ins().uiInfo!.in_degree;
/**
 * Whole-number keys are listed in ascending order, so this is the lowest cell of the kind. A kind
 * that no cell has throws at the [0].
 */
const cellOf = (type: number) => Number(Object.entries(tables.JetThroneDegree).find(([, { EleType }]) => EleType === type)![0]);

/** Puts the hero on the first cell of that kind. */
async function meet(game: Game, type: number) {
  // The command names the cell itself, so no floors have to be played on the way. settle must end
  // before front is read, or the old window could still be there.
  RelicCtrl.ins().send(3101, { text: `relic ${cellOf(type)}` });
  await game.settle();
  return game.front;
}

test('each cell opens its window, and the hero can turn to his own again', async () => {
  const game = await climb(), fronts: string[] = [];
  // Kind 2 is left out. Each window is closed before the next cell, so that front tells of the new
  // one alone.
  for (const type of [1, 3, 4, 5, 6, 7, 8, 9]) {
    fronts.push(await meet(game, type));
    Vclose(Vmgr.getTop()!);
    await game.settle();
  }
  // In the order of the loop: the kinds 5, 6 and 9 share the guard's window.
  expect(fronts).toEqual([
    'RelicEventPopSimpleView', 'RelicEventPVPView', 'RelicEventPopSendBuffView', 'RelicEventGuardView', 'RelicEventGuardView',
    'RelicEventIMGView', 'RelicEventPopGiftView', 'RelicEventGuardView',
  ]);
  // The loop has ended on kind 9, so the hero stands at a guard. The floor above offers no way to
  // go, his own does and leads back to the guard.
  await game.open('RelicEleDescView', here() + 1);
  expect(game.shows('btnGo')).toBe(false);
  await game.open('RelicEleDescView', here());
  game.tap('btnGo');
  await game.settle();
  expect(game.front).toBe('RelicEventGuardView');
});

test('a blessing goes to the chosen player and ends the event, which stands in the log then', async () => {
  const game = await climb();
  await meet(game, 4);
  // Both are read before the tap, which closes the window and ends the event. The row is the
  // second one here and in the tap below.
  const { uid } = game.part('list').rows.items[1], in_degree = here();
  game.row('list', 1).tap('btnConfirm');
  await game.settle();
  expect([game.sent(1188), game.front, RelicModel.ins().isEleLive(in_degree)]).toEqual([[{ uid, in_degree }], 'RelicTowerView', false]);
  await game.open('RelicEventRecordsView');
  expect(game.row('list', 0).text('labName')).toBe(`${in_degree}阶  遥寄祝福`);
});

test('a guard shows who has beaten him, with the battles; the last of all has beaten everybody', async () => {
  const game = await climb();
  await meet(game, 5);
  game.tap('btnRecord');
  await game.settle();
  // filter keeps the names of the marks that are shown, so a row with two marks, or with none,
  // fails as well.
  const marks = [0, 1, 2].map((i) => ['fastGrp', 'lowGrp', 'nearGrp'].filter((name) => game.row('listPlayer', i).shows(name)));
  expect([game.front, marks]).toEqual(['RelicEvRecordsChallengeView', [['fastGrp'], ['lowGrp'], ['nearGrp']]]);
  game.row('listPlayer', 0).tap('btnRecord');
  await game.settle();
  expect(game.front).toBe('StatisticsResult');
  Vclose('StatisticsResult');
  // For 90 there are no battles to list, so the scroll shows its text for an empty list.
  await game.open('RelicEvRecordsChallengeView', 90);
  expect(game.text('scroll')).toBe('暂无战报');
});

test('the last cell tells of the boss behind it', async () => {
  // The boss is looked up from init_degree, not from the floor where the hero stands now.
  const game = await climb(), last = RelicHelp.getBigBossDegree(RelicModel.ins().uiInfo!.init_degree)!;
  await game.open('RelicEleDescView', last);
  game.tap('btnBoss');
  await game.settle();
  expect([game.front, game.text('labDegree')]).toEqual(['RelicEventBigBossView', `敌方阵营（${last}阶魔王）`]);
});

// Against an equal boss 45 blessings are the goal, so 40 leave 5 to go and 45 leave none. Against
// one three times as strong, a player without blessings is told 50.
test.each([[1, 40, '预计还需要祝福层数:5'], [1, 45, '祝福目标已达成'], [3, 0, '预计还需要祝福层数:50']])(
  'the boss, %i times as strong, with %i blessings: %s', async (times, buff_cnt, text) => {
    // The player's own score is fixed at 200,000 and the boss gets 200,000 or 600,000, so only
    // their ratio and buff_cnt differ between the cases.
    const game = await climb(), own = 200_000;
    RoleModel.ins().setAttrValue(RoleAttr.CamMaxScore, own);
    Object.assign(RelicModel.ins().uiInfo!, { buff_cnt });
    await game.open('RelicEventBigBossView', { degree: 30, hero_info: [], score: times * own });
    expect([game.text('labBuffDesc'), game.text('labDegree')]).toEqual([text, '敌方阵营（30阶魔王）']);
    expect(game.part('listReward').rows.length).toBeGreaterThan(0);
  },
);
