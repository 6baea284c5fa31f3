/*
 * Fills one row of the list of heroes: the hero, the weapon he has now and a button. The button's
 * label is worked out here from `WearId` and `held`, but the press just calls `choose`, so whoever
 * builds the `Carrier` must decide the action by the same comparison.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { iconOf } from '../equip/iconOf';

/** A hero who could carry a weapon. */
export interface Carrier {
  hero: HeroItemInfo;
  arm: BagItemInfo;
  /** What he carries now. */
  held: BagItemInfo | undefined;
  /**
   * Comes bound to this hero and this weapon, so the row passes nothing.
   */
  choose: () => void;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 122 },
  imgBack: rowBack,
  head: { is: 'AvatarItemView', left: 16, midY: 0, scale: 0.9, touchable: false },
  labName: { is: 'Label', ...onPaper.heading, left: 126, top: 24 },
  labPower: { is: 'Label', ...onPaper.note, left: 126, top: 68 },
  item: { is: 'BasePropItem', right: 184, midY: 0, scale: 0.8 },
  btnChoose: { is: 'GoldButton', ...small, right: 16, midY: 0 },
} satisfies Parts;

/** A hero, with the weapon that he would lay down. */
export class TempleSelHeroItem extends BaseItemRender<Carrier, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Looks `data` up at the press, so a row that has been given another hero calls that hero's
    // `choose`.
    this.addTouchEvent(this.ui.btnChoose, () => this.data.choose());
  }

  protected override dataChanged(): void {
    const { head, labName, labPower, item, btnChoose } = this.ui;
    const { hero, arm, held } = this.data;
    head.data = hero;
    labName.text = hero.config?.Name ?? '';
    labPower.text = `战力 ${CommonUtils.transFightNum(hero.Score)}`;
    item.visible = !!held;
    // Null empties the slot, so that it does not keep the weapon of the hero whom the row showed
    // before.
    item.data = held ? iconOf(held) : null;
    // `WearId` is compared as text, hence the template around the hero's `Id`. The question
    // whether he carries this very weapon comes first, because he has something in `held` then too
    // and would otherwise be offered a replacement.
    btnChoose.label = arm.WearId === `${hero.Id}` ? Lang.RUNEPUTOFF : held ? Lang.EQUIP_REPALCE : Lang.EQUIP;
  }
}
