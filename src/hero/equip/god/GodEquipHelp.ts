import type { HeroSkillDes } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { type AttrRow, AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import type { CostInfo } from '../../../ui/cost/Cost';
import { price } from '../../../ui/cost/price';
import { ItemKind } from '../../../records/itemKinds';
import { bonusesOf, type SuitBonus } from './suits';

/** A line of what a suit brings: a skill, or an attribute. */
export interface SuitEntry {
  suit: number;
  rare: number;
  suitNum: number;
  /** "activeState": it counts. "gameGirdSkill": something else makes the skill stronger. */
  state: 'activeState' | 'gameGirdSkill' | '';
  skill?: number;
  attrData?: AttrRow;
  lightAttr?: boolean;
}

type Piece = Pick<BagItemInfo, 'ItemNo' | 'Streng'>;

/** What is shown of a skill that nobody has written about. */
const NAMELESS = 10013;

let costItems: ReadonlySet<number> | undefined;

/** Knows the holy dress of heroes. */
export class GodEquipHelp {
  /** Is it spent on them? */
  static isCostItem(itemNo: number): boolean {
    costItems ??= new Set([
      ...Object.values(Conf.EquipStreng[ItemKind.HOLY_DRESS] ?? {}).flatMap((levels) => Object.values(levels)),
      ...Object.values(Conf.XinghunBreak),
    ].map(({ ItemNo }) => ItemNo));
    return costItems.has(itemNo);
  }

  static getRareName(rare: number): string {
    return HeroConfigsHelper.getRareName(rare);
  }

  static getSuitName(suit: number): string {
    return (Lang as unknown as Record<string, string>)[`XINGZUO_${suit}`] ?? '';
  }

  static getSuitIcon(suit: number): string {
    // godep_book_xz{1..12}_png
    return suit ? `godep_book_xz${suit}_png` : 'img_shengzhuang_quanbu_png';
  }

  /** What an item adds at a level, with what it added at another one. */
  static compareBaseAttrs(itemNo: number, before: number, after: number): AttrRow[] {
    const [old, now] = [before, after].map((level) => AttrUtil.getAttrArr(AttrUtil.getEquipAttrs(itemNo, level)));
    return AttrUtil.compareAttrArr(old!, now!);
  }

  /** The highest level that a rarity reaches. */
  static maxLevel(itemNo: number): number {
    const { Kind = 0, Rare = 0 } = Conf.ItemData[itemNo] ?? {};
    return Object.keys(Conf.EquipStreng[Kind]?.[Rare] ?? {}).length;
  }

  /** What the next level of a piece costs; nothing at the highest one. */
  static levelCosts({ ItemNo, Streng = 0 }: Piece): CostInfo[] | undefined {
    const { Kind = 0, Rare = 0 } = Conf.ItemData[ItemNo] ?? {};
    return pricesOf(Conf.EquipStreng[Kind]?.[Rare]?.[Streng + 1]);
  }

  /** What its next rarity costs; nothing before the highest level, and where there is none. */
  static breakCosts({ ItemNo, Streng = 0 }: Piece): CostInfo[] | undefined {
    return Streng < GodEquipHelp.maxLevel(ItemNo) ? undefined : pricesOf(Conf.XinghunBreak[ItemNo]);
  }

  /** All that the suit of an item brings at its rarity. */
  static getSuitAttrs(itemNo: number): SuitEntry[] {
    const { Star = 0, Rare = 0 } = Conf.ItemData[itemNo] ?? {};
    const bonuses = bonusesOf(Star, Rare);
    if (!bonuses.length) console.error('XinghunSuitPackAttr', Star, Rare);
    return GodEquipHelp.suitEntries(bonuses);
  }

  /** A line for each skill and for each attribute. */
  static suitEntries(bonuses: readonly SuitBonus[]): SuitEntry[] {
    return bonuses.flatMap(({ suit, rare, suitNum, Attrs = {}, ExSkill, isActive }): SuitEntry[] => {
      const common = { suit, rare, suitNum, state: isActive ? 'activeState' : '' } as const;
      if (ExSkill) return [{ ...common, skill: ExSkill }];
      return AttrUtil.getAttrArr(Attrs).map((attrData) => ({ ...common, attrData, lightAttr: isActive }));
    });
  }

  /** What players read of the skill of a suit. */
  static getSkill(skill: number): HeroSkillDes {
    const row = Conf.HeroSkillDes[skill];
    if (!row) console.error('HeroSkillDes', skill);
    return row ?? Conf.HeroSkillDes[NAMELESS]!;
  }
}

const pricesOf = (row: { Cash: number; ItemNo: number; ItemCnt: number } | undefined) =>
  row && [price(row.ItemNo, row.ItemCnt), price('cash', row.Cash)];
