/*
 * Drives the god equipment windows of a simulated game and checks what the player sees against the
 * models and the server's state. The first six tests start from dressing, which gives two heroes a
 * bag of chosen pieces and opens the hero window; the last builds its own game around a battle. A
 * step taps a button by name, waits until the game has settled, and then reads texts, list rows or
 * model records. Waiting matters, because a request has to be answered before its result can be
 * read.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { tapAll } from '../../../../tests/kit/tapAll';
import { Seen } from '../../../../tests/kit/Seen';
import { BagModel } from '../../../bag/BagModel';
import { frames } from '../../../engine';
import { MainSocket } from '../../../framework/net/MainSocket';
import { Vclose } from '../../../framework/view/ViewMgr';
import { HeroModel } from '../../HeroModel';
import { GodEquipHelp } from './GodEquipHelp';
import { GodEquipModel } from './GodEquipModel';

const DUST = 10111, PAGE = 4;
const hero = (Id: number, HeroNo: number) => ({ Id, HeroNo, Grade: 30, Rare: 4, LockType: 2, ShowItemRed: 1 });
type Piece = readonly [itemNo: number, wearer?: number, streng?: number];

/** Two heroes, of whom the first is shown; suit 1 suits him best, suit 3 the other one. */
async function dressing(dust: number, ...pieces: Piece[]) {
  // Ids follow the order of the arguments, so a test names a piece by its position: in [90001],
  // [90101], [90201, 2] the third has id 3 and is worn by hero 2. WearId is text, and empty for a
  // free piece.
  const items = pieces.map(([ItemNo, wearer, Streng = 0], i) => ({ Id: i + 1, ItemNo, Amount: 1, Streng, WearId: wearer ? `${wearer}` : '' }));
  const game = await play({
    heroes: { list: [hero(1, 1001), hero(2, 1002)], lastId: 2 },
    bag: { items: [...items, ...(dust ? [{ Id: 90, ItemNo: DUST, Amount: dust }] : [])], lastId: 99 },
    campaign: { won: 45, last: 0, taken: [] }, role: { numbers: { Grade: 60, Cash: 10_000_000 } },
  });
  const { heroInfo, heroes } = HeroModel.ins();
  await game.open('HeroFrameView', PAGE, heroes, 0, heroInfo[1]);
  const tap = async (name: string) => {
    game.tap(name);
    await game.settle();
  };
  const place = async (at: number) => {
    new Seen(game.part('equipList')).row('list', at).tap();
    await game.settle();
  };
  // The default sort compares as text, which gives number order here because the pieces' ids have
  // one digit.
  const worn = (id: number) => BagModel.ins().getEquipArrByHeroId(id).map(({ Id }) => Id).sort();
  // Looked up anew at each call, so a check made after a tap reads the model's present record.
  const piece = (id: number) => BagModel.ins().getBagInfoById(id)!;
  const rows = (): any[] => game.part('list').rows.items;
  // Makes the server turn down the next request of that number; the one after it goes through
  // again.
  const refuse = async (id: number) => {
    MainSocket.ins.sendMsg(3101, { text: `refuse ${id}` }, () => {});
    await game.settle();
  };
  return { game, tap, place, worn, piece, rows, refuse, hero: (id: number) => heroInfo[id]! };
}

// Pieces 1 and 2 are equal, and 2 wins by its suit. Piece 6 stays with the second hero although it
// is in the same bag, and 7 is left as the weaker one.
test('one press puts the best free pieces on, of equal ones his own suit; four of it bring more than they are worth alone', async () => {
  const { game, tap, worn, hero } = await dressing(0, [90111], [90011], [90012], [90013], [90014], [90211, 2], [90001]);
  // Read before anything is put on, so that the sums below are differences and don't depend on the
  // hero's own attack.
  const attack = hero(1).attr.Ack!;
  expect([game.text('onePOBtn'), game.redDot('onePOBtn')]).toEqual(['一键穿戴', true]);
  await tap('onePOBtn');
  // The ring and the bracelet add 576 and 288; two pieces of the suit 1200.
  expect([worn(1), worn(2), hero(1).attr.Ack! - attack]).toEqual([[2, 3, 4, 5], [6], 576 + 288 + 1200]);
  expect(hero(1).ExtraPassSkills).toEqual([9018]);
  expect([game.text('onePOBtn'), game.redDot('onePOBtn'), game.text('scroll')]).toEqual(['脱 装', false, expect.stringMatching(/攻击　\+1200.*技能【斗志·贰】/)]);
  // The same button now takes everything off, and both the attack and the extra skill must go with
  // the pieces.
  await tap('onePOBtn');
  expect([worn(1), hero(1).attr.Ack! - attack, hero(1).ExtraPassSkills]).toEqual([[], 0, []]);
});

