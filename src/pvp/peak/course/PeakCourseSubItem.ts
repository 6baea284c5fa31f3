/*
 * Shows a match of the brackets with its two sides, and its score and video once these may be
 * told. The table row found by slotOf gives each side its own time of showing and a name to stand
 * there until then. The time decides and not the data, since the server may send a player or
 * result early. Taps on a head open that player's formation, and the button plays the video.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleModel } from '../../../role/RoleModel';
import { full, onInk, onPicture } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { PeakHelper } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';
import { hasCome } from '../slots';
import { scoreOf, showVideo, Side } from '../versus';
import { slotOf } from './slotOf';

/** A match in the course, and whether it is one of the upper bracket. */
export interface CourseMatch extends cpfleaguechampion.PeakVersus {
  /**
   * Set by roundsOf in the day view; slotOf needs it to pick the bracket in the table.
   */
  readonly isWin: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 146 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  lblNum: { is: 'BitmapLabel', midX: 0, top: 8 },
  left: { is: 'PeakSide', left: 8, top: 10 },
  right: { is: 'PeakSide', right: 8, top: 10 },
  labVs: { is: 'Label', ...onPicture.heading, midX: 0, midY: 0, text: 'VS' },
  grpPoint: { is: 'Group', midX: 0, midY: 0, parts: { labPoint: { is: 'Label', ...onInk.strong, size: 30 } } },
  btnPlay: { is: 'InkButton', midX: 0, bottom: 8, width: 120, height: 46, label: '录像' },
} satisfies Parts;

/** A match of the brackets. Nothing is told of it before its time. */
export class PeakCourseSubItem extends PeakItemBase<CourseMatch, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnPlay, left, right } = this.ui;
    this.addTouchEvent(btnPlay, () => {
      // A match that lacks a player has no fight to show, so its button only gives a hint.
      if (this.isBoth) showVideo(this.data);
      else Toast.popTip(Lang.NO_FIGHT_REPORT);
    });
    // The player is read at the time of the tap, so the listener stays right when the row gets
    // another match.
    this.addTouchEvent(left.ui.comHead, () => this.showPlayer(left.player));
    this.addTouchEvent(right.ui.comHead, () => this.showPlayer(right.player));
  }

  protected override dataChanged(): void {
    const { lblNum, left, right, labVs, grpPoint, labPoint, btnPlay } = this.ui, { no = 0, result, isWin } = this.data;
    const slot = slotOf(this.data, isWin);
    if (!slot) return;
    const { ShowCfg, Name1, Name2 } = slot, isLeft = hasCome(ShowCfg.left), isRight = hasCome(ShowCfg.right), isTold = isLeft && isRight;
    PeakHelper.setGroupNum(isWin, no, lblNum);
    // Each side is judged by itself: with only the left time reached, the left player appears
    // while the right side still shows Name2.
    left.show(this.data.left, { awaited: isLeft ? undefined : Name1, hasWon: result === Side.LEFT });
    right.show(this.data.right, { awaited: isRight ? undefined : Name2, hasWon: result === Side.RIGHT });
    // Both sides must be told and the result must not be 0 before the button appears.
    btnPlay.visible = isTold && result !== 0;
    // The score needs two real players as well; otherwise VS stays, even beside a visible button.
    grpPoint.visible = btnPlay.visible && this.isBoth;
    labVs.visible = !grpPoint.visible;
    labPoint.text = scoreOf(this.data);
  }

  private get isBoth() {
    return !!this.data.left?.uid && !!this.data.right?.uid;
  }

  private showPlayer(player: cpfleaguechampion.MatchPlayer | undefined) {
    // An empty side and the player himself open nothing.
    if (player?.uid && !RoleModel.checkSelfUid(player.uid)) Vopen('PeakPlayerFormationView', player.uid);
  }
}
