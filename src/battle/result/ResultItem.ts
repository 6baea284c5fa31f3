import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { Bar } from '../../ui/kit/Bar';
import { KINDS, type ShownRow } from './statRows';

const FULL = 100;

/** What somebody did in a battle: damage, healing and damage taken, measured against the best. */
export abstract class ResultItem extends BaseItemRender<ShownRow> {
  /** Shows who it is. */
  protected abstract showIcon(row: ShownRow): void;

  protected override dataChanged(): void {
    const { data } = this;
    const highest = [data.outPutMax, data.healMax, data.behutMax];
    this.showIcon(data);
    [this.part<Bar>('barOut')!, this.part<Bar>('barHeal')!, this.part<Bar>('barHit')!].forEach((bar, i) => {
      const value = data[KINDS[i]!], max = highest[i]!;
      bar.textOf = () => CommonUtils.transNum(value);
      bar.value = max ? (FULL * value) / max : 0;
    });
  }
}
