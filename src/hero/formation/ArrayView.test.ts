/*
 * Plays visits to the line-up screen with taps and drags, and checks who stands where, what the
 * server is sent and what the player is told. Most tests start a game with `seven`, open the
 * campaign through `open` and then act on the view it returns. Ids are places in the company,
 * counted from 1, and are not to be confused with places on the field.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { FightType } from '../../battle/sim/fightTypes';
import { frames, Group, stage, touches } from '../../engine';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { AssistFightModel } from '../AssistFightModel';
import { HeroModel } from '../HeroModel';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { ArrayView } from './ArrayView';

/** Heroes of these numbers; the first five stand at 3, 1, 2, 4 and 5. */
const company = (...nos: number[]) => ({
  heroes: { lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 1 + i, Rare: 4, LockType: 2 })) },
});
/**
 * Heroes 1 and 7 share the number 1001, which the refusal of a twin needs. Hero 6 is the spare one
 * who finds the field full.
 */
const seven = company(1001, 1004, 1015, 1009, 1008, 1002, 1001);

// Some tests end with the line-up still open, and the layer is shared by them all.
afterEach(() => {
  layers.LAYER_FIGHT.clear();
});

async function open(game: Game): Promise<ArrayView> {
  FightCtrl.ins().setNextOpenWait(false).openFight(FightType.CAMPAIGN);
  await game.settle();
  return Vmgr.getView('ArrayView')!;
}

/** Who stands on the field, by his place. */
const places = ({ _curArray }: ArrayView) => Object.fromEntries(_curArray.map(({ pos, id }) => [pos, id]));
/**
 * The list has its own order, so a row has to be looked up by id.
 */
const rowOf = ({ _heroList }: ArrayView, id: number) => _heroList.findIndex(({ Id }) => Id === id);
const scoreOf = (...ids: number[]) => ids.reduce((sum, id) => sum + HeroModel.ins().getHeroInfoById(id)!.Score, 0);

/** Carries a figure from one place to another. */
function drag({ ui: { field } }: ArrayView, from: number, to: number) {
  // Touches are given in stage coordinates, while `pointOf` answers in those of the field.
  const [a, b] = [from, to].map((pos) => field.toStage(field.pointOf(pos).x, field.pointOf(pos).y - 20));
  touches.down(0, a!.x, a!.y);
  touches.move(0, b!.x, b!.y);
  touches.up(0, b!.x, b!.y);
}

test('a tap sets a hero at the lowest free place, another takes him off, a drag changes two, and the server hears of it once', async () => {
  const game = await play(seven), view = await open(game);
  expect(places(view)).toEqual({ 1: 2, 2: 3, 3: 1, 4: 4, 5: 5 });
  const tapHero = (id: number) => game.row('listHero', rowOf(view, id)).tap();
  // A drag that ends where it began counts as a tap, and takes hero 3 off place 2.
  drag(view, 2, 2);
  tapHero(2);
  expect(places(view)).toEqual({ 3: 1, 4: 4, 5: 5 });
  tapHero(6);
  tapHero(3);
  // Hero 6 took place 1 and hero 3 place 2, the lowest free ones. The drag then swaps 6 with hero
  // 4.
  drag(view, 1, 4);
  expect(places(view)).toEqual({ 1: 4, 2: 3, 3: 1, 4: 6, 5: 5 });
  expect(view._displayData.fpA).toBe(scoreOf(1, 3, 4, 5, 6));
  game.tap('fight');
  // The button has to be out of reach at once, or the line-up could be sent twice.
  expect(() => game.tap('fight')).toThrow();
  await game.pass(500);
  // In the order of their coming.
  const owarlist = [[1, 3], [4, 1], [5, 5], [6, 4], [3, 2]].map(([hero_id, pos]) => ({ hero_id, pos }));
  // Hero 3 comes last because he left and returned; the drag changed places but not this order.
  expect([game.sent(103).map((sent) => sent.owarlist), game.front]).toEqual([[owarlist], 'CharpterFightView']);
  Vclose('CharpterFightView');
  expect(places(await open(game))).toEqual({ 1: 4, 2: 3, 3: 1, 4: 6, 5: 5 });
});

