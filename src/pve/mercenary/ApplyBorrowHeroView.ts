/*
 * Lists the players who offer a given hero, above a count of the applications already made against
 * the limit. open remembers the hero's number and asks the server; the list is drawn only when the
 * model announces the brokers. The same request goes out again when a hero is handed over, so the
 * window stays current while it is open.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { MercenaryConfHelper } from './MercenaryConfHelper';
import { MercenaryCtrl } from './MercenaryCtrl';
import { MercenaryModel } from './MercenaryModel';

const ApplyBorrowHeroSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, parts: {
      grpCount: {
        is: 'Group', midX: 0, top: 92, row: { gap: 10, alignY: 'middle' }, parts: {
          labHint: { is: 'Label', ...onPaper.body, text: '申请中' }, labCount: { is: 'Label', ...onPaper.heading },
        },
      },
      scroll: {
        is: 'ListBox', ...across, top: 144, bottom: 34, parts: { list: { is: 'List', rowClass: 'ApplyBorrowHeroItem', column: { gap: 12 } } },
      },
    },
  },
} satisfies Parts;

/** The players who lend a hero of one number. */
export class ApplyBorrowHeroView extends BaseWin<typeof ApplyBorrowHeroSkin> {
  static override skin: object = ApplyBorrowHeroSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_hyyb_ysz_png';

  /**
   * Kept because the event that leads to ask again does not have to say which hero is shown.
   */
  private heroNo = 0;

  override initUI(): void {
    super.initUI();
    const model = MercenaryModel.ins();
    model.onEv('MERCENARY_BROKERS_LIST', this.showBrokers, this);
    // An owner has agreed: his hero is no longer on offer, and another one can be applied for.
    model.onEv('MERCENARY_HERO_TOP_UPDATE', this.ask, this);
  }

  override open(hero: number | readonly [heroNo: number]): void {
    super.open();
    // Offers for the hero shown before must not stand there until the answer comes.
    this.ui.list.rows.replaceAll([]);
    this.showCount();
    // Must be set before ask, which reads it.
    this.heroNo = typeof hero === 'number' ? hero : hero[0];
    this.ask();
  }

  private ask() {
    MercenaryCtrl.ins().requestMercenaryBrokers(this.heroNo);
  }

  private showCount() {
    this.ui.labCount.text = `${MercenaryModel.ins().getHadApplyNum()}/${MercenaryConfHelper.getMercenaryCnf().RequestCount}`;
  }

  private showBrokers() {
    const { scroll, list } = this.ui;
    // The count is drawn again with each answer, as applications may have been added or withdrawn
    // since.
    this.showCount();
    // Set only now: before the answer, an empty list does not yet mean that nobody offers the
    // hero.
    scroll.empty = Lang.MERCENARY_NO_OFFER;
    EuiUtils.listReplaceAll(list, MercenaryModel.ins().getBrokerHeroList());
  }
}
