import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { onPaper } from '../../ui/kit/look';

/** Something that can be drawn: a hero, an item or a money, and how likely it is in hundredths of a percent. */
export interface LimitedHeroInfo {
  readonly tagtype: string;
  readonly no?: number;
  readonly count: number;
  readonly RewardRate1?: number;
}

const skin = {
  self: { is: 'Self', width: 138, height: 168 },
  icon: { is: 'BasePropItemWithName', midX: 0, top: 0 },
  labRate: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

/** One of them with its name and its rate. */
export class LimitedHeroListItem extends BaseItemRender<LimitedHeroInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { icon, labRate } = this.ui, { RewardRate1: rate } = this.data, [item] = RewardHelp.disposeRewardInfo(this.data);
    icon.data = item && Object.assign(item, { isCanClick: true });
    labRate.text = rate === undefined ? '' : `${rate / 100}%`;
  }
}
