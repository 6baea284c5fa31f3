import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { full, onPaper } from '../../ui/kit/look';
import type { TaskRound } from '../task/TaskInfoHelper';

/** What a day of a fund would bring. */
export interface FundDay {
  readonly round: TaskRound;
  /** It brings more than the others. */
  readonly isSpecial: boolean;
  readonly taskType: number;
  readonly taskId: number;
}

const skin = {
  self: { is: 'Self', width: 118, height: 146 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labDay: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 8 },
  item: { is: 'BasePropItem', midX: 0, bottom: 10 },
} satisfies Parts;

/** A day in the preview of a fund. */
export class FundRewardItem extends BaseItemRender<FundDay, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBack, labDay, item } = this.ui, { round, isSpecial } = this.data, rewards = PropType.getFirstRewardList(round.Rewards);
    imgBack.source = isSpecial ? 'kit/row-own' : 'kit/row';
    labDay.text = round.Desc;
    // What makes the day special says more than the diamonds that each one has.
    item.data = isSpecial ? rewards.at(-1) : rewards[0];
  }
}
