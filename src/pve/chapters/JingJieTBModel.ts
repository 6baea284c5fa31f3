import type { jingjiefight } from '../../../build/types/messages';
import type { FightResult } from '../../battle/flow/FightModel';
import { WON } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { BoxState } from '../../ui/reward/CmnRewBox';
import { JingJieTBHelp } from './JingJieTBHelp';
import { JingJieTBRuleHelper } from './JingJieTBRuleHelper';

export interface Section {
  /** The victory, then each rule: 1 for what has earned a star. None before it is passed. */
  stars: number[];
  fights: jingjiefight.Fight[];
}

/** A chapter as far as it is open. */
export interface SectionInfo {
  readonly chapter: number;
  sections: Section[];
  /** The chests that were taken, by their stars. */
  taken: number[];
}

/** A chest of a chapter. */
export interface StarAward {
  readonly chapter: number;
  readonly stars: number;
  /** `AwardState`. */
  readonly state: number;
}

export interface RuleStar {
  /** 0 for the victory. */
  readonly ruleId: number;
  readonly isLight: boolean;
}

/** How a section ended, and how many stars it had had before. */
export interface Finished extends FightResult {
  readonly jingjieResult?: { chapter: number; section: number; stars?: number[] };
  oldStarsLen?: number;
}

export const AwardState = { OPEN: 0, READY: 1, TAKEN: 2 } as const;

/** The look of a chest in a state. */
export const boxStates = [BoxState.CLOSED, BoxState.READY, BoxState.TAKEN] as const;

const shut = (chapter: number): SectionInfo => ({ chapter, sections: [], taken: [] });

/** The star chapters: what is open, the stars of each section, and the chests. */
export class JingJieTBModel extends BaseModel {
  /** The section that is shown and fought. */
  chapter = 0;
  section = 0;
  readonly sectionInfoMap: Record<number, SectionInfo> = {};
  /** Quick battles left today. */
  sweep = 0;
  /** The chapters that can be entered. */
  chapters: readonly jingjiefight.Chapter[] = [];
  private rater: JingJieTBRuleHelper | null = null;
  private lastFid = '';

  /** The chapter that is shown. */
  get sectionInfo(): SectionInfo {
    return this.sectionInfoMap[this.chapter] ?? shut(this.chapter);
  }

  get ruleHelper(): JingJieTBRuleHelper {
    return (this.rater ??= new JingJieTBRuleHelper(Conf.JingjieFightRuleCnf));
  }

  // What the server tells

  /** With `isShown` this chapter is looked at from now on: at that section, or at the one that the player has come to. */
  setSections({ chapter, sections = [], taken = [] }: Partial<jingjiefight.S2c_sections>, isShown: boolean, section = 0): void {
    if (!chapter) return;
    this.sectionInfoMap[chapter] = { chapter, taken, sections: sections.map(({ stars = [], fights = [] }) => ({ stars, fights })) };
    if (!isShown) return void this.postSections();
    const isOther = chapter !== this.chapter;
    this.chapter = chapter;
    this.section = section && section <= sections.length ? section : this.nextToFight(chapter);
    if (isOther) this.postChapterChanged();
    else this.postSections();
  }

  setChapters({ chapters = [], sweep = 0 }: Partial<jingjiefight.S2c_chapters>): void {
    this.chapters = chapters;
    this.sweep = sweep;
    this.postSections();
  }

  setSweep(sweep: number): void {
    this.sweep = sweep;
    this.postSweep();
  }

  setTaken(chapter: number, taken: readonly number[]): void {
    const info = this.sectionInfoMap[chapter];
    if (info) info.taken = [...taken];
    this.postTakeStarReward();
  }

  /** The player looks at another section of this chapter. */
  chooseSection(section: number): void {
    if (section === this.section) return;
    this.section = section;
    this.postSectionChanged();
  }

  // What is announced

  @post
  postChapterChanged() {
    return this.chapter;
  }

  @post
  postSectionChanged() {
    return this.section;
  }

  @post
  postSections() {
    return this.sectionInfo;
  }

