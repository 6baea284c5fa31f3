import type { TipsData } from '../../../build/types/tables';
import { random } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

/** What is said in passing, by the tables. */
export class ConfTipsHelper {
  /** Those of a kind that suit the player's level: all, or those of these numbers. */
  static getSuitableTips(type: number, keys?: readonly number[]): TipsData[] {
    const rows = Conf.TipsData[type] ?? {};
    const level = Number(RoleModel.ins().getAttrValue(RoleAttr.Grade));
    const found = keys ? keys.flatMap((key) => rows[key] ?? []) : Object.values(rows);
    return found.filter(({ StartGrade, EndGrade }) => EndGrade === -1 || (StartGrade <= level && level <= EndGrade));
  }

  /** One of a kind, by their weights. */
  static getRandomTips(type: number): TipsData | undefined {
    return ConfTipsHelper.draw(ConfTipsHelper.getSuitableTips(type));
  }

  /** One of these; the last where none has a weight. */
  static draw(tips: readonly TipsData[]): TipsData | undefined {
    const total = tips.reduce((sum, { PlayerExp = 0 }) => sum + PlayerExp, 0);
    let left = total > 0 ? random.whole(1, total) : Infinity;
    return tips.find(({ PlayerExp = 0 }) => (left -= PlayerExp) <= 0) ?? tips.at(-1);
  }
}
