/*
 * Lists the battles of one report with the final score and the time, and shares them. open turns
 * the report into bouts through TeamArenaHelp and keeps both, because share later needs the bouts
 * for their fids and the report for the team names.
 */
import type { teammatch } from '../../../build/types/messages';
import { FightType } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import { across, onPaper } from '../../ui/kit/look';
import { type TeamBout, TeamArenaHelp } from './TeamArenaHelp';

const FIGHT = FightType.TEAM_ARENA;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1100, parts: {
      labScore: { is: 'Label', ...onPaper.title, size: 44, midX: 0, top: 76 },
      labTime: { is: 'Label', ...onPaper.note, left: 34, top: 90 },
      scroll: {
        is: 'ListBox', ...across, top: 140, bottom: 112, parts: { list: { is: 'List', rowClass: 'TeamAreRePDetRenderer', column: { gap: 10 } } },
      },
      btnShare: { is: 'BlueButton', midX: 0, bottom: 24, label: '分享战报' },
    },
  },
} satisfies Parts;

/** The battles of one match, which can be seen again and shared. */
export class TeamAreRePDetView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override background = true;
  override titNameSource = 'img_biaoti_zuduijingjichang_xiangxi_ysz_png';
  /**
   * Starts empty rather than undefined, so that share can take it apart without a check; the same
   * goes for bouts.
   */
  private report: Partial<teammatch.Report> = {};
  private bouts: readonly TeamBout[] = [];

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnShare, () => this.share());
  }

  override open(report: Partial<teammatch.Report>): void {
    super.open();
    this.report = report;
    // The score is read from the last bout, whose winPer and winPer1 serve as the final count: 2
    // and 1 there give 2:1. A report without bouts leaves the score blank.
    const { list, labScore, labTime } = this.ui, bouts = (this.bouts = TeamArenaHelp.initReDeInfo(report)), last = bouts.at(-1);
    // The first bout that has a date speaks for the whole match, as some may lack one.
    const date = bouts.find((bout) => bout.date)?.date;
    list.rows.replaceAll(bouts);
    labScore.text = last ? `${last.winPer}:${last.winPer1}` : '';
    if (date) labTime.text = DateUtils.getFormatByTimeStamp(date, Stamp.DATE_AND_TIME);
  }

  private share() {
    // A report with an lname is shared as WORLD_TEAM, one without as TEAM_ARENA. Where a team name
    // is missing or empty, the name of that side's player in the first bout stands in, and if he
    // is absent too, an empty text.
    const [first] = this.bouts, { lname, rname } = this.report;
    ShareHelper.open({
      shareType: Share.TEAMS, shareData: this.bouts.map(({ fid }) => fid), fightType: lname ? FightType.WORLD_TEAM : FIGHT,
      lName: lname || (first?.leDa?.name ?? ''), rName: rname || (first?.riDa?.name ?? ''),
    });
  }
}
