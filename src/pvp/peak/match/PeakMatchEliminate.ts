/*
 * Shows the player's own match of the day, or a picture when he has none. setData looks for him on
 * both sides of versus; if he is there, showMatch fills the cards, the score and the button and
 * keeps the bouts. A tap on the button runs watch, which writes the battles of the last decided
 * bout and the score before it into the model and then has the controller play them.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { RoleModel } from '../../../role/RoleModel';
import { full, onInk, onPicture } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakPart } from '../PeakPart';
import { hasCome } from '../slots';
import { battlesWon, Side } from '../versus';

const skin = {
  self: { is: 'Self', ...full },
  imgNoMatch: { is: 'Picture', midX: 0, midY: -20, visible: false },
  gpMatch: {
    is: 'Group', left: 16, right: 16, top: 4, bottom: 0, visible: false, parts: {
      cardLeft: { is: 'PeakMatchCard', left: 0, top: 0, bottom: 96 },
      cardRight: { is: 'PeakMatchCard', right: 0, top: 0, bottom: 96 },
      labVs: { is: 'Label', ...onPicture.title, size: 60, midX: 0, midY: -60, text: 'VS' },
      gpScore: {
        is: 'Ink', midX: 0, midY: -60, width: 150, height: 72, parts: {
          labScore: { is: 'Label', ...onInk.title, letterGap: 0, midX: 0, midY: 0 },
        },
      },
      btnWatch: { is: 'GoldButton', midX: 0, bottom: 8 },
    },
  },
} satisfies Parts;

/** The player's match of the day: who he meets, how it stands, and the last bout to be seen again. */
export class PeakMatchEliminate extends PeakPart<typeof skin> {
  static override skin: object = skin;
  private bouts: readonly cpfleaguechampion.PeakBout[] = [];

  setData({ versus }: Partial<cpfleaguechampion.S2c_match>): void {
    const { imgNoMatch, gpMatch } = this.ui, isOwn = [versus?.left, versus?.right].some((side) => RoleModel.checkSelfUid(side?.uid));
    imgNoMatch.visible = !isOwn;
    gpMatch.visible = isOwn;
    if (versus && isOwn) this.showMatch(versus);
    else imgNoMatch.source = this.isMatchTime ? 'peak14_png' : 'peak13_png';
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnWatch, () => this.watch());
  }

  /**
   * With results 1, 2 and 0 this is index 1, as 0 counts as not decided. If nothing is decided it
   * is -1.
   */
  private get lastDecided() {
    return this.bouts.findLastIndex(({ result }) => result);
  }

  /** Shows the battles of the last bout that was decided, and the score as it was then. */
  private watch() {
    const { lastDecided, bouts } = this, before = bouts.slice(0, lastDecided);
    // At -1 the slice above would hold all bouts but the last, so nothing may be used before this
    // check. isOpening keeps a second tap from starting the same thing twice.
    if (lastDecided < 0 || this.model.isOpening) return;
    const fids = bouts[lastDecided]!.rList?.flatMap(({ fid }) => fid ?? []) ?? [];
    // The score leaves out the bout that is about to be seen. If only the first one is decided,
    // before is empty and the fight starts at 0 to 0.
    Object.assign(this.model, { fids, lWins: battlesWon(before, Side.LEFT), rWins: battlesWon(before, Side.RIGHT) });
    this.ctrl.playRecords(false);
  }

  private get isMatchTime() {
    // A day without a row in the table gets 0 for both times, and then the two conditions below
    // exclude each other, so it is never match time.
    const { day } = PeakHelper.state, { PreTime = 0, EndTime = 0 } = Conf.LeagueChampionArrange[day] ?? {};
    return hasCome({ day, sec: PreTime }) && !hasCome({ day, sec: EndTime });
  }

  private showMatch(versus: cpfleaguechampion.PeakVersus) {
    const { cardLeft, cardRight, labVs, gpScore, labScore, btnWatch } = this.ui, { left, right, lWins, rWins, bList = [] } = versus;
    cardLeft.show(Side.LEFT, versus);
    cardRight.show(Side.RIGHT, versus);
    // A score of 0 : 0 or a free side leaves the VS in its place; the two are never seen together.
    gpScore.visible = !!left && !!right && lWins + rWins > 0;
    labVs.visible = !gpScore.visible;
    labScore.text = `${lWins} : ${rWins}`;
    // Must come before the button is set, because lastDecided reads this field.
    this.bouts = bList;
    btnWatch.visible = bList.length > 0;
    btnWatch.greyed = this.lastDecided < 0;
    btnWatch.label = btnWatch.greyed ? '等待开战' : '观看战斗';
  }
}
