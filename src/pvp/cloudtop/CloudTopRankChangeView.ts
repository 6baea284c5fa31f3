import { Lang } from '../../framework/config/Lang';
import { StandingTipView } from '../platform/StandingTipView';
import { CloudTopCtrl } from './CloudTopCtrl';
import { CloudTopModel } from './CloudTopModel';

const RECORDS = 3;

/** How far the player has risen or fallen on the ladder, and where he stands now. */
export class CloudTopRankChangeView extends StandingTipView {
  override initUI(): void {
    super.initUI();
    if (this.btnClose) this.btnClose.visible = false;
  }

  override open(change: number): void {
    super.open();
    const { mainUi } = CloudTopModel.ins();
    this.tell(change < 0 ? Lang.CLOUD_TOP_FALLEN : Lang.CLOUD_TOP_RISEN, mainUi?.self_rank ? `${mainUi.self_rank}` : Lang.CLOUD_TOP_TIT3, change);
    if (mainUi) mainUi.rank_change = 0;
  }

  protected override look(): void {
    CloudTopCtrl.ins().sendCloudTopFightRecord(RECORDS);
  }
}
