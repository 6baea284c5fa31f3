/*
 * Plays the temple through its windows against a simulated game: waking, stars, remoulding,
 * refining, taking back, changing carriers and a lost connection. `temple` builds the player and
 * returns helpers that tap and then wait until the game has settled. Tests check what the player
 * sees as well as what the bag holds. `told.splice(0)` empties the list of messages while reading
 * it, so each check sees just those since the last one.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { frames, touches } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { HeroModel } from '../HeroModel';
import { HolyTempleModel } from './HolyTempleModel';

/**
 * Waking spends SCROLL, stars ORE and remoulding PLAN. Refining takes FLAME and ORE, as both come
 * back when it is undone.
 */
const [SCROLL, ORE, PLAN, FLAME] = [10099, 10114, 10115, 10116];
const [SPEAR, FAN, HAMMER] = [32001, 32002, 32003];
const hero = (Id: number, HeroNo: number) => ({ Id, HeroNo, Grade: 30, Rare: 4, LockType: 2, ShowItemRed: 1 });
type Arm = { Streng?: number; Rare?: number; RefineGrade?: number; WearId?: string };

/** A player with two heroes and these weapons, who can pay what is asked for. */
async function temple(arms: Record<number, Arm> = {}, diamonds = 10_000, stacks: Record<number, number> = {}) {
  // `stacks` overrides the default amounts. An amount of 0 is filtered out below, so the bag then
  // has no such stack at all.
  const amounts = { [SCROLL]: 15, [ORE]: 1000, [PLAN]: 100, [FLAME]: 100, ...stacks };
  // Weapons get ids from 1 and stacks from 50, which keeps the two apart and below the `lastId` of
  // 99.
  const items = [
    ...Object.entries(arms).map(([no, arm], i) => ({ Id: i + 1, ItemNo: Number(no), Amount: 1, ...arm })),
    ...Object.entries(amounts).filter(([, count]) => count).map(([no, Amount], i) => ({ Id: 50 + i, ItemNo: Number(no), Amount })),
  ];
  const game = await play({
    heroes: { list: [hero(1, 1001), hero(2, 1002)], lastId: 2 }, bag: { items, lastId: 99 },
    campaign: { won: 45, last: 0, taken: [] }, role: { numbers: { Grade: 60, RealYuanBao: diamonds } },
  });
  const tap = async (name: string) => {
    game.tap(name);
    await game.settle();
  };
  const stand = (at: number) => new Seen(game.part(`stand${at}`));
  const arm = (no: number) => BagModel.ins().getBagInfoByNo(no)!;
  const held = (no: number) => BagModel.ins().getItemNum(no);
  // Presses a button of the open question by its index; the tests use 1 to agree.
  const answer = async (button: number) => {
    Vmgr.getView('ConfirmBuyUseMonWin')!.btns[button]!.raise('tap');
    await game.settle();
  };
  // Makes the server refuse the next message with this id. It holds for one message: in the tests
  // the second tap goes through.
  const refuse = async (id: number) => {
    MainSocket.ins.sendMsg(3101, { text: `refuse ${id}` }, () => {});
    await game.settle();
  };
  return { game, tap, stand, arm, held, answer, refuse };
}

test('the pages that call for a weapon go on calling when there is news of other red points', async () => {
  const { game } = await temple({ [SPEAR]: { WearId: '1' } });
  await game.open('HolyTempleView');
  const calling = () => [0, 1, 2, 3].map((page) => game.row('tabs', page).shows('imgRed')), before = calling();
  // Without this, the comparison at the end would also pass if no page called at all.
  expect(before).toContain(true);
  RedPointModel.ins().updateInfo([{ redtips_no: 101, isshow: 1 }]);
  await game.settle();
  expect(calling()).toEqual(before);
});

