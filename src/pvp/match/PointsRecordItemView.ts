/*
 * Draws the row of a battle that is fought for points, on top of the flow of the base row: its
 * `dataChanged` fills both sides and then calls `updateItem`, which here adds the arrow and styled
 * words. Subclasses give the number through `change` and may reword it through `pointsOf` and
 * `unchanged`.
 */
import { Picture } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { RoleHelper } from '../../role/RoleHelper';
import { colours } from '../../ui/kit/look';
import type { VSPlayer } from './VSRecord';
import { VSRecordItemView } from './VSRecordItemView';
import { vsRecordSkin } from './vsRecordSkin';

const RISES = 'img_public_jiantou_5_png';
const FALLS = 'img_public_jiantou_6_png';
/** The server stands above the name. */
const TWO_LINES = 52;

const { self, grpName, grpName2 } = vsRecordSkin;
/**
 * Names and row both grow by 22: the groups start at 104 and now end at 156 of 168, which keeps
 * the 12 below them that the lower row has. The base fits names into the height of `grpName`.
 */
const skin = {
  ...vsRecordSkin, self: { ...self, height: 168 }, grpName: { ...grpName, height: TWO_LINES }, grpName2: { ...grpName2, height: TWO_LINES },
};

/** A battle among players of all servers, with an arrow beside what it has done to the player's points. */
export abstract class PointsRecordItemView<T> extends VSRecordItemView<T> {
  static override skin: object = skin;
  /**
   * With this the base hands the touch over to the heads in `showSide`, using `headType`, and adds
   * no tap handlers of its own to them.
   */
  protected override readonly setHeadClick = true;
  protected override readonly stateImages = ['img_zhengbasai_sheng_ysz_png', 'img_zhengbasai_bai_ysz_png'] as const;
  private imgArrow: Picture | null = null;

  protected override nameOf({ srvname, serverId, name }: VSPlayer): string {
    // The server's name goes before its number, and an empty name or a number 0 counts as none. If
    // no words come out for the server, `trim` drops the line break, so the name does not slip to
    // a second line.
    return `${RoleHelper.serAndName(srvname || serverId || undefined)}\n${name}`.trim();
  }

  /** Heads lead to players of all servers. */
  protected override get headType(): number {
    return 1;
  }

  protected override updateItem(): void {
    // The base has to go first: it hides `lblChange` where `change` is undefined, and it sets a
    // plain text that the runs below replace.
    super.updateItem();
    const { lblChange, grpState } = this.ui, change = this.change() ?? 0, colour = change > 0 ? colours.paper.good : colours.paper.bad;
    // The row may be filled many times, so the arrow is made once and afterwards only altered.
    this.imgArrow ??= grpState.add(Object.assign(new Picture(), { width: 22, height: 26 }));
    // A change of 0 takes the arrow out of the layout too, so that it leaves no gap in the row.
    this.imgArrow.visible = this.imgArrow.inLayout = !!change;
    this.imgArrow.source = change > 0 ? RISES : FALLS;
    // For -8 the arrow falls and `pointsOf` gets -8 with the bad colour; the words then say 8,
    // since arrow and colour already tell the direction.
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
