import { call, feature } from '../../../framework/event/features';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { FightResult } from '../../../battle/flow/FightModel';

/** From the floor after this one on, two teams fight. */
const ONE_TEAM = 800;

/** The way on from a floor that was won. */
export interface NextFloor {
  /** Is it fought for in the window of the last one? */
  readonly stays: boolean;
  readonly go: () => void;
}

export const hasNextFloor = ({ towerKind, towerLv }: FightResult = {}): boolean =>
  !!towerLv && (call('TowerHelper.checkShowContinue', towerKind, towerLv) ?? true);

/**
 * Whoever goes on closes the result first, and the battle too where that does not stay. The tower of the battle counts,
 * whichever one the player looks at meanwhile.
 */
export function nextFloor(type: number, { towerKind: kind, towerLv }: FightResult = {}): NextFloor {
  const fight = FightCtrl.ins(), floor: number = towerLv + 1;
  if (call('TowerModel.checkIsOpenHard', kind, towerLv)) return { stays: false, go: () => call('TowerCtrl.towerFightOverCB', true) };
  if (towerLv === ONE_TEAM) return { stays: false, go: () => fight.setNextOpenWait(false).openTowerFight(floor, kind) };
  const own = feature('TowerModel')?.isUnder ? type : fight.getTowerFightType(kind)!;
  if (fight.getFightViewByType(own)) return { stays: true, go: () => fight.nextTowerFight(kind, floor) };
  return { stays: true, go: () => call('TowerCtrl.continueNextFight', kind, floor) };
}
