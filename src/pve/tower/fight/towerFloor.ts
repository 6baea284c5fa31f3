import { WON } from '../../../battle/sim/fightTypes';
import { Label } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { StringUtils } from '../../../framework/util/StringUtils';
import { MainTowerRewarCom2 } from './MainTowerRewarCom2';
import { onPicture } from '../../../ui/kit/look';
import type { FightResult } from '../../../battle/flow/FightModel';

// What the windows of towers share: of the battles that are fought here, and of those of the server.

const Y = 250;
const BOX_Y = 130;

export const floorLabel = () => Object.assign(new Label(), onPicture.note, { midX: 0, y: Y });

/** How far it is to the next reward for climbing. */
export const passBox = () => Object.assign(new MainTowerRewarCom2(), { midX: 0, y: BOX_Y });

/** Asks how far the task of the tower is. */
export function requestPassTask(): void {
  const task = call('TowerHelper.getTowOpenConfByKind', call('TowerModel.getSelectKind'))?.PassTaskType;
  if (task) call('TaskCtrl.requestTaskInfo', task);
}

/** What the label says. */
export function askFloor(): string {
  const floor = feature('TowerModel')?.currTowerNum;
  requestPassTask();
  return floor ? StringUtils.format(Lang.TOWER_PASS_LEVEL, floor) : '';
}

/** A floor is won: the tower keeps its battles. */
export function refreshBattle(result: FightResult | undefined, [fId, fId2]: readonly string[]): void {
  if (result?.result !== WON) return;
  const { towerLv: lv, towerKind: kind } = result;
  call('TowerModel.refreshBattle', { lv, kind, recode: { lv, fId, fId2 } });
}

/** Whoever leaves after a win has climbed. */
export function challengeTowerWin(result: FightResult | undefined, fids: readonly string[]): void {
  if (result?.result !== WON) return;
  const { towerLv } = result;
  if (towerLv + 1 >= (feature('TowerModel')?.currTowerNum ?? Infinity)) call('TowerModel.challengeTowerWin', towerLv, fids);
}
