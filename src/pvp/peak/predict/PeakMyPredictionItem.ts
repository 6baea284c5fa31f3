/*
 * Draws one prediction: the question, its date, the player's pick and, once it is known, the
 * answer with a mark and a word for right or wrong. All of it happens in dataChanged, which asks
 * isRight once and uses that for picture, words and colour.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Stamp } from '../../../framework/util/timeStyles';
import { colours, onPaper, rowBack } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';
import { isRight, type Topic } from './topics';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 196 },
  imgBack: rowBack,
  labDesc: { is: 'Label', ...onPaper.strong, left: 18, top: 14 },
  labDate: { is: 'Label', ...onPaper.note, size: 20, right: 18, top: 16 },
  my: { is: 'PeakPick', x: 14, top: 56 },
  imgResult: { is: 'Picture', x: 198, top: 78, width: 52, height: 52 },
  answer: { is: 'PeakPick', x: 258, top: 56 },
  imgAnswer: { is: 'Badge', x: 366, top: 50, height: 30, text: '答案', colour: 'blue' },
  labResult: { is: 'Label', ...onPaper.strong, right: 20, top: 92 },
} satisfies Parts;

/** Something that the player has predicted, and what came. */
export class PeakMyPredictionItem extends PeakItemBase<Topic, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labDesc, labDate, my, answer, imgResult, imgAnswer, labResult } = this.ui, { data } = this, right = isRight(data);
    // The id must have a row in the table of predictions, as nothing here stands in for a missing
    // one.
    labDesc.runs = TextFlow(Conf.LeagueChampionPrediction[data.id]!.Desc);
    // PeakMyPredictionView puts the time of the season into each topic as its date.
    labDate.text = DateUtils.getFormatByTimeStamp(data.date ?? 0, Stamp.DATE);
    my.show(data.my, true);
    answer.show(data.answer, true);
    imgAnswer.visible = !!data.answer;
    // Three cases: no answer yet gives no picture at all, otherwise it depends on right. Without
    // the first case an open prediction would look like a wrong one.
    imgResult.source = data.answer ? (right ? 'peak41_png' : 'peak42_png') : null;
    labResult.text = !data.answer ? '' : right ? Lang.PLATFORM_PEAK60 : Lang.PLATFORM_PEAK61;
    // An open prediction gets a colour too, but its text is empty, so none is seen.
    labResult.colour = right ? colours.paper.good : colours.paper.bad;
  }
}
