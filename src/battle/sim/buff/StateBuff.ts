import type { EntityInfo } from '../entity/EntityInfo';
import { HeldBuff } from './HeldBuff';

/** A silence of only one kind. */
const RAGE = 1;
const SMALL = 2;

/** What follows from the number of buffs, by effect type. */
const STATES: Readonly<Record<number, (info: EntityInfo, by: 1 | -1, mode: number | undefined) => void>> = {
  // Disordered, and without rage.
  14: (info) => (info._isDisorderBuff = info.getBuffData(14) > 0),
  15: (info) => (info._isBanRageBuff = info.getBuffData(15) > 0),
  // Silence: [which skills].
  20: (info, by, mode) => {
    if (mode !== RAGE) info._slienceSkillCnt += by;
    if (mode !== SMALL) info._slienceRageCnt += by;
  },
  // Spared by skills while others are there.
  29: (info) => (info._isSelect4Skill = !info.getBuffData(29)),
  // Shares hits with the others who have one.
  35: (info, by) => (info._shareHurtBuffCnt += by),
  // Loses no hit points, and his second body neither.
  49: (info, by) => {
    const { battle } = info._owner;
    if (info._twinSign === 1) battle.entityMgr.getTwin(info._objectId, true)?.info.changeBuffData(49, by);
  },
};

/** Holds its owner in a state until the last buff of this effect type has left: its buff value counts them. */
export class StateBuff extends HeldBuff {
  protected override change(by: 1 | -1): void {
    const { _owner: { info }, row: { fxType, fx } } = this;
    info.changeBuffData(fxType, by);
    STATES[fxType]?.(info, by, fx[1]);
  }
}
