import type { sent } from '../../build/types/messages';
import { give, retell, take, takeFrom } from '../bag/bag';
import { addUp, drawReward, handOver, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { noteStars } from './atlas';
import { isNamed } from './standing';
import { tellTree } from './tree';

type Stack = sent.item.ItemInfo;

const SPIRIT = 11;
/** `IsWarElf` of a stack that stands on the tree. */
export const ON_TREE = 2;

const rowOf = ({ ItemNo }: Pick<Stack, 'ItemNo'>) => tables.ItemData[ItemNo]!;
export const isSpirit = (stack: Pick<Stack, 'ItemNo'>): boolean => rowOf(stack).Kind === SPIRIT;
const isOnTree = ({ IsWarElf }: Stack) => IsWarElf === ON_TREE;

export const spiritById = ({ state }: Player, id: number): Stack =>
  state.bag.items.find((stack) => stack.Id === id && isSpirit(stack)) ?? refuse(1290);

/** One that can be spent. */
function freeSpirit(player: Player, id: number): Stack {
  const stack = spiritById(player, id);
  return isOnTree(stack) ? refuse(1291) : stack;
}

/** The creatures of which the player has one with its last star. */
function tellTop(player: Player): void {
  const tops = player.state.bag.items.filter((stack) => isSpirit(stack) && !tables.ElfUpStarItem[stack.ItemNo]);
  if (tops.length) player.push(2546, { elf_no: [...new Set(tops.map((stack) => rowOf(stack).SubKind))] });
}

/** The item that is a creature with so many stars. */
const itemOf = (kind: number, star: number) =>
  Number(Object.entries(tables.ItemData).find(([, row]) => row.Kind === SPIRIT && row.SubKind === kind && row.Star === star)![0]);

/** What all stars of a spirit have cost, and itself with its first one. */
function spentOn({ ItemNo }: Stack): Reward[] {
  const { SubKind, Rare, Star = 1 } = tables.ItemData[ItemNo]!;
  const steps = Object.entries(tables.ElfUpStar[Rare] ?? {}).filter(([star]) => Number(star) <= Star);
  return addUp([
    { tagtype: 'item', no: itemOf(SubKind, 1), count: 1 },
    ...steps.flatMap(([, { NeedElf, NeedItem }]) => [
      { tagtype: 'item', no: itemOf(SubKind, NeedElf.StarCnt), count: NeedElf.NeedCnt },
      { tagtype: 'item', no: NeedItem.ItemNo, count: NeedItem.ItemCnt },
    ]),
  ]);
}

/** One of a stack becomes the next item. Who stands somewhere alone, or in a plan, keeps his place. */
function rise(player: Player, spirit: Stack, next: number): Stack {
  if (spirit.Amount === 1 && (spirit.IsWarElf || isNamed(player, spirit.Id))) {
    spirit.ItemNo = next;
    retell(player, spirit);
    return spirit;
  }
  takeFrom(player, spirit, 1);
  give(player, next, 1);
  return player.state.bag.items.findLast((one) => one.ItemNo === next && !isOnTree(one))!;
}

/** What a stack leaves behind of which so many are released. */
const leftBy = (stack: Stack, amount: number): Reward[] => {
  const { RewardNo } = tables.ElfTreesDelElf[rowOf(stack).Rare]?.[rowOf(stack).Star ?? 1] ?? refuse(1290);
  return drawReward(RewardNo).map((reward) => ({ ...reward, count: reward.count * amount }));
};

function release(player: Player, list: readonly (readonly [Stack, number])[]): Record<string, never> {
  if (!list.length) refuse(1290);
  const rewards = list.flatMap(([stack, amount]) => leftBy(stack, amount));
  noteStars(player);
  for (const [stack, amount] of list) takeFrom(player, stack, amount);
  showRewards(player, addUp(rewards));
  return {};
}

export default handlers({
  enters: tellTop,

  /** Another star: the spirit eats copies of itself, but never the last of its own stack. */
  1499: (player, { item_id, elf_info = [] }) => {
    const spirit = spiritById(player, item_id), { SubKind, Rare, Star = 1 } = rowOf(spirit);
    const next = tables.ElfUpStarItem[spirit.ItemNo]?.UpItemNo ?? refuse(1292), { NeedElf, NeedItem } = tables.ElfUpStar[Rare]![Star + 1]!;
    const copyNo = itemOf(SubKind, NeedElf.StarCnt);
    let eaten = 0;
    for (const { item_id: id, item_cnt } of elf_info) {
      const copy = freeSpirit(player, id);
      if (copy.ItemNo !== copyNo || (copy === spirit && item_cnt >= copy.Amount)) refuse(1293);
      takeFrom(player, copy, item_cnt);
      eaten += item_cnt;
    }
    if (eaten !== NeedElf.NeedCnt) refuse(1293);
    take(player, NeedItem.ItemNo, NeedItem.ItemCnt);
    const risen = rise(player, spirit, next);
    noteStars(player);
    tellTop(player);
    tellTree(player);
    return { item_id: risen.Id };
  },

  1501: (player, { elf_info = [] }) => {
    const amounts = new Map<number, number>();
    for (const { item_id, item_cnt } of elf_info) amounts.set(item_id, (amounts.get(item_id) ?? 0) + item_cnt);
    return release(player, [...amounts].map(([id, amount]) => [freeSpirit(player, id), amount]));
  },

  /** All of a rarity up to a star. */
  2526: (player, { rare, star }) => {
    const isMeant = (stack: Stack) => isSpirit(stack) && !isOnTree(stack) && rowOf(stack).Rare === rare && (rowOf(stack).Star ?? 1) <= star;
    return release(player, player.state.bag.items.filter(isMeant).map((stack) => [stack, stack.Amount]));
  },

  2049: (player, { item_id }) => ({ rinfo: spentOn(spiritById(player, item_id)) }),

  2050: (player, { item_id }) => {
    const spirit = freeSpirit(player, item_id), back = spentOn(spirit);
    if ((rowOf(spirit).Star ?? 1) < 2) refuse(1290);
    spend(player, [{ tagtype: 'realyuanbao', count: tables.ElfTreesBase.ResetStarCost }]);
    takeFrom(player, spirit, 1);
    return { rinfo: handOver(player, back) };
  },
});
