/*
 * Lets the player mark any number of rarities and passes them on through
 * `UniverseModel.setSelectRare`. The marks live in the row objects alone: a tap flips `isChosen`,
 * and the confirming button collects the marked rarities. The melting pane observes that model
 * method and does the actual choosing, so nothing about pieces is known here. Cancelling closes
 * the window without a call.
 */
import type { Rarity } from '../../../bag/smelt/RarityCheck';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { UniverseModel } from '../UniverseModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 560, height: 380, parts: {
      list: { is: 'List', rowClass: 'RarityCheck', midX: 0, top: 104, reuse: false, grid: { columns: 3, gap: 26, gapY: 30 } },
      btnCancel: { is: 'BlueButton', midX: -125, bottom: 36, width: 210 },
      btnSure: { is: 'GoldButton', midX: 125, bottom: 36, width: 210 },
    },
  },
} satisfies Parts;

/** The player chooses rarities: all their pieces are to be melted down. */
export class ShenPoOneKeySelect extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_yjxz_ysz_png';

  override initUI(): void {
    super.initUI();
    const { list, btnCancel, btnSure } = this.ui, { rows } = list;
    this.btnClose!.visible = false;
    btnCancel.label = Lang.CANCEL;
    btnSure.label = Lang.CONFIRM;
    const rarityOf = (rare: number): Rarity => ({ rare, name: HeroConfigsHelper.getRareName(rare), isChosen: false });
    // One row for each configured rarity, in the order of the configuration, all unmarked.
    rows.replaceAll(Conf.GodInitData.SmeltRare.map(rarityOf));
    this.addTouchList<Rarity>(list, ({ item }) => {
      item.isChosen = !item.isChosen;
      // The flag is changed inside the same object, so the list has to be told which row to draw
      // again.
      rows.touched(item);
    });
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnSure, () => {
      // An empty result is passed on too; the melting pane then finds no match and clears its
      // choice.
      const chosen = rows.items.filter(({ isChosen }: Rarity) => isChosen).map(({ rare }: Rarity) => rare);
      this.closeSelf();
      UniverseModel.ins().setSelectRare(chosen);
    });
  }
}
