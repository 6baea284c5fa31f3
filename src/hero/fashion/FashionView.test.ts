/*
 * Plays a hero's skins through a whole game: each test starts one with `play` or `skins`, hands
 * over the server state it needs, then taps, drags and lets time pass. The results are read from
 * the parts on the screen, from the client's models and from the state of the server's world,
 * which have to agree. Answers and tweens need frames, so a test awaits `settle` or `pass` before
 * it looks. The small helpers build the state, open the pane and sum up who wears what.
 */
import { expect, test } from 'vitest';
import { type Reward, showRewards } from '../../../sandbox/bag/rewards';
import { giveHero } from '../../../sandbox/hero/heroes';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { BagCtrl } from '../../bag/BagCtrl';
import { frames, Group, touches, type Visual } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { Conf } from '../../framework/config/Conf';
import { theLine } from '../../framework/net/line';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { HeroModel } from '../HeroModel';
import { FashionCtrl } from './FashionCtrl';

/**
 * `Id` tells the copies apart, `HeroNo` is the kind of hero. A skin goes by `HeroNo`, so two
 * records with one number change together.
 */
const hero = (Id: number, HeroNo: number) => ({ Id, HeroNo, Grade: 30, Rare: 4, LockType: 2, ShowItemRed: 1 });
/**
 * Without arguments the player owns no skin. `isNew` is set so that the red point has something to
 * call for.
 */
const owning = (...fashions: number[]) => ({
  skins: { owned: fashions.map((fashion) => ({ hero: 1001, fashion, end: 0, isNew: true })), offers: [] },
});

/**
 * The text works as an order to the server: after `refuse 3516` the next attempt to put on a skin
 * fails.
 */
const say = async (game: Game, text: string) => {
  theLine().send(3101, { text }, () => {});
  await game.settle();
};

/** The skins of the swordsman, who stands first in the line-up with a copy of himself. */
async function skins(...fashions: number[]) {
  // Heroes 1 and 3 share number 1001 and hero 2 has another, so it shows whether a skin reaches
  // the copies and nobody else.
  const game = await play({ heroes: { list: [hero(1, 1001), hero(2, 1002), hero(3, 1001)], lastId: 3 }, ...owning(...fashions) });
  await openSkins(game);
  return game;
}

/**
 * Needs a running game, since the heroes come from `HeroModel`. It can be called again in the same
 * game to open the pane anew.
 */
async function openSkins(game: Game) {
  const { heroInfo, heroes } = HeroModel.ins();
  await game.open('HeroFrameView', 0, heroes, 0, heroInfo[1]);
  game.tap('btnFashion');
  await game.settle();
}

/**
 * Pairs of `Id` and skin number, where 0 is the hero's own look.
 */
const worn = () => HeroModel.ins().heroes.map(({ Id, FashionNo }) => [Id, FashionNo]);
/**
 * A place in the carousel, not a skin number: 0 is the own look, the first skin follows at 1.
 */
const chosen = (game: Game) => game.part('list').selectedIndex;

/** The skeletons within. */
function figures(within: Visual): string[] {
  // A skeleton is asked for before a group, so it counts as one name and nothing within it is
  // searched.
  if (within instanceof BaseUIEntity) return [`${within.dbName}`];
  return within instanceof Group ? Array.from({ length: within.count }, (_, i) => figures(within.at(i)!)).flat() : [];
}

/** Drags the carousel to the left. */
async function drag(game: Game, by: number) {
  const { x, y } = game.part('scroller').toStage(600, 100);
  touches.down(0, x, y);
  // Ten even moves with a frame after each: a drag by 180 goes 18 at a time, as a finger would,
  // instead of in one jump.
  for (let i = 1; i <= 10; i++) {
    touches.move(0, x - (by * i) / 10, y);
    await game.pass(16);
  }
  touches.up(0, x - by, y);
  await game.settle();
}

