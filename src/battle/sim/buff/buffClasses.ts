import { BaseBuff } from './BaseBuff';
import { BaseInterHuam } from './BaseInterHuam';
import { CommonShield } from './CommonShield';
import { InterHP } from './InterHP';
import { InterHPByAck } from './InterHPByAck';
import { InterHuam } from './InterHuam';
import { InterHuamEx } from './InterHuamEx';
import { InterHurtByAck } from './InterHurtByAck';
import { InterRage } from './InterRage';

/** The class of each effect type, 0 to 65. A type without one gives no buff. */
export const BUFF_NAME: Readonly<Record<number, typeof BaseBuff>> = {
  // These act only through the flags of their rows, and by being there: taunts, stuns, immunities, marks.
  0: BaseBuff, 5: BaseBuff, 6: BaseBuff, 9: BaseBuff, 10: BaseBuff, 22: BaseBuff, 28: BaseBuff, 30: BaseBuff,
  39: BaseBuff, 45: BaseBuff, 55: BaseBuff, 58: BaseBuff, 62: BaseBuff,
  // Intervals and shields.
  4: InterHuam, 12: CommonShield, 17: InterRage, 18: InterHP, 19: InterHPByAck, 31: InterHuamEx, 32: BaseInterHuam,
  54: InterHurtByAck,
};
