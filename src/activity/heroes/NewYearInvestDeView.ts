/*
 * Offers a tier of the invest for sale, showing what can be had at once beside what all its days
 * bring. It is opened with the tier's place and takes everything from `tierOf`, the same data as
 * the page beneath. The lists are filled once on opening and do not follow later answers.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { RewardHelp } from '../../records/RewardHelp';
import { across, onPaper } from '../../ui/kit/look';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';
import { InvestState, tierOf } from './NewYearInverstItem';

/**
 * Both lists share this shape: five to a line, scrolling inside their insets.
 */
const things = { is: 'List', rowClass: 'BasePropItem', grid: { columns: 5, gap: 12, gapY: 12, pad: { left: 14, top: 14 } } } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '解锁豪礼', parts: {
      labWords: { is: 'Label', ...onPaper.body, midX: 0, top: 84, alignX: 'middle', lineGap: 6 },
      labNow: { is: 'Label', ...onPaper.strong, left: 34, top: 162 },
      insetNow: { is: 'Inset', ...across, top: 196, height: 124, parts: {
        scrollNow: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, parts: { listNow: things } },
      } },
      labAll: { is: 'Label', ...onPaper.strong, left: 34, top: 338 },
      insetAll: { is: 'Inset', ...across, top: 372, height: 270, parts: {
        scrollAll: { is: 'ListBox', left: 0, right: 0, top: 4, bottom: 4, parts: { listAll: things } },
      } },
      btnBuy: { is: 'PayButton', midX: 0, bottom: 42, width: 280 },
    },
  },
} satisfies Parts;

/** What a tier of the invest brings at once and in all, and its price. */
export class NewYearInvestDeView extends ThemeActBaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  /**
   * `place` is the index of the tier, from 0. If the server has not told of that tier, the texts
   * and lists stay unfilled.
   */
  override open(place: number): void {
    super.open();
    const { ui } = this, tier = tierOf(place);
    if (!tier) return;
    // Ready days are those a buyer could take right away: with statuses 2, 2 and 1 the upper list
    // shows two days and the lower one all three.
    const { iinfo = [], chong_zhi_id: id } = tier, ready = iinfo.filter(({ status }) => status === InvestState.READY);
    // The rewards of the days are joined into one list before they are turned into items; a day
    // without any adds nothing.
    const [now, all] = [ready, iinfo].map((rows) => RewardHelp.allRewardInfo(rows.flatMap(({ rinfo = [] }) => rinfo)));
    // Place 0 is falsy and so gets the first text, the other tier the second.
    ui.labWords.text = place ? Lang.NEWYEAR_INVEST_UNLOCK_TIP1 : Lang.NEWYEAR_INVEST_UNLOCK_TIP0;
    ui.labNow.text = Lang.NEWYEAR_INVEST_POP_TIT1;
    ui.labAll.text = Lang.NEWYEAR_INVEST_POP_TIT2;
    ui.listNow.rows.replaceAll(now!);
    ui.listAll.rows.replaceAll(all!);
    // The button hands over the purchase as `buy`; the window closes first and then starts it.
    ui.btnBuy.show({ id, ask: (buy) => {
      this.closeSelf();
      buy();
    } });
  }
}
