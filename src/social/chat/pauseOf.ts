import type { ChatData } from '../../../build/types/tables';
import { ChatType } from './ChatConst';

/** How many seconds a player of that level and VIP grade is silent after a message. */
export function pauseOf(type: number, rules: ChatData, grade: number, vip: number): number {
  const { CommTimeGrade3, CommTimeVip1, CommTimeMax1, CommTimeMax2, CommTimeMax3 } = rules;
  if (type === ChatType.CROSS) return rules.CrossTime;
  if (type === ChatType.PROVINCE) return rules.ProvinciaTime;
  if (type !== ChatType.WORLD) return 1;
  if (grade >= CommTimeGrade3) return CommTimeMax3;
  return vip < CommTimeVip1 ? CommTimeMax1 : CommTimeMax2;
}
