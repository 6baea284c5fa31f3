/*
 * Plays the announcement of a draw in three acts: opening, a stay during which the text is
 * readable, and an end. New data starts it through `dataChanged`, and `packageShowEnd` tells the
 * model when it is over.
 */
import { type Parts, Tween } from '../../../engine';
import { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { Conf } from '../../../framework/config/Conf';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { onPicture } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';

const TO_LOAD = -2;
/** An animation that is not there by then is not waited for. */
const PATIENCE = 3000;
const FADE = 500;
const WORDS = { size: 24, least: 18, height: 66 } as const;
const Action = { OPEN: 'kaishi', STAY: 'zhongjian', END: 'jieshu' } as const;

const skin = {
  self: { is: 'Self', width: 688, height: 120, touchable: false, childrenTouchable: false },
  gpEff: { is: 'Group', x: 344, y: 60, width: 0, height: 0 },
  lblText: { is: 'Label', ...onPicture.strong, left: 120, width: 528, midY: 0, lineGap: 4, alignX: 'middle' },
} satisfies Parts;

/** Tells who has won in a draw of lucky bags; its data is a styled text. */
export class PeakPackageEff extends PeakItemBase<string, typeof skin> {
  static override skin: object = skin;
  private eff: BaseUIEntity | null = null;

  /** Takes it away before its end. */
  clean(): void {
    const { lblText } = this.ui;
    // Both have to be stopped: the wait for the animation runs on this object, the acts run on the
    // label. A show that is cut short here therefore does not report its end.
    Tween.stop(this);
    Tween.stop(lblText);
    lblText.alpha = 0;
    this.eff?.release();
    this.eff = null;
  }

  protected override dataChanged(): void {
    this.clean();
    const { gpEff, lblText } = this.ui, start = () => this.play();
    lblText.runs = TextFlow(this.data);
    // Tries sizes 24, 22, 20 and 18 until the text fits into a height of 66; at 18 it stays, even
    // if it is still too high.
    for (lblText.size = WORDS.size; lblText.textHeight > WORDS.height && lblText.size > WORDS.least;) lblText.size -= 2;
    this.eff = gpEff.add(new BaseUIEntity({ dbName: 'fudaikaijiang', loopTime: TO_LOAD, onLoad: start, onMissing: start }));
    Tween.of(this as PeakPackageEff).wait(PATIENCE).call(start);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.clean();
  }

  private play() {
    // Ends the wait of `dataChanged`, whose timer would otherwise start the acts a second time.
    Tween.stop(this);
    const { lblText } = this.ui;
    // `PackageShow` is in seconds and the tween counts in milliseconds.
    Tween.of(lblText).wait(this.act(Action.OPEN)).call(() => this.eff?.play(Action.STAY)).to({ alpha: 1 }, FADE)
      .wait(Conf.LeagueChampionCnf.PackageShow * 1000).call(() => this.end());
  }

  private end() {
    const { lblText } = this.ui;
    lblText.alpha = 0;
    Tween.of(lblText).wait(this.act(Action.END)).call(() => this.model.packageShowEnd());
  }

  /** Answers how long it takes. */
  private act(name: string): number {
    this.eff?.play(name, 1);
    // Without a loaded animation this is 0, so the text comes and goes without waiting for the
    // acts.
    return this.eff?.dbAni?.lengthOf(name) ?? 0;
  }
}
