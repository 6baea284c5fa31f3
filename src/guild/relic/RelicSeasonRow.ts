/*
 * Fills one row of the list of past seasons from a Season record: its number and date, the wins
 * and losses, and the final rank with the score and its grade. The row holds no state of its own,
 * as each text is written anew when the data changes.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, onPaper, rowBack } from '../../ui/kit/look';
import { danName } from './league';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 108 },
  imgBack: rowBack,
  labSeason: { is: 'Label', ...onPaper.heading, left: 26, top: 20 },
  labDate: { is: 'Label', ...onPaper.note, left: 26, top: 62 },
  labRank: { is: 'Label', ...onPaper.strong, colour: colours.paper.gold, right: 28, top: 22 },
  labScore: { is: 'Label', ...onPaper.note, right: 28, top: 60 },
  labRecord: { is: 'Label', ...onPaper.strong, left: 246, midY: 0 },
} satisfies Parts;

/** How the guild has stood at the end of a season. */
export class RelicSeasonRow extends BaseItemRender<cclubleague.Season, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labSeason, labDate, labRank, labScore, labRecord } = this.ui, { season, time, rank, score, win_cnt, lose_cnt } = this.data;
    labSeason.text = StringUtils.format(Lang.RELIC_WAR_SEASON, season);
    labDate.text = DateUtils.getFormatByTimeStamp(time);
    labRank.text = StringUtils.format(Lang.RELIC_WAR_RANK, rank);
    // The grade comes from the score by danName, which gives an empty name to a score below each
    // row of the table; the score itself is shown in any case.
    labScore.text = StringUtils.format(Lang.RELIC_WAR_DAN, danName(score), score);
    // With win_cnt 5 and lose_cnt 2 this is 5 and the word for a win, a blank, then 2 and the word
    // for a loss.
    labRecord.text = `${win_cnt}${Lang.RELIC_WAR_WIN} ${lose_cnt}${Lang.RELIC_WAR_LOSE}`;
    ItemRendererEffect.pullDownAuto(this);
  }
}
