/*
 * Plays the brave trial and the dreamland through their windows in a simulated game, and checks
 * modelOf on its own. Each test starts a new game; a command or a prepared state brings it to the
 * wanted point, then taps and passing time drive it on. What the windows write is compared with
 * the world's state and the models, so that damage, attempts and rewards agree everywhere.
 */
import { expect, test } from 'vitest';
import type { FightHudSkin } from '../../battle/view/hud/FightHudSkin';
import type { Ui } from '../../engine';
import { type Game, play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { Seen } from '../../../tests/kit/Seen';
import { gameDay } from '../../../sandbox/pve/days';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameCmd } from '../../login/gm/GameCmd';
import { BraveFightModel } from './BraveFightModel';
import { BraveFightResultView } from './fight/BraveFightResultView';
import { DreamLandModel } from './DreamLandModel';
import { modelOf } from './modelOf';

/** Heroes of that level: guards, a warrior, a mage and a helper. */
const team = (Grade: number) => {
  // Ids run from 1 to 5 in list order, so lastId has to grow with the list if a hero is added.
  const list = [1001, 1004, 1015, 1009, 1008].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade, Rare: 6, LockType: 2, ShowItemRed: 1 }));
  return { heroes: { list, lastId: 5 }, role: { numbers: { Grade: 999 } } };
};

/** An event that does not end. */
const running = { until: 1e11, day: 0, today: 0, fought: 0, taken: [], shown: 1, beaten: {}, attempts: [] };

/** Sets out from the window in front. */
async function begin(game: Game) {
  // The battle takes two taps: this one leads to the ArrayView, and its own button, tapped once
  // that screen has had time to come, starts the fight.
  game.tap('btnFight');
  await game.pass(1500);
  game.tap('fight');
  await game.settle();
}

test('the brave boss cannot fall: his wounds count while he fights, and result and ranking tell the same', async () => {
  const game = await play(team(60));
  GameCmd.catchCmd('@brave');
  await game.settle();
  await begin(game);
  // The label is read before the battle runs on, so shown[0] is '0' only if the HUD tells the
  // damage from the first moment.
  const { _UILayer: hud } = Vmgr.getView('BraveFightView')!, { labHurt } = hud.ui as Ui<typeof FightHudSkin>, shown: string[] = [labHurt.text];
  const { onDamageChange } = hud;
  // The original handler runs first, so each entry is the label after its update. More than ten
  // entries mean the number moves during the battle and is not just set at its end.
  hud.onDamageChange = (total) => {
    onDamageChange.call(hud, total);
    shown.push(labHurt.text);
  };
  // The battle's sum may hold fractions; the whole number below it is what result, stored best and
  // ranking are all compared with.
  const hurt = Math.floor((await game.fight(60))._bossAllHurt);
  await game.pass(3000);
  expect([game.front, shown[0], shown.length > 10, shown.at(-1)]).toEqual(['BraveFightResultView', '0', true, CommonUtils.transFightNum(hurt)]);
  expect(game.text('rewardGroup')).toContain(CommonUtils.transFightNum(hurt));
  expect(game.world.state.brave).toMatchObject({ best: hurt, paid: 1 });
  await leave(game);
  const { myRank, rankInfo } = BraveFightModel.ins().uiInfo!;
  expect([game.front, myRank!.hurt, rankInfo.length]).toEqual(['BraveFightMainView', hurt, 50]);
});

test('whoever looks at another difficulty later sees how long the trial still lasts', async () => {
  const game = await play(team(60)), model = BraveFightModel.ins();
  GameCmd.catchCmd('@brave');
  await game.settle();
  // With 600 seconds left and 100 seconds gone by, 500 remain, which is 08:20. A countdown begun
  // anew from the stored left_time would show 10:00 after the change of tab.
  model.postUIInfo({ ...model.uiInfo!, left_time: 600 });
  await game.pass(100_000);
  game.row('tabs', 1).tap();
  expect(game.text('countdown')).toMatch(/08:2[01]/);
});

// The first case has a rank and a reward: the damage is shortened, and the reward list stays. The
// second has rank 0, which reads as not listed, and no reward, so the tip appears and the list is
// hidden.
test.each([
  [{ hurt: 123_456_789, rank: 12 }, [{ tagtype: 'cash', count: 5 }], ['1.2亿', '12'], false],
  [{ hurt: 999_999, rank: 0 }, [], ['999999', '未上榜'], true],
])('what the result of a brave battle says: %o', async (bravefight_info, rinfo, words, isTaken) => {
  const game = await play();
  const view = new BraveFightResultView();
  // No battle is fought here, so the result is put in by hand, and before doInitUI, which reads
  // the lines and rewards from it.
  Object.assign(view, { fightType: 33, fightResult: { result: 0, rinfo, bravefight_info } });
  view.initUI();
  view['doInitUI']();
  const text = new Seen(view.ui.rewardGroup).text();
  for (const word of words) expect(text).toContain(word);
  expect([text.includes(Lang.JINGJIE_TB_RESUL_WIN_1ST_TIPS), view.ui.rewardGroup.ui.scroller.visible]).toEqual([isTaken, !isTaken]);
  await game.settle();
});

