import type { Person } from '../../people/Person';
import type { Player } from '../../Player';
import { numberOf } from '../../role/role';
import type { Ranked } from './steps';

/** What a ranking tells of a made-up player. */
export const rankedPerson = ({ uid, name, photo, grade, headFrame, power: score }: Person): Ranked => {
  return { rank: 0, uid, name, photo: `${photo}`, grade, headFrame, score };
};

/** And of who looks at it. */
export function rankedPlayer(player: Player): Ranked {
  const number = (name: string) => numberOf(player, name);
  return {
    rank: 0, uid: number('Uid'), name: player.state.role.texts.Name ?? '', photo: `${number('Photo')}`, grade: number('Grade'),
    headFrame: number('HeadFrame'), score: number('CamAttackScore'),
  };
}

/** Gives everybody his place, the furthest first. */
export function place<T extends Ranked>(all: T[], far: (one: T) => number): T[] {
  all.sort((a, b) => far(b) - far(a) || b.score - a.score);
  all.forEach((one, i) => (one.rank = i + 1));
  return all;
}

/** What that place brings; nothing behind the last row. */
export const rewardOf = (rows: Record<number, { Rank: number; RewardNo: number }>, rank: number): number =>
  (rank && Object.values(rows).find(({ Rank }) => Rank >= rank)?.RewardNo) || 0;