test('the carousel settles on a skin; put on, all heroes of that number wear it, and the one in the city', async () => {
  const game = await skins(1);
  expect([game.front, chosen(game), game.text('lblValid'), game.text('lblAttr'), game.shows('btnApply')]).toEqual([
    'HeroIllustrationHeroMainView2', 0, '永久', '无', false,
  ]);
  // One skin is 196 from the next, so 180 falls short of it. The 196 expected below shows that the
  // carousel went to the exact place by itself.
  await drag(game, 180);
  expect([chosen(game), game.part('list').scrollX, game.text('lblAttr').trim(), game.text('btnApply')]).toEqual([1, 196, '生命+1500  攻击+120', '应 用']);
  game.tap('btnApply');
  await game.settle();
  expect([worn(), game.shows('btnApply'), game.row('list', 1).shows('imgSel')]).toEqual([[[1, 1], [2, 0], [3, 1]], false, true]);
  expect(RoleModel.ins().getAttrValue(RoleAttr.AdventureImage)).toBe('1001_s1');
});

test('list, line-up and battle show him in his skin', async () => {
  const game = await play({ campaign: { won: 1, last: 0, taken: [] }, ...owning(1) });
  FashionCtrl.ins().useFashion(1001, 1);
  await game.settle();
  await game.open('HeroView');
  const cards = game.part('list').rows.items.map((_: unknown, i: number) => game.row('list', i).part('imageIcon').source);
  expect(cards).toContain('icon/paint/hero_1001_s1.png');
  await game.open('BattleView');
  game.tap('btnFight');
  await game.pass(500);
  expect(figures(game.visual)).toContain('1001_s1');
  game.tap('fight');
  await game.pass(500);
  const own = (await game.fight(60)).entityMgr.getOneSide(false).find(({ info }) => info._heroId === 1001)!;
  expect(own.info._dbName).toBe('1001_s1');
  // The rage skill of hero 1001 is 100103. Its attack in the fight must differ from the one that
  // the plain `ShowConf` row gives, or the skin would have changed only his looks.
  const { attack, row } = own.skill.data.getConf(100103)!;
  expect(attack).not.toEqual(Conf.SkillShow[row.conf.ShowConf]!.attack);
});

test('every skin has effects of its own at the rage skill, as its shop says; who wears it is heard and speaks', async () => {
  await play();
  const { AttacksoundData, FeelHeroDialog, HeroSkillData, MusicHeroCViewCnfs_CN: words, SkillShow } = Conf;
  // Gives pairs such as `1001` and `_s1`, which joined make the key `1001_s1`. Within this test
  // `skins` and `hero` hide the helpers of the same names.
  const skins = Object.entries(Conf.FashionData).flatMap(([hero, all]) => Object.keys(all).map((no) => [hero, `_s${no}`] as const));
  // Collects the skins that lack something, so a failure names them. A line of speech equal to
  // that of the plain hero counts as lacking too.
  const plain = skins.filter(([hero, skin]) => {
    const rage = HeroSkillData[+`${hero}03`]!.ShowConf + skin, all = [AttacksoundData, FeelHeroDialog, words];
    return !SkillShow[rage] || all.some((rows) => !rows[hero + skin]) || words[hero + skin]!.hv_tans === words[hero]!.hv_tans;
  });
  expect(plain).toEqual([]);
});

test('a hero in a skin answers a touch, and goes on moving', async () => {
  const game = await play({ heroes: { list: [hero(1, 1001)], lastId: 1 }, ...owning(1) }, { skeletons: true });
  await openSkins(game);
  await drag(game, 180);
  const actions = () => game.part('middle').dbBody.map((part: BaseUIEntity) => [part.aniName, part.isPlaying]);
  game.tap('up');
  await game.pass(100);
  expect(actions()).toEqual([['show', true], ['show', true]]);
  await game.pass(4000);
  // `isPlaying` matters here: a figure that stopped after its answer would otherwise pass by its
  // name alone.
  expect(actions()).toEqual([['effect', true], ['effect', true]]);
});

