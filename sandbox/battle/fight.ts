import { Battle, type BattleOptions, type Order } from '../../src/battle/sim/Battle';
import { asking } from '../../src/battle/sim/data/dataHooks';
import { ParseFightData } from '../../src/battle/sim/data/ParseFightData';
import type { DisplayRecord, OwnHero, StartRecord } from '../../src/battle/sim/data/StartRecord';
import { isEndless } from '../../src/battle/sim/fightTypes';
import { roundUp } from '../../src/battle/sim/roundUp';
import { Random } from '../../src/engine/core/random';
import { groundFor } from './grounds';
import { heroOf, type Lineup, powerOfAll, startOf } from './Lineup';

/** All that a battle follows from. */
export interface Setup extends Partial<Omit<BattleOptions, 'random'>> {
  seed: number;
  start: StartRecord;
  display: DisplayRecord;
  /** The player's heroes that fight. */
  heroes: readonly OwnHero[];
  /** What all of his spirits can do besides. */
  spiritSkills?: readonly number[];
  name?: string;
}

/** What a client says about a battle that it has fought. */
export interface Claim {
  result: number;
  /** Battle seconds, rounded up. */
  battle_time: number;
  total_hurt?: number;
  /** What the player did. */
  orders?: readonly Order[];
}

/** A battle between two line-ups. `name` and `foe` are the players who lead them. */
export function setupOf(own: Lineup, enemy: Lineup, seed: number, { foe, ...more }: Partial<Setup> & { foe?: string } = {}): Setup {
  const heroes = [...own.fighters, ...(own.assist ? [own.assist] : [])].map(heroOf);
  const display = { fpA: powerOfAll(own), tscore: powerOfAll(enemy), ...(foe && { tname: foe }) };
  const { fightType = 1 } = more, start = { ...startOf(own, enemy, groundFor(fightType)), enc_key: seed, battle_type: fightType };
  return { seed, start, display, heroes, ...more };
}

/** A battle as the client makes it: nobody has come in yet. */
export function battleOf({ seed, start, display, heroes, spiritSkills = [], name = '', ...options }: Setup): Battle {
  const random = new Random(seed), fightType = options.fightType ?? 1;
  const heroInfo = (id: number | string) => heroes.find(({ Id }) => `${Id}` === `${id}`);
  const judgeCamp = ({ LinkCamp = 0 }: OwnHero) => LinkCamp;
  const data = asking({ heroInfo, judgeCamp, roleName: () => name, soulPulseSkills: () => spiritSkills }, () => {
    if (isEndless(fightType) && (start.endlessfight || start.camplongfight)) {
      return ParseFightData.createTeamData_Endless(start, fightType, random);
    }
    return ParseFightData.createTeamData(start, { ...display }, fightType, random);
  });
  return new Battle(data, { ...options, random, fightType });
}

/** Sets a battle up: all stand at their places, and it begins with the first step. */
export function begin(setup: Setup): Battle {
  const battle = battleOf(setup);
  battle.onEntrance();
  battle.runFight();
  return battle;
}

/** Fights a whole battle here, with what the player did in it. */
export function fight(setup: Setup, orders: readonly Order[] = []): Battle {
  const battle = begin(setup);
  for (const [steps, command] of orders) {
    // Pauses change nothing.
    if (command.do === 'pause' || command.do === 'resume') continue;
    battle.play(steps);
    battle.command(command);
  }
  battle.play();
  return battle;
}

/** Battle seconds as clients report them. */
export const secondsOf = ({ allTime, _realTime }: Battle): number => roundUp((allTime - _realTime) / 1000);

/** Fights a battle again that a client has told of; nothing where it went another way. */
export function refight(setup: Setup, { result, battle_time, total_hurt = 0, orders }: Claim): Battle | undefined {
  const battle = fight(setup, orders);
  const isTrue = battle.result === result && secondsOf(battle) === battle_time && Math.floor(battle._bossAllHurt) === total_hurt;
  return isTrue ? battle : undefined;
}

/** Whether a battle really went as the client says. */
export const checkResult = (setup: Setup, claim: Claim): boolean => !!refight(setup, claim);
