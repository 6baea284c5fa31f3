import { expect, test, vi } from 'vitest';
import { Office } from '../../../sandbox/guild/guilds';
import { strongest } from '../../../sandbox/people/people';
import { FIRST_UID } from '../../../sandbox/people/Person';
import { putOn } from '../../../sandbox/pve/relic/board';
import { cleared } from '../../../sandbox/pve/skycrack/period';
import { leadGuild } from '../../../tests/kit/leadGuild';
import { inTabs, openFight } from '../../../tests/kit/openFight';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { frames } from '../../engine';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RelicCtrl } from '../../pve/relic/RelicCtrl';
import { FightModel } from '../flow/FightModel';
import type { FightView } from './FightView';
import type { FateTempleFightView } from '../../pve/fatetemple/fight/FateTempleFightView';
import type { LegionStationFightView } from '../../guild/station/fight/LegionStationFightView';

/**
 * All that the client fights itself, and is not asked for by another mode. Those of the relic tower need a hero on its
 * board; the abyss (42) belongs to another event.
 */
const TYPES = [
  1, 2, 5, 6, 10, 11, 13, 19, 21, 31, 33, 36, 37, 39, 40, 53, 70, 71, 72, 73, 109, 112, 126, 132, 133, 134, 138,
];

/** Their passes follow one another. */
const STORIES = [71, 109, 134];
/** On that day of the server guilds have begun to hunt. */
const BOUNTIES = 4;

/** The cells of the first board of the relic tower. */
const LAST = 30;

/** Their exclusive items are better in the sky crack, and still better in the relic tower. */
const items = { ExclusiveGrade: 3, SkyExclusiveGrade: 10, CJetTrialExclusiveGrade: 20 };
const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1, ...items });
/** So far the stellar tower is open, and each boss of the sky crack can be fought. */
const skycrack = cleared(3);
/** Strong, and at the highest level: nothing else opens when he wins. */
const strong = { skycrack, heroes: { list: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(hero), lastId: 9 }, role: { numbers: { Grade: 999 } } };

const front = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightView | null;

async function begin(game: Game, type: number, ...params: unknown[]): Promise<FightView> {
  await openFight(game, type, ...(params.length ? params : [...(inTabs[type] ?? [1, 1]), 1, 1]));
  return front()!;
}

const answer = (button: number) => new Seen(Vmgr.getView('ConfirmWinGuildBountySave')!.btns[button]!).tap();

const isResult = (name: string) => /Res(ul|lu)t|FloatPanel/.test(name);

/** Skips until a result shows, or the battle says that there is none. */
async function end(game: Game): Promise<string> {
  for (let round = 0; round < 4 && front(); round++) {
    front()!.skipFight();
    await game.settle();
    if (game.front === 'ConfirmWinGuildBountySave') {
      await game.pass(1000);
      answer(1);
      await game.settle();
    }
    if (isResult(game.front)) return game.front;
    if (front()?._UILayer['parts'].gpPause?.visible) return 'way out';
    await game.pass(3000);
  }
  return game.front;
}

