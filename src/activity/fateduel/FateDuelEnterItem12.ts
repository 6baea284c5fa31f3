/*
 * Draws a chapter as a wide card on top of FateDuelEnterItem1, which still handles the taps. New
 * data sets the state at once, but the content follows a few frames later through the inherited
 * refresh. Leaving the stage cancels a refresh that still waits.
 */
import type { Parts, Picture, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onInk } from '../../ui/kit/look';
import { FateDuelEnterItem1 } from './FateDuelEnterItem1';
import { ChapterState, FINAL } from './FateDuelHelper';

const FRAMES = 3;

/**
 * 'final' makes the card 212 high instead of 176 and its rewards larger; 'common' changes nothing,
 * so those cards keep the base values.
 */
const FateDuelEnterItem1Skin2 = {
  self: { is: 'Self', width: 664, height: 176, in: { final: { height: 212 } } },
  imgBack: { is: 'Picture', ...full, source: 'fateDuel_card_png', in: { final: { source: 'fateDuel_final_png' } } },
  imgName: { is: 'Picture', left: 30, top: 18, in: { common: {} } },
  list: { is: 'List', rowClass: 'BasePropItem', left: 30, bottom: 20, scale: 0.8, row: { gap: 16 }, in: { final: { bottom: 30, scale: 0.96 } } },
  btnGo: { is: 'GoldButton', width: 180, height: 68, right: 26, bottom: 26 },
  grpLock: {
    is: 'Group', right: 20, bottom: 26, width: 290, height: 60, touchable: true, childrenTouchable: false, parts: {
      imgLockBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
      imgLock: { is: 'Picture', left: 14, midY: 0, width: 22, height: 26, source: 'kit/lock' },
      labLock: { is: 'Label', ...onInk.body, size: 20, midX: 14, midY: 0 },
    },
  },
} satisfies Parts<'final' | 'common'>;

/** A chapter as a wide card with a picture for its name. */
export class FateDuelEnterItem12 extends FateDuelEnterItem1<typeof FateDuelEnterItem1Skin2> {
  static override skin: object = FateDuelEnterItem1Skin2;
  protected override readonly fightType = 81;

  protected override get lock(): Visual {
    // Only the strip with the lock answers a tap with the hint, not the whole card as in the base
    // class.
    return this.ui.grpLock;
  }

  protected override dataChanged(): void {
    this.state = this.data.chapter_no === FINAL ? 'final' : 'common';
    // Drops a refresh that still waits. Data set twice within three frames thus fills the card
    // once, and with the latest data, as refresh reads this.data when it runs.
    TimerMgr.ins().removeAll(this);
    TimerMgr.ins().setDelayFrame(FRAMES, this.refresh, this, []);
  }

  protected override leftStage(): void {
    super.leftStage();
    // Otherwise the delayed refresh could still run for a card that has left the stage.
    TimerMgr.ins().removeAll(this);
  }

  protected override showTitle(): void {
    // fateDuel_cha_{0..5}_png
    this.part<Picture>('imgName')!.source = `fateDuel_cha_${this.data.chapter_no}_png`;
  }

  /**
   * Unlike in the base class the button's skin stays as it is, and only the label tells a sweep
   * from a challenge.
   */
  protected override showButton(): void {
    const { ui: { btnGo }, data: { is_open } } = this;
    btnGo.visible = is_open !== ChapterState.LOCKED;
    btnGo.label = is_open === ChapterState.CLEARED ? Lang.SWEEP : Lang.CHALLENGE;
  }

  /**
   * Leaves out the isCleared that go passes, so the window also opens once the chapter is cleared.
   */
  protected override openFinal(): void {
    Vopen('FateDuelFinalChaView2');
  }
}
