/*
 * Draws one round of a bracket: a title over the list of its matches. The first match stands for
 * the whole round, since its number, sheet and slot give the bracket, the name of the round and
 * how far it is. The matches themselves are handed on as rows to `PeakCourseSubItem`.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { onPicture } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';
import { playedOf } from '../slots';
import type { CourseMatch } from './PeakCourseSubItem';
import { FINAL, slotOf } from './slotOf';

/** The matches of one round of a bracket. */
export interface Round {
  readonly day: number;
  /** Of the upper bracket? */
  readonly isWin: boolean;
  /**
   * Matches of one round only, because the title is taken from the first and never checked against
   * the rest.
   */
  readonly arr: readonly CourseMatch[];
}

/** By day: the match that decides a bracket. */
const DECIDES: Readonly<Record<number, number>> = { 6: 7, 7: 14 };

const skin = {
  self: { is: 'Self', percentWidth: 100, column: { gap: 6, pad: { top: 4, bottom: 10 } } },
  grpTitle: {
    is: 'Group', percentWidth: 100, height: 58, parts: {
      imgTitle: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0 },
      labTitle: { is: 'Label', ...onPicture.heading, size: 26, midX: 0, midY: 0 },
    },
  },
  list: { is: 'List', percentWidth: 100, rowClass: 'PeakCourseSubItem', reuse: false, column: { gap: 6 } },
} satisfies Parts;

/** A round of a bracket: what it is called, how far it is, and its matches. */
export class PeakCourseItem extends PeakItemBase<Round, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgTitle, labTitle, list } = this.ui, { day, isWin, arr } = this.data, { no = 0, sheet = 0 } = arr[0] ?? {};
    // Without a slot the stage cannot be told, so the row stays as it was.
    const slot = slotOf(arr[0]!, isWin);
    if (!slot) return;
    const isFinal = no === FINAL, bracket = isFinal ? Lang.PLATFORM_PEAK56 : isWin ? Lang.PLATFORM_PEAK25 : Lang.PLATFORM_PEAK26;
    // On day 6 match 7 gets the name of a deciding match; any other number that day is named by
    // its sheet.
    const round = DECIDES[day] === no ? Lang.PLATFORM_PEAK55 : StringUtils.format(Lang.PLATFORM_PEAK18, CommonUtils.transNumToCHN(sheet));
    // Stages count from 1 and the array from 0, so stage 1 reads PEAK19 and stage 3 PEAK21: keep
    // the words in that order.
    const state = [Lang.PLATFORM_PEAK19, Lang.PLATFORM_PEAK20, Lang.PLATFORM_PEAK21][playedOf(slot) - 1];
    imgTitle.source = isWin || isFinal ? 'peak21_png' : 'peak22_png';
    labTitle.text = StringUtils.format(Lang.PLATFORM_PEAK27, bracket, isFinal ? '' : round, state);
    list.rows.replaceAll([...arr]);
  }
}
