/*
 * Lists what the player has picked in past seasons. open listens for the answer first and then
 * asks for it, and the answer becomes one flat list of rows for PeakMyPredictionItem.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { listWindow } from '../../../ui/kit/listWindow';
import { PeakWinBase } from '../PeakWinBase';
import { topicsOf } from './topics';

const skin = listWindow('我的预测', 960, 'PeakMyPredictionItem');

/** All that the player has predicted in the last seasons, the newest first. */
export class PeakMyPredictionView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(): void {
    super.open();
    this.observe(this.model.postMyPrediction, (seasons: readonly cpfleaguechampion.PeakPastPrediction[] = []) => {
      const { scroll, list } = this.ui;
      scroll.empty = `${Lang.NOT_DATA}\n在预测页选出答案，猜中有奖`;
      // toSorted leaves the array of the message as it was. Topics without a pick are dropped, so
      // a season in which nothing was predicted adds no rows.
      list.rows.replaceAll(seasons.toSorted((a, b) => b.time - a.time).flatMap((season) => (
        topicsOf(season).filter(({ my }) => my).map((topic) => ({ ...topic, date: season.time }))
      )));
    });
    this.ctrl.sendMyPrediction();
  }
}
