/*
 * Shows the rankings of the camps, one tab for each. Choosing a tab sends a request for its camp,
 * and the posted reply fills the rows.
 */
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';
import { EndLessCampCtrl } from './EndLessCampCtrl';
import { EndLessCampHelp } from './EndLessCampHelp';
import { EndLessCampModel } from './EndLessCampModel';
import { EndLessCampRankItem } from './EndLessCampRankItem';

const PAGE = 50;

/** Who has come furthest with each camp. */
export class EndLessCampRankView extends RankWin {
  /**
   * Must stand before `rankings`, whose initialiser reads it.
   */
  private readonly camps = EndLessCampHelp.camps;
  protected override readonly rankings = this.camps.map((camp) => HeroConfigsHelper.getCampName(camp));
  protected override readonly rowClass = EndLessCampRankItem;

  /**
   * An unknown camp gives -1, which becomes the first tab.
   */
  override open(ranking = Math.max(0, this.camps.indexOf(EndLessCampModel.ins().allInfo.camp ?? 0))): void {
    super.open(ranking);
  }

  protected ask(show: ShowRanks, ranking: number): void {
    const camp = this.camps[ranking]!, model = EndLessCampModel.ins();
    this.observe(model.postRankInfo, (reply) => {
      // The model posts the replies of all camps, so one for another tab is passed over.
      if (reply.camp === camp) show(reply.ranks?.map((row: object) => ({ ...row, camp })), reply.myRank);
    });
    EndLessCampCtrl.ins().reqRankList(PAGE, camp);
  }
}
