import type { Int } from '../kinds';

/** Sets of buff kinds that some passives remove together. */
export interface SkillCmnData {
  DebuffKinds: Int[][];
}

export type Table = SkillCmnData;
