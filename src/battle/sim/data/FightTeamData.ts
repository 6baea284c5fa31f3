import type { ElfTreesInfo } from '../../../../build/types/tables';

/** An attribute: a number, or a number with its checked form; nothing counts as 0. */
export type AttributeValue = number | { val: number; enc: number } | null | undefined;

/** What all who act in a battle have. These records stand in battle records as they are: plain data only. */
export interface ActorData {
  /** Unique in the battle. */
  objectId: number | string;
  /** Hero or monster number, spirit item or magic ware; 0 for an empty place. */
  heroId: number;
  name: string;
  posId: number;
  /** On side B. */
  isMonster: boolean;
  /** In the order of `PROP_NAME`. */
  attribute?: AttributeValue[] | undefined;
  passiveSkill: number[];
  extraPassskills: number[];
  curRage: number;
  maxRage?: number | undefined;
  breakLv: number;
  grade: number;
}

/** A hero, monster or assist, or the second body of one. */
export interface FightEntityData extends ActorData {
  isBoss: boolean;
  hideBar?: number | undefined;
  jumpFront?: number | undefined;
  /** Hit points brought from the battle before; full without. */
  curHP?: number | undefined;
  rare: number;
  /** The level that defence is reckoned with, if not `grade`. */
  fgrade?: number | undefined;
  model: string;
  camp: number;
  career: number;
  rageKill: number;
  /** The order of attacks. */
  ackMode: number[];
  commonSkillId: number[];
  rageSkillId: number[];
  skillList: number[];
  multiRage?: number | undefined;
  fashionNo: number;
  isAssist: boolean;
  power: number;
  exclusiveGrade: number;
  /** Percent less damage taken by the stronger side. */
  suppress: number;
  /** 1 has a second body, 2 is one. */
  twin?: 1 | 2 | undefined;
  sId?: unknown;
}

/** A place for a spirit. */
export interface FightElfData extends ActorData {
  isElf: true;
  rare: number;
  confVo?: ElfTreesInfo | undefined;
  elfCmnSkill: number[];
  elfAwakeSkill: number[];
  isLock: boolean;
}

/** A place for a magic ware. */
export interface FightMagicData extends ActorData {
  isMagic: true;
  isLock: boolean;
  rageSkillId: number[];
  starLv: number;
  smallStarLv: number;
  highRare?: number | undefined;
  subHighRare?: number | undefined;
}

/** All that a battle begins with. */
export interface FightTeamData {
  mapId: string;
  teamA: FightEntityData[];
  teamB: FightEntityData[];
  /** The assist, and its second body. */
  assistA?: FightEntityData[] | undefined;
  assistB?: FightEntityData[] | undefined;
  ownElfs: FightElfData[];
  enemyElfs: FightElfData[];
  ownMagics: FightMagicData[];
  enemyMagics: FightMagicData[];
  /** How strong the sides are. */
  fpA: number;
  fpB: number;
  nameA?: string | undefined;
  nameB?: string | undefined;
  /** What the battle itself gives to fighters: `ExtraSkillData`. */
  extraList?: number[] | undefined;
}
