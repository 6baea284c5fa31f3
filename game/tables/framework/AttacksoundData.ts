import type { ByName } from '../kinds';

/** What a hero or monster is heard with, by its number and, in a dress of its own, "_s" and the number of that. */
export interface AttacksoundData {
  CommonAttackSound?: string;
  SkillSound?: string;
  BigSkillSound?: string;
}

export type Table = ByName<AttacksoundData>;