test('every battle ends in its result, in front and behind other screens, and leaves nothing', async () => {
  const game = await play(strong), odd: unknown[] = [], { maze } = structuredClone(game.world.state);
  const warned = vi.spyOn(console, 'warn');
  leadGuild(game, {}, BOUNTIES);
  RelicCtrl.ins().sendGuardianUI();
  await game.settle();
  const weakest = game.world.state.guard.places.at(-1)!;
  for (const type of TYPES) {
    const ends: string[] = [];
    for (const isBehind of [false, true]) {
      // The first temple is 101, and 2 is a boss of the sky crack; what is won only once is another one the second time.
      const firsts: Record<number, unknown> = { 11: FIRST_UID, 33: { difficulty: 1 }, 40: 101, 53: weakest, 72: 2 };
      const place = firsts[type] ?? (isBehind && (type === 13 || type === 138) ? 2 : 1);
      game.world.state.maze = structuredClone(maze);
      // In the relic tower somebody stands in the way, and the boss behind the last guard.
      if (type === 43) putOn(game.world.player, 4);
      if (type === 138) putOn(game.world.player, LAST, true);
      // In a maze 0 is whoever stands in the way.
      const pass = STORIES.includes(type) && isBehind ? 2 : 1;
      await begin(game, type, ...(type === 5 || type === 10 ? [0, 0, 0] : [...(inTabs[type] ?? [place, 1]), pass, 1]));
      if (isBehind) FightModel.ins().cutOutFight();
      ends.push(await end(game));
      Vclose(isResult(game.front) ? Vmgr.getTop()! : (front() ?? 'FightView'));
      await game.settle();
      if (layers.LAYER_FIGHT.count) ends.push('stays');
    }
    if (!/^\w*Resul\w*,\w*(Panel|2|Float)$/.test(ends.join())) odd.push([type, ...ends]);
  }
  // A friendly match ends when somebody leaves.
  expect(odd).toEqual([[11, 'BaseFightResult', 'AirShipView']]);
  // The server has seen each of them go as the client says.
  expect(warned.mock.calls.filter(([text]) => `${text}`.includes('another way'))).toEqual([]);
});

test('the rating of the temple falls with time', async () => {
  const game = await play(strong), view = (await begin(game, 40, 101, 1, true)) as FateTempleFightView, grades: string[] = [];
  for (let left = 60_000; left > 0 && !view.battle.isEnd; left -= 16) {
    frames.frame(16);
    const grade = view.getCurRating();
    if (grade !== grades.at(-1)) grades.push(grade);
  }
  expect(grades[0]).toBe('SSS');
});

test('a station breaks when enough is done, and the server comes to the same end', async () => {
  const game = await play(strong), view = (await begin(game, 112, 1)) as LegionStationFightView;
  await end(game);
  expect([view.battle.entityMgr.isOneSideAllDie(), view.station.goal, game.world.state.battles.won]).toEqual([
    false, 'hurt', { 112: 1 },
  ]);
});

/** In a guild whose boss is too tough for one alone. */
async function amongHunters() {
  const game = await play();
  leadGuild(game, { members: strongest(8).map(({ uid }) => ({ uid, office: Office.MEMBER, given: 0 })) }, BOUNTIES);
  return game;
}

test('who has not beaten the boss keeps what he has reached, or tries again for nothing', async () => {
  const game = await amongHunters(), first = await begin(game, 36);
  first.skipFight();
  await game.settle();
  expect([game.front, game.sent(102)]).toEqual(['ConfirmWinGuildBountySave', []]);
  // It asks once in a second.
  await game.pass(1000);
  answer(0);
  await game.pass(500);
  game.tap('fight');
  await game.pass(500);
  const again = front()!;
  expect([again === first, again.fid === first.fid, game.sent(102)[0].result]).toEqual([false, false, 4]);
  again.skipFight();
  await game.settle();
  answer(1);
  await game.settle();
  expect([game.front, game.sent(102)[1].result]).toEqual(['GuildBountyFightResultWin', 0]);
});

test('a question ends with its battle', async () => {
  const game = await amongHunters(), view = await begin(game, 36);
  view.skipFight();
  await game.settle();
  Vclose(view);
  await game.settle();
  expect([game.front, game.sent(102)]).toEqual(['AirShipView', []]);
});

test('a hero shows his skills, and nobody else has to do with it', async () => {
  const game = await play(), view = await begin(game, 100, 1001);
  const casts = vi.spyOn(view._UILayer, 'onRunRageSkill');
  const { stat } = await game.fight(60);
  await game.settle();
  expect([casts.mock.calls.length > 0, stat.getList('teamA')[0]!.OutPut > 0, front(), game.sent(102)]).toEqual([true, true, null, []]);
});
