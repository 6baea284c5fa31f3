import type { Art, ByName } from '../kinds';

/** What a hero or monster is heard with, by its number and, in a dress of its own, "_s" and the number of that. */
export interface AttacksoundData {
  CommonAttackSound?: Art<'sound/fight/eff_ack/{}.mp3', string>;
  SkillSound?: Art<'sound/fight/eff_skill/{}.mp3', string>;
  BigSkillSound?: Art<'sound/fight/eff_rageSkill/{}.mp3', string>;
}

export type Table = ByName<AttacksoundData>;
