/*
 * Shows the player's coins and the goods they buy. A post of the feast's time leads to a request
 * through the controller, whose answer reaches the model as postInfo; that post and postBuy redraw
 * the pane.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full, onPaper } from '../../ui/kit/look';
import { GuildDishKFModel } from './GuildDishKFModel';
import { NationalDayActKFCtrl } from './NationalDayActKFCtrl';
import { NationalDayActKFModel } from './NationalDayActKFModel';

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 20, bottom: 14, parts: {
      labPoint: { is: 'Label', ...onPaper.note, midX: 0, top: 22 },
      scroll: { is: 'ListBox', left: 20, right: 20, top: 64, bottom: 20, parts: {
        list: { is: 'List', rowClass: 'NationalDayActShopKFItem', grid: { columns: 3, gap: 14 } },
      } },
    },
  },
} satisfies Parts;

/** What the coins of the feast buy. */
export class NationalDayActShopKFView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  static readonly titleSource = '盛宴兑换';
  static readonly icon = 'icon/funcicons/exchange.png';

  override onAdded(): void {
    const model = NationalDayActKFModel.ins(), { list, labPoint } = this.ui;
    // The shop is asked for again on the time post of GuildDishKFModel, a different model from the
    // one that holds the goods.
    this.refreshOn(() => NationalDayActKFCtrl.ins().sendShop(), GuildDishKFModel.ins().postTime);
    // Coins and goods are drawn together, because a purchase can change both. Pushes from the
    // server arrive as postInfo too and need no handling of their own.
    this.refreshOn(() => {
      labPoint.text = StringUtils.format(Lang.FEAST_COINS, model.point);
      this.fillList(list, model.shop);
    }, model.postInfo, model.postBuy);
  }
}
