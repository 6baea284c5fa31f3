import { Attr } from '../attributes';
import type { BaseEntity } from './BaseEntity';

/** What fighters are ranked by. */
export type Measure = (one: BaseEntity) => number;

export const Measures = {
  ack: (one) => one.info.getAttribute_f(Attr.Ack),
  baseAck: (one) => one.info.getAttribute(Attr.Ack),
  hp: (one) => one.info._com._curHp,
  maxHp: (one) => one.info.getAttribute_f(Attr.MaxHp),
  initMaxHp: (one) => one.info._com._initMaxHP,
  hpPercent: (one) => (100 * one.info._com._curHp) / (one.info.getAttribute_f(Attr.MaxHp) || 1),
  rage: (one) => one.info._com._curRage,
  ragePercent: (one) => (100 * one.info._com._curRage) / (one.info._com._maxRage || 1),
  haste: (one) => one.info.getActionSpeed(),
  power: (one) => one.info._power,
} satisfies Record<string, Measure>;

/** Positions 1 and 2, and 6 of an assist that waits. */
export const isFrontPos = (posId: number) => posId === 1 || posId === 2 || posId === 6;

/** Those of the front row (1) or the back row (2); all when nobody is there. */
export function selectEntitysByRow(list: readonly BaseEntity[], row: number | undefined): BaseEntity[] {
  const found = row === 1 || row === 2 ? list.filter((one) => isFrontPos(one.info._posId) === (row === 1)) : [];
  return found.length ? found : list.slice();
}

/** Sorted by a measure, the lowest first or the highest; of equals the lower position. */
export function ranked(
  list: readonly BaseEntity[], measure: Measure, isAscending: boolean, count = Infinity, row = 0,
): BaseEntity[] {
  const sign = isAscending ? 1 : -1;
  const all = selectEntitysByRow(list, row).sort((a, b) => {
    return sign * (measure(a) - measure(b)) || a.info._posId - b.info._posId;
  });
  if (all.length > count) all.length = Math.max(0, count);
  return all;
}

/** The one with the smallest distance to a place, where heights count double; of equals the lower position. */
export function getNearestOne(entity: BaseEntity, list: readonly BaseEntity[]): BaseEntity | null {
  let best: BaseEntity | null = null, least = Infinity;
  for (let i = 0; i < list.length; i++) {
    const one = list[i]!;
    if (one === entity) continue;
    const way = weighted(entity, one);
    if (way < least || (way === least && one.info._posId < best!.info._posId)) {
      best = one;
      least = way;
    }
  }
  return best;
}

/** The one alive with the greatest distance. */
export function getFarthestOne(entity: BaseEntity, list: readonly BaseEntity[]): BaseEntity | null {
  let best: BaseEntity | null = null, most = -1;
  for (const one of list) {
    if (one.info._isDied) continue;
    const way = weighted(entity, one);
    if (way > most || (way === most && one.info._posId < best!.info._posId)) {
      best = one;
      most = way;
    }
  }
  return best;
}

function weighted(from: BaseEntity, to: BaseEntity) {
  const dx = to._x - from._x, dy = 2 * (to._ry - from._ry);
  return dx * dx + dy * dy;
}
