import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { SoundId } from '../../framework/sound/SoundId';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Toast } from '../../ui/toast/Toast';

interface Jump {
  /** The function that must be open; the others ask for it themselves. */
  readonly gate?: number;
  readonly go: () => void;
  /** The types of battles that come back. */
  readonly fights?: readonly number[];
}

const DUNGEON_FIGHT = 20;
const back = (type: number) => FightCtrl.ins().returnFightView(type);

/** Where the cards lead, by their number in `Experience`. */
const jumps: Readonly<Record<number, Jump>> = {
  1: { go: () => Vopen('RealmView'), fights: [19] },
  2: { go: () => call('MazeCtrl.mazeMainUI', true) },
  3: { go: () => call('DungeonFloorCtrl.C2sGetInfo', () => back(DUNGEON_FIGHT)) },
  4: { go: () => call('TowerCtrl.openView') },
  5: { gate: Func.MAP_ADVENTURE, go: () => Vopen('MapAdventureEctypView'), fights: [10, 22] },
  6: { gate: Func.ENDLESS, go: () => Vopen('EndLessJumpView') },
  7: { gate: Func.FATE_TEMPLE, go: () => Vopen('FateTempleleView'), fights: [40] },
  8: { gate: Func.STAR_CHAPTERS, go: () => Vopen('JingJieTBMainView'), fights: [37] },
  11: { gate: Func.RELIC_TOWER, go: () => Vopen('RelicMainView') },
};

/** Opens a mode. False where its function is still closed, or the mode still to come. */
export function enter(entry: number): boolean {
  viewHooks.playSound(SoundId.TAP);
  if (Conf.Experience[entry]?.NoOpen) {
    Toast.popTip(Lang.COMING_SOON);
    return false;
  }
  const { gate, go, fights = [] } = jumps[entry] ?? {};
  if (gate && !ActivateUtils.checkIdAndTip(gate)) return false;
  go?.();
  for (const type of fights) back(type);
  return true;
}
