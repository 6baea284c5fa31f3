/*
 * Draws one reward slot from a `GoalReward`: the item itself, a dark cover with a lock, and a
 * tick. The row of the goal works out the flags; this class just maps them to the parts.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';

/**
 * The flags are independent: a locked reward is covered, a taken one is greyed and ticked, and
 * with both false it is plain.
 */
export interface GoalReward {
  info: PropItemInfo | undefined;
  isLocked: boolean;
  isTaken: boolean;
  noFrame?: boolean;
}

/**
 * Cover and tick take no touches, so they do not catch taps meant for the item beneath them.
 */
const skin = {
  self: { is: 'Self', width: 108, height: 108 },
  imgFrame: { is: 'Picture', midX: 0, midY: 0, width: 108, height: 108, source: 'kit/slot' },
  item: { is: 'BasePropItem', midX: 0, midY: 0 },
  imgMask: {
    is: 'Group', midX: 0, midY: 0, width: 96, height: 96, touchable: false, childrenTouchable: false, parts: {
      imgDark: { is: 'Picture', left: 4, right: 4, top: 4, bottom: 4, source: 'kit/row-ink', alpha: 0.6 },
      imgLock: { is: 'Picture', midX: 0, midY: 0, width: 34, height: 40, source: 'kit/lock' },
    },
  },
  imgTaken: { is: 'Picture', right: 4, bottom: 4, width: 44, height: 44, source: 'kit/check-on', touchable: false },
} satisfies Parts;

/** A reward of a goal: behind a lock, to be had, or taken. */
export class HangUpBasePropItem extends BaseItemRender<GoalReward, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgFrame, item, imgMask, imgTaken } = this.ui, { info, isLocked, isTaken, noFrame } = this.data;
    item.data = info;
    item.setGray(isTaken);
    imgFrame.visible = !noFrame;
    imgMask.visible = isLocked;
    imgTaken.visible = isTaken;
  }
}
