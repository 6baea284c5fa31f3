/*
 * Shows how many points the player has towards a draw for points, with a chest at each threshold
 * along the bar. refreshItem does all the work and can be called again after any change: it reads
 * the table row and the server's record through TavernModel, reuses the chests it already has and
 * switches the glow. A chest sends its claim through TavernCtrl.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { BaseView } from '../../framework/view/BaseView';
import { ChestBox } from '../../ui/reward/ChestBox';
import { BoxState } from '../../ui/reward/CmnRewBox';
import { colours, full, onInk } from '../../ui/kit/look';
import { TakeType } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernModel } from './TavernModel';

const WIDTH = 500;
const LEFT = 140;
const SIZE = 0.78;

const skin = {
  self: { is: 'Self', width: 688, height: 108 },
  back: { is: 'Ink', ...full, alpha: 0.88 },
  labTitle: { is: 'Label', ...onInk.strong, size: 21, left: 20, top: 14, text: '积 分' },
  labNum: { is: 'Label', ...onInk.body, size: 20, left: 20, top: 46 },
  progressIntegral: { is: 'Bar', left: LEFT, top: 34, width: WIDTH, height: 22, colour: 'blue', showText: false },
  grpBoxes: { is: 'Group', left: LEFT, top: 2, width: WIDTH },
  grpGlow: { is: 'Group', left: LEFT + WIDTH / 2, top: 45, touchable: false },
} satisfies Parts;

/** The points on the way to a draw for points, and the boxes beside it. */
export class TavernIntegralBar extends BaseView<typeof skin> {
  static override skin: object = skin;
  private glow: BaseUIEntity | null = null;

  refreshItem(): void {
    const { labNum, progressIntegral: bar, grpBoxes, grpGlow } = this.ui, model = TavernModel.ins();
    const { cnf, lotteryId = 0 } = model.getTypeConfig(TakeType.INTEGRAL) ?? {}, { Integral } = model.tavernMainInfo;
    const most = cnf?.oneComsume.Integral ?? 0, boxes = cnf?.IntegralReward ?? [];
    const taken = model.getLotteryInfo(lotteryId)?.integralRewardInfo ?? [];
    // Without a row most is 0, and the bar still gets a maximum of 1.
    bar.max = most || 1;
    bar.value = Math.min(Integral, most);
    labNum.text = `${Integral}/${most}`;
    while (grpBoxes.count < boxes.length) grpBoxes.add(new ChestBox()).ui.labAt.colour = colours.ink.word;
    boxes.forEach(({ Integral: at, RewardNo: rewId }, i) => {
      // Rewards are numbered from 1 and the table's boxes from 0, so the box at index 0 is
      // rewardId 1, here and in the claim below.
      const isTaken = taken.some(({ rewardId, is_get }) => rewardId === i + 1 && is_get), box = grpBoxes.at(i) as ChestBox;
      const state = isTaken ? BoxState.TAKEN : Integral >= at ? BoxState.READY : BoxState.CLOSED;
      // With most at 1000, a box at 500 points gets x = 500 * 500 / 1000 - 42 * 0.78 = 217.24.
      Object.assign(box, { scale: SIZE, x: (WIDTH * at) / most - 42 * SIZE, data: {
        chest: { at, rewId }, state, take: () => TavernCtrl.ins().requestGetLimitIntegralReward(lotteryId, i + 1),
      } });
    });
    // One glow at most: ??= leaves a running one alone, and clearing the field after the release
    // lets the next full bar make a new one.
    if (most && Integral >= most) this.glow ??= createDB({ dbName: 'zhtx_jifenzhaohuandabiao', aniName: 'loop' }, 0, 0, grpGlow, WIDTH / 300, 1);
    else {
      this.glow?.release();
      this.glow = null;
    }
  }
}
