import { ItemGetWayHelper } from '../../../bag/ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../../../bag/ways/ItemGetWayJump';
import { Lang } from '../../../framework/config/Lang';
import { feature } from '../../../framework/event/features';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

const TIP_SIZE = 24;

/** A battle of the plot has ended behind other screens. Its button always leads back to the chapter. */
export class PlotResultFloatPanel extends ResultFloatPanel {
  protected override openFunLocal(): void {
    super.openFunLocal();
    const { typeLabel, strengBtn } = this.ui, { type, resultData } = this.param!;
    const { ChapterId = 1, PassInfo } = feature('ThemeActivityModel')?.currPlotPassInfo?.[type] ?? {};
    typeLabel.text += `${ChapterId}-${PassInfo?.pass_id ?? 1}`;
    strengBtn.label = Lang.BACK_FUNC;
    this.addEmptyRewardTips(resultData?.['rinfo'], Lang.PLOT_TIPS, TIP_SIZE, ColorUtil.DARK_COMMON_WHITE);
  }

  protected override strengBtnFun(): void {
    const no = feature('ThemeActivityModel')?.plotMainInfo?.[this.param!.type]?.plot_get_way_no, way = no && ItemGetWayHelper.getCnf(no);
    if (way) ItemGetWayJump.jumpFun(way);
    this.closeSelf();
  }
}
