/*
 * Shows the two monthly cards one below the other. Each item gets just its kind and reads the rest
 * from MonthlyCardModel, so an update of the model only has to hand the kinds out again.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { full } from '../../ui/kit/look';
import { MonthlyCardCtrl } from './MonthlyCardCtrl';
import { MonthlyCardModel } from './MonthlyCardModel';

const skin = {
  self: { is: 'Self', ...full },
  card_1: { is: 'MonthlyCardInfoItem', midX: 0, top: 22 },
  card_2: { is: 'MonthlyCardInfoItem', midX: 0, top: 500 },
} satisfies Parts;

/** Both monthly cards. */
export class MonthlyCardViewSub extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { card_1, card_2 } = this.ui;
    this.refreshOn(this.showCards, ...MonthlyCardModel.ins().on('EVENT_UPDATE_INFO'));
    // With a new day the open page asks for the cards again, since the day_reward it holds belongs
    // to the day before.
    this.refreshOn(() => MonthlyCardCtrl.ins().requestUIInfo(), ...GameSceneModel.ins().newDay);
    ItemRendererEffect.pullDown(card_1);
    ItemRendererEffect.pullDown(card_2, 20);
  }

  private showCards() {
    // The numbers are the kinds under which both the table and the model keep the cards.
    this.ui.card_1.data = 1;
    this.ui.card_2.data = 2;
  }
}
