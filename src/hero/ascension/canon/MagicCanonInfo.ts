import { Conf } from '../../../framework/config/Conf';

/** A place of the canon, and which of its skills is chosen there. */
export interface MagicChoice {
  magic_pos: number;
  skill_index: number;
}

export interface MagicSkill extends MagicChoice {
  heroId: number;
  magicNo: number;
  /** The row of `HeroSkillDes`. */
  skillNo: number;
}

const PLACES = 6;

/** The skills that a hero has from his canon, place by place. The last two are those of the half god and of the god. */
export class MagicCanonInfo {
  heroNo = 0;
  heroId = 0;
  magicNo = 0;
  info: readonly MagicChoice[] = [];
  /** By place; nothing where it is empty. */
  magicSkillD: Readonly<Record<number, MagicSkill | undefined>> = {};
  /** The same in a row, from the first place on. */
  magicSkillD2: readonly (MagicSkill | undefined)[] = [];

  constructor(hero: Partial<Pick<MagicCanonInfo, 'heroNo' | 'heroId' | 'magicNo' | 'info'>> = {}) {
    Object.assign(this, hero);
  }

  /** Looks the skills up. */
  setMagicD(): this {
    this.magicSkillD2 = Array.from({ length: PLACES }, (_, i) => this.skillAt(i + 1));
    this.magicSkillD = Object.fromEntries(this.magicSkillD2.map((skill, i) => [i + 1, skill]));
    return this;
  }

  private skillAt(place: number): MagicSkill | undefined {
    const { heroId, magicNo } = this, choice = this.info.find(({ magic_pos }) => magic_pos === place);
    const skillNo = choice && Conf.MagicCodeInfo[magicNo]?.MagicPos[place - 1]?.SkillIndex[choice.skill_index - 1]?.Perks[0];
    return skillNo ? { ...choice, heroId, magicNo, skillNo } : undefined;
  }
}
