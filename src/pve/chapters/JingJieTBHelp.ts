import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { StartRecord } from '../../battle/sim/data/StartRecord';
import { ATTACK } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';

/** The fight type of the star chapters. */
export const STAR_FIGHT = 37;

/** What the tables say of the star chapters. */
export class JingJieTBHelp {
  static get baseCnf() {
    return Conf.JingjieFightCnf;
  }

  /** The sections of a chapter. */
  static get MaxSectionNum(): number {
    return JingJieTBHelp.sectionsOf(1);
  }

  /** The last chapter. */
  static get MaxChapterNum(): number {
    return Object.keys(Conf.JingjieFightChapterCnf).length;
  }

  /** The stars of a section: the victory, and each of its rules. */
  static get SectionStarNum(): number {
    return 1 + (Conf.JingjieFightSectionCnf[1]?.[1]?.Stars.length ?? 0);
  }

  static sectionsOf(chapter: number): number {
    return Object.keys(Conf.JingjieFightSectionCnf[chapter] ?? {}).length;
  }

  /** The most stars that a chapter can give. */
  static getMaxStarNum(chapter: number): number {
    return JingJieTBHelp.sectionsOf(chapter) * JingJieTBHelp.SectionStarNum;
  }

  /** The stars that open the chests of a chapter, the fewest first. */
  static starsOfChests(chapter: number): number[] {
    return Object.keys(Conf.JingjieFightStarRewardCnf[chapter] ?? {}).map(Number).sort((a, b) => a - b);
  }

  /** Those who have fought a section fight the next one too. */
  static setNextFormation({ owarlist = [], own_assist }: StartRecord): void {
    const lineup = owarlist.map(({ hero_id, pos = 0 }) => ({ hero_id: Number(hero_id), pos })), assist = Number(own_assist?.hero_id ?? 0);
    FightCtrl.ins().arraySetFormation(STAR_FIGHT, lineup, ATTACK, assist, undefined, undefined, undefined, false);
  }
}
