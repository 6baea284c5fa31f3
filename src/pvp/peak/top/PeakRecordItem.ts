/*
 * Shows a match with the player on the left, whichever side he had in the data. dataChanged swaps
 * the sides and reads the result to suit, and hides the opponent and both buttons where one side
 * is missing. The buttons go back to the data as it came: the video gets left and right unswapped,
 * and sharing collects the ids of the fights.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { WON } from '../../../battle/sim/fightTypes';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { Stamp } from '../../../framework/util/timeStyles';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { Share, ShareHelper } from '../../../social/share/ShareHelper';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { PEAK_FIGHT } from '../PeakCtrl';
import { PeakHelper } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';

type Player = cpfleaguechampion.MatchPlayer;

/**
 * The size in the skin, and also the size that fitWords is given for the names.
 */
const NAME = 20;
const name = { is: 'Label', ...onPaper.note, size: NAME, y: 120 } as const;
const button = { y: 110, width: 104, height: 64 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 186 },
  imgBack: rowBack,
  comHead1: { is: 'BaseHeadView', left: 32, y: 22 },
  lblName1: { ...name, left: 6, width: 144, alignX: 'middle' },
  comHead2: { is: 'BaseHeadView', right: 32, y: 22 },
  lblName2: { ...name, right: 6, width: 144, alignX: 'middle' },
  lblEmpty: { is: 'Label', ...onPaper.heading, right: 50, y: 50, text: '轮空' },
  lblTitle: { is: 'Label', ...onPaper.strong, midX: 0, top: 14 },
  imgResult: { is: 'Picture', left: 126, y: 50, width: 66, height: 38 },
  lblTime: { is: 'Label', ...onPaper.note, size: 18, midX: 0, top: 50, lineGap: 2, alignX: 'middle' },
  btnVideo: { is: 'PaperButton', ...button, midX: -56, label: '录像' },
  btnShare: { is: 'PaperButton', ...button, midX: 56, label: '分享' },
} satisfies Parts<'selected'>;

/** One of the player's matches, seen from his side. */
export class PeakRecordItem extends PeakItemBase<cpfleaguechampion.PeakVersus, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnVideo, btnShare } = this.ui;
    // The data is read when tapped and not when the handler is added, so a row that has been given
    // another match plays that one.
    this.addTouchEvent(btnVideo, () => {
      const { left, right, bList = [], result } = this.data;
      Vopen('PeakVideoView', left, right, bList, result, PeakHelper.getMatchIds(bList));
    });
    this.addTouchEvent(btnShare, () => this.share());
  }

  protected override dataChanged(): void {
    const { comHead1, lblName1, comHead2, lblName2, lblEmpty, lblTitle, imgResult, lblTime, btnVideo, btnShare } = this.ui;
    // Only the first entry of bList is used here, for the time and the session; without one the
    // time stays empty.
    const { left, right, result, day, sheet, group, stage, bList: [first] = [] } = this.data;
    const isRight = !!right && RoleModel.checkSelfUid(right.uid);
    // A result of 2 is a win for the right side and WON one for the left. With the player on the
    // right, `own` is `right` and 2 shows as won; with him on the left, the same 2 shows as lost.
    const [own, other] = isRight ? [right, left] : [left, right], hasWon = result === (isRight ? 2 : WON);
    this.showSide(comHead1, lblName1, own);
    this.showSide(comHead2, lblName2, other);
    // A match without an opponent has no fight to replay or share.
    btnVideo.visible = btnShare.visible = !!left && !!right;
    lblEmpty.visible = !other;
    // No result, or 0, shows no picture at all, as it is neither won nor lost.
    imgResult.source = result ? (hasWon ? 'com1_win_png' : 'com1_lose_png') : null;
    lblTime.text = first ? DateUtils.getFormatByTimeStamp(first.time, Stamp.TWO_LINES) : '';
    lblTitle.text = PeakHelper.getSerMatchName(day, sheet, group, stage, first?.session);
  }

  private showSide(head: typeof this.ui.comHead1, label: typeof this.ui.lblName1, player: Player | undefined) {
    // The head and name of a missing side are hidden here, and lblEmpty stands in for the
    // opponent.
    head.visible = label.visible = !!player;
    PeakHelper.setRole(head, label, null, player);
    // 144 is the width of both name labels in the skin and has to change with it.
    fitWords(label, NAME, 144, 48);
  }

  private share() {
    const { left, right, bList: [first] = [] } = this.data;
    const nameOf = ({ srvname, name: own }: Player) => RoleHelper.serAndName(srvname, own);
    // Beyond telling the player, this makes sure that nameOf below gets two players.
    if (!left || !right) return Toast.popTip(Lang.NO_FIGHT_REPORT2);
    // Fights without an id are dropped, since flatMap leaves out an empty list: ids 5, none and 7
    // become 5 and 7. Without any fights the list is empty.
    const fids = first?.rList?.flatMap(({ fid }) => fid || []) ?? [];
    ShareHelper.open({ shareType: Share.PEAK, shareData: fids, fightType: PEAK_FIGHT, lName: nameOf(left), rName: nameOf(right) });
  }
}
