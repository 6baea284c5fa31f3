/*
 * Offers one tile for each hero number the player has, and a button for choosing none. Both lead
 * to `choose`, which sends the number, 0 for none, and closes the window. The list is built once
 * in `initUI`, so it does not follow later changes to the heroes.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroModel } from '../../hero/HeroModel';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { across, onPaper } from '../../ui/kit/look';
import { ShopCtrl } from '../ShopCtrl';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 860, title: '选择英雄', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 82, text: '商店会为所选英雄推荐适合的神通' },
      scroll: {
        is: 'ListBox', ...across, top: 124, bottom: 128, empty: '还没有英雄', parts: {
          list: { is: 'List', rowClass: 'AvatarItemView', midX: 0, grid: { columns: 5, gap: 16, pad: { top: 10, left: 28 } } },
        },
      },
      btnNone: { is: 'BlueButton', midX: 0, bottom: 32, label: '不再推荐' },
    },
  },
} satisfies Parts;

/** Lets the player choose the hero for whom a shop recommends its goods. */
export class ShopLockHero extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { list, btnNone } = this.ui, seen = new Set<number>();
    // Higher `Rare` first, then higher `Grade`. The filter below depends on this order, as it
    // keeps the first of each number. `Object.values` makes a new array, so sorting leaves the
    // model as it is.
    const heroes = Object.values(HeroModel.ins().heroInfo).sort((a, b) => b.Rare - a.Rare || b.Grade - a.Grade);
    // Of those who are the same the best one stands for all.
    list.rows.replaceAll(heroes.filter(({ HeroNo }) => !seen.has(HeroNo) && seen.add(HeroNo)));
    this.addTouchList<HeroItemInfo>(list, ({ item }) => this.choose(item.HeroNo));
    this.addTouchEvent(btnNone, () => this.choose(0));
  }

  private choose(heroNo: number) {
    ShopCtrl.ins().sendLockHero(heroNo);
    this.closeSelf();
  }
}
