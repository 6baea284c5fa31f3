/*
 * Lists the chapters of a story with the state of their rewards. Opening stores the activity type,
 * listens for reward news and then asks the server; each piece of news rebuilds the whole list
 * from the models.
 */
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { type PlotChapter, ThemeActivityModel } from '../theme/ThemeActivityModel';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { PlotHelp } from './PlotHelp';

/** Of a chapter's reward; any other state can be taken. */
export const RewardState = { TAKEN: 1, WAITS: 2 } as const;

export interface ChapterReward {
  chapterInfo: PlotChapter;
  status: number;
  /** The type of the story's activity. */
  themeType: number;
}

const skin = listWindow('', 960, 'PlotChapterRewardItem');

/** What the chapters of a story bring. Those that can be taken stand first. */
export class PlotChapterRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_jiangli_ysz_png';
  override showStyle = 3;
  private actType = 0;

  override open(actType: number): void {
    super.open();
    this.actType = actType;
    const model = ThemeActivityModel.ins();
    // Both listeners stand before the request, so its answer finds them.
    this.observe(model.postGetChapterRewardAry, this.show);
    this.observe(model.postGetChapterReward, this.show);
    ThemeActivityCtrl.ins().sendPlotChapterReward(actType);
  }

  private show() {
    const { actType: themeType } = this, { chapter_info = [] } = PlotHelp.getPlotMainInfo(themeType) ?? {};
    // Chapter numbers start at 1 and this list at 0; a missing or zero state counts as WAITS.
    const states = ThemeActivityModel.ins().plotChapterTypeAry;
    const rows = chapter_info.map((chapterInfo): ChapterReward => {
      return { chapterInfo, status: states[chapterInfo.chapter_id - 1] || RewardState.WAITS, themeType };
    });
    // Higher states come first, then lower chapters: states 1, 3 and 2 for chapters 1 to 3 give
    // the order 2, 3, 1.
    this.ui.list.rows.replaceAll(rows.sort((a, b) => b.status - a.status || a.chapterInfo.chapter_id - b.chapterInfo.chapter_id));
  }
}
