/*
 * Celebrates a new chapter: two animations play once, each followed by a looping one, while the
 * chapter's number and the closing hint fade in. The words wait for `arrive`, which can be called
 * by the blow, by a missing animation or by a timer; `isShown` lets just the first of them
 * through. Closing drops the timers and the animations, so that the next opening starts from
 * nothing.
 */
import { type Parts, Tween } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { BaseWin } from '../../framework/view/BaseWin';
import { full, onPicture } from '../../ui/kit/look';

const FRAME = 1000 / 60;
/** Should its animations not come, the player sees the chapter all the same. */
const PATIENCE = 2000;

const skin = {
  backRect: { is: 'Veil' },
  grpDB: { is: 'Group', midX: 0, midY: -60, scale: 3, touchable: false },
  grpChapter: {
    is: 'Group', midX: 0, midY: -60, width: 420, height: 120, touchable: false, parts: {
      labChapter: { is: 'BitmapLabel', midX: 0, midY: -8, scale: 2, font: 'img_zhangjie_num_fnt' },
      labOpen: { is: 'Label', ...onPicture.heading, midX: 0, bottom: -38, text: '新的篇章已经开启' },
    },
  },
  grpClose: { is: 'Group', ...full, touchable: false, parts: {
    imgTips: { is: 'Label', ...onPicture.note, midX: 0, bottom: 240, text: '点击空白处关闭' },
  } },
} satisfies Parts;

/** A new chapter has opened. */
export class JingJieTBChapterNewOpen extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible: boolean = true;
  private isShown = false;

  override open(chapter: number): void {
    super.open();
    const { grpChapter, grpClose, grpDB, labChapter } = this.ui;
    // A tween left from an earlier opening would raise the alpha again, so it is stopped first.
    for (const part of [grpChapter, grpClose]) {
      Tween.stop(part);
      part.alpha = 0;
    }
    // This must come before the animations are made, since any of them may call `arrive`.
    this.isShown = false;
    // Chapter 2 becomes "d2z", written in the characters of the bitmap font.
    labChapter.text = `d${chapter}z`;
    for (const side of ['down', 'up']) {
      const comes = new BaseUIEntity({ dbName: `zhangjie_kq_${side}`, loopTime: 1, invisibleClean: false, onMissing: () => this.arrive() });
      // The looping part is added at once but unseen, and takes over when the first part has run
      // through.
      const stays = Object.assign(new BaseUIEntity({ dbName: `zhangjie_kq_${side}_xh`, loopTime: -2 }), { visible: false });
      comes.onLoop(() => {
        stays.visible = true;
        stays.play('effect');
        // It has been drawn by then.
        if (side === 'down') TimerMgr.ins().setDelayFrame(1, () => comes.removeSelf(), this, []);
        else comes.removeSelf();
      });
      // Only the upper animation gives the sign, at its frame "hit1".
      if (side === 'up') comes.onFrame((name) => name === 'hit1' && this.arrive());
      grpDB.add(comes);
      grpDB.add(stays);
    }
    TimerMgr.ins().delayTimer(PATIENCE, this.arrive, this);
  }

  override close(): void {
    super.close();
    // This also drops the wait of one frame above, as it was set for the same owner.
    TimerMgr.ins().removeAll(this);
    this.ui.grpDB.clear();
  }

  /** The words come with the blow of the animation. */
  private arrive() {
    if (this.isShown) return;
    this.isShown = true;
    const { grpChapter, grpClose } = this.ui;
    Tween.of(grpChapter).to({ alpha: 1 }, 8 * FRAME);
    // The hint starts 4 frames after the words, about 67 ms, and is full after 18 frames, or 300
    // ms.
    Tween.of(grpClose).wait(4 * FRAME).to({ alpha: 1 }, 14 * FRAME);
  }
}