  @post
  postTakeStarReward() {
    return this.sectionInfo;
  }

  @post
  postSweep() {
    return this.sweep;
  }

  /** A section is won. It may be told by the result and by the battle: the first one counts. */
  @post
  postBattleFinish(finish: Finished): Finished | false {
    const { fid = '', result, jingjieResult: { chapter = 0, section = 0, stars = [] } = {} } = finish;
    if (result !== WON || fid === this.lastFid) return false;
    this.lastFid = fid;
    const sections = this.sectionInfoMap[chapter]?.sections, won = sections?.[section - 1];
    finish.oldStarsLen = won?.stars.length ?? 0;
    if (!sections || !won) return finish;
    won.stars = [1, ...stars].map((star, i) => star || won.stars[i] || 0);
    if (section === sections.length && section < JingJieTBHelp.sectionsOf(chapter)) sections.push({ stars: [], fights: [] });
    // With nothing left to win here the player looks at the next one.
    if (won.stars.every(Boolean) && chapter === this.chapter && section === this.section) this.section = this.nextToFight(chapter);
    return finish;
  }

  // Stars

  getSectionStarNum(stars: readonly number[] = []): number {
    return stars.filter(Boolean).length;
  }

  getChapterStarNum(chapter: number): number {
    const info = this.sectionInfoMap[chapter];
    if (!info) return this.chapters.find((one) => one.chapter === chapter)?.stars ?? 0;
    return info.sections.reduce((sum, { stars }) => sum + this.getSectionStarNum(stars), 0);
  }

  getCurChapterTotalStar(): number {
    return this.getChapterStarNum(this.chapter);
  }

  /** The stars of all chapters. */
  getTotalStar(): number {
    return this.chapters.reduce((sum, { chapter }) => sum + this.getChapterStarNum(chapter), 0);
  }

  /** The sections of a chapter that were won. */
  passedIn(chapter: number): number {
    return this.sectionInfoMap[chapter]?.sections.filter(({ stars }) => stars[0] === 1).length ?? 0;
  }

  /** May that section be fought for? The one before it must have been won. */
  isReached(chapter: number, section: number): boolean {
    return section <= 1 || this.getSectionStarNum(this.sectionInfoMap[chapter]?.sections[section - 2]?.stars) > 0;
  }

  parseRuleStars(rules: readonly number[], stars: readonly number[] = []): RuleStar[] {
    return [0, ...rules].map((ruleId, i) => ({ ruleId, isLight: !!stars[i] }));
  }

  getStarAwardInfos({ chapter, taken }: SectionInfo): StarAward[] {
    const earned = this.getChapterStarNum(chapter);
    return JingJieTBHelp.starsOfChests(chapter).map((stars) => {
      return { chapter, stars, state: taken.includes(stars) ? AwardState.TAKEN : earned >= stars ? AwardState.READY : AwardState.OPEN };
    });
  }

  // Chapters

  /** Can a chapter not be entered yet? The server opens it. */
  isChapterLocked(chapter: number): boolean {
    return !this.chapters.some((one) => one.chapter === chapter);
  }

  /** What would open a chapter, and how much of it is there. */
  checkChapterLockLimit(chapter: number) {
    const row = Conf.JingjieFightChapterCnf[chapter], { PreChapter = 0, Stars = 0, Grade = 0 } = row ?? {};
    const stars = this.getChapterStarNum(PreChapter), grade = Number(RoleModel.ins().getAttrValue(RoleAttr.Grade));
    const isPassed = !!row && this.passedIn(PreChapter) >= JingJieTBHelp.sectionsOf(PreChapter);
    return { stars, needStars: Stars, needGrade: Grade, hasGrade: grade >= Grade, canOpen: isPassed && stars >= Stars && grade >= Grade };
  }

  /** The first section that still has no star, or the last one. */
  private nextToFight(chapter: number): number {
    const { sections } = this.sectionInfoMap[chapter]!, next = sections.findIndex(({ stars }) => !stars.length);
    return next < 0 ? sections.length : next + 1;
  }
}
