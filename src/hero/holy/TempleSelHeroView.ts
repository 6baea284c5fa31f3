/*
 * Lists the heroes for one holy weapon, its present carrier first, and passes the choice on to
 * `HeroCtrl`. `open` builds a `Carrier` for each hero with a callback into `choose`, which either
 * takes the weapon off or puts it on. The rows are built once per opening and are not refreshed
 * while the window is up.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ItemSubKind } from '../../records/itemKinds';
import { across } from '../../ui/kit/look';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import type { Carrier } from './TempleSelHeroItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 660, height: 940, title: '选择英雄', parts: {
      scroll: {
        is: 'ListBox', ...across, top: 84, bottom: 36, empty: '还没有英雄', parts: {
          list: { is: 'List', rowClass: 'TempleSelHeroItem', column: { gap: 10, pad: { top: 4, bottom: 8 } } },
        },
      },
    },
  },
} satisfies Parts;

/** Who carries a holy weapon. */
export class TempleSelHeroView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  /** With the weapon. */
  override open(arm?: BagItemInfo): void {
    super.open();
    // Without a weapon, or with one that has no `Id`, there is nothing to put on, so the window
    // closes before a list is built.
    if (!arm?.Id) return this.closeSelf();
    const heroes = HeroModel.ins().getHeroListByCampAndCareer();
    const isCarrier = ({ Id }: HeroItemInfo) => arm.WearId === `${Id}`;
    // The two filters move the carrier to the top and leave the others in their order: of A, B and
    // C, with C as the carrier, the list becomes C, A, B.
    const sorted = [...heroes.filter(isCarrier), ...heroes.filter((hero) => !isCarrier(hero))];
    this.ui.list.rows.replaceAll(sorted.map((hero): Carrier => ({
      hero, arm, held: BagModel.ins().getEquipArrByHeroIdAnSubKind(hero.Id, ItemSubKind.HOLY)[0], choose: () => this.choose(hero, arm),
    })));
  }

  /**
   * Choosing the carrier himself takes the weapon off him; choosing somebody else equips that hero
   * with it. The window closes right after sending, without waiting for a reply.
   */
  private choose({ Id }: HeroItemInfo, arm: BagItemInfo) {
    if (arm.WearId === `${Id}`) HeroCtrl.ins().sendTakeOfEquipMsg(arm.Id);
    else HeroCtrl.ins().sendEquipMsg(Id, arm.Id);
    this.closeSelf();
  }
}
