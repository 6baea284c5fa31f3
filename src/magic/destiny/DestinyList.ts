/*
 * Lists the kinds of destiny for one hero in a popup window. Opening it settles the hero, and
 * DestinyHelper builds the sorted entries that DestinyListItem rows draw. Bag events rebuild the
 * whole list, so it follows pieces gained, lost or put on.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { DestinyHelper } from './DestinyHelper';
import { DestinyModel } from './DestinyModel';

const DestinyListSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 960, parts: {
      scroll: {
        is: 'ListBox', ...across, top: 84, bottom: 30, parts: {
          list: { is: 'List', rowClass: 'DestinyListItem', column: { gap: 10, pad: { top: 4, bottom: 8 } } },
        },
      },
    },
  },
} satisfies Parts;

/** All kinds of destiny: the player chooses what a hero wears. */
export class DestinyList extends BaseWin<typeof DestinyListSkin> {
  static override skin: object = DestinyListSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'hero_equip_tittle_png';
  private heroId = 0;

  override initUI(): void {
    super.initUI();
    this.btnClose!.visible = false;
    this.hideImgTipsClose(true);
    this.refreshOn(this.showKinds, ...BagModel.ins().on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
  }

  override open(heroId: number = DestinyModel.ins().heroId): void {
    super.open();
    // The hero is written back to the model because the buttons of the rows read it from there
    // when they send their requests.
    this.heroId = DestinyModel.ins().heroId = heroId;
    this.showKinds();
  }

  private showKinds() {
    // Hero 0 means that none is chosen, and the list is then emptied.
    this.ui.list.rows.replaceAll(this.heroId ? DestinyHelper.getEquipList(this.heroId) : []);
  }
}
