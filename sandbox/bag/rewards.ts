import type { sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { RoleHelper } from '../../src/role/RoleHelper';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { gain } from '../role/role';
import { give, owed } from './bag';

export type Reward = sent.reward.OneRewardInfo;

/** One of these, by their chances. */
const draw = <T extends { RewardRate?: number }>(group: readonly T[]) => random.pickByRate(group, ({ RewardRate = 1 }) => RewardRate)!;

/** What a reward of the tables gives this time: one thing of each group. */
export const drawReward = (no: number): Reward[] =>
  (tables.RewardData[no] ?? []).map(draw).map(({ RewardTag = 'item', ItemNo, AmountMin }) => ({
    tagtype: RewardTag,
    count: AmountMin,
    ...(ItemNo && { no: ItemNo }),
    ...(RewardTag === 'hero' && { rare: tables.HeroData[ItemNo!]!.Rare }),
  }));

/** The same things, each once. */
export function addUp(rewards: readonly Reward[]): Reward[] {
  const sums = new Map<string, Reward>();
  for (const reward of rewards) {
    const key = `${reward.tagtype} ${reward.no}`;
    sums.set(key, { ...reward, count: reward.count + (sums.get(key)?.count ?? 0) });
  }
  return [...sums.values()];
}

/** The player's number that holds this money, as "cash" is called "Cash". Some moneys are no attributes, and keep their name. */
export const moneyOf = (tagtype: string): string => {
  const { getAttrId, getAttrKey, getMoneyId, getMoneyAttrKey } = RoleHelper;
  return getAttrKey(getAttrId(tagtype) ?? -1) ?? getMoneyAttrKey(getMoneyId(tagtype) ?? -1) ?? refuse(213);
};

/** The player gets all of it. */
export function giveRewards(player: Player, rewards: readonly Reward[]): void {
  const { gifts } = player.world.rules;
  for (const { tagtype, no = 0, count } of rewards) {
    if (tagtype === 'item') give(player, no, count);
    else if (gifts[tagtype]) gifts[tagtype](player, no, count);
    else gain(player, moneyOf(tagtype), count);
  }
}

/** The same; answers it as the client shows it. */
export function handOver(player: Player, rewards: readonly Reward[]): Reward[] {
  const { list } = player.state.heroes;
  const isNew = ({ tagtype, no }: Reward) => tagtype === 'hero' && !list.some(({ HeroNo }) => HeroNo === no);
  const rinfo = addUp(rewards).map((reward) => (isNew(reward) ? { ...reward, is_new: 1 } : reward));
  giveRewards(player, rinfo);
  return rinfo;
}

/** The player gets it, and the client shows what it was: 1 in a window, 0 in passing. */
export function showRewards(player: Player, rewards: readonly Reward[], show_type = 1): void {
  player.push(24, { show_type, rinfo: handOver(player, rewards) });
}

/** What the player gets unasked, when something ends or beside what he takes: a full bag must not keep him from the rest. */
export function payOut(player: Player, rewards: readonly Reward[], show_type = 1): void {
  if (rewards.length) owed(player, () => showRewards(player, rewards, show_type));
}