test('a weapon of stone is woken with its items, and a hero takes it', async () => {
  const { game, tap, stand, arm, held, refuse } = await temple({ [SPEAR]: {} });
  await game.open('HolyTempleView');
  // Each pair is "awake" and "closed". Only the spear is owned, and the last two stands have no
  // weapon.
  expect([0, 1, 2, 3, 4, 5].map((at) => [stand(at).shows('mcG'), stand(at).shows('tipsAre')])).toEqual([
    [true, false], [false, false], [false, false], [false, false], [false, true], [false, true],
  ]);
  // The 15 scrolls are enough to wake the second and third weapon, but the fourth asks for 20.
  expect([0, 1, 2, 3].map((at) => stand(at).shows('imgRed'))).toEqual([true, true, true, false]);
  stand(4).tap('tipsAre');
  expect(game.told.splice(0)).toEqual(['神兵遗落，暂未开放收藏']);
  stand(3).tap('weapon');
  await game.settle();
  expect(game.text('labNeed')).toBe('消耗：15/20');
  await tap('btnAct');
  // The shortage is found before sending: the player is told, and no 997 goes out.
  expect([game.told.splice(0), game.sent(997)]).toEqual([['道具不足'], []]);
  Vclose('TempleActiveView');
  stand(2).tap('weapon');
  await game.settle();
  await refuse(997);
  await tap('btnAct');
  // After a refusal the window stays open, so the same button can be tried again.
  expect([game.front, game.told.splice(0).length]).toEqual(['TempleActiveView', 1]);
  await tap('btnAct');
  // Waking the hammer uses up all 15 scrolls, and its stand then offers to add a hero.
  expect([game.front, arm(HAMMER).Rare, held(SCROLL), stand(2).shows('addHeroBtn')]).toEqual(['HolyTempleView', 4, 0, true]);

  // Read before the hero takes the hammer, since the score is expected to grow by it.
  const power = HeroModel.ins().heroInfo[2]!.Score;
  stand(2).tap('addHeroBtn');
  await game.settle();
  // The row is found by hero id, so the test does not depend on how the list is sorted.
  const at = game.part('list').rows.items.findIndex((row: any) => row.hero.Id === 2);
  game.row('list', at).tap('btnChoose');
  await game.settle();
  expect([arm(HAMMER).WearId, stand(2).shows('heIcon'), stand(2).shows('addHeroBtn')]).toEqual(['2', true, false]);
  expect(HeroModel.ins().heroInfo[2]!.Score).toBeGreaterThan(power);
  expect(HeroModel.ins().heroInfo[2]!.ExtraPassSkills).toEqual([9234]);
  stand(2).tap('mcG');
  await game.settle();
  new Seen(game.part('grpBtns').at(0)).tap();
  await game.settle();
  expect([game.front, game.text('labName'), game.text('btnStreng')]).toEqual(['HolyTempleView', '史诗·镇岳玄铁锤', '升 星']);
});

test('stars, remoulding and refining, each after a refusal too', async () => {
  const { game, tap, arm, held, refuse } = await temple({ [SPEAR]: { Streng: 2, WearId: '1' } });
  await game.open('HolyTempleView', 3);
  // With 2 stars the refining page names the 3 it needs and its button is disabled. The star won
  // next opens it for the last part of this test.
  expect([game.text('labActivity'), game.part('btnStreng').enabled]).toEqual(['神兵需要3星才可以精炼', false]);
  game.row('tabs', 1).tap();
  await game.settle();
  await refuse(995);
  await tap('btnStreng');
  expect([arm(SPEAR).Streng, game.told.splice(0).length]).toEqual([2, 1]);
  await tap('btnStreng');
  // The third star costs 60: 1000 - 60 = 940. The refused try before it cost nothing.
  expect([arm(SPEAR).Streng, held(ORE)]).toEqual([3, 940]);

  game.row('tabs', 2).tap();
  await game.settle();
  expect(game.text('lab_title')).toBe('龙吟（传说品质解锁）');
  await refuse(996);
  await tap('btnStreng');
  expect(game.told.splice(0).length).toBe(1);
  await tap('btnStreng');
  // One remoulding spends 10 plans, 100 - 10 = 90, and brings the skill into view.
  expect([game.front, arm(SPEAR).Rare, held(PLAN), game.text('grpSkill')]).toEqual([
    'HeroHolyChaSucView', 6, 90, expect.stringContaining('龙吟'),
  ]);
  // The carrier gains the skill from the weapon's rarity, without putting it on again.
  expect(HeroModel.ins().heroInfo[1]!.ExtraPassSkills).toEqual([9216]);
  Vclose('HeroHolyChaSucView');
  await tap('btnStreng');
  Vclose('HeroHolyChaSucView');
  // The second remoulding was the last, so the button gives way to the mark for the limit.
  expect([game.text('lab_title'), game.shows('imgMax'), game.shows('btnStreng')]).toEqual(['龙吟（技能已是最高等级）', true, false]);

  game.row('tabs', 3).tap();
  await game.settle();
  await refuse(1997);
  await tap('btnStreng');
  expect(game.told.splice(0).length).toBe(1);
  await tap('btnStreng');
  // The first refining takes 10 of the 100 flames.
  expect([game.front, arm(SPEAR).RefineGrade, held(FLAME)]).toEqual(['HolyRefineSucView', 1, 90]);
});

