import type { Label, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../kit/look';

/** Two entries of a reward preview. */
export interface RateRow {
  /** Every second row is striped. */
  index: number;
  items: readonly { rewPreId: number; id: number }[];
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 56 },
  imgBg: { is: 'Picture', ...full, source: 'kit/slot' },
  labTitle0: { is: 'Label', ...onPaper.body, size: 22, left: 16, midY: 0 },
  labValue0: { is: 'Label', ...onPaper.strong, size: 22, right: 316, midY: 0 },
  labTitle1: { is: 'Label', ...onPaper.body, size: 22, left: 316, midY: 0 },
  labValue1: { is: 'Label', ...onPaper.strong, size: 22, right: 16, midY: 0 },
} satisfies Parts;

/** A row of the rates. */
export class RewardPreItem extends BaseItemRender<RateRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.imgBg.visible = this.data.index % 2 === 0;
    this.setRateDesc(0);
    this.setRateDesc(1);
  }

  private setRateDesc(place: number) {
    const { rewPreId, id } = this.data.items[place] ?? {};
    const entry = Conf.RewardPreview[rewPreId ?? 0]?.[id ?? 0];
    const [title, value] = [this.part<Label>(`labTitle${place}`)!, this.part<Label>(`labValue${place}`)!];
    for (const label of [title, value]) DisplayUtils.setVisibleAndLayout(label, !!entry);
    if (!entry) return;
    const { ItemName, ItemNum, Rate } = entry;
    title.text = ItemNum > 1 ? `${ItemName}*${ItemNum}` : ItemName;
    value.text = `${Rate}%`;
  }
}
