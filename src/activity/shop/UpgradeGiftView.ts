/*
 * Lists the packs for diamonds, asking for them when it is added and drawing them when the model
 * reports them.
 */
import { full } from '../../ui/kit/look';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';
import { isSoldOut } from './UpgradeGiftItem';

const skin = eventPage({
  scroll: { is: 'ListBox', ...full, left: 20, right: 20, top: 16, bottom: 16, parts: {
    list: { is: 'List', rowClass: 'UpgradeGiftItem', column: { gap: 12 } },
  } },
}, '用钻石换取成长所需\n每份都比平日便宜');

/** Packs for diamonds, a few times each. */
export class UpgradeGiftView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    this.setActTitleImg();
    this.refreshOn(this.refresh, ...this._model.on('UPGRADE_GIFT_VIEW'));
    this.sentViewUiMsg();
  }

  private refresh() {
    const { uinfo = [] } = this._model.upgradeGiftViewInfo ?? {};
    // False counts as 0 and true as 1, so open packs come first and ids settle ties: with 1 sold
    // out, 1, 2, 3 becomes 2, 3, 1. Sorting a copy leaves the model's order alone.
    this.fillList(this.ui.list, uinfo.toSorted((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.id - b.id));
    this.updateTime();
  }
}
