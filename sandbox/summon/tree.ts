/*
 * Keeps the grade of a player's tree, sells the next one for an item and gold, and turns the grade
 * into attributes for heroes. The spirits are read from the bag each time, so the tree's state is
 * the grade alone.
 */
import type { sent } from '../../build/types/messages';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import { lifts } from '../hero/lifts';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { ON_TREE } from './spirits';

declare module '../slice' {
  interface State {
    /** Who stands on the tree says the bag: there `Pos` is the place. */
    tree: { grade: number };
  }
}

const at = (grade: number) => () => ({ grade });
/** What each grade adds to the tree's score. */
const SCORE = 100;

export const tree = slice('tree', at(1), { rich: at(9), gods: at(40) });

const onTree = ({ state }: Player) => state.bag.items.filter(({ IsWarElf }) => IsWarElf === ON_TREE);

function infoOf(player: Player): sent.elf_trees.S2c_TreesInfo {
  const spirits = onTree(player), { grade } = player.state.tree;
  // With spirits of 30 and 50 at grade 3, the power is 80 and the score 80 + 300 = 380.
  const power = spirits.reduce((sum, { ItemNo }) => sum + tables.ElfTreesInfo[ItemNo]!.SkillAppre, 0);
  return {
    trees_grade: grade, trees_score: power + SCORE * grade, elf_attr: power,
    elf_pos_info: spirits.map(({ Id, Pos = 1 }) => ({ pos: Pos, item_id: Id })),
  };
}

/** The tree has grown, or somebody else stands on it. */
export const tellTree = (player: Player) => player.push(1512, infoOf(player));

/**
 * Rates count in ten-thousandths: a value of 200 with a rate of 500 becomes 210. A key without a
 * matching `Rate` entry keeps its plain value.
 */
export const treeLift = lifts(({ state: { tree: { grade } } }) => {
  const { HeroAttrNo, HeroAttrRate = 0 } = tables.TreesUpGrade[grade]!, rates = tables.ElfTreesAttrs[HeroAttrRate] ?? {};
  const raised = ([key, value]: [string, number]) => [key, value + Math.round((value * (rates[`${key}Rate`] ?? 0)) / 10000)];
  return { add: Object.fromEntries(Object.entries<number>(tables.ElfTreesAttrs[HeroAttrNo]!).map(raised)) };
});

export default handlers({
  1502: infoOf,

  // The price stands in the row of the grade to reach; past the last row the request ends with
  // 1294 before anything is spent.
  1500: (player) => {
    const { tree } = player.state, { NeedCash, NeedItem } = tables.TreesUpGrade[tree.grade + 1] ?? refuse(1294);
    spend(player, [{ tagtype: 'item', no: NeedItem.ItemNo, count: NeedItem.ItemCnt }, { tagtype: 'cash', count: NeedCash }]);
    lifting(player, () => tree.grade++);
    tellTree(player);
    return {};
  },
});
