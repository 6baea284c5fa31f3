import { call, feature } from '../../framework/event/features';
import { FightCtrl } from '../flow/FightCtrl';
import type { FightResult } from '../flow/FightModel';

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

/** Whoever goes on closes the result first, and the battle too where that does not stay. */
export function nextFloor(type: number, { towerKind, towerLv }: FightResult = {}): NextFloor {
  const tower = feature('TowerModel'), fight = FightCtrl.ins();
  if (tower?.subTowerActivate) return { stays: false, go: () => call('TowerCtrl.subTowerOpen') };
  const kind: number = call('TowerModel.getSelectKind') ?? towerKind, floor: number = tower?.currTowerNum ?? towerLv + 1;
  if (call('TowerModel.checkIsOpenHard', kind, floor - 1)) return { stays: false, go: () => call('TowerCtrl.towerFightOverCB', true) };
  if (floor - 1 === ONE_TEAM) return { stays: false, go: () => fight.setNextOpenWait(false).openTowerFight(floor, kind) };
  const own = tower?.isUnder ? type : fight.getTowerFightType(kind)!;
  if (fight.getFightViewByType(own)) return { stays: true, go: () => fight.nextTowerFight(kind, floor) };
  const isThere = !!feature('TowerCtrl');
  return { stays: true, go: () => (isThere ? call('TowerCtrl.continueNextFight', kind, floor) : fight.openTowerFight(floor, kind)) };
}
