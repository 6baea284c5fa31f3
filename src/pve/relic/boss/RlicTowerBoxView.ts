/*
 * Draws one reward box on the star bar and handles its tap. The window hands it a `StarBox`;
 * `dataChanged` turns the numeric state into a skin state, which decides what parts are visible,
 * and picks pictures by the box's index. The content is looked up in `RelicModel` only when asked
 * for, and a tap on a ready box sends a request, leaving the state to be set anew from outside.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { PropType } from '../../../records/PropType';
import { onInk } from '../../../ui/kit/look';
import { BoxState } from '../../../ui/reward/CmnRewBox';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';

/** A box of the boss: its place, how it is, and the stars that open it. */
export interface StarBox {
  /**
   * Chooses the colour, counted from 0.
   */
  index: number;
  /** A `BoxState`. */
  state: number;
  /**
   * The stars needed, which also serve as the key to the box's reward.
   */
  no: number;
  integral: number;
}

type Look = 'canGet' | 'notGet' | 'yetGet';
/**
 * By index: 0 is `lan`, 1 is `zi`, 2 is `cheng`, and later boxes stay with `cheng`.
 */
const colours = ['lan', 'zi', 'cheng'];
const looks: Readonly<Record<number, Look>> = { [BoxState.READY]: 'canGet', [BoxState.CLOSED]: 'notGet', [BoxState.TAKEN]: 'yetGet' };

/**
 * When ready, the animated box replaces the still picture. When taken, the picture stays and the
 * mask and tick lie over it.
 */
const RelicTowerBoxSkin = {
  self: { is: 'Self', width: 88, height: 116, touchable: true, childrenTouchable: false },
  effBox: { is: 'RewardBoxEff2', midX: 0, top: 0, scale: 0.78, visible: false, in: { canGet: { visible: true } } },
  imgBox: { is: 'Picture', midX: 0, top: 4, width: 84, height: 84, in: { canGet: { visible: false }, notGet: { visible: true } } },
  imgMask: { is: 'Picture', midX: 0, top: 4, width: 84, height: 84, visible: false, in: { yetGet: { visible: true } } },
  imgTaken: { is: 'Picture', midX: 0, top: 24, width: 44, height: 44, source: 'kit/check-on', visible: false, in: { yetGet: { visible: true } } },
  labValue: { is: 'Label', ...onInk.strong, midX: 0, bottom: 0 },
  imgRed: { is: 'RedDot', right: 0, top: 0, visible: false, in: { canGet: { visible: true } } },
} satisfies Parts<Look>;

/** A box that stars open. A tap takes what is ready, and shows what is in the others. */
export class RlicTowerBoxView extends BaseItemRender<StarBox, typeof RelicTowerBoxSkin> {
  static override skin: object = RelicTowerBoxSkin;

  /** What is in it, marked where it is taken. */
  get rewards(): PropItemInfo[] {
    // Stars without an entry give reward number 0 instead of failing.
    const { no, state } = this.data, { RewardNo = 0 } = RelicModel.ins().starRewrdDic[no] ?? {};
    const things = PropType.getRewardList(RewardNo);
    return state === BoxState.TAKEN ? things.map((one) => Object.assign(one, { rightCorner: 'kit/check-on' })) : things;
  }

  protected override addEvents(): void {
    // The request names no box, and one tap collects all that are ready. In any other state the
    // content opens at the point of the tap.
    this.addTouchEvent(this, ({ stageX: x, stageY: y }) => {
      if (this.data.state !== BoxState.READY) Vopen('ChestTipView', { x, y }, this.rewards);
      else RelicCtrl.ins().sendBossReward();
    });
  }

  protected override dataChanged(): void {
    const { effBox, imgBox, imgMask, labValue } = this.ui, { index, state, integral } = this.data, colour = colours[index] ?? 'cheng';
    // A state outside the table looks closed.
    this.state = looks[state] ?? 'notGet';
    effBox.show(`baoxiang_${colour}`);
    // icon_baoxiang_{lan,zi,cheng}_png img_tianxuanzhizhan_bx_{lan,zi,cheng}_png
    imgBox.source = `icon_baoxiang_${colour}_png`;
    imgMask.source = `img_tianxuanzhizhan_bx_${colour}_png`;
    labValue.text = `${integral}`;
  }
}
