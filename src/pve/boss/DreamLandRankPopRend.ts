/*
 * Ranking row for the whole dreamland that writes its place as words: a plain number for others, a
 * percentage for the player's own row.
 */
import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { DreamLandRankRow } from './DreamLandRankRow';

const PLACE = { size: 28, width: 84 };

/** A place among all who dare the dreamland. Of his own the player reads how few are before him. */
export class DreamLandRankPopRend extends DreamLandRankRow {
  protected override dataChanged(): void {
    super.dataChanged();
    ItemRendererEffect.pullDownAuto(this);
  }

  protected override commit(): void {
    super.commit();
    // A row can be committed before it has data, and then has no place to write.
    if (!this.data) return;
    const { rank, rank_percent: percent } = this.data, lblRankNum = this.part<Label>('lblRankNum')!;
    // The template string widens the state's type so that it can be compared with 'own'.
    if (`${this.state}` === 'own') lblRankNum.text = percent ? StringUtils.format(Lang.DREAMLAND_TXT_RANK_RATE, percent) : Lang.NOT_LISTED;
    else lblRankNum.text = rank ? `${rank}` : '';
    // Comes last, because the fit depends on the text just set.
    fitWords(lblRankNum, PLACE.size, PLACE.width);
  }
}
