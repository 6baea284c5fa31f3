import type { EntityInfo } from '../entity/EntityInfo';
import { Fx } from './fxTypes';
import { HeldBuff } from './HeldBuff';

/** A silence of only one kind. */
const RAGE = 1;
const SMALL = 2;

/** What follows from the number of buffs, by effect type. */
const STATES: Readonly<Record<number, (info: EntityInfo, by: 1 | -1, mode: number | undefined) => void>> = {
  [Fx.DISORDER]: (info) => (info._isDisorderBuff = info.getBuffData(Fx.DISORDER) > 0),
  [Fx.NO_RAGE]: (info) => (info._isBanRageBuff = info.getBuffData(Fx.NO_RAGE) > 0),
  // [which skills]
  [Fx.SILENCE]: (info, by, mode) => {
    if (mode !== RAGE) info._slienceSkillCnt += by;
    if (mode !== SMALL) info._slienceRageCnt += by;
  },
  [Fx.SPARED]: (info) => (info._isSelect4Skill = !info.getBuffData(Fx.SPARED)),
  [Fx.SHARE_HURT]: (info, by) => (info._shareHurtBuffCnt += by),
  // His second body loses none either.
  [Fx.UNHURT]: (info, by) => {
    const { battle } = info._owner;
    if (info._twinSign === 1) battle.entityMgr.getTwin(info._objectId, true)?.info.changeBuffData(Fx.UNHURT, by);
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
