import type { Button, Fits, Label } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import type { CostRows } from '../../../ui/cost/CostRows';
import { price } from '../../../ui/cost/price';
import { SkyCrackModel } from '../SkyCrackModel';

/** A step of a boost: the stars that open it, and its price. */
interface Step {
  readonly SkyStar?: number;
  readonly SkyCost?: number;
}

/** A kind of boosts: what the next step costs, and how far the stars reach. */
export abstract class SkyCrackAddUpBaseTabPan<S extends Fits<S> = any> extends BaseTabPane<S> {
  /** Says which stars open the next steps. */
  protected abstract readonly lanAddTip: string;

  override onAdded(): void {
    this.addTouchEvent(this.part<Button>('btnUp')!, () => {
      if (!this.part<CostRows>('costs')!.firstShort()) this.upHandle();
    });
  }

  /** Asks for the next step. */
  protected abstract upHandle(): void;

  protected showStars(): number {
    const stars = SkyCrackModel.ins().mapInfo?.get_star ?? 0;
    this.part<Label>('labStarNum')!.runs = TextFlow(StringUtils.format(Lang.CRACK_ADDUP_STARNUM, ColorUtil.DARK_COMMON_GREEN, stars));
    return stars;
  }

  /** The next steps that more stars will open. */
  protected setAddTips(stars: number, steps: Readonly<Record<number, Step>> = {}): void {
    const next = Object.entries(steps).find(([, { SkyStar = 0 }]) => SkyStar > stars);
    const text = next ? StringUtils.format(this.lanAddTip, next[1].SkyStar, next[0]) : Lang.CRACK_ADDUP_TOP;
    this.part<Label>('labAddTip')!.runs = TextFlow(text);
  }

  /** What leads to a grade; nothing where no step is shown. */
  protected updateCost2(_grade: number, step?: Step): void {
    this.part<CostRows>('costs')!.show([price('skycash', step?.SkyCost ?? 0)]);
  }
}
