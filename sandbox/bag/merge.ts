/*
 * Turns fragments into the heroes or items they make up. One pass over the bag works out what can
 * be merged; one handler only reports it, the other works it out anew, takes the fragments and
 * then hands over the result. The conversion itself changes no player, so its callers must take
 * the fragments.
 */
import type { ItemData } from '../../build/types/tables';
import { ItemKind } from '../../src/records/itemKinds';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { take } from './bag';
import { type Reward, showRewards } from './rewards';

const NO_HERO_PLACE = 1;

/**
 * Zero marks a row that cannot be merged: the plan skips it, and merge refuses it.
 */
const mergeCount = ({ RelaKey }: ItemData) => RelaKey?.MergeItemCount || RelaKey?.MergeHeroCount || 0;

/** What so many fragments become. */
export function merge(row: ItemData, count: number): Reward {
  const { MergeHeroNo, MergeItemNo } = row.RelaKey ?? {};
  const need = mergeCount(row) || refuse(213);
  if (count % need) refuse(211);
  const made = count / need;
  if (MergeHeroNo) return { tagtype: 'hero', no: MergeHeroNo, count: made, rare: tables.HeroData[MergeHeroNo]!.Rare };
  return MergeItemNo ? { tagtype: 'item', no: MergeItemNo, count: made } : refuse(213);
}

/** All fragments that there are enough of, as long as there is room for the heroes. */
function mergeable(player: Player) {
  const { bag, heroes } = player.state;
  let places = numberOf(player, 'HeroGridCnt') - heroes.list.length;
  let isFull = false;
  const all = bag.items.flatMap(({ ItemNo, Amount }) => {
    const row = tables.ItemData[ItemNo]!;
    const need = row.Kind === ItemKind.FRAGMENT ? mergeCount(row) : 0;
    const enough = need ? Math.floor(Amount / need) : 0;
    // With 130 fragments at 50 each and one place left, enough is 2 but made is 1: 50 fragments go
    // and 80 stay. All stacks share the places, so those earlier in the bag come first.
    const made = row.RelaKey?.MergeHeroNo ? Math.min(enough, places) : enough;
    if (row.RelaKey?.MergeHeroNo) places -= made;
    isFull ||= enough > 0 && !made;
    return made ? { no: ItemNo, amount: made * need, reward: merge(row, made * need) } : [];
  });
  return { all, isFull };
}

export default handlers({
  /** What all fragments would become. */
  728: (player) => {
    const { all, isFull } = mergeable(player);
    // Lack of room is told only when nothing at all can be merged.
    return { type: !all.length && isFull ? NO_HERO_PLACE : 0, bag_type: 0, rinfo: all.map(({ reward }) => reward) };
  },

  729: (player) => {
    const { all } = mergeable(player);
    if (!all.length) refuse(211);
    for (const { no, amount } of all) take(player, no, amount);
    showRewards(player, all.map(({ reward }) => reward));
    return { type: 0 };
  },
});
