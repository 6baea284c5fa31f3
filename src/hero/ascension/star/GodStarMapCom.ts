/*
 * Draws one star map from a table of points and keeps its pictures in step with the model. Stars
 * and lines are built anew only when another map is shown; otherwise an update just swaps their
 * pictures and moves the ring around the chosen star. A tap goes to the model as a star number and
 * changes nothing here by itself.
 */
import { type Parts, Picture, Tween } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import { full } from '../../../ui/kit/look';
import { constellations } from './constellations';
import { GodStarModel, StarState } from './GodStarModel';

const SIZE = 96;
const LINE = 16;
const FLARE = 900;
const TURN = 24_000;

const pictures: Readonly<Record<StarState, string>> = {
  [StarState.LOCKED]: 'god_star_locked_png', [StarState.CURRENT]: 'god_star_next_png', [StarState.DONE]: 'god_star_lit_png',
};

const mark = { is: 'Picture', width: 128, height: 128, anchorX: 64, anchorY: 64, touchable: false } as const;

const skin = {
  self: { is: 'Self', width: 640, height: 430 },
  grpLines: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
  imgChosen: { ...mark, source: 'god_star_chosen_png' },
  grpStars: { is: 'Group', ...full },
  imgFlare: { ...mark, source: 'god_star_flare_png', alpha: 0 },
} satisfies Parts;

/** A star map of the hero: its stars, and the lines between them. A tap on a star shows what it gives. */
export class GodStarMapCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * The map whose stars are laid out; 0 before the first, so that the first update builds one.
   */
  private map = 0;

  /** Draws the shown map as it is now. */
  updateMapView(): void {
    const { mapNo, asteriskNo } = GodStarModel.ins(), { grpLines, grpStars, imgChosen } = this.ui;
    // Has to come before the loop and before placeOf, which both rely on the stars of the map laid
    // out last.
    if (mapNo !== this.map) this.layOut(mapNo);
    for (let i = 0; i < grpStars.count; i++) {
      const state = this.getMapState(i + 1);
      (grpStars.at(i) as Picture).source = pictures[state];
      // Line i - 1 ends at star i, counted from 0, so it lights up together with the star at its
      // end. The first star has none.
      const line = i ? (grpLines.at(i - 1) as Picture) : null;
      if (line) line.source = state === StarState.DONE ? 'soul_link_png' : 'soul_track_png';
    }
    const [x, y] = this.placeOf(asteriskNo);
    Object.assign(imgChosen, { x, y });
  }

  getMapState(star: number): StarState {
    const model = GodStarModel.ins();
    return model.getStarState(model.mapNo, star);
  }

  /** A lit star flares up. */
  playnRandomStarLight(star: number): void {
    const { imgFlare } = this.ui, [x, y] = this.placeOf(star);
    // Ends a flare that is still running, or two would move the same picture.
    Tween.stop(imgFlare);
    Tween.of(imgFlare).set({ x, y, alpha: 0, scale: 0.4, rotation: 0 })
      .to({ alpha: 1, scale: 1.2, rotation: 40 }, FLARE / 2, 'sineOut').to({ alpha: 0, scale: 1.5, rotation: 70 }, FLARE / 2, 'sineIn');
  }

  protected override addEvents(): void {
    const { imgChosen, imgFlare } = this.ui;
    imgFlare.alpha = 0;
    Tween.of(imgChosen, { loop: true }).set({ rotation: 0 }).to({ rotation: 360 }, TURN);
    this.addTouchEvent(this.ui.grpStars, ({ hit }) => {
      // A hit outside the stars gives -1, which becomes 0 and is passed over; the first star gives
      // 1.
      const star = this.ui.grpStars.indexOf(hit) + 1;
      if (star) GodStarModel.ins().changeAsteriskNo(star);
    });
  }

  private placeOf(star: number) {
    // Numbers count from 1, the table from 0. An unknown star falls back to the corner.
    return constellations[this.map - 1]?.[star - 1] ?? [0, 0];
  }

  private layOut(map: number) {
    const { grpLines, grpStars } = this.ui;
    this.map = map;
    grpLines.clear();
    grpStars.clear();
    constellations[map - 1]?.forEach(([x, y], i, all) => {
      // The table holds centres: a star at x 100 gets its left edge at 100 - 48 = 52.
      grpStars.add(Object.assign(new Picture(), { name: `star${i + 1}`, x: x - SIZE / 2, y: y - SIZE / 2, width: SIZE, height: SIZE, touchable: true }));
      const next = all[i + 1];
      if (next) grpLines.add(lineBetween([x, y], next));
    });
  }
}

function lineBetween([x, y]: readonly [number, number], [toX, toY]: readonly [number, number]): Picture {
  // In degrees, while atan2 gives radians. From (0, 0) to (30, 40) the line is 50 long and turned
  // by about 53.
  const rotation = (Math.atan2(toY - y, toX - x) * 180) / Math.PI;
  return Object.assign(new Picture(), { x, y, width: Math.hypot(toX - x, toY - y), height: LINE, anchorY: LINE / 2, rotation });
}
