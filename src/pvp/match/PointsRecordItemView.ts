import { Picture } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { colours } from '../../ui/kit/look';
import { VSRecordItemView } from './VSRecordItemView';

const RISES = 'img_public_jiantou_5_png';
const FALLS = 'img_public_jiantou_6_png';

/** A battle among players of all servers, with an arrow beside what it has done to the player's points. */
export abstract class PointsRecordItemView<T> extends VSRecordItemView<T> {
  protected override readonly setHeadClick = true;
  protected override readonly stateImages = ['img_zhengbasai_sheng_ysz_png', 'img_zhengbasai_bai_ysz_png'] as const;
  private imgArrow: Picture | null = null;

  /** Heads lead to players of all servers. */
  protected override get headType(): number {
    return 1;
  }

  protected override updateItem(): void {
    super.updateItem();
    const { lblChange, grpState } = this.ui, change = this.change() ?? 0, colour = change > 0 ? colours.paper.good : colours.paper.bad;
    this.imgArrow ??= grpState.add(Object.assign(new Picture(), { width: 22, height: 26 }));
    this.imgArrow.visible = this.imgArrow.inLayout = !!change;
    this.imgArrow.source = change > 0 ? RISES : FALLS;
    lblChange.runs = TextFlow(change ? this.pointsOf(change, colour) : this.unchanged);
  }

  /** Styled words for a change. */
  protected pointsOf(change: number, colour: number): string {
    return StringUtils.format(Lang.STAR_ARENA_REPORT_SCORE, colour, Math.abs(change));
  }

  protected get unchanged(): string {
    return Lang.SELECTION_POINT_NOCHANGE;
  }
}
