import type { cpfleaguechampion } from '../../../../build/types/messages';
import { type Fits, type Group, Plate } from '../../../engine';
import { PeakPart } from '../PeakPart';
import { Side } from '../versus';
import { PeakCourseMapItem } from './PeakCourseMapItem';
import { Bracket, FINAL } from './slotOf';

type Versus = cpfleaguechampion.PeakVersus;

/** Where a match stands on a map: its column, its middle in rows from above, and the match to which its winner goes. */
export interface MapPlace {
  readonly no: number;
  readonly column: number;
  readonly row: number;
  readonly next?: number;
}

const COLUMN = 240;
const ROW = 192;
const EDGE = 14;
const LINE = 4;
const SLOT = { width: 212, height: 172 } as const;
export const WAY = 0x6a74b8;
export const WON = 0xfdc44a;
export const MAP_HEIGHT = 4 * ROW;

const boxOf = ({ column, row }: Pick<MapPlace, 'column' | 'row'>) => ({ x: EDGE + column * COLUMN, y: row * ROW });

/** A bracket as a map from left to right; the way of winners is golden. Its skin has the groups `gpSlots` and `gpWays`. */
export abstract class PeakCourseMapView<S extends Fits<S> = any> extends PeakPart<S> {
  /** 1 the upper bracket, 2 the lower one. */
  abstract readonly idx: number;
  abstract readonly group: number;
  protected abstract readonly places: readonly MapPlace[];
  private readonly slots = new Map<number, PeakCourseMapItem>();

  /** Shows who has come out of it. */
  protected abstract showBest(list: readonly Versus[]): void;

  refresh(): void {
    this.ctrl.sendMap(this.group);
  }

  protected override built(): void {
    for (const place of this.places) {
      const { x, y } = boxOf(place), slot = new PeakCourseMapItem();
      this.slots.set(place.no, this.part<Group>('gpSlots')!.add(Object.assign(slot, { x, y: y - SLOT.height / 2 })));
    }
  }

  protected override addEvents(): void {
    this.observe(this.model.postMap, (map: Partial<cpfleaguechampion.S2c_rep_map_arrange>) => this.refMap(map));
  }

  private refMap({ list = [] }: Partial<cpfleaguechampion.S2c_rep_map_arrange>) {
    // The answer for the other map may come late.
    const isOther = list.some(({ group, no }) => (no === FINAL ? Bracket.UPPER : group) !== this.group);
    if (isOther) return;
    const gpWays = this.part<Group>('gpWays')!;
    gpWays.clear();
    for (const place of this.places) {
      const { no } = place, vs = list.find((versus) => versus.no === no), isDecided = !!vs?.result;
      this.slots.get(no)!.data = { no, group: no === FINAL ? Bracket.LOWER : this.group, vs };
      this.drawWay(gpWays, place, isDecided);
    }
    this.showBest(list);
  }

  /** From a match to the one that follows: to the upper side, the lower one, or straight on. */
  private drawWay(gpWays: Group, place: MapPlace, isDecided: boolean) {
    const next = this.places.find(({ no }) => no === place.next);
    if (!next) return;
    const from = boxOf(place), to = boxOf(next), left = from.x + SLOT.width, turn = (left + to.x) / 2, top = Math.min(from.y, to.y);
    const draw = (x: number, y: number, width: number, height: number) => {
      const line = Object.assign(new Plate(), { x, y: y - LINE / 2, width, height, colour: isDecided ? WON : WAY });
      gpWays.add(line, isDecided ? gpWays.count : 0);
    };
    draw(left, from.y, turn - left + LINE, LINE);
    draw(turn, top, LINE, Math.abs(from.y - to.y) + LINE);
    draw(turn, to.y, to.x - turn, LINE);
  }
}

/** Who won a match, and nobody before it is decided. */
export const winnerOf = (versus: Versus | undefined): cpfleaguechampion.MatchPlayer | undefined =>
  (versus?.result ? versus[versus.result === Side.LEFT ? 'left' : 'right'] : undefined);
