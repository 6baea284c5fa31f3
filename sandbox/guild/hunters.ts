import type { sent } from '../../build/types/messages';
import { drawReward, type Reward } from '../bag/rewards';
import { isMadeUp, personOf } from '../people/people';
import { ranked } from '../people/ranks';
import { hurtBy } from '../pve/boss/boss';
import { numberOf } from '../role/role';
import type { World } from '../World';
import type { Guild } from './guilds';
import { memberList } from './lists';

const powers = new Map<number, number>();

/** How strong a member is, whether somebody plays him or not. */
function powerOf(world: World, uid: number): number {
  const player = world.role(uid);
  if (!isMadeUp(uid)) return player ? numberOf(player, 'CamAttackScore') : 0;
  let power = powers.get(uid);
  if (power === undefined) powers.set(uid, (power = personOf(uid).power));
  return power;
}

/** What a member does to a boss of his guild in one battle. */
export const blowOf = (world: World, uid: number, seed: number): number => hurtBy({ uid, power: powerOf(world, uid) }, seed);

/** The members who have hurt it, the best first. */
export function huntersOf(world: World, guild: Guild, hurtOf: (uid: number) => number): sent.clubbounty.Hunter[] {
  const rows = memberList(world, guild).map(({ Uid: uid, name, photo, headframe, grade, score }) => {
    return { uid, name, photo, grade, headframe, score, hurt: hurtOf(uid) };
  });
  return ranked(rows.filter(({ hurt }) => hurt > 0), ({ hurt }) => hurt);
}

interface Band {
  Rank: number;
  RewardNo: number;
}

/** What a place brings, by bands as the tables have them. */
export function rewardOfPlace(bands: readonly Band[], rank: number): Reward[] {
  const band = bands.find(({ Rank }) => rank <= Rank);
  return band ? drawReward(band.RewardNo) : [];
}
