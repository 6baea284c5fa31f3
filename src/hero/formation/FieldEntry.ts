import type { ArrayEntity } from './ArrayEntity';
import type { OfferedHero } from './OfferedHero';

/** A hero in a line-up: 1 and 2 are the places in front, 3 to 5 those behind, 6 is that of the assist. */
export interface FieldEntry {
  pos: number;
  readonly id: number;
  readonly bagHero: OfferedHero;
  /** His hero number. */
  readonly no: number;
  /** The team that has him, where there are several. */
  teamNo?: number | undefined;
  /** The camp that he counts for. */
  camp?: number;
  /** His figure, while his team is on the screen. */
  entity?: ArrayEntity | null;
}
