/*
 * Draws a battle as a row: a team on either side, and between them a button for the report, the
 * letters VS, or neither. dataChanged derives this from the two formations and the result, and a
 * tap on the button asks the fight controller for the record.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { PeakItemBase } from '../PeakItemBase';

/** A battle of a bout, and who fights in it. */
export interface PeakVideo extends cpfleaguechampion.PeakBoutFight {
  /**
   * Handed to both teams together with the uid of each side.
   */
  readonly id: number;
  readonly lUid: number | undefined;
  readonly rUid: number | undefined;
}

const LEFT = 1;
const mark = { is: 'Picture', top: 36, width: 66, height: 38 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 248 },
  imgBack: rowBack,
  left: { is: 'PeakVideoTeam', left: 14, top: 14 },
  right: { is: 'PeakVideoTeam', right: 14, top: 14 },
  imgLeft: { ...mark, midX: -34 },
  imgRight: { ...mark, midX: 34 },
  btnPlay: { is: 'BlueButton', midX: 0, midY: 10, width: 124, height: 64, label: '战报' },
  imgVs: { is: 'Label', ...onPaper.title, midX: 0, midY: 10, text: 'VS' },
} satisfies Parts;

/** A battle of a match: both teams, and once it is fought who has won it. */
export class PeakVideoItem extends PeakItemBase<PeakVideo, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnPlay, () => {
      const { fid } = this.data;
      // A battle may have a result but no fid: the button is there all the same, and the tap gives
      // a hint.
      if (fid) FightCtrl.ins().requestFightRecord(fid);
      else Toast.popTip(Lang.PLATFORM_PEAK24);
    });
  }

  protected override dataChanged(): void {
    const { left, right, imgLeft, imgRight, btnPlay, imgVs } = this.ui, { id, lUid, rUid, leftForm, rightForm, result } = this.data;
    const areKnown = !!leftForm && !!rightForm, markOf = (hasWon: boolean) => (hasWon ? 'com1_icon_win_png' : 'com1_icon_fail_png');
    left.show(leftForm, id, lUid);
    right.show(rightForm, id, rUid);
    // Without a result, or with 0, both marks are hidden. This matters because the sources are set
    // regardless: for 0 the right side would carry the winner's picture.
    imgLeft.visible = imgRight.visible = !!result;
    imgLeft.source = markOf(result === LEFT);
    imgRight.source = markOf(result !== LEFT);
    // If either team is missing, neither the button nor VS is shown, even when there is a result.
    btnPlay.visible = areKnown && !!result;
    imgVs.visible = areKnown && !result;
  }
}
