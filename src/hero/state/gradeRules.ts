import type { HeroUpGradeConf } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { LIMIT_GRADE } from '../../framework/util/constants';
import { BREAK_STONE } from '../../records/itemKinds';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { CostInfo } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';

/** The levels of one press below `LIMIT_GRADE`. */
const MOST = 5;

export interface GradeCost {
  cash: number;
  heroExp: number;
  stones: number;
}

export const cashHeld = () => Number(RoleModel.ins().getAttrValue(RoleAttr.Cash));
export const heroExpHeld = () => Number(RoleModel.ins().getAttrValue(RoleAttr.HeroExp));
export const stonesHeld = () => BagModel.ins().getGoodsNumByNo(BREAK_STONE);

/** What all the levels from one up to, and without, another cost. */
export function gradeCost(from: number, to = from + 1): GradeCost {
  const cost = { cash: 0, heroExp: 0, stones: 0 };
  for (let grade = from; grade < to; grade++) {
    const { NeedCash = 0, NeedHeroExp = 0, NeedBreakItemCnt = 0 } = Conf.HeroGrade[grade] ?? {};
    cost.cash += NeedCash;
    cost.heroExp += NeedHeroExp;
    cost.stones += NeedBreakItemCnt;
  }
  return cost;
}

/** The same as cost rows show it. */
export const pricesOf = ({ cash, heroExp, stones }: GradeCost): CostInfo[] =>
  [price('cash', cash), price('heroexp', heroExp), price(BREAK_STONE, stones)];

/** The highest level at this star rank, and the highest star rank. */
export function maxRare({ Rare, config }: HeroItemInfo): { maxGrade: number; maxRare: number } {
  return { maxGrade: HeroModel.ins().getMaxHeroGrade(Rare, config?.Camp ?? 0), maxRare: config?.MaxRare ?? 0 };
}

/** The level at which the hero breaks through next; 0 where none follows. */
export const nextBreakGrade = (grade: number): number =>
  HeroModel.ins().getbreakNeedGradeArr().find((at) => at > grade) ?? 0;

/** How far the hero can rise until the next break; behind the last one his star rank decides. */
export const nextLimit = (hero: HeroItemInfo): number => nextBreakGrade(hero.Grade) || maxRare(hero).maxGrade;

export const isBreakGrade = (grade: number): boolean => HeroModel.ins().getbreakNeedGradeArr().includes(grade);

/** How many levels the player can pay, breaks with their stones too; not past one that waits for other heroes. */
export function parseCanUpgradeLv(hero: HeroItemInfo): number {
  const { maxGrade } = maxRare(hero);
  const held = { cash: cashHeld(), heroExp: heroExpHeld(), stones: stonesHeld() };
  let grade = hero.Grade;
  for (; grade < maxGrade; grade++) {
    if (grade > hero.Grade && closedGate(grade)) break;
    const { cash, heroExp, stones } = gradeCost(grade);
    if (cash > held.cash || heroExp > held.heroExp || stones > held.stones) break;
    held.cash -= cash;
    held.heroExp -= heroExp;
    held.stones -= stones;
  }
  return grade - hero.Grade;
}

/** The levels that one press brings, a break by itself. */
export const levelsOfPress = (hero: HeroItemInfo): number =>
  hero.Grade < LIMIT_GRADE && !isBreakGrade(hero.Grade) ? getUpGrade(hero) : 1;

/** As many as can be paid, up to the next break. */
function getUpGrade(hero: HeroItemInfo): number {
  const untilBreak = nextBreakGrade(hero.Grade) - hero.Grade;
  return Math.max(1, Math.min(untilBreak, MOST, parseCanUpgradeLv(hero)));
}

/** The levels that one press can jump to the next round level. */
export function getOneKeyGrade(hero: HeroItemInfo): number {
  if (closedGate(hero.Grade)) return 0;
  const { HeroCanUpGrade: targets } = Conf.HeroCfgData;
  const target = targets.find((grade) => grade > hero.Grade) ?? targets.at(-1) ?? 0;
  return Math.min(target - hero.Grade, parseCanUpgradeLv(hero));
}

/** The others who must come as far before a hero of exactly that level rises; nothing where they have. */
export function closedGate(grade: number): HeroUpGradeConf['Hero'] | undefined {
  const gate = Conf.HeroUpGradeConf[grade];
  return gate && !HeroModel.ins().canUpGrade(grade) ? gate.Hero : undefined;
}
