/*
 * Lists the packs on sale under a banner that counts down to the end of the feast. onAdded ties
 * the request for the shop to changes of the time and to a new day, and postShop fills the list
 * from the model. Model and controller both come from the static initDataCC, which a subclass
 * overrides.
 */
import type { List, Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full } from '../../ui/kit/look';
import { type Bound, toGuild } from './bind';
import { GuildDishShopItem } from './GuildDishShopItem';

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 20, bottom: 14, parts: {
      banner: { is: 'Banner', midX: 0, top: 18, width: 648, height: 220, source: 'feast_banner_png', title: '食材铺', text: '好锅配好料，吃得尽兴' },
      scroll: { is: 'ListBox', left: 20, right: 20, top: 254, bottom: 20, parts: { list: { is: 'List', column: { gap: 12 } } } },
    },
  },
} satisfies Parts;

/** What is sold at the feast. */
export class GuildDishShopView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  static readonly titleSource: string = '食材铺';
  static readonly icon: string = 'icon/funcicons/shop.png';

  static initDataCC(): Bound {
    return toGuild();
  }

  static get redPointNum(): readonly number[] {
    return [this.initDataCC().model.baseCfg.ShopRedNo];
  }

  protected getItem(): new () => GuildDishShopItem {
    return GuildDishShopItem;
  }

  override onAdded(): void {
    // Goes through the constructor, since initDataCC is static and a subclass's own version must
    // be found.
    const { model, cc } = (this.constructor as typeof GuildDishShopView).initDataCC(), list = this.part<List>('list')!, { banner } = this.ui;
    list.rowClass = this.getItem();
    this.refreshOn(() => cc.sendShop(), model.postTime, ...GameSceneModel.ins().newDay);
    // The end time is read only while the feast runs; otherwise the banner gets 0.
    this.refreshOn(() => banner.until(model.isRunning ? model.time!.end_time : 0), model.postTime);
    this.observe(model.postShop, () => this.fillList(list, model.shop));
  }
}
