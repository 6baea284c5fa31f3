import { AllDrrBuff } from './AllDrrBuff';
import { AllocHuretOri } from './AllocHuretOri';
import { AvoidSubRageBuff } from './AvoidSubRageBuff';
import { BackBiteBuff } from './BackBiteBuff';
import { BaseBuff } from './BaseBuff';
import { BaseInterHuam } from './BaseInterHuam';
import { ChangeAttrBuff } from './ChangeAttrBuff';
import { ChangeHPBuff } from './ChangeHPBuff';
import { CommonShield } from './CommonShield';
import { FieldBuff } from './FieldBuff';
import { HasteBuff } from './HasteBuff';
import { HealRevertExBuff } from './HealRevertExBuff';
import { HitDodgeRateBuff } from './HitDodgeRateBuff';
import { Hurt2HealBuff } from './Hurt2HealBuff';
import { InterHP } from './InterHP';
import { InterHPByAck } from './InterHPByAck';
import { InterHuam } from './InterHuam';
import { InterHuamEx } from './InterHuamEx';
import { InterHurtByAck } from './InterHurtByAck';
import { InterRage } from './InterRage';
import { LimitHurtBuff } from './LimitHurtBuff';
import { LockHPBuff } from './LockHPBuff';
import { RemoveBombBuff } from './RemoveBombBuff';
import { RemoveIsDieBuff } from './RemoveIsDieBuff';
import { SkillHurtBuff } from './SkillHurtBuff';
import { SleepBuff } from './SleepBuff';
import { StateBuff } from './StateBuff';
import { StealAttriBuff } from './StealAttriBuff';
import { ValueBuff } from './ValueBuff';

/** The class of each effect type, the first number of `Fx` in `BuffData`. A type without one gives no buff. */
export const BUFF_NAME: Readonly<Record<number, typeof BaseBuff>> = {
  // These act only through the flags of their rows, and by being there: taunts, stuns, immunities, marks.
  0: BaseBuff, 5: BaseBuff, 6: BaseBuff, 9: BaseBuff, 10: BaseBuff, 22: BaseBuff, 28: BaseBuff, 30: BaseBuff,
  39: BaseBuff, 45: BaseBuff, 55: BaseBuff, 56: BaseBuff, 57: BaseBuff, 58: BaseBuff, 62: BaseBuff, 63: BaseBuff,
  // Intervals and shields.
  4: InterHuam, 12: CommonShield, 17: InterRage, 18: InterHP, 19: InterHPByAck, 31: InterHuamEx, 32: BaseInterHuam,
  54: InterHurtByAck,
  // Numbers and states, for as long as they are there.
  1: ValueBuff, 11: ValueBuff, 13: ValueBuff, 16: ValueBuff, 21: ValueBuff, 23: ValueBuff, 24: ValueBuff,
  25: ValueBuff, 27: ValueBuff, 34: ValueBuff, 37: ValueBuff, 41: ValueBuff, 43: ValueBuff, 44: ValueBuff,
  46: ValueBuff, 65: ValueBuff,
  14: StateBuff, 15: StateBuff, 20: StateBuff, 29: StateBuff, 35: StateBuff, 48: StateBuff, 49: StateBuff,
  2: AllDrrBuff, 3: StealAttriBuff, 7: HasteBuff, 8: HasteBuff, 26: SleepBuff, 38: LockHPBuff, 40: HitDodgeRateBuff,
  50: LimitHurtBuff, 51: ChangeHPBuff, 52: ChangeAttrBuff,
  // What they do when damage, heals and rage pass through, to those around, or when they leave.
  33: SkillHurtBuff, 36: FieldBuff, 42: AllocHuretOri, 47: BackBiteBuff, 53: AvoidSubRageBuff, 59: RemoveIsDieBuff,
  60: HealRevertExBuff, 61: RemoveBombBuff, 64: Hurt2HealBuff,
};