test('all of it is taken back for diamonds, and everything spent comes back', async () => {
  const { game, tap, arm, held, answer, refuse } = await temple({ [SPEAR]: { Streng: 3, Rare: 8, RefineGrade: 3 } }, 600);
  await game.open('HolyTempleView', 2);
  await tap('btnBack');
  // The price is left open in the pattern; only the question and the weapon's name are checked.
  expect(game.text('grpBody')).toMatch(/是否花费.*，将神兵沧海龙吟戟重/);
  await refuse(994);
  await answer(1);
  // A refusal after agreeing leaves the rarity at 8 and shows one message.
  expect([arm(SPEAR).Rare, game.told.splice(0).length]).toEqual([8, 1]);
  await tap('btnBack');
  await answer(1);
  // Going from 8 back to 4 returns 50 plans, 100 + 50 = 150.
  expect([game.front, arm(SPEAR).Rare, held(PLAN), game.text('lblTips')]).toEqual([
    'RewardPromptPop', 4, 150, '神兵已回退，已返还所有改造材料',
  ]);
  Vclose('RewardPromptPop');
  await tap('btnBack');
  // With nothing left to take back, a message comes instead of the question.
  expect(game.told.splice(0)).toEqual(['神兵尚未改造']);

  game.row('tabs', 3).tap();
  await game.settle();
  expect(game.shows('imgMax')).toBe(true);
  await tap('btnBack');
  await answer(1);
  // Refining 3 goes to 0 and returns 60 flames and 300 ore: 100 + 60 and 1000 + 300.
  expect([game.front, arm(SPEAR).RefineGrade, held(FLAME), held(ORE)]).toEqual(['RewardPromptPop', 0, 160, 1300]);
  Vclose('RewardPromptPop');
  await tap('btnBack');
  expect(game.told.splice(0)).toEqual(['神兵尚未精炼']);
});

test('without diamonds the question is asked, and nothing sent', async () => {
  const { game, tap, answer } = await temple({ [SPEAR]: { Streng: 3, Rare: 6, RefineGrade: 1 } }, 50);
  await game.open('HolyTempleView', 2);
  await tap('btnBack');
  await answer(1);
  game.row('tabs', 3).tap();
  await game.settle();
  await tap('btnBack');
  await answer(1);
  // The two pages word the shortage differently. Both messages are still in the list because
  // nothing emptied it in between.
  expect([game.told, game.sent(994), game.sent(2028)]).toEqual([['钻石不足', '钻石不足，无法回退'], [], []]);
});

test('a line that is lost under way leaves the buttons alive, and the weapon as the server has it', async () => {
  const { game, tap, arm, held } = await temple({ [SPEAR]: { Streng: 1 } });
  await game.open('HolyTempleView', 1);
  // Tapped without waiting, so that the line is cut one frame later, while the request may still
  // be under way.
  game.tap('btnStreng');
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const { items } = game.world.state.bag;
  // Whether the star was granted before the cut is left open, so the bag is compared with the
  // server's own state and not with a fixed number.
  const stars = items.find(({ ItemNo }) => ItemNo === SPEAR)!.Streng!;
  expect([arm(SPEAR).Streng, held(ORE)]).toEqual([stars, items.find(({ ItemNo }) => ItemNo === ORE)!.Amount]);
  if (game.front !== 'HolyTempleView') await game.open('HolyTempleView', 1);
  await tap('btnStreng');
  // One more star proves that the button works again after the loss.
  expect(arm(SPEAR).Streng).toBe(stars + 1);
});

