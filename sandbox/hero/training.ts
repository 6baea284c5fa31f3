/*
 * Keeps the best damage a player has dealt to a training dummy and ranks it among results made up
 * for other people. A battle of kind 132 ends in the outcome built here, which raises the stored
 * best; the handlers for the ranking and for the best then read it from the player's state. The
 * records of others come from their own training battles, are worked out at the first request and
 * stay in the module afterwards.
 */
import type { sent } from '../../build/types/messages';
import { Func } from '../../src/gate/Func';
import { dummy, type Foe } from '../battle/foes';
import { fights } from '../battle/modes';
import { openFunctions } from '../main/functions';
import { setRedTip } from '../main/redTips';
import { trainingIdOf, trainingOf } from '../people/fights';
import type { Person } from '../people/Person';
import { some } from '../people/people';
import type { Player } from '../Player';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The most that the player has done to the dummy, and whether he was told that it is there. */
    training: { hurt: number; isTold: boolean };
  }
}

export const training = slice('training', () => ({ hurt: 0, isTold: false }));

const RED = 20407;
const RANKS = { count: 50, seed: 132 } as const;
const RECORDS = { count: 5, seed: 7 } as const;

/** The training dummy: only the damage counts, and the best is kept. */
function dummyFoe(player: Player): Foe {
  // The damage is rounded down before it is compared, and a tie is no new best: with 500 stored, a
  // battle of 500.9 counts as 500, pushes nothing and answers with isupdate 0.
  const outcome: Foe['outcome'] = (_isWon, _seconds, battle) => {
    const { training } = player.state, hurt = Math.floor(battle?._bossAllHurt ?? 0), isBest = hurt > training.hurt;
    if (isBest) {
      training.hurt = hurt;
      player.push(2104, { maxhurt: hurt });
    }
    return { traindummy: { hurt, isupdate: isBest ? 1 : 0 } };
  };
  return { ...dummy(), prize: [], outcome };
}

const told = ({ uid, name, photo, grade, headFrame, power: score }: Person, hurt: number): sent.train_dummy.Rank => {
  return { rank: 0, uid, name, photo: `${photo}`, grade, headFrame, score, hurt };
};

/** Some get more out of their power than others. */
const guessed = (person: Person) => told(person, person.power * (6 + (person.uid % 12)));

function own(player: Player): sent.train_dummy.Rank {
  const { role, training } = player.state, number = (key: string) => numberOf(player, key);
  return {
    rank: 0, uid: number('Uid'), name: role.texts.Name ?? '', photo: `${number('Photo')}`, grade: number('Grade'),
    headFrame: number('HeadFrame'), score: number('CamAttackScore'), hurt: training.hurt,
  };
}

/**
 * Sorts the given array itself and writes the ranks into its very objects, so whoever still holds
 * one of them sees its rank.
 */
const inOrder = (all: sent.train_dummy.Rank[]) =>
  all.sort((a, b) => b.hurt - a.hurt).map((one, i) => Object.assign(one, { rank: i + 1 }));

/** Those who have trained lately. Their battles take a while to fight. */
let records: sent.train_dummy.Rank[] | undefined;
const lately = () => (records ??= inOrder(some(RECORDS.count, RECORDS.seed).map((person) => {
  return { ...told(person, Math.floor(trainingOf(person)._bossAllHurt)), fid: trainingIdOf(person) };
})));

function tellOnce(player: Player): void {
  const { training } = player.state;
  // Asked on entering and again each minute, so the tip also reaches a player whose function opens
  // while he plays.
  if (training.isTold || !openFunctions(player).includes(Func.JADE_THRONE)) return;
  training.isTold = true;
  setRedTip(player, RED, true);
}

export const battles = fights({ 132: { asked: 2101, foe: dummyFoe } });

export default handlers({
  enters: tellOnce,
  everyMinute: tellOnce,

  2099: (player) => {
    const others = some(RANKS.count, RANKS.seed).map(guessed), mine = own(player);
    // Without any damage he stays out of the sorting and keeps rank 0. Last among 50 others he is
    // cut from the list, but myRank still says 51.
    const ranks = inOrder(mine.hurt ? [...others, mine] : others);
    return { ranks: ranks.slice(0, RANKS.count), myRank: mine };
  },

  2100: () => ({ records: lately() }),

  2102: ({ state }) => ({ maxhurt: state.training.hurt }),
});
