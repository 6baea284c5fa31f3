import { MYZLSkillSuitNum } from '../../bag/bagConstants';
import { Conf } from '../../framework/config/Conf';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';
import { MYZLHelp } from './MYZLHelp';

/** A bone, as far as its circle asks. */
export interface Bone {
  ItemNo: number;
  Star?: number;
}

/** One that nobody has raised yet is told without a star. */
export const starOf = ({ Star }: Pick<Bone, 'Star'>): number => Star || 1;

/** So many bones of that star or a higher one bring something together. */
export interface ActiveSuit {
  Star: number;
  Amount: number;
}

/** How far experience brings a circle. */
export interface Projection {
  /** What the completed levels cost. */
  needCash: number;
  nextGrade: number;
  /** The experience that the level reached takes, and what is there of it. */
  pMax: number;
  pValue: number;
  /** What is left in that level; past the last one, what is too much. */
  userExp: number;
}

/** Of each number of bones only the highest star counts. */
export function suitsOf(circle: number, bones: readonly Bone[]): ActiveSuit[] {
  const best = new Map<number, number>();
  for (const star of starsOf(circle)) {
    const held = bones.filter((bone) => starOf(bone) >= star).length;
    for (const amount of Object.keys(MYZLHelp.getSuitCnf(circle, star)!).map(Number)) if (held >= amount) best.set(amount, star);
  }
  return [...best].map(([Amount, Star]) => ({ Star, Amount }));
}

/** The stars at which bones bring something, the lowest first. */
export const starsOf = (circle: number): number[] => Object.keys(Conf.Ncircle_Suit[circle] ?? {}).map(Number);

/** The skill that its bones wake. */
export function suitSkill(circle: number, bones: readonly Bone[]): number | undefined {
  const suit = suitsOf(circle, bones).find(({ Amount }) => Amount === MYZLSkillSuitNum);
  return suit && MYZLHelp.getSuitCnf(circle, suit.Star)?.[suit.Amount]?.Skill;
}

/** All that a circle gives to the heroes of its career. */
export const circleAttrs = (circle: number, grade: number, bones: readonly Bone[]): Attrs =>
  AttrUtil.combineAttrObjs(
    MYZLHelp.getCircleCnf(circle, grade) ?? {},
    ...bones.map((bone) => MYZLHelp.getBaseAttrObj(bone.ItemNo, starOf(bone)) ?? {}),
    ...suitsOf(circle, bones).map(({ Star, Amount }) => MYZLHelp.getSuitCnf(circle, Star)?.[Amount]?.Attrs ?? {}),
  );

/** Fills level after level. A level that takes nothing, or that no row knows, is never completed. */
export function project(circle: number, grade: number, added: number, held: number): Projection {
  const result: Projection = { needCash: 0, nextGrade: grade, pMax: 0, pValue: 0, userExp: held + added };
  while (!MYZLHelp.isMaxGrade(circle, result.nextGrade)) {
    const { TotalExp = 0, SubCash = 0 } = Conf.Ncircle_UpCircle[circle]?.[result.nextGrade] ?? {};
    result.pMax = TotalExp;
    if (!TotalExp || TotalExp > result.userExp) return { ...result, pValue: result.userExp };
    result.needCash += SubCash;
    result.userExp -= TotalExp;
    result.nextGrade++;
  }
  return { ...result, pValue: result.pMax };
}

/** How many items come back for what was too much. */
export const itemsBack = (circle: number, { nextGrade, userExp }: Projection): number =>
  MYZLHelp.isMaxGrade(circle, nextGrade) ? Math.ceil(userExp / expOf(MYZLHelp.getInfoCnf(circle).SubItem)) : 0;

/** The experience that one of an item gives. */
export const expOf = (itemNo: number): number => Conf.ItemData[itemNo]?.RelaKey?.Exp ?? 0;
