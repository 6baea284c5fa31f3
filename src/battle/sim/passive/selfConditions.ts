import { Attr } from '../attributes';
import { isOver } from '../buff/isOver';
import type { BaseEntity } from '../entity/BaseEntity';
import type { SelfCondition } from '../rows/PassiveFxRow';
import type { PassiveSkillData } from './PassiveSkillData';

const ABOVE = 1;
const BELOW = 2;
const isBeyond = (percent: number, limit: number, mode: number | undefined) => {
  return mode === ABOVE ? percent > limit : mode === BELOW && percent < limit;
};

/** Whether a condition of a passive holds for a fighter. One of its numbers draws, and one counts how often it held. */
export function filterCondition(one: BaseEntity, condition: SelfCondition, passive: PassiveSkillData): boolean {
  const { no, a = 0, b, list } = condition, { info, buff, battle } = one, { _owner: owner } = passive;
  switch (no) {
    case 1: return list.some((id) => buff.isExistBuffById(id));
    case 2: return list.some((kind) => buff.isExistBuffByKind(kind));
    case 3: return info._career === a;
    case 4: return isBeyond((100 * info._com._curHp) / info.getAttribute_f(Attr.MaxHp), a, b);
    case 5: return isBeyond((100 * info._com._curRage) / info._com._maxRage, a, b);
    case 6: return !!b && buff.getBuffNumByID(b) >= a;
    case 7: return info._camp === a;
    case 8: return isOfSide(info._isMonster, a, owner.info._isMonster);
    case 9: return a / 100 >= battle.random.next();
    case 10: return (battle.entityMgr.getMaxAcker(info._isMonster) === one) === (a === 1);
    case 11: return list.includes(info._posId);
    case 12: return isInWindow(one, passive.row.conf.Suit || passive.row.id, a, b ?? 1);
    case 13: return info._com._curHp > owner.info._com._curHp;
    case 14: return info._isAssist === (a === 1);
    case 15: return buff.getNegativeBuffCnt() < a;
    case 16: return buff.isCtrlBuff();
    case 17: return info._com._lShieldHp > 0;
    case 18: return buff.getIntervalBuffCnt() > a;
    case 19: return buff.getBuffNumByID(a) < (b ?? 1);
    default: return false;
  }
}

/** Code 1 the owner's side, 2 the other one, 3 side A, 4 side B. */
function isOfSide(isB: boolean, code: number, isOwnerB: boolean): boolean {
  switch (code) {
    case 1: return isB === isOwnerB;
    case 2: return isB !== isOwnerB;
    case 3: return !isB;
    default: return code === 4 && isB;
  }
}

/** So often within so many milliseconds of the battle's time; all passives of one key share them. */
function isInWindow({ info, battle: { _realTime: now } }: BaseEntity, key: number, ms: number, most: number): boolean {
  const window = info._passiveCD.get(key);
  if (!window || isOver(window.start - now, ms)) {
    info._passiveCD.set(key, { start: now, count: 1 });
    return true;
  }
  if (window.count >= most) return false;
  window.count++;
  return true;
}
