import { Conf } from '../../framework/config/Conf';
import { SliderBarBuyView } from '../../ui/buy/SliderBarBuyView';

/** Sells more challenges for today, the later the dearer. */
export class AbattoirBarBuyView extends SliderBarBuyView {
  protected override getNeed(count: number): number {
    const ordinals = Array.from({ length: count }, (_, i) => this.startTimes + i);
    return ordinals.reduce((sum, no) => sum + (Conf.PlatformLeagueYuanBaoCnt[no]?.NeedCnt ?? 0), 0);
  }
}
