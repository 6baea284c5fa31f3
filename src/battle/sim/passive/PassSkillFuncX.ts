import type { BaseEntity } from '../entity/BaseEntity';
import { attrFx } from './attrFx';
import { buffFx } from './buffFx';
import { castFx } from './castFx';
import { healFx } from './healFx';
import { hurtFx } from './hurtFx';
import type { PassiveSkillData } from './PassiveSkillData';
import { rageFx } from './rageFx';
import type { PassiveEvent } from './triggers';
import { varFx } from './varFx';

/** What an effect works with: `fx[1]` is its first argument. */
export type PassiveFunc = (
  owner: BaseEntity, fx: readonly number[], targets: readonly BaseEntity[],
  passive: PassiveSkillData, event: PassiveEvent,
) => void;

/** Effects by number. */
export type PassiveFuncs = Readonly<Record<number, PassiveFunc>>;

/** The effects of passives by number. A number without a function does nothing. */
export const PassSkillFuncX: PassiveFuncs = {
  ...healFx, ...hurtFx, ...attrFx, ...rageFx, ...buffFx, ...castFx, ...varFx,
};
