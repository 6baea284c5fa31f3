/*
 * Checks that wounds, guests and chosen buffs carry over into the battles they belong to, and that
 * client and server reckon them alike. The first and the last test call the sandbox directly; the
 * two between play a whole client against it, tap through its views and compare what both sides
 * hold. Within a test the order matters, since each battle starts from what the one before has
 * left in the player's state.
 */
import { expect, test } from 'vitest';
import { play } from '../../tests/kit/play';
import type { FightView } from '../../src/battle/view/FightView';
import { deflate } from '../../src/engine/device/compress';
import { FightCtrl } from '../../src/battle/flow/FightCtrl';
import { FightModel } from '../../src/battle/flow/FightModel';
import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';
import { Refusal } from '../Refusal';
import { sandbox } from '../sandbox';
import { ended, find, settle, startAgain } from './battles';
import { fight, secondsOf } from './fight';
import { monsters } from './foes';
import { openOne } from './modes';
import { fought } from './watched';
import { heal, wound } from './wounds';
import { personOf } from '../people/people';
import { guestOf } from '../people/guest';

const MAZE = 5;
const ADVENTURE = 10;
const TRIAL = 23;
const PLACES = [1, 2, 3, 4, 5];

test('what a battle leaves of both sides begins the next one there; who has fallen stays away until he is healed', async () => {
  const { player } = await sandbox({ state: {} }), run = 'maze';
  // Both places share one `run`, which shows what belongs to the run and what to a single place.
  const at = (place: number) => openOne(player, MAZE, { ...monsters(9), run, place });
  const first = at(1), lost = startAgain(player, first);
  const one = find(player, lost.fid);
  fought(player, one);
  settle(player, one, one.isWon!);
  expect(one.isWon).toBe(false);
  const [again, other] = [at(1), at(2)];
  const hpOf = ({ ohplist = [] }: typeof again) => Object.fromEntries(ohplist.map(({ hero_id, hp }) => [hero_id, hp]));
  // Nothing is recorded before the first battle. After the defeat all five heroes stand at 0, so
  // the proposed line-up is empty. Place 2 lists just these five, because the wounds of the foes
  // stay with place 1.
  expect([first.ohplist, again.owarlist, hpOf(other)]).toEqual([undefined, [], Object.fromEntries(PLACES.map((id) => [id, 0]))]);
  // Ids of foes begin with "e"; at the place that was fought, each foe has an entry.
  expect(Object.keys(hpOf(again)).filter((id) => id.startsWith('e')).length).toBe(again.ewarlist!.length);
  // Sending the old line-up again must be refused, as its heroes have fallen.
  expect(() => startAgain(player, { ...again, owarlist: first.owarlist! })).toThrow(Refusal);
  heal(player, run);
  // Healing the run clears the foes' wounds at place 1 as well.
  expect(hpOf(at(1))).toEqual({});
});

test('client and server agree on battles that begin with wounds', async () => {
  const game = await play({ role: { numbers: { Grade: 50 } } }), { player, world } = game.world;
  // Wounds are kept in 1/10000 of full health, so 5000 is the half expected below as 0.5.
  world.change(() => wound(player, 'maze', 1, { hp: 5000, rage: 500 }));
  const left: (number | undefined)[] = [];
  for (const wins of [0, 1]) {
    world.change(() => player.push(1179, openOne(player, MAZE, { ...monsters(wins), run: 'maze' })));
    await game.pass(500);
    game.tap('fight');
    await game.pass(500);
    const view = FightCtrl.ins().getFightViewByType(MAZE) as FightView, { entityMgr } = view.battle;
    const { info } = entityMgr.getOneSide(false).find(({ info: { _objectId } }) => _objectId === '1')!;
    left.push(info._com._curHp / info.getAttribute(0));
    view.skipFight();
    await game.settle();
    // Each round adds three values: the share of health at the start, the result and the share
    // that the server has kept. The first round fills 0 to 2, the second 3 to 5.
    left.push(FightModel.ins().getFightResult(MAZE)?.result, player.state.wounds['maze']![1]!.hp / 10_000);
    Vclose(Vmgr.getTop()!);
    Vclose(view);
    await game.settle();
  }
  expect(left[0]).toBeCloseTo(0.5, 2);
  expect([left[1], left[4]]).toEqual([1, 1]);
  // The second battle has to start with the health that the server kept after the first.
  expect(left[3]).toBeCloseTo(left[2]!, 2);
});

test('a guest fights with the buffs that were chosen, and the server has seen the same', async () => {
  const game = await play({ role: { numbers: { Grade: 50 } } }), { player, world } = game.world, guest = guestOf(personOf(10_000_007));
  const foe = { ...monsters(3), guests: [guest], buffs: [101, 302] };
  world.change(() => player.push(1179, openOne(player, ADVENTURE, foe)));
  await game.pass(500);
  const view = Vmgr.getView('AdventureArrayView')!;
  // Hero 1 makes way for the guest.
  view.removeById(1);
  view.addById(guest.Id);
  game.tap('fight');
  await game.pass(700);
  const fight = FightCtrl.ins().getFightViewByType(ADVENTURE) as FightView;
  const { battle } = fight;
  const fighters = battle.entityMgr.getOneSide(false).map(({ info }) => info._objectId);
  // `_objectId` is a string, so the guest's number is turned into one before the search.
  expect([battle.extraSkills, fighters.includes(`${guest.Id}`)]).toEqual([[101, 302], true]);
  fight.skipFight();
  await game.settle();
  expect(FightModel.ins().getFightResult(ADVENTURE)?.result).toBe(battle.result);
  Vclose(fight);
});

test('each step of the trial begins with what the last one has left, and with the buff that was chosen', async () => {
  const { player } = await sandbox({ state: {} }), checkdata = deflate(JSON.stringify({ auto: true, orders: [] }));
  const begin = (step: number) => {
    // The buff differs by step, 101 for the first and 102 for the second, so one carried over from
    // the step before would show.
    const foe = { ...monsters(0), run: 'trial', buffs: [100 + step], step: { step } };
    return startAgain(player, openOne(player, TRIAL, foe));
  };
  // Fights the server's own setup here, as a client would, so that the claim holds the true
  // result, time and damage and `ended` can answer with a win.
  const { fid, endlessfight: first } = begin(1), battle = fight(find(player, fid).setup!);
  const claim = { fid, result: battle.result, battle_time: secondsOf(battle), total_hurt: Math.floor(battle._bossAllHurt), checkdata };
  expect([first!.allHp, battle.extraSkills, ended(player, claim).result]).toEqual([[], [101], 1]);
  const { endlessfight: second } = begin(2), { info } = battle.entityMgr.getOneSide(false)[0]!;
  expect([second!.step, second!.extraBuffSkill, second!.allHp!.length]).toEqual([2, [102], PLACES.length]);
  // `info` still belongs to the battle of step 1, so its health is what that hero ended with. Here
  // `hp` is in points, and the quotient may differ from 1 by less than 0.005.
  expect(second!.allHp!.find(({ hero_id }) => hero_id === info._objectId)!.hp! / info._com._curHp).toBeCloseTo(1, 2);
});
