import type { cpfleaguechampion } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { listWindow } from '../../../ui/kit/listWindow';
import { CmnRankHelper } from '../../../ui/rank/CmnRankHelper';
import type { RankItem } from '../../../ui/rank/RankItem';
import { PeakWinBase } from '../PeakWinBase';

/** How a player of any platform is asked for. */
const WITH_FIGHT = 1;
const ALL_PLATFORMS = 19;

const skin = listWindow('选手名单', 940, 'PeakCoursePlayerItem');

/** Who is in a round of the auditions, the strongest first, with what he says to the others. */
export class PeakCoursePlayerView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(sheet: number): void {
    super.open();
    this.observe(this.model.postSheetPlayer, ({ players = [] }: Partial<cpfleaguechampion.S2c_pre_players>) => {
      const { scroll, list } = this.ui;
      scroll.empty = Lang.NOT_DATA;
      list.rows.replaceAll(players.toSorted((a, b) => b.score - a.score).map((player, i): RankItem => {
        const extar = player.roleInfo?.extar ?? '';
        return { rank: i + 1, roleInfo: { ...CmnRankHelper.getPlayer(player), fightType: WITH_FIGHT, serType: ALL_PLATFORMS, extar } };
      }));
    });
    this.ctrl.sendSheetPlayer(sheet);
  }
}