test('an attempt in the dreamland counts once it is kept; result, boss and ranking tell the same damage', async () => {
  const game = await play(team(15)), own = game.world.state;
  GameCmd.catchCmd('@dreamland');
  await game.settle();
  expect([game.front, game.text('labChance'), game.redDot('btnFight')]).toEqual(['DreamLandBossView', '今日剩余次数：5', true]);
  await begin(game);
  // Ends the running battle and answers the question about saving: button 0 throws the attempt
  // away, button 1 keeps it.
  const answer = async (button: number) => {
    await game.fight(60);
    await game.settle();
    expect(game.front).toBe('ConfirmWinThemeActBossSave');
    Vmgr.getView('ConfirmWinThemeActBossSave')!.btns[button]!.raise('tap');
    await game.pass(1500);
  };
  await answer(0);
  // After a discarded attempt nothing is counted, and the player is back at the ArrayView, so the
  // next battle needs only the tap on 'fight'.
  expect([own.dreamland.today, game.front]).toEqual([0, 'ArrayView']);
  game.tap('fight');
  await game.settle();
  await answer(1);
  // The default lets the test reach its comparison even if no attempt was stored.
  const [{ hurt } = { hurt: 0 }] = own.dreamland.attempts;
  expect([game.front, game.text('lblHurt'), own.dreamland.today]).toEqual(['ThemeActBossFightResultView', CommonUtils.transNum(hurt), 1]);
  game.tap('btnOk');
  await game.settle();
  // One kept attempt of five leaves 4, and the same attempt fills the first reward's count, 1/1.
  expect([game.front, game.text('labChance'), game.text('labCntReward')]).toEqual(['DreamLandBossView', '今日剩余次数：4', '挑战次数：1/1']);
  game.tap('btnBossRankLink');
  await game.settle();
  expect(game.text('ownItem')).toContain(CommonUtils.transNum(hurt, 1));
});

test('of a boss who falls while the player skips the battle, the result tells the whole damage', async () => {
  const game = await play(team(200)), { dreamland } = game.world.state;
  GameCmd.catchCmd('@dreamland');
  await game.settle();
  await begin(game);
  Vmgr.getView('ThemeActBossFightView')!.skipFight();
  await game.pass(3000);
  // Nobody answers a question here: once the boss has fallen, the result comes by itself and the
  // boss is noted as beaten.
  expect([game.front, dreamland.beaten]).toEqual(['ThemeActBossFightResultView', { 1: 1 }]);
  expect(game.text('lblHurt')).toBe(CommonUtils.transNum(dreamland.attempts[0]!.hurt));
});

test('rewards for battles: the line names the next one, and goes when all are taken', async () => {
  // Seven battles are fought and the reward for one is taken, so the next is that for five. The
  // line stops at its goal and reads 5/5, not 7/5.
  const game = await play({ ...team(40), dreamland: { ...running, fought: 7, taken: [1] } });
  // Set after the start because the day is read from the running game's world. With five attempts
  // used on that day none is left, hence no red dot on btnFight.
  Object.assign(game.world.state.dreamland, { today: 5, day: gameDay(game.world.world) });
  await game.open('DreamLandBossView');
  expect([game.text('labCntReward'), game.redDot('btnRewards'), game.redDot('btnFight')]).toEqual(['挑战次数：5/5', true, false]);
  game.tap('btnRewards');
  await game.settle();
  // Row 1 is the second reward, the one for five battles; taking it turns taken from [1] into [1,
  // 5].
  game.row('list', 1).tap('btnTake');
  await game.pass(1500);
  expect(game.world.state.dreamland.taken).toEqual([1, 5]);
  const { entry } = { entry: DreamLandModel.ins().getEnterInfo! };
  // All rewards are posted as taken instead of fighting for the rest; the open window must follow
  // from this post alone.
  DreamLandModel.ins().postGetBattleReward({ rinfo: entry.rinfo.map((one) => ({ ...one, state: 2 })) });
  await game.settle();
  const { labCntReward, btnRewards } = Vmgr.getView('DreamLandBossView')!.ui;
  expect([labCntReward.visible, btnRewards.red]).toEqual([false, false]);
});

test('whatever a player taps here leads back', async () => {
  const game = await play(team(60));
  // Other buttons may be tapped too; the named ones have to be among them, so the test cannot pass
  // by finding nothing to tap.
  expect(await tapAll(game, 'BraveFightMainView')).toEqual(expect.arrayContaining(['btnFight', 'btnRank']));
  expect(await tapAll(game, 'DreamLandBossView')).toEqual(expect.arrayContaining(['btnFight', 'btnRank', 'btnRewards', 'btnTab1']));
});

test('the skeleton of a boss: a hero, one in a fashion, a monster', async () => {
  await play();
  // '1001' gives the hero's Qmod, '1001_s2' the same with the fashion's ending, '5008' is found
  // among the monsters, and '1' is in neither table and gives an empty text.
  expect(['1001', '1001_s2', '5008', '1'].map(modelOf)).toEqual([Conf.HeroData[1001]!.Qmod, `${Conf.HeroData[1001]!.Qmod}_s2`, '5008', '']);
});
