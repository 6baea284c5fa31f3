/*
 * Shows one chest of a chapter by passing a `StarAward` on to the common chest box, with its
 * reward looked up by chapter and star count. Taking it goes through the controller.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';
import { JingJieTBCtrl } from './JingJieTBCtrl';
import { boxStates, type StarAward } from './JingJieTBModel';

const skin = { self: { is: 'Self', width: 84, height: 112 }, box: { is: 'ChestBox' } } satisfies Parts;

/** A chest beside the stars that open it. */
export class JingJieTBStarBox extends BaseItemRender<StarAward, typeof skin> {
  static override skin: object = skin;

  /** It stands on ink here. */
  protected override partsReady(): void {
    super.partsReady();
    this.ui.box.ui.labAt.colour = onInk.strong.colour;
  }

  protected override dataChanged(): void {
    const { chapter, stars, state } = this.data;
    // Both lookups are asserted: a chest whose chapter or star count has no row throws here.
    const chest = { at: stars, rewId: Conf.JingjieFightStarRewardCnf[chapter]![stars]!.RewardNo };
    // `state` is the index: 1 gives `BoxState.READY`. The two lists must keep the same order.
    this.ui.box.data = { chest, state: boxStates[state]!, take: () => JingJieTBCtrl.ins().sendTakeStarReward(chapter, stars) };
  }
}
