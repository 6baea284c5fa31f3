/*
 * Fills one row of the preview list from a `Preview`: banner, condition, progress, tip and
 * rewards. `dataChanged` reads the texts and rewards from the tables by `FunId` and writes all
 * parts anew. `conditions` turns the wanted values or the player's own into one sentence, and
 * `write` puts a coloured label before it.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { onInk } from '../../ui/kit/look';
import { ActivateHelper, type FunctionConds } from '../../gate/ActivateHelper';

/** A function to come, and what it waits for. */
export interface Preview {
  FunId: number;
  Sort: number;
  Cond: FunctionConds;
}

const REWARDS = 2;
const line = { is: 'Label', ...onInk.note, maxWidth: 356, lineGap: 4 } as const;

const skin = {
  self: { is: 'Self', width: 612, height: 386 },
  back: { is: 'Ink', left: 0, right: 0, top: 0, bottom: 0 },
  imgBanner: { is: 'Picture', left: 8, right: 8, top: 8, height: 236 },
  grpWords: {
    is: 'Group', left: 20, top: 252, height: 124, column: { gap: 6, alignY: 'middle' }, parts: {
      lblCondition: line,
      lblPorgress: line,
      lblTip: line,
    },
  },
  list: { is: 'List', right: 14, top: 260, height: 108, rowClass: 'BasePropItemBig', row: { gap: 10 }, scale: 0.9 },
} satisfies Parts;

/** A function to come: its banner, what it waits for, how far the player is, and what can be won there. */
export class PreviewItemView extends BaseItemRender<Preview, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { FunId, Cond } = this.data;
    const { imgBanner, lblCondition, lblPorgress, lblTip, list } = this.ui;
    // The function needs an entry in `ActPreviewList`; `previews` in PreviewView takes its ids
    // from that table, so its rows have one.
    const { Reward, Tips } = Conf.ActPreviewList[FunId]!;
    const { DARK_COMMON_GREEN, DARK_COMMON_RED, NEW_COMMON_WHITE } = ColorUtil;
    imgBanner.source = PathUtil.previewBanner(FunId);
    lblCondition.runs = write(Lang.PREVIEW_CONDITION, NEW_COMMON_WHITE, conditions(Cond, 1, Lang.OR) + Lang.OPEN);
    // A condition that is met shows a fixed text in green; otherwise the player's present values
    // stand in red, joined by commas, since "or" only makes sense for what is wanted.
    lblPorgress.runs = Cond.Reach
      ? write(Lang.PREVIEW_CUR_PROGRESS, DARK_COMMON_GREEN, Lang.PREVIEW_HAS_UNLOCK)
      : write(Lang.PREVIEW_CUR_PROGRESS, DARK_COMMON_RED, conditions(Cond, 2, '，'));
    // Without a reward the list is emptied too, so nothing of the row's former data stays. Four
    // rewards are cut to the first two.
    list.rows.replaceAll(Reward ? PropType.getRewardList(Reward).slice(0, REWARDS) : []);
    // Out of the layout as well, so that the other two lines are centred without a gap for it.
    lblTip.visible = lblTip.inLayout = !!Tips;
    if (Tips) lblTip.runs = write(Lang.FRIENDLY_TIP, NEW_COMMON_WHITE, Tips);
  }
}

/** A label in gold and what it says. */
const write = (label: string, colour: number, text: string) =>
  TextFlow(StringUtils.format(Lang.PREVIEW_STR, ColorUtil.DARK_COMMON_YELLOW, label, colour, text));

/** What is wanted (1), or how far the player is (2); one of the groups behind `or` is enough. */
function conditions({ AndCond, OrCond }: FunctionConds, mode: number, or: string): string {
  // With level 30, and VIP 5 or day 7, mode 1 joins the last two by "or" here, and the next line
  // puts the level and a comma before them.
  const any = OrCond.map(({ Cond }) => ActivateHelper.getCondTxt(Cond, mode)).join(or);
  // Empty texts are dropped, so a function with only one kind of condition gets no stray comma.
  return [ActivateHelper.getCondTxt(AndCond.Cond, mode), any].filter(Boolean).join('，');
}
