import { CommonUtils } from '../../framework/util/CommonUtils';
import { Bar } from '../../ui/kit/Bar';
import { GodComeModel } from './GodComeModel';

/** How far the player's damage is from the next that brings something. */
export class GodComeProgress extends Bar {
  refresh(): void {
    const { mainViewInfo, nextHurt } = GodComeModel.ins(), hurt = mainViewInfo?.hurt ?? 0, goal = nextHurt?.Hurt ?? hurt;
    this.max = goal;
    this.value = hurt;
    this.ui.label.text = nextHurt ? `${CommonUtils.transFightNum(hurt)}/${CommonUtils.transFightNum(goal)}` : CommonUtils.transFightNum(hurt);
  }
}
