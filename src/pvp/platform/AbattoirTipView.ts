import { Lang } from '../../framework/config/Lang';
import { AbattoirCtrl } from './AbattoirCtrl';
import type { TierInfo } from './AbattoirModel';
import { StandingTipView } from './StandingTipView';

/** Others have done something to the player's cups while he was away. */
export class AbattoirTipView extends StandingTipView {
  override open({ s_get_cnt, o_get_cnt }: TierInfo): void {
    super.open();
    this.tell(Lang.ABATTOIR_TIP2, `${s_get_cnt}`, s_get_cnt - o_get_cnt, 'icon_swjjc_jifen_png');
  }

  protected override look(): void {
    AbattoirCtrl.ins().sendGetRecord();
  }
}