test('nobody, the same hero twice and a sixth one are refused, each in its own words', async () => {
  const game = await play(seven), view = await open(game);
  const tapHero = (id: number) => game.row('listHero', rowOf(view, id)).tap();
  tapHero(7);
  // Five are on the field already, so hero 6 meets the limit, not the rule about twins.
  tapHero(6);
  game.tap('btnOneDown');
  game.tap('fight');
  await game.settle();
  expect(game.told).toEqual(['已有相同英雄上阵', '队伍人数已达上限', '最少上阵一个英雄']);
  expect([game.sent(103), game.front, places(view)]).toEqual([[], 'ArrayView', {}]);
});

test('with the place for an assist open the sixth hero takes it; whoever leaves it empty is asked first', async () => {
  const game = await play(seven);
  // Has to be set before the view opens, so that the screen starts with the place for an assist.
  Object.defineProperty(AssistFightModel.ins(), 'isUnlocked', { value: true, configurable: true });
  const view = await open(game), tapHero = (id: number) => game.row('listHero', rowOf(view, id)).tap();
  tapHero(6);
  // The assist counts towards the power like the five on the field.
  expect([view.getAssistId(), view._displayData.fpA, game.told]).toEqual([6, scoreOf(1, 2, 3, 4, 5, 6), []]);
  game.tap('leftAssist');
  expect(view.getAssistId()).toBeUndefined();
  game.tap('fight');
  await game.settle();
  // The question comes before anything is sent.
  expect([game.front, game.sent(103).length]).toEqual(['ConfirmWin', 0]);
  Vclose('ConfirmWin');
  await game.pass(500);
  tapHero(6);
  game.tap('fight');
  await game.pass(500);
  expect(game.sent(103).map(({ assist_id }) => assist_id)).toEqual([6]);
});

test('a new display replaces the old one, with what battles before have left of both sides', async () => {
  const game = await play(seven), view = await open(game), before = view._displayData;
  const [first, second] = before.ewarlist!;
  const display = {
    ...before, owarlist: [{ hero_id: 1, pos: 1 }, { hero_id: 2, pos: 2 }, { hero_id: 99, pos: 3 }], ewarlist: [first!, second!],
    ohplist: [{ hero_id: '2', hp: 0, rage: 0 }, { hero_id: `${first!.enemy_id}`, hp: 0, rage: 0 }],
  };
  await game.open('ArrayView', display);
  // Hero 2 has no hp left and 99 is not among the player's heroes, so only hero 1 stays. Of the
  // two enemies the first has fallen as well. The hp list gives ids as strings, the line-up as
  // numbers.
  expect([places(view), view._enemys.length]).toEqual([{ 1: 1 }, 1]);
});

test('the defence is saved for its own fight type, and no enemy shows', async () => {
  const game = await play(seven), fight = FightCtrl.ins();
  fight.requestArenaDefauce(2, 24);
  await game.settle();
  const view = Vmgr.getView('ArrayView')!;
  expect([game.text('fight'), game.shows('rightHalo'), view._enemys.length]).toEqual(['保 存', false, 0]);
  game.row('listHero', rowOf(view, 1)).tap();
  game.tap('fight');
  await game.settle();
  const [sent] = game.sent(204);
  // A defence goes out as message 204 with its own fight type, not as the 103 of a battle, and the
  // screen closes once it is saved.
  expect([sent.ad_type, sent.battle_type, game.told, Vmgr.getView('ArrayView')]).toEqual([2, 24, ['保存布阵成功'], undefined]);
});

test('whomever the player can have may fight', async () => {
  await play({}, { account: 'rich' });
  const model = HeroModel.ins();
  // Comparing hero numbers instead of a count lets a failure name those who are refused.
  expect(model.heroes.filter((one) => model.judgeHeroState(one)).map(({ HeroNo }) => HeroNo)).toEqual([]);
});

test('opened again and again, it leaves nothing behind', async () => {
  const game = await play(seven);
  // `count` on a group covers its direct children only, hence the descent into each group among
  // them.
  const count = (group: Group): number => {
    let sum = group.count;
    for (let i = 0; i < group.count; i++) if (group.at(i) instanceof Group) sum += count(group.at(i) as Group);
    return sum;
  };
  const shown: number[] = [], running: number[] = [];
  for (let i = 0; i < 6; i++) {
    await open(game);
    game.tap('backBtn');
    await game.settle();
    shown.push(count(stage));
    running.push(frames.load);
  }
  // Until then the city behind it fills itself.
  expect(shown.at(-1)).toBe(shown[2]);
  // The third round is the measure for the sixth: the number of parts must be equal, while the
  // load of running frames may also fall.
  expect(running.at(-1)).toBeLessThanOrEqual(running[2]!);
});