test('a hero changes his weapon for one that somebody else carries; sleeping ones can only be looked at', async () => {
  const { game, arm } = await temple({ [SPEAR]: { WearId: '1' }, [FAN]: { WearId: '2' } });
  await game.open('HeroHolySelectView', arm(SPEAR));
  const rows = game.part('list').rows.items.map(({ ItemNo }: any) => ItemNo);
  // The spear already carried is absent. The fan is listed although hero 2 carries it, and the two
  // sleeping weapons come after it.
  expect(rows).toEqual([FAN, 32004, HAMMER]);
  expect([0, 1].map((at) => ['changeBtn', 'putOnBtn', 'lockBtn'].map((name) => game.row('list', at).shows(name)))).toEqual([
    [true, false, false], [false, false, true],
  ]);
  game.row('list', 1).tap('item');
  await game.settle();
  expect([game.front, game.text('labName')]).toEqual(['TipHeroHoly', '太古·裁云流光弓']);
  Vclose('TipHeroHoly');
  game.row('list', 0).tap('changeBtn');
  await game.settle();
  // The fan moves from hero 2 to hero 1, the spear is left without a carrier, and the window
  // closes.
  expect([arm(FAN).WearId, arm(SPEAR).WearId, game.front === 'HeroHolySelectView']).toEqual(['1', '', false]);
});

test('the plus beside a weapon that nobody carries leads to the heroes who could', async () => {
  const { game, stand } = await temple({ [HAMMER]: { Rare: 4 } });
  await game.open('HolyTempleView');
  stand(2).tap('mcG');
  await game.settle();
  new Seen(game.part('grpBtns').at(0)).tap();
  await game.settle();
  // `btnWear` is not touchable by itself, so the touch goes to the stage at its middle and reaches
  // whatever takes touches there.
  const plus = game.part('btnWear'), { x, y } = plus.toStage(plus.width / 2, plus.height / 2);
  touches.down(0, x, y);
  touches.up(0, x, y);
  await game.settle();
  expect(game.front).toBe('TempleSelHeroView');
});

test('the pages switch to another weapon, of which they call for what can be done', async () => {
  const { game, tap } = await temple({ [SPEAR]: { Streng: 3 }, [FAN]: {} });
  await game.open('HolyTempleView', 1);
  await tap('btnSwitch');
  const marks = ['canUpLab1', 'canUpLab2', 'canUpLab3', 'putOnBtn'];
  // The spear in use has all three marks but cannot be chosen again. The fan has too few stars to
  // be refined, and the sleeping hammer can only be chosen.
  expect([0, 1, 2].map((at) => marks.map((name) => game.row('list', at).shows(name)))).toEqual([
    [true, true, true, false], [true, true, false, true], [false, false, false, true],
  ]);
  game.row('list', 2).tap('putOnBtn');
  await game.settle();
  // Choosing a sleeping weapon is allowed; the page then says it is locked and disables the
  // button.
  expect([game.front, HolyTempleModel.ins().current, game.text('labLock'), game.part('btnStreng').enabled]).toEqual([
    'HolyTempleView', HAMMER, '神兵尚未解锁', false,
  ]);
});

test('the last ore is spent: the other weapons call no more', async () => {
  // Everything but 20 ore is set to 0, so ore alone can make a weapon call. The spear's star
  // leaves too little for the fan.
  const { game, tap } = await temple({ [SPEAR]: {}, [FAN]: {} }, 0, { [SCROLL]: 0, [ORE]: 20, [PLAN]: 0, [FLAME]: 0 });
  await game.open('HolyTempleView', 1);
  expect(game.redDot('btnSwitch')).toBe(true);
  await tap('btnStreng');
  expect(game.redDot('btnSwitch')).toBe(false);
});

test('from every button the player comes back', async () => {
  const { game } = await temple({ [SPEAR]: { Streng: 3, Rare: 6, RefineGrade: 1, WearId: '1' }, [FAN]: {} });
  for (const page of [0, 1, 2, 3]) await tapAll(game, 'HolyTempleView', page);
  // Finding `putOnBtn` among the taps shows that the list really had a weapon to switch to.
  expect(await tapAll(game, 'HeroHolyQuickSwitch')).toContain('putOnBtn');
});
