/*
 * Draws the gift of one day as a closed box, or as its first gift, greyed and ticked, once it is
 * taken. A box that is ready glows and shakes from time to time. A tap on it calls the open
 * function of its data, while in other states a tip with the gifts appears at the finger.
 */
import { type Parts, type Touch, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { onPicture, ticked } from '../../ui/kit/look';
import { GoalState } from '../theme/GoalState';

/** A box on the shelf. */
export interface GiftBox {
  /**
   * Besides the label it sets the colour of the box and the pause before it shakes.
   */
  readonly day: number;
  readonly state: number;
  readonly gifts: readonly PropItemInfo[];
  open(): void;
}

/**
 * The anchor of imgBox lies at the middle of its lower edge, so the box rocks on the shelf and
 * does not spin about its centre.
 */
const skin = {
  self: { is: 'Self', width: 156, height: 196, childrenTouchable: false },
  imgGlow: { is: 'Picture', midX: 0, top: -8, width: 176, height: 176, source: 'kit/glow', visible: false },
  imgBox: { is: 'Picture', x: 78, y: 148, anchorX: 66, anchorY: 132, width: 132, height: 132 },
  item: { is: 'BasePropItem', midX: 0, top: 40, visible: false },
  labDay: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 10 },
  imgTaken: { ...ticked, right: 8, top: 26 },
  imgRed: { is: 'RedDot', right: 8, top: 8 },
} satisfies Parts;

/** The gift of a day: closed until it was opened, then what it held. */
export class SevenGiftBox extends BaseItemRender<GiftBox, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, this.tapped);
  }

  protected override dataChanged(): void {
    const { imgGlow, imgBox, item, labDay, imgTaken, imgRed } = this.ui, { day, state, gifts } = this.data;
    const isReady = state === GoalState.READY, isTaken = state === GoalState.TAKEN;
    // Odd days are red and even ones jade, so the colours alternate along the shelf.
    imgBox.source = day % 2 ? 'icon/itemBig/red_gift.png' : 'icon/itemBig/jade_gift.png';
    imgBox.visible = !isTaken;
    item.visible = isTaken;
    // Set for closed boxes too, though the item stays hidden until the gift is taken.
    item.data = gifts[0];
    item.greyed = isTaken;
    imgGlow.visible = imgRed.visible = isReady;
    imgTaken.visible = isTaken;
    labDay.text = StringUtils.format(Lang.HOW_MANY_DAYS, day);
    // Comes before the check, so that a box which is no longer ready stops shaking and stands
    // upright.
    this.rest();
    if (!isReady) return;
    // The pause grows with the day, 1030 ms for day 1 and 1290 ms for day 3, so the boxes do not
    // shake in unison.
    const sway = Tween.of(imgBox, { loop: true }).wait(900 + day * 130);
    // Five legs of 90 ms that grow weaker; the last ends at 0, where the next round can begin
    // without a jerk.
    for (const rotation of [-7, 7, -5, 5, 0]) sway.to({ rotation }, 90, 'sineInOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    this.rest();
  }

  /** A closed one says what it holds. */
  private tapped({ stageX: x, stageY: y }: Touch) {
    if (this.data.state === GoalState.READY) this.data.open();
    else Vopen('ChestTipView', { x, y }, this.data.gifts);
  }

  /**
   * The tween is stopped first, or it would write its own angle over the 0.
   */
  private rest() {
    Tween.stop(this.ui.imgBox);
    this.ui.imgBox.rotation = 0;
  }
}
