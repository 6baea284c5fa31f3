import type { BaseEntity } from '../entity/BaseEntity';
import type { PassiveSkillData } from './PassiveSkillData';
import type { PassiveEvent } from './triggers';

/** What an effect works with: `fx[1]` is its first argument. */
export type PassiveFunc = (
  owner: BaseEntity, fx: readonly number[], targets: readonly BaseEntity[],
  passive: PassiveSkillData, event: PassiveEvent,
) => void;

/** The effects of passives by number. A number without a function does nothing. */
export const PassSkillFuncX: Readonly<Record<number, PassiveFunc>> = {};
