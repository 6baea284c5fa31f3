/*
 * Gathers spirits first, then improves them, and chooses for the tree last, so that the choice
 * sees the whole bag. The bag is read afresh through own, as calling, hatching and rising change
 * it. Most loops go on until a question is refused.
 */
import { tables } from '../../../sandbox/data';
import { isSpirit } from '../../../sandbox/summon/spirits';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

/** The spirits of the main line-up stand on the tree. */
const TREE = { battleType: 1, adType: 1 };
/** How they are called. */
const [FREE, FOR_ITEM] = [0, 2];
const HATCHING = 120;

const rowOf = (no: number) => tables.ItemData[no]!;

/** Hatches and calls all that he can, lets them rise, and sets the best on the tree. */
export default function spirits(life: Life): void {
  if (!life.has(Func.SPIRITS)) return;
  const ask = (id: number, body = {}) => life.ask('spirits', id, body), own = () => life.state.bag.items.filter(isSpirit);
  ask(1526, { cnt: 1, type: FREE });
  while (ask(1526, { cnt: 1, type: FOR_ITEM }));
  while (ask(2511)) {
    // Time must pass between the two questions, or what was begun couldn't be ready.
    life.pass(HATCHING, false);
    ask(1608);
  }
  for (const { ItemNo, Id: item_id, Amount } of own()) {
    const { Rare, Star = 1 } = rowOf(ItemNo), { StarCnt, NeedCnt: item_cnt = 0 } = tables.ElfUpStar[Rare]?.[Star + 1]?.NeedElf ?? {};
    // The stack can pay only if the next star asks for spirits of the star it has. More than the
    // price is needed, so one remains to rise: a price of 2 takes a stack of 3.
    if (StarCnt === Star && Amount > item_cnt) ask(1499, { item_id, elf_info: [{ item_id, item_cnt }] });
  }
  while (ask(1500));
  for (const { subKind, actStar, topStar } of ask(1593).cards) for (let star = actStar; star < topStar; star++) ask(1596, { subKind });
  for (const id of Object.keys(tables.ElfFetter)) ask(1595, { id: Number(id) });
  for (const [map, { AllPoints }] of Object.entries(tables.SoulSpulseMapInfo)) {
    // Read before each point, since the points before it may have used up the power.
    for (const no of AllPoints) if (life.number('SoulPower')) ask(2116, { map_no: Number(map), points: [no] });
  }
  const power = ({ ItemNo }: { ItemNo: number }) => tables.ElfTreesInfo[ItemNo]!.SkillAppre, kinds = new Set<number>();
  // The set that add returns is truthy, so the first of a sub kind passes and later ones fail. The
  // list must be sorted by power before this.
  const isNew = ({ ItemNo }: { ItemNo: number }) => !kinds.has(rowOf(ItemNo).SubKind) && kinds.add(rowOf(ItemNo).SubKind);
  const best = own().sort((a, b) => power(b) - power(a)).filter(isNew);
  const places = Object.values(tables.ElfTreesPosUnlock).filter(({ TreesGrade }) => TreesGrade <= life.state.tree.grade);
  // With three open places and five sub kinds, the strongest three get positions 1 to 3.
  ask(1505, { ...TREE, forms: best.slice(0, places.length).map(({ Id: id }, i) => ({ pos: i + 1, id })) });
}
