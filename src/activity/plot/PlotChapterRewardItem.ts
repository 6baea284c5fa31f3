/*
 * Shows one row of the chapter rewards: the count of passes done, the goods and a button to take
 * them. The status in its data picks the skin state and whether the button works, while the count
 * comes from PlotHelp. A tap on the button just sends a request; the row changes when its view
 * hands it new data.
 */
import type { Parts } from '../../engine';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { full, onPaper, small } from '../../ui/kit/look';
import { type ChapterReward, RewardState } from './PlotChapterRewardView';
import { PlotHelp } from './PlotHelp';

const PlotChapterRewardItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 172 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { notYetGet: {} } },
  labDesc: { is: 'Label', ...onPaper.strong, left: 22, top: 16 },
  list: { is: 'List', left: 20, bottom: 14, rowClass: 'BasePropItem', row: { gap: 12 } },
  btnGet: { is: 'GreenButton', ...small, right: 18, bottom: 28, label: '领取', in: { yetGet: { visible: false } } },
  imgGot: { is: 'Picture', right: 26, bottom: 36, source: 'com1_alr_get_png', visible: false, in: { yetGet: { visible: true } } },
} satisfies Parts<'yetGet' | 'notYetGet'>;

/** The reward of a chapter, and how many of its passes are done. */
export class PlotChapterRewardItem extends BaseItemRender<ChapterReward | null, typeof PlotChapterRewardItemSkin> {
  static override skin: object = PlotChapterRewardItemSkin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => {
      // Read at the tap, so a row that has been given another chapter asks for that one.
      const { data } = this;
      if (data) ThemeActivityCtrl.ins().sendPlotGetReward(data.themeType, data.chapterInfo.chapter_id);
    });
  }

  protected override dataChanged(): void {
    const { data, ui: { labDesc, list, btnGet } } = this;
    if (!data) return;
    const { chapterInfo: { chapter_id, chapter_reward_no }, status, themeType } = data;
    const { done, count } = PlotHelp.countOf(themeType, chapter_id);
    const colour = done >= count ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    // yetGet swaps the button for the picture; notYetGet leaves the skin as it is.
    this.state = status === RewardState.TAKEN ? 'yetGet' : 'notYetGet';
    const title = StringUtils.format(Lang.PLOT_CHAPTER_PASS2, CommonUtils.transNumToCHN(chapter_id));
    // Only the done part is coloured; the total follows outside the marks. Chapter 2 with 5 of 5
    // done ends in (5/5), with the first 5 in green.
    labDesc.runs = TextFlow(`${title}(|C=${colour}&T=${done}|/${count})`);
    list.rows.replaceAll(PropType.getRewardList(chapter_reward_no));
    // A taken reward enables the button too, but yetGet hides it.
    btnGet.enabled = btnGet.touchable = status !== RewardState.WAITS;
  }
}
