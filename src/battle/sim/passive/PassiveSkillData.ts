import type { BaseEntity } from '../entity/BaseEntity';
import type { PassiveFxRow } from '../rows/PassiveFxRow';
import type { PassiveEvent } from './triggers';

/** One effect of a passive skill on one fighter: when it comes, how often it came, and its timers. */
export class PassiveSkillData {
  _trigNum = 0;

  constructor(readonly _owner: BaseEntity, readonly row: PassiveFxRow, readonly passiveSkillId: number) {}

  /** Whether an event raises it; then it counts as having come. */
  isTrigger(_event: PassiveEvent): boolean {
    return false;
  }

  update(_ms: number): void {}

  /** The hit points of its owner changed. */
  onHPChange(_percent: number, _rose: boolean): void {}

  /** A buff that it gave kept so much healing back; answers how much room was left for it. */
  setPassDataHeal(_amount: number): number {
    return 0;
  }
}
