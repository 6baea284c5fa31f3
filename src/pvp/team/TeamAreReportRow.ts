/*
 * Shows one finished match with its result, the score in bouts, the change in points, the time and
 * the heads of both teams. A button opens the details for the same report, which is passed on
 * whole.
 */
import type { teammatch } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, onPaper, rowBack, small } from '../../ui/kit/look';

/**
 * Shared by both teams, which differ in nothing but their left edge. Touches are off, so the heads
 * do not respond.
 */
const heads = { is: 'List', rowClass: 'TeamAreHead', top: 60, height: 62, scale: 0.7, row: { gap: 6 }, touchable: false } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 138 },
  imgBack: rowBack,
  imgState: { is: 'Picture', left: 14, top: 10, width: 42, height: 42 },
  labScore: { is: 'Label', ...onPaper.heading, left: 66, top: 16 },
  labPoint: { is: 'Label', ...onPaper.strong, left: 140, top: 18 },
  labTime: { is: 'Label', ...onPaper.note, size: 20, right: 20, top: 18 },
  listLeft: { ...heads, left: 16 },
  labVs: { is: 'Label', ...onPaper.note, left: 216, top: 80, text: '对' },
  listRight: { ...heads, left: 248 },
  btnMore: { is: 'PaperButton', ...small, width: 124, right: 14, bottom: 12, label: '详情' },
} satisfies Parts;

/** A match that is over: how it ended, and who was there. */
export class TeamAreReportRow extends BaseItemRender<teammatch.Report, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnMore, () => this.openDetails());
  }

  /**
   * Protected, so that a row for another kind of match can open a different window while the
   * button stays wired as it is.
   */
  protected openDetails(): void {
    Vopen('TeamAreRePDetView', this.data);
  }

  protected override dataChanged(): void {
    const { imgState, labScore, labPoint, labTime, listLeft, listRight } = this.ui;
    // Lists missing from the report become empty ones, giving a score of 0:0 and no heads.
    const { win, point, date, left = [], right = [], bouts = [] } = this.data;
    // Counts the bouts won by the left side; the rest go to the right. Three bouts with two wins
    // read 2:1. The picture follows the win of the report and not this count.
    const wins = bouts.filter((bout) => bout.win).length;
    imgState.source = win ? 'img_jingjichang_sheng_png' : 'img_jingjichang_bai_png';
    labScore.text = `${wins}:${bouts.length - wins}`;
    // A gain needs its plus added, while a loss brings its own minus: 12 reads +12, 0 reads +0 and
    // -8 reads -8. Zero is coloured as a gain, in line with its sign.
    labPoint.text = `${point >= 0 ? '+' : ''}${point}`;
    labPoint.colour = point >= 0 ? colours.paper.good : colours.paper.bad;
    labTime.text = DateUtils.getFormatByTimeStamp(date, Stamp.DAY_AND_TIME);
    listLeft.rows.replaceAll(left);
    listRight.rows.replaceAll(right);
    ItemRendererEffect.pullDownAuto(this);
  }
}