test('four tabs, the best suit is marked; the chosen suit is kept for this hero alone', async () => {
  const { game, tap, place, worn, rows } = await dressing(0, [90001], [90101], [90201, 2], [90002], [90003]);
  await place(0);
  expect([game.part('tabs').rows.length, game.text('grpRec')]).toEqual([4, expect.stringMatching(/推荐圣装.*攻击\+1200/)]);
  // The piece that the second hero wears is offered too, and comes first.
  expect(rows().map(({ Id }) => Id)).toEqual([3, 2, 1]);
  expect(game.row('list', 0).text()).toMatch(/替 换/);
  const choose = async (at: number) => {
    new Seen(game.part('bar')).tap('btnChoose');
    await game.settle();
    game.row('chooseList', at).tap();
    await game.settle();
  };
  // Called once before the flags are read and once after, which brings the bar back to the state
  // from which choose starts.
  game.part('bar').onBtnChooseHandler();
  await game.settle();
  expect([0, 1, 2, 3].map((at) => game.row('chooseList', at).shows('imgFlag'))).toEqual([false, true, false, false]);
  game.part('bar').onBtnChooseHandler();
  await game.settle();
  // Row 1 is the marked suit 1, so only piece 1 of the three stays. The choice then has to outlast
  // a change of tab and the closing of the window.
  await choose(1);
  expect(rows().map(({ Id }) => Id)).toEqual([1]);
  game.row('tabs', 1).tap();
  await game.settle();
  expect(rows().map(({ Id }) => Id)).toEqual([4]);
  await tap('btnClose');
  await place(0);
  expect(rows().map(({ Id }) => Id)).toEqual([1]);
  await tap('btnClose');
  await tap('rightBtn');
  await place(0);
  // Here the ring of the second hero would go; he takes it off.
  expect([game.front, game.text('scrollContent')]).toEqual(['TipGodEquip', expect.stringMatching(/卸 下.*更 换.*强 化/)]);
  // Opened with a piece instead of a place. All three rows are back, because the choice was made
  // for the first hero.
  await game.open('GodEquipReplaceView', BagModel.ins().getBagInfoById(3)!);
  expect(rows().map(({ Id }) => Id)).toEqual([3, 2, 1]);
  // Row 0 is the piece he already wears, so its button takes it off.
  game.row('list', 0).tap('putOnBtn');
  await game.settle();
  expect(worn(2)).toEqual([]);
});

test('a level shows one item before and after, a break two; what is refused or lost leaves the button alive', async () => {
  const { game, tap, piece, refuse } = await dressing(5000, [90001, 1, 4], [90002, 1, 20]);
  const { rules } = await import('../../../main/city/buildingRules');
  const red = (slot: number) => [1, 2].map((id) => GodEquipModel.ins().getRedPoint(slot, id));
  // Both pieces can rise, which lights 3 for each; 2 is lit just for the piece at level 20, which
  // has to break through.
  expect([red(3), red(2), !!rules.FORGE_HORSE!.isOn(false)]).toEqual([[true, true], [false, true], true]);
  await game.open('GodEquipStrengView', piece(1));
  await refuse(3502);
  await tap('btnRise');
  // The refused raise leaves level 4 and tells the player once; the same button then works at the
  // next tap.
  expect([piece(1).Streng, game.told.length]).toEqual([4, 1]);
  await tap('btnRise');
  // Level 4 + 1 = 5 reaches EXTRA_STEP, so the piece gains its first additional attribute.
  expect([game.front, piece(1).Streng, piece(1).XHAttrs!.length]).toEqual(['GodEquipStrengBreakView', 5, 1]);
  expect([game.text('grpBefore'), game.text('grpAfter'), game.text('steps')]).toEqual([
    expect.stringContaining('斗志圣戒'), expect.stringContaining('斗志圣戒'), expect.stringMatching(/评分：.*攻击 \d+ \d+.*附加/),
  ]);
  Vclose('GodEquipStrengBreakView');
  expect(GodEquipModel.ins().oldStrengthItem).toBeNull();

  // Tapped without settling, so that the line is cut one frame later, while the raise is still
  // under way.
  game.tap('btnRise');
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const { items } = game.world.state.bag;
  // The test leaves open whether the raise got through. It demands that level and dust agree with
  // the server once the line is up again.
  const kept = [items.find(({ Id }) => Id === 1)!.Streng, items.find(({ ItemNo }) => ItemNo === DUST)!.Amount];
  expect([piece(1).Streng, BagModel.ins().getItemNum(DUST)]).toEqual(kept);

  await game.open('GodEquipStrengView', piece(2));
  expect(game.text('btnRise')).toBe('突 破');
  await tap('btnRise');
  await refuse(3503);
  // The first press meets the refusal, the second one breaks through.
  await tap('btnBreak');
  await tap('btnBreak');
  expect([game.front, game.text('grpBefore'), game.text('grpAfter')]).toEqual([
    'GodEquipStrengBreakView', expect.stringContaining('斗志圣坠'), expect.stringContaining('斗志赤霄圣坠'),
  ]);
  // Breaking through turns item 90002 into 90012 and sets its level back from 20 to 0, while the
  // hero goes on wearing it.
  expect([piece(2).ItemNo, piece(2).Streng, piece(2).WearId]).toEqual([90012, 0, '1']);
});

