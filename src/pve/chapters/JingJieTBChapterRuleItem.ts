/*
 * Shows one rule with its star, lit or dark. Setting the data puts the star at rest in its final
 * look; `playStarEffect` then hides it and lets it fall in after a delay. Timer and tween belong
 * to the row, and both end when it leaves the stage.
 */
import { frames, type Parts, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';
import type { RuleStar } from './JingJieTBModel';

const FRAME = 1000 / 60;
const STAR = 30;

const skin = {
  self: { is: 'Self', width: 300, height: 34 },
  imgOff: { is: 'Picture', width: STAR, height: STAR, midY: 0, source: 'kit/star-off' },
  imgLight: { is: 'Picture', x: STAR / 2, y: 17, anchorX: STAR / 2, anchorY: STAR / 2, width: STAR, height: STAR, source: 'kit/star-on' },
  grpEff: { is: 'Group', x: STAR / 2, y: 17, touchable: false },
  labDesc: { is: 'Label', ...onPicture.note, left: 42, midY: 0 },
} satisfies Parts;

/** A rule of a section: its star shines once it is earned. */
export class JingJieTBChapterRuleItem extends BaseItemRender<RuleStar, typeof skin> {
  static override skin: object = skin;
  /** The colour of its words while it shines. */
  protected readonly lit: number = ColorUtil.DARK_COMMON_GREEN;
  private timer = 0;

  /** The star goes out. */
  hideLight(): void {
    this.ui.imgLight.visible = false;
  }

  /** The star falls into its place, so many milliseconds from now. */
  playStarEffect(delay: number): void {
    this.hideLight();
    // Only one fall may be pending: a second call replaces the first.
    frames.cancel(this.timer);
    // An unearned star stays dark, and nothing falls if the row is off the stage when the time
    // comes.
    if (this.data.isLight) this.timer = frames.after(delay, () => this.stage && this.fall());
  }

  protected override leftStage(): void {
    super.leftStage();
    frames.cancel(this.timer);
    Tween.stop(this.ui.imgLight);
  }

  protected override dataChanged(): void {
    const { imgLight, labDesc } = this.ui, { ruleId, isLight } = this.data;
    // Rule 0 is the victory, which has its own words instead of a row in the table; an unknown
    // rule gets an empty text.
    labDesc.text = ruleId ? (Conf.JingjieFightRuleCnf[ruleId]?.Desc ?? '') : Lang.JINGJIE_TB_RULE0;
    labDesc.colour = isLight ? this.lit : onPicture.note.colour;
    Tween.stop(imgLight);
    // A tween stopped halfway leaves the star too big and half clear, so scale and alpha are put
    // back as well.
    Object.assign(imgLight, { visible: isLight, scale: 1, alpha: 1 });
  }

  private fall() {
    const { imgLight, grpEff } = this.ui;
    imgLight.visible = true;
    // The star starts unseen at almost ten times its size, shrinks to 1.81 in 6 frames (100 ms)
    // and settles in 14 more, about 333 ms in all.
    Tween.of(imgLight).set({ scale: 9.82, alpha: 0 }).to({ scale: 1.81, alpha: 0.3 }, 6 * FRAME).to({ scale: 1, alpha: 1 }, 14 * FRAME);
    createDB({ dbName: 'shengxing', loopTime: 1 }, 0, 0, grpEff).loopOnce();
  }
}
