import type { champion } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { ChampionNoticeView, type News } from './ChampionNoticeView';

/** The contest is over for the player: his place, and what it brings by mail. */
export class ChampionWinEndView extends ChampionNoticeView {
  protected override readonly tab = 1;

  protected newsOf(_: number, { rank, rinfo: rewards }: champion.S2c_notice): News {
    return { title: Lang.CHAMPION_OUT_TITLE, text: StringUtils.format(Lang.CHAMPION_OUT_RANK, rank), rewards };
  }
}