test('a lent skin counts down; at its end the hero looks like himself, with the power that he had', async () => {
  const game = await play({ ...owning(), bag: { items: [{ Id: 1, ItemNo: 10075, Amount: 1 }], lastId: 1 } });
  const swordsman = HeroModel.ins().heroes.find(({ HeroNo }) => HeroNo === 1001)!, power = swordsman.Score;
  BagCtrl.ins().sendBagmsg(10075, 1);
  // One second of the two minutes is gone by then, hence 00:01:59.
  await game.pass(1000);
  expect([game.front, game.text('lblValid')]).toEqual(['FashionActivateLimTimeView', '00:01:59']);
  // The power rises before `btnApply` is tapped, so having the skin is enough for it.
  expect(swordsman.Score).toBeGreaterThan(power);
  game.tap('btnJump');
  await game.settle();
  game.tap('btnApply');
  await game.settle();
  expect([game.front, chosen(game), swordsman.FashionNo, game.text('lblValid')]).toEqual(['HeroIllustrationHeroMainView2', 1, 1, expect.stringMatching(/00:01:5/)]);
  await game.pass(120_000);
  expect([swordsman.FashionNo, swordsman.Score, RoleModel.ins().getAttrValue(RoleAttr.AdventureImage)]).toEqual([0, power, '1001']);
  // The lent skin is still the selected one but no longer his, so its time is hidden, and the
  // first row, his own look, counts as worn again.
  expect([game.shows('lblValid'), game.row('list', 0).visual.data.info.type]).toEqual([false, 2]);
});

test('after a refusal and a lost line the button still works', async () => {
  const game = await skins(1);
  game.row('list', 1).tap();
  await game.settle();
  await say(game, 'refuse 3516');
  game.tap('btnApply');
  await game.settle();
  expect([game.told.length, worn()[0]]).toEqual([1, [1, 0]]);
  const { visit } = game.world.player;
  visit!.troubles.set(3516, 2000);
  game.tap('btnApply');
  // Runs 63 frames of 16 without awaiting, 1008 in all, which is less than the 2000 set for
  // message 3516 above. Only then does the line go.
  for (let ms = 0; ms < 1000; ms += 16) frames.frame(16);
  visit!.leave();
  for (let i = 0; i < 12; i++) await game.pass(500);
  expect([worn()[0], game.world.state.heroes.list[0]!.FashionNo]).toEqual([[1, 1], 1]);
  await openSkins(game);
  game.row('list', 0).tap();
  await game.settle();
  game.tap('btnApply');
  await game.settle();
  expect(worn()[0]).toEqual([1, 0]);
});

test('a skin that the player has not seen calls until he has looked', async () => {
  const game = await play(owning(1));
  const isOn = () => HeroModel.ins().getRedPoint(7, 1001, 1);
  await game.order('late 3000 3515');
  Vopen('HeroIllustrationHeroMainView', 1001, true, false, 0);
  await until(() => game.front === 'HeroIllustrationHeroMainView');
  // He doesn't wait for them.
  Vclose('HeroIllustrationHeroMainView');
  await game.settle();
  // The handbook was closed before its skins came, so nothing counts as seen yet, neither in the
  // client nor on the server.
  expect([isOn(), game.world.state.skins.owned[0]!.isNew]).toEqual([true, true]);
  await openSkins(game);
  expect(game.row('list', 1).shows('imgRed')).toBe(true);
  game.tap('backBtn');
  await game.settle();
  expect([isOn(), game.world.state.skins.owned[0]!.isNew]).toEqual([false, undefined]);
});

test('a skin that comes among other rewards calls at once; rewards without one ask the server for nothing', async () => {
  const game = await play(owning()), { world, player } = game.world, cash = { tagtype: 'cash', count: 5 };
  const win = async (rewards: Reward[]) => {
    world.change(() => showRewards(player, rewards));
    await game.settle();
    Vclose('RewardView');
    return [game.sent(3519).length, HeroModel.ins().getRedPoint(7, 1001)];
  };
  // The elements are evaluated from left to right, so the cash is won and counted before the item
  // that brings a skin.
  expect([await win([cash]), await win([cash, { tagtype: 'item', no: 100001, count: 1 }])]).toEqual([[0, false], [1, true]]);
});

test('a skin of a hero whom the player has not got calls when that hero joins', async () => {
  const game = await play({ heroes: { list: [hero(1, 1001)], lastId: 1 }, ...owning() }), { world, player } = game.world;
  const calls = async (work: () => unknown) => {
    world.change(() => void work());
    await game.settle();
    return HeroModel.ins().getRedPoint(7);
  };
  const skin = { tagtype: 'item', no: 100002, count: 1 };
  // Item 100002 brings a skin for hero 1002, who is missing at first: no call until `giveHero`
  // adds him.
  expect([await calls(() => showRewards(player, [skin])), await calls(() => giveHero(player, 1002))]).toEqual([false, true]);
});