test('pieces stand in for dust, and melt; worn ones are not among them', async () => {
  const { game, tap, piece, rows } = await dressing(0, [90001, 1], [90002], [90003], [90004, 2]);
  await game.open('GodEquipStrengView', piece(1));
  // Without dust the raise isn't made; the player is told what is lacking and led to where it can
  // be had.
  await tap('btnRise');
  expect([game.front, game.told]).toEqual(['ItemGetWayView', [expect.stringContaining('圣装粉尘')]]);
  Vclose('ItemGetWayView');
  await tap('btnPutIn');
  // Pieces 1 and 4 are worn, so just 2 and 3 may be melted.
  expect(rows().map(({ Id }) => Id).sort()).toEqual([2, 3]);
  game.row('list', 0).tap();
  await tap('btnPutIn');
  await tap('btnRise');
  // A piece melts to 30, of which the level takes 4.
  expect([piece(1).Streng, BagModel.ins().getItemNum(DUST)]).toEqual([1, 26]);
  for (const view of ['GodEquipStrengBreakView', 'GodEquipStrengView'] as const) Vclose(view);
  await tap('btnResolve');
  game.row('rarities', 0).tap();
  await tap('btnSmelt');
  new Seen(game.part('grpBtns').at(1)).tap();
  await game.settle();
  // The one free piece that was left melts to 30 more: 26 + 30 = 56.
  expect([game.front, BagModel.ins().getItemNum(DUST)]).toEqual(['RewardView', 56]);
  Vclose('RewardView');
  expect([game.front, rows()]).toEqual(['GodEquipResolveView', []]);
});

test('a hero without a recommended suit, and a place that is none', async () => {
  const { game } = await dressing(0, [90001], [90002]);
  // Changed in the model's own record after the start, so that the window opened next finds a hero
  // without a recommendation.
  HeroModel.ins().heroInfo[1]!.HeroNo = 3014;
  // There are four tabs and 905 belongs to none of them, so the first is selected.
  const picker = await game.open('GodEquipReplaceView', 905);
  expect([game.part('tabs').selectedIndex, game.shows('grpRec'), game.row('list', 0).shows('imgCorner')]).toEqual([0, false, false]);
  picker.onGetWayHandler();
  await game.settle();
  expect([game.front, GodEquipHelp.getSkill(1).SkillName]).toEqual(['GodEquipReplaceView', '圣装之力']);
});

test('from every button the player comes back', async () => {
  const { game } = await dressing(500, [90001, 1, 3], [90002, 1, 20], [90003], [90004]);
  // Closed first, so that each window below is tried without the hero window behind it.
  Vclose('HeroFrameView');
  // tapAll answers with the names it has tapped; naming the main buttons proves that they were
  // there to be tapped.
  expect(await tapAll(game, 'GodEquipStrengView')).toEqual(expect.arrayContaining(['btnRise', 'btnPutIn']));
  expect(await tapAll(game, 'GodEquipReplaceView', 903)).toEqual(expect.arrayContaining(['putOnBtn', 'btnGetWay']));
  expect(await tapAll(game, 'GodEquipResolveView')).toContain('btnSmelt');
});

test('the server believes a battle that the skill of a suit has helped to win', async () => {
  // All four pieces of the suit are on hero 1 from the start, so its skill 9018 is active without
  // any dressing.
  const items = [90011, 90012, 90013, 90014].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 1, WearId: '1' }));
  const game = await play({ campaign: { won: 8, last: 0, taken: [] }, bag: { items, lastId: 9 } });
  await game.open('BattleView');
  game.tap('btnFight');
  await game.pass(500);
  game.tap('fight');
  await game.pass(500);
  const fighter = (await game.fight(60)).entityMgr.getOneSide(false).find(({ info }) => info._heroId === 1001)!;
  await game.settle();
  // The buff shows that the skill worked in the battle, and the step from 8 to 9 that the server
  // accepted the win.
  expect([fighter.buff.getBuffNumByID(9018) > 0, game.world.state.campaign.won]).toEqual([true, 9]);
});
