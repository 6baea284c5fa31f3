import { contests } from '../../sandbox/pve/ore/contest';
import type { FightRecordView } from '../../src/battle/view/replay/FightRecordView';
import { layers } from '../../src/framework/view/layers';
import { Vmgr } from '../../src/framework/view/ViewMgr';
import { type Game, play } from './play';

const nos = [1001, 1002, 1004, 1006, 1008, 1009, 1015, 1016, 1003, 1005, 1007, 1010];
const team = (first: number) => ({ owarlist: [1, 2, 3, 4, 5].map((pos) => ({ hero_id: first + pos, pos })), assist_id: 0 });

/** So strong that nobody in the lower tiers withstands the player. */
export const heroes = { lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 250, Rare: 14, LockType: 2 })) };
export const defence = { '55_2': team(0), '56_2': team(5) };

/** A contest for pillars has just begun. The player has set his defence, and won a few passes of the foreign land. */
export async function playOre(state: object = {}): Promise<Game> {
  const role = { numbers: { Uid: 12, Grade: 80, Vip: 3, RealYuanBao: 5000 }, texts: { Name: '云中客' } };
  const game = await play({ role, heroes, lineups: defence, foreign: { won: 12 }, ...state } as never), { world } = game.world;
  world.change(() => {
    world.state.accounts[12] = game.world.account;
    contests.jump(world, 'fight');
  });
  world.turnOn(0);
  await game.settle();
  return game;
}

/** The battle in front. */
export const fightView = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightRecordView | null;

/** Sends the teams into the fight, and looks at each battle until the result is there. */
export async function fightOut(game: Game): Promise<number[]> {
  const shown: number[] = [];
  game.tap('fight');
  await game.pass(2500);
  for (let i = 0; i < 4 && fightView() && !Vmgr.getView('OreFightResultView'); i++) {
    shown.push(fightView()!.getRecordData().fightType);
    if (fightView()!.isRecordDoneWhenSkip()) fightView()!.onFightFinish(0);
    await game.pass(2500);
  }
  return shown;
}
