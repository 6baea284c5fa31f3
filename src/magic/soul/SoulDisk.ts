/*
 * Draws four rings around a core, with lines between places that belong together. The lines are
 * laid once, when the parts are ready, as a faint track and a bright picture on top. show then
 * fills rings and core from a disk, and showLines switches the bright pictures on or off.
 */
import { type Parts, Picture, Plate } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseView } from '../../framework/view/BaseView';
import { CORE, type Disk, isLineLit, openRings, type Placed, ringOf, ringState } from './disk';
import type { Place } from './ShenPoAddItem';
import type { CoreRecord } from './ShenPoIcon';

const [WIDE, HIGH] = [596, 576];
/** Where the rings lie, clockwise from the upper left, and how far from their middle the places are. */
const RINGS = [[104, 104], [492, 104], [492, 472], [104, 472]] as const;
/**
 * The first place of ring 1 thus lies at 104 - 54 = 50, both across and down.
 */
const REACH = 54;
const CORE_REACH = 30;
/**
 * In the order in which a ring of the tables lists its places: clockwise from the upper left.
 */
const CORNERS = [[-1, -1], [1, -1], [1, 1], [-1, 1]] as const;
const ring = { is: 'ShenPoPenItem' } as const;

const skin = {
  self: { is: 'Self', width: WIDE, height: HIGH },
  grpTracks: { is: 'Group', width: WIDE, height: HIGH, touchable: false },
  grpLines: { is: 'Group', width: WIDE, height: HIGH, touchable: false },
  shenpoPen1: { ...ring, left: 0, top: 0 },
  shenpoPen2: { ...ring, right: 0, top: 0 },
  shenpoPen3: { ...ring, right: 0, bottom: 0 },
  shenpoPen4: { ...ring, left: 0, bottom: 0 },
  core: { is: 'ShenPoIcon', midX: 0, midY: 0 },
} satisfies Parts;

/** The middle of a place. */
function pointOf(pos: number): readonly [number, number] {
  // The place has to be listed in its ring; an index of -1 would find no corner and throw.
  const at = ringOf(pos), place = Conf.Ring[at]!.Pos.indexOf(pos);
  // Rings count from 1, the array from 0.
  const [x, y] = at === CORE ? [WIDE / 2, HIGH / 2] : RINGS[at - 1]!, [dx, dy] = CORNERS[place]!;
  const reach = at === CORE ? CORE_REACH : REACH;
  return [x + dx * reach, y + dy * reach];
}

/** The rings of a soul disk around its core, and the lines between them. */
export class SoulDisk extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** `placeOf` says what a place shows besides its number. */
  show<P extends Placed>(disk: Disk<P>, core: CoreRecord, placeOf: (piece: P | undefined) => Omit<Place, 'pos'>): void {
    const { shenpoPen1, shenpoPen2, shenpoPen3, shenpoPen4 } = this.ui;
    const open = openRings(disk.heroNo, disk.grade);
    [shenpoPen1, shenpoPen2, shenpoPen3, shenpoPen4].forEach((pen, i) => {
      // Rings without Fix get 0.
      const { Pos, Fix = 0 } = Conf.Ring[i + 1]!;
      const items = Pos.map((pos) => ({ pos, ...placeOf(disk.pieces.find((piece) => piece.Pos === pos)) }));
      pen.data = { ring: i + 1, lock: !!open[i + 1], isLit: ringState(i + 1, disk).isActivate, Fix, items };
    });
    this.ui.core.data = core;
    this.showLines(disk);
  }

  showLines(disk: Disk): void {
    for (const [no, { Resonance }] of Object.entries(Conf.Line)) {
      // The track below stays visible, so an unlit line is still seen faintly.
      this.ui.grpLines.find(`line_${no}`)!.visible = isLineLit(Resonance, disk);
    }
  }

  protected override partsReady(): void {
    super.partsReady();
    for (const [no, { Resonance: [from, to] }] of Object.entries(Conf.Line)) {
      const [[x, y], [endX, endY]] = [pointOf(from), pointOf(to)];
      // A line starts at its first place and is turned towards the second. From (50, 50) to (158,
      // 158) it is about 153 long at 45 degrees.
      const place = { x, y, width: Math.hypot(endX - x, endY - y), rotation: (Math.atan2(endY - y, endX - x) * 180) / Math.PI };
      // The anchor is half the height, here and for the picture, so both turn about their middle
      // line and lie on each other.
      this.ui.grpTracks.add(Object.assign(new Plate(), place, { height: 3, anchorY: 1.5, colour: 0xb9c2ff, alpha: 0.22 }));
      // showLines finds the picture by this name.
      this.ui.grpLines.add(Object.assign(new Picture('img_shenpo_xian_png'), place, { name: `line_${no}`, height: 16, anchorY: 8 }));
    }
  }
}
