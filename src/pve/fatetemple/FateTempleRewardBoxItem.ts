/*
 * Plays the opening of a box and then shows its rewards in `RewardView`. The owner sets `data`,
 * then calls `startEffect`; after a delay `play` runs the box animation, `comeOut` lets the icons
 * rise, and a timer ends in `showRewards`. `isOut` and `isShown` make the last two steps happen
 * once for each box, though several paths lead to them. Leaving the stage skips whatever remains
 * and goes straight to the rewards.
 */
import type { fatetemple } from '../../../build/types/messages';
import { type Parts, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { BasePropItem } from '../../ui/item/BasePropItem';
import { RewardView } from '../../ui/reward/RewardView';
import { FateTempleHelper } from './FateTempleHelper';

/** A box, and the rating that it was won for. */
export interface RewardBox {
  /** The temple. */
  id: number;
  /**
   * Picks the box animation, through `FateTempleHelper.getBoxEff`.
   */
  rating: number;
  box: Pick<fatetemple.OpenBox, 'rinfo'>;
}

const WIDTH = 560;
const BEFORE = 200;
/** Each reward takes so much longer to come out than the one before. */
const EACH = 200;
const AFTER = 50;
const ICON = { from: 100, to: 20, scale: 0.9, step: 108 };

const skin = {
  self: { is: 'Self', width: WIDTH, height: 380, touchable: false, childrenTouchable: false },
  grpEff: { is: 'Group', x: WIDTH / 2, y: 340, width: 0, height: 0 },
  grpRewards: { is: 'Group', x: WIDTH / 2, y: 200, width: WIDTH, height: 130, anchorX: WIDTH / 2, anchorY: 130 },
} satisfies Parts;

/** A box that opens: what is in it comes out, and is shown once. */
export class FateTempleRewardBoxItem extends BaseItemRender<RewardBox, typeof skin> {
  static override skin: object = skin;
  /** Called when the player has seen what was in it. */
  onSeen: (() => void) | null = null;
  private isOut = false;
  private isShown = false;

  /** It begins to open. */
  startEffect(): void {
    TimerMgr.ins().delayTimer(BEFORE, this.play, this);
  }

  protected override dataChanged(): void {
    this.isOut = this.isShown = false;
    this.ui.grpEff.clear();
    this.ui.grpRewards.clear();
    // The group starts at nothing, as `comeOut` lets it grow to full size along with its icons.
    this.ui.grpRewards.scale = 0;
  }

  protected override leftStage(): void {
    super.leftStage();
    const { grpRewards } = this.ui;
    // Timers go first, so that neither `play` nor `showRewards` runs later on an item that is off
    // the stage.
    TimerMgr.ins().removeAll(this);
    Tween.stop(grpRewards);
    for (let i = 0; i < grpRewards.count; i++) Tween.stop(grpRewards.at(i)!);
    // Whoever cuts the opening short still sees what he got; after a full opening `isShown` makes
    // this do nothing.
    this.showRewards();
  }

  private get rewards() {
    return RewardHelp.allRewardInfo(this.data?.box.rinfo);
  }

  private play() {
    const { grpEff } = this.ui, dbName = FateTempleHelper.getBoxEff(this.data.rating);
    playOnce(grpEff, {
      dbName, aniName: 'in',
      cue: (name) => name === 'in' && this.comeOut(),
      // `comeOut` is called here too in case the animation gave no cue named `in`; if it did,
      // `isOut` stops the second call.
      done: () => {
        createDB({ dbName, aniName: 'loop' }, 0, 0, grpEff);
        this.comeOut();
      },
    });
  }

  private comeOut() {
    if (this.isOut) return;
    this.isOut = true;
    // Icons stand `ICON.step` apart until they would not fit: 3 rewards keep 108 and lie at x 172,
    // 280 and 388, while 8 get 560 / 8 = 70.
    const { grpRewards } = this.ui, { rewards } = this, { length } = rewards, step = Math.min(ICON.step, WIDTH / length);
    rewards.forEach((reward, i) => {
      const icon = grpRewards.add(new BasePropItem()), half = BasePropItem.DEFAULT_SIZE / 2;
      Object.assign(icon, { data: reward, anchorX: half, x: WIDTH / 2 + step * (i - (length - 1) / 2), y: ICON.from, scale: 0 });
      Tween.of(icon).to({ scale: ICON.scale, y: ICON.to }, EACH * (i + 1), 'sineOut');
    });
    Tween.of(grpRewards).to({ scale: 1 }, EACH * length, 'sineOut');
    // Waits for the last icon, which takes longest: with 3 rewards 200 * 3 + 50 = 650.
    TimerMgr.ins().delayTimer(EACH * length + AFTER, this.showRewards, this);
  }

  private showRewards() {
    const { rewards } = this;
    if (this.isShown || !rewards.length) return;
    this.isShown = true;
    RewardView.showView({ rewards, closeFunc: () => this.onSeen?.() });
  }
}
