/*
 * Draws two players who meet in an audition, with VS or the score between them and a button for
 * the video. dataChanged fills both sides from one versus, and a tap hands that same versus to
 * showVideo.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { full, onInk, onPicture } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';
import { scoreOf, showVideo, Side } from '../versus';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 150 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  left: { is: 'PeakSide', left: 8, top: 13 },
  right: { is: 'PeakSide', right: 8, top: 13 },
  labVs: { is: 'Label', ...onPicture.heading, midX: 0, top: 20, text: 'VS' },
  gpResult: { is: 'Group', midX: 0, top: 18, visible: false, parts: { labResult: { is: 'Label', ...onInk.strong, size: 30 } } },
  btnData: { is: 'InkButton', midX: 0, bottom: 14, width: 130, height: 64, label: '录像' },
} satisfies Parts;

/** Two who meet in an audition. */
export class PeakMatchPreviewSubItem extends PeakItemBase<cpfleaguechampion.PeakVersus, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Reads the data at the time of the tap, so a row that has been given another pair plays the
    // right video.
    this.addTouchEvent(this.ui.btnData, () => showVideo(this.data));
  }

  protected override dataChanged(): void {
    const { left, right, labVs, gpResult, labResult, btnData } = this.ui, { result } = this.data;
    left.show(this.data.left, { hasWon: result === Side.LEFT, touchable: true });
    right.show(this.data.right, { hasWon: result === Side.RIGHT, touchable: true });
    // A pair with a free side has had no battle, so there is nothing to play.
    btnData.visible = !!this.data.left && !!this.data.right;
    // While result is 0 the VS stands here; a decided pair shows its score instead.
    gpResult.visible = result !== 0;
    labVs.visible = !result;
    labResult.text = scoreOf(this.data);
  }
}
