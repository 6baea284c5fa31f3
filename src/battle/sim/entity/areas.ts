import type { HeroSkillData } from '../../../../build/types/tables';
import { FightConst } from '../FightConst';
import type { BaseEntity } from './BaseEntity';

/** The shapes that skills reach, `ModType`. */
const Area = { CIRCLE: 2, AHEAD: 3, BAND: 4, CIRCLE_AHEAD: 5 } as const;

/** A radius that reaches everybody. */
const EVERYWHERE = -1;

/** How far apart two places are, squared. */
export function distance2(x1: number, y1: number, x2: number, y2: number): number {
  const dx = x1 - x2, dy = y1 - y2;
  return dx * dx + dy * dy;
}

/** Whether a fighter stands in a rectangle, its edge included. */
export function isInRect(one: BaseEntity, left: number, top: number, width: number, height: number): boolean {
  return one._x >= left && one._x <= left + width && one._ry >= top && one._ry <= top + height;
}

/** Those in the area of a skill, seen from its caster. */
export function inArea(
  caster: BaseEntity, list: readonly BaseEntity[], conf: HeroSkillData, skillId: number,
): BaseEntity[] {
  const { _x: x, _ry: y, info, battle } = caster, ahead = info._isDBFilp ? -1 : 1;
  const scope = conf.ModScope ?? conf.ModScopeArray ?? [], [a = 0, b = 0] = scope;
  if (!list.length) return [];
  switch (conf.ModType) {
    case Area.CIRCLE:
      if (a === EVERYWHERE) return list.slice();
      return a ? list.filter((one) => Math.floor(distance2(x, y, one._x, one._ry)) <= a * a) : [];
    case Area.AHEAD:
      if (scope.length !== 2) return [];
      return list.filter((one) => isInRect(one, ahead > 0 ? x : x - a, y - b / 2, a, b));
    case Area.BAND: {
      if (scope.length !== 2) {
        battle.port.log(1100, skillId);
        return [];
      }
      const top = 0.5 * (FightConst.STAGE_HEIGHT - b);
      return list.filter((one) => one._ry >= top && one._ry <= top + b);
    }
    case Area.CIRCLE_AHEAD:
      return scope.length ? list.filter((one) => distance2(x + ahead * a, y, one._x, one._ry) <= b * b) : [];
    default:
      return [];
  }
}
