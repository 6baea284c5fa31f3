/*
 * Lays out the lower bracket for the map class it extends, six columns from match 1 to match 14.
 * The winner of match 14 gets a plate of his own at the right edge, joined by a short way that is
 * part of the skin and not of `places`. `showBest` fills that plate and colours the way.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { full } from '../../../ui/kit/look';
import { mapNameOf } from './PeakCourseMapRole';
import { MAP_HEIGHT, type MapPlace, PeakCourseMapView, WAY, winnerOf, WON } from './PeakCourseMapView';

/** The match that decides the lower bracket. */
const LAST = 14;

/**
 * The way ends where the plate begins (1426 + 28 = 1454) and runs at its middle height (382 + 2 =
 * 350 + 34).
 */
const skin = {
  self: { is: 'Self', width: 1680 },
  gpAll: {
    is: 'Group', left: 0, right: 0, midY: 0, height: MAP_HEIGHT, parts: {
      gpWays: { is: 'Group', ...full, touchable: false },
      gpSlots: { is: 'Group', ...full },
      imgWay: { is: 'Plate', x: 1426, y: 382, width: 28, height: 4, colour: WAY },
      finalist: { is: 'PeakCourseMapRole', state: 'best', x: 1454, y: 350, width: 212, height: 68 },
    },
  },
} satisfies Parts;

/** The lower bracket, where those of the upper one fall who have lost, and who comes out of it. */
export class PeakCourseMap2View extends PeakCourseMapView<typeof skin> {
  static override skin: object = skin;
  override readonly idx = 2;
  override readonly group = 2;
  /**
   * Rows stay the same where a match has one feeder on this map, and meet halfway where it has
   * two: 1 leads to 5 in row 0.5, then 5 and 6 in rows 0.5 and 1.5 lead to 9 in row 1.
   */
  protected override readonly places: readonly MapPlace[] = [
    ...[1, 2, 3, 4].map((no) => ({ no, column: 0, row: no - 0.5, next: no + 4 })),
    ...[5, 6, 7, 8].map((no) => ({ no, column: 1, row: no - 4.5, next: no < 7 ? 9 : 10 })),
    { no: 9, column: 2, row: 1, next: 11 }, { no: 10, column: 2, row: 3, next: 12 },
    { no: 11, column: 3, row: 1, next: 13 }, { no: 12, column: 3, row: 3, next: 13 },
    { no: 13, column: 4, row: 2, next: LAST }, { no: LAST, column: 5, row: 2 },
  ];

  /**
   * The plate is never hidden: until match 14 has a winner it shows a waiting text and the way
   * keeps its plain colour.
   */
  protected override showBest(list: readonly cpfleaguechampion.PeakVersus[]): void {
    const best = winnerOf(list.find(({ no }) => no === LAST));
    this.ui.finalist.showName(best ? mapNameOf(best) : Lang.PLATFORM_PEAK89);
    this.ui.imgWay.colour = best ? WON : WAY;
  }
}
