/*
 * Lays out the upper bracket as a table of places for the map class it extends, and fills the spot
 * over the grand final. `places` says where each match stands and which match its winner goes on
 * to. `showBest` looks for the final in the list of matches and swaps the cup for the champion
 * once there is a winner.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { full } from '../../../ui/kit/look';
import { mapNameOf } from './PeakCourseMapRole';
import { MAP_HEIGHT, type MapPlace, PeakCourseMapView, winnerOf } from './PeakCourseMapView';
import { FINAL } from './slotOf';

/**
 * Cup, champion and light share the centre x = 840 (765 + 75, 734 + 106, and the 840 given to
 * `createDB`), so they have to be moved together.
 */
const skin = {
  self: { is: 'Self', width: 962 },
  gpAll: {
    is: 'Group', left: 0, right: 0, midY: 0, height: MAP_HEIGHT, parts: {
      gpWays: { is: 'Group', ...full, touchable: false },
      gpSlots: { is: 'Group', ...full },
      gpEff: { is: 'Group', touchable: false },
      imgCup: { is: 'Picture', x: 765, y: 90, width: 150, height: 150, source: 'peak_cup_png' },
      champion: { is: 'PeakCourseMapRole', state: 'best', x: 734, y: 96, width: 212, height: 68, visible: false },
    },
  },
} satisfies Parts;

/** The upper bracket, and above the grand final who has won it. */
export class PeakCourseMap1View extends PeakCourseMapView<typeof skin> {
  static override skin: object = skin;
  override readonly idx = 1;
  override readonly group = 1;
  /**
   * A match stands midway between the two that feed it: 1 and 2 in rows 0.5 and 1.5 lead to 5 in
   * row 1. The final has no `next`, which ends the chain.
   */
  protected override readonly places: readonly MapPlace[] = [
    { no: 1, column: 0, row: 0.5, next: 5 }, { no: 2, column: 0, row: 1.5, next: 5 }, { no: 3, column: 0, row: 2.5, next: 6 },
    { no: 4, column: 0, row: 3.5, next: 6 }, { no: 5, column: 1, row: 1, next: 7 }, { no: 6, column: 1, row: 3, next: 7 },
    { no: 7, column: 2, row: 2, next: FINAL }, { no: FINAL, column: 3, row: 2 },
  ];
  private light: BaseUIEntity | null = null;

  protected override showBest(list: readonly cpfleaguechampion.PeakVersus[]): void {
    const { gpEff, imgCup, champion } = this.ui, best = winnerOf(list.find(({ no }) => no === FINAL));
    champion.visible = !!best;
    imgCup.visible = !best;
    if (!best) return;
    champion.showName(mapNameOf(best));
    // Made once and kept, so that a later call with a winner does not lay a second light over the
    // first.
    this.light ??= createDB({ dbName: 'zhigao3' }, 840, 224, gpEff);
  }
}
