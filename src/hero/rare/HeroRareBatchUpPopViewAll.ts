/*
 * Lists the heroes of one rank who can rise together and raises those left ticked. `open` fetches
 * the list and hands the same objects to the rows, which write `isChosen` into them; `raiseAll`
 * reads that back, so the rows must not be given copies. The heroes to be used up are checked
 * before the request goes out.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import type { BatchRaise } from './batchRaises';
import { HeroRareCtrl } from './HeroRareCtrl';
import { HeroRareModel } from './HeroRareModel';

const LOW = 2;
const HIGH = 3;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 860, title: '批量升阶', parts: {
      scroll: {
        is: 'ListBox', ...across, top: 84, bottom: 130, empty: '没有可升阶的英雄\n同名英雄够了，就能在这里一起升阶', parts: {
          list: { is: 'List', rowClass: 'BatchRaiseRow', column: { gap: 12 } },
        },
      },
      okBtn: { is: 'GoldButton', midX: 0, bottom: 34, label: '全部升阶' },
    },
  },
} satisfies Parts;

/** Raises many heroes of a low rank at a time. */
export class HeroRareBatchUpPopViewAll extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private raises: BatchRaise[] = [];

  static getBatchHeroLists(isLow: boolean, rare: number): { canLen: number; list: BatchRaise[] } {
    return HeroRareModel.ins().getBatchHeroLists(isLow, rare);
  }

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.okBtn, this.raiseAll);
  }

  override open(isLow = true): void {
    super.open();
    // One flag sets both the kind of list and its rank: 2 for low, 3 otherwise.
    this.raises = HeroRareBatchUpPopViewAll.getBatchHeroLists(isLow, isLow ? LOW : HIGH).list;
    this.ui.list.rows.replaceAll(this.raises);
    this.ui.okBtn.enabled = this.raises.length > 0;
  }

  private raiseAll() {
    const chosen = this.raises.filter(({ isChosen }) => isChosen);
    if (!chosen.length) return Toast.popTip(Lang.HERO_RARE_EMPTY_TIPS);
    const records = chosen.map(({ hero, eaten }) => ({ heroId: hero.Id, eatHeroIdList: eaten.map(({ Id }) => Id) }));
    // One question covers them all: records that use up [4, 5] and [6] are checked as [4, 5, 6].
    HeroCtrl.ins().sendHeroCanDel(records.flatMap(({ eatHeroIdList }) => eatHeroIdList), true, () => {
      // The go-ahead may come after the window has closed; then nothing is sent.
      if (!this.stage) return;
      HeroRareCtrl.ins().sendHeroUpRareMsg(records, true);
      this.closeSelf();
    });
  }
}
