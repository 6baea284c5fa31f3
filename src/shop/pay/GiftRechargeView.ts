/*
 * Lists the packs of one kind under a banner with a countdown. `onAdded` sets the banner,
 * subscribes `showPacks` to two events of the model, and hands `ask` to `refreshOn` together with
 * the new day. Requests and drawing are kept apart: `ask` only sends, and the list is filled when
 * the model gives news. When the countdown ends, `ask` runs again.
 */
import type { Fits, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full, onPicture } from '../../ui/kit/look';
import { GiftBagCtrl } from './GiftBagCtrl';
import { GiftBagModel, type Pack } from './GiftBagModel';
import { PackKind } from './GiftShopHelper';

export const packsSkin = {
  self: { is: 'Self', ...full },
  banner: { is: 'Banner', midX: 0, top: 8, width: 688, height: 196 },
  labTime: { is: 'Label', ...onPicture.note, left: 44, top: 164 },
  scroll: {
    is: 'ListBox', left: 16, right: 16, top: 212, bottom: 8, parts: {
      list: { is: 'List', rowClass: 'GiftRechargeDateItem', column: { gap: 10, pad: { top: 4, bottom: 8 } } },
    },
  },
} satisfies Parts;

/** Packs of one kind, and how long they can be had. */
export class GiftRechargeView<S extends Fits<S> = typeof packsSkin> extends BaseTabPane<S> {
  static override skin: object = packsSkin;

  /**
   * `kind` is assigned after `super()` returns, so nothing that the base constructor calls may
   * read it.
   */
  constructor(protected readonly kind: number) {
    super();
  }

  override onAdded(): void {
    const { banner, list } = this.common;
    // A kind outside the three keys, such as 5, falls through to the words for material.
    const [title, text] = {
      [PackKind.DAY]: [Lang.PACKS_DAY, Lang.PACKS_DAY_NOTE],
      [PackKind.WEEK]: [Lang.PACKS_WEEK, Lang.PACKS_WEEK_NOTE],
      [PackKind.MONTH]: [Lang.PACKS_MONTH, Lang.PACKS_MONTH_NOTE],
    }[this.kind] ?? [Lang.PACKS_MATERIAL, Lang.PACKS_MATERIAL_NOTE];
    // ui2/welfare/packs_{2..5}.jpg
    Object.assign(banner, { source: `ui2/welfare/packs_${this.kind}.jpg`, title, text });
    // Empties the list until `showPacks` fills it, so that no rows stand there before the model
    // has news.
    list.rows.replaceAll([]);
    for (const news of ['GIFT_BAG_VIEWINFO', 'GIFT_BAG_BUY_VIEWINFO'] as const) GiftBagModel.ins().onEv(news, this.showPacks, this);
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  /**
   * Keeps only packs whose table row has this very kind. Each id needs a row in the table, or the
   * filter throws.
   */
  protected get packs(): Pack[] {
    return GiftBagModel.ins().getGiftInfo(this.kind).filter(({ id }) => Conf.GiftPackageShop[id]!.Kind === this.kind);
  }

  protected showPacks(): void {
    // Before any answer `giftViewInfo` may be unset; the time is then 0.
    const { labTime, list } = this.common, { time = 0 } = GiftBagModel.ins().giftViewInfo ?? {};
    showTimeLeft(labTime, time, { words: Lang.LEFT_TIME_DOWN5, done: () => this.ask() });
    this.fillList(list, this.packs);
  }

  private ask() {
    GiftBagCtrl.ins().sendGiftBagInfo(this.kind);
  }

  /** The parts that all such panes have. */
  private get common() {
    // `S` is still open here, so the compiler cannot see the shared parts. The cast is unchecked:
    // a subclass with its own skin must keep `banner`, `labTime` and `list` under these names.
    return this.ui as unknown as GiftRechargeView['ui'];
  }
}
