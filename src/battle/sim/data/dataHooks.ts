import { Conf } from '../../../framework/config/Conf';
import type { LentHero, OwnHero } from './StartRecord';

/** An assist skill: by the grade of assists the passive that it gives, for heroes of a star rank. */
export interface AssistSkill {
  readonly Grade: { readonly [grade: number]: { readonly Rare: number; readonly PassSkillNo?: number } };
}

/** What the makers of battle data ask those above them; each fills in its part. */
export interface DataHooks {
  roleName(): string;
  /** One of the player's heroes. */
  heroInfo(id: number | string): OwnHero | undefined;
  transHeroItemStruct(hero: LentHero): OwnHero;
  appendTrialInfo(hero: OwnHero): OwnHero;
  judgeCamp(hero: OwnHero): number;
  isSkyCrack(fightType: number): boolean;
  isRelicTower(fightType: number): boolean;
  /** The row of `HaloAttrData` of a halo. */
  haloAttributeNo(haloNo: number): number;
  /** The assist skills, and how far the player has brought them. */
  assistSkills(): readonly AssistSkill[];
  assistGrade(): number;
  /** What the player's soul-pulse points give to his spirits. */
  soulPulseSkills(): readonly number[];
  /** A line of the battle log, by its number. */
  log(text: number, ...values: unknown[]): void;
  /** That line itself. */
  logText(text: number): string;
}

const nobody: DataHooks = {
  roleName: () => '',
  heroInfo: () => undefined,
  transHeroItemStruct: (hero) => ({ Grade: 1, Rare: 1, attr: {}, ...hero }),
  appendTrialInfo: (hero) => hero,
  judgeCamp: () => 0,
  isSkyCrack: (fightType) => !!Conf.HeroArrayName[fightType]?.InCrack,
  isRelicTower: (fightType) => !!Conf.HeroArrayName[fightType]?.InRelic,
  haloAttributeNo: () => 0,
  assistSkills: () => [],
  assistGrade: () => 0,
  soulPulseSkills: () => [],
  log: () => {},
  logText: () => '',
};
export const dataHooks: DataHooks = { ...nobody };

/** Makes data for another player than the one at this machine, of whom nothing is asked: servers do. */
export function asking<T>(other: Partial<DataHooks>, make: () => T): T {
  const own = { ...dataHooks };
  Object.assign(dataHooks, nobody, other);
  try {
    return make();
  } finally {
    Object.assign(dataHooks, own);
  }
}
