/*
 * Previews the rewards of all layers from the tables alone, without asking the server. Each layer
 * becomes three rows, for a pass, the boss and the stars, and they are put into the list once,
 * when the window is set up.
 */
import type { SkyCrackLayer } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { listWindow } from '../../../ui/kit/listWindow';
import type { CrackReward } from './SkyCrackRewardItem';

const skin = listWindow('奖励预览', 1000, 'SkyCrackRewardItem');

function rewardsOf(layer: number, { RewardNo, StarReward }: SkyCrackLayer): CrackReward[] {
  const name = CommonUtils.transNumToCHN(layer), row = (text: string, reward: number, isBig = false): CrackReward =>
    ({ desc: StringUtils.format(text, name), RewardNos: [reward], isBig: isBig ? 1 : 0 });
  // The entry [1][1] of a layer stands for its passes, so each layer in SkyCrackLayer needs one in
  // SkyCrackPass or the window fails. Only the boss row is marked as big.
  return [
    row(Lang.CRACK_REWARD_PASS, Conf.SkyCrackPass[layer]![1]![1]!.RewardNo), row(Lang.CRACK_REWARD_BOSS, RewardNo, true),
    row(Lang.CRACK_REWARD_STAR, StarReward),
  ];
}

/** What the layers of the sky crack bring. */
export class SkyCrackPreRewardsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // Object.entries gives the layer numbers as strings, in ascending order for whole-number keys,
    // hence the conversion below.
    const layers: [string, SkyCrackLayer][] = Object.entries(Conf.SkyCrackLayer);
    this.ui.list.rows.replaceAll(layers.flatMap(([layer, row]) => rewardsOf(Number(layer), row)));
  }
}
