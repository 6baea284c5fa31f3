/*
 * Lists the battles the player has collected. Opening the window sends the request, and the answer
 * fills the list through onCompetitionCollectionEvent, so the observer is set up in initUI, before
 * open asks.
 */
import type { platform_league } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel } from './AbattoirModel';

/** What the player has collected. */
const COLLECTED = 7;

const skin = listWindow('赛事收藏', 1080, 'AbattoirCompetitionItem');

/** The battles of others that the player has collected. */
export class AbattoirRecordCollectionView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.observe(AbattoirModel.ins().onCompetitionCollectionEvent, ({ tier_match = [] }: Partial<platform_league.S2c_GetTierMatch>) => {
      this.ui.scroll.empty = Lang.ABATTOIR_COLLECTION_EMPTY;
      // Each battle is copied and stamped with 7, the same number the request carries; the message
      // itself stays as it came. An answer without tier_match empties the list.
      this.ui.list.rows.replaceAll(tier_match.map((one) => ({ ...one, get_type: COLLECTED })));
    });
  }

  override open(): void {
    super.open();
    AbattoirCtrl.ins().sendCompetitionCollection(COLLECTED);
  }
}
