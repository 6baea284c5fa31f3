/*
 * Draws the shown soul map and lights newly activated points one by one. updateMapView builds
 * points and links anew when the map number has changed, and otherwise only refreshes their looks.
 * An activation puts its points into the list dark, from which lightNext takes one at a time; when
 * the list is empty, postLightedEff tells the others that the show is over. A tap leads to the
 * detail window for an active point and to the activation window for one that is not.
 */
import type { soul_spulse } from '../../../../build/types/messages';
import { Group, type Parts, Picture, Tween } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseView } from '../../../framework/view/BaseView';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { full, onPicture } from '../../../ui/kit/look';
import { SoulSpulseHelper } from './SoulSpulseHelper';
import { SoulSpulseModel } from './SoulSpulseModel';
import { SoulSpulsePoint } from './SoulSpulsePoint';

/** Frames from one point to the next while they are lit. */
const STEP = 10;
/** Of a point. */
const HALF = 38;

const skin = {
  self: { is: 'Self', width: 720, height: 720 },
  grpCentre: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, touchable: false },
  grpPoints: { is: 'Group', ...full },
  labSoul: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 4 },
} satisfies Parts;

/** A soul map: its points, and the links between those that are active. */
export class SoulSpulseMapView extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * The map whose points are laid out; 0 means none, which forces a new layout at the next update.
   */
  private map = 0;
  private centre: BaseUIEntity | null = null;
  private readonly points = new Map<number, SoulSpulsePoint>();
  /**
   * By the point a link leads to, not the one it starts from; a point that no other leads to has
   * no entry.
   */
  private readonly links = new Map<number, Picture>();
  /** Activated, but still to be lit before the player's eyes. */
  private dark: number[] = [];

  /** Draws the shown map as it is now. */
  updateMapView(): void {
    const { mapNo, soulMapInfo } = SoulSpulseModel.ins(), { map_state = 0, get_cnt = 0 } = soulMapInfo[mapNo] ?? {};
    // Comes first, because the centre and the points below are drawn from this.map and the two
    // lookups that layOut fills.
    if (mapNo !== this.map) this.layOut(mapNo);
    this.showCentre(map_state > 0);
    this.showPoints();
    const { UnlockNeed } = Conf.SoulSpulseMapInfo[mapNo]!, spent = RoleModel.ins().getAttrValue<number>(RoleAttr.EatSoulPower);
    // An open map tells its own count, a closed one how far the spending has come, such as 95 of
    // 100.
    const words = map_state ? StringUtils.format(Lang.SOUL_COST_TIP, get_cnt) : StringUtils.format(Lang.SOUL_COST_TIP1, spent, UnlockNeed);
    this.ui.labSoul.runs = TextFlow(words);
  }

  /** The points of an activation light up one after the other. */
  upDateAfterAct({ map_no, points = [] }: Partial<soul_spulse.S2c_UnLockPoint>): void {
    // There is nothing to light before the player's eyes here, but the post still has to go out,
    // as the main view fetches the maps on it.
    if (map_no !== this.map) return SoulSpulseModel.ins().postLightedEff();
    // Read before the new points are added: a run that is under way picks them up by itself, and a
    // second timer would light them at double pace.
    const isLighting = this.dark.length > 0;
    // The request lists the chosen point first, as 1004, 1003, 1002. Sorted upwards they light as
    // 1002, 1003, 1004, from the root outwards.
    this.dark.push(...points.toSorted((a, b) => a - b));
    // Runs after the points have joined dark, so they keep looking unlit although the model may
    // count them as active.
    this.showPoints();
    if (!this.dark.length) SoulSpulseModel.ins().postLightedEff();
    else if (!isLighting) this.lightNext();
  }

  protected override addEvents(): void {
    const model = SoulSpulseModel.ins();
    // Soul power decides which points can be lit and is part of the words of a closed map, so its
    // change redraws the map too.
    this.refreshOn(this.updateMapView, ...model.on('POINTS_CHOSEN'), RoleModel.ins().postSoulPowerAtt);
    this.observe(model.postSpulseUnLockPoint, this.upDateAfterAct);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.centre?.release();
    this.centre = null;
    this.dark = [];
    // Its points hear no taps any more: the next visit makes others.
    this.map = 0;
  }

  private lightNext() {
    // Kept from the moment the timer is set, to be compared with the map shown when it fires.
    const map = this.map;
    TimerMgr.ins().setDelayFrame(STEP, () => {
      // Another map is shown by now.
      const point = map === this.map ? this.dark.shift() : undefined;
      if (point) this.light(point);
      // The next step is set only after this one is done, so a single timer runs at a time. The
      // last point, an empty list or a changed map ends the run with the post.
      if (point && this.dark.length) this.lightNext();
      else SoulSpulseModel.ins().postLightedEff();
    }, this, []);
  }

  private light(point: number) {
    // A point without a link still plays its effect below.
    const link = this.links.get(point);
    if (link) {
      Tween.stop(link);
      link.visible = true;
    }
    this.points.get(point)?.doBaoKaiEff(point);
  }

  /** Makes the points of a map, and the links that lead to them. */
  private layOut(map: number) {
    // The lines lie in a layer of their own under the points, and that layer takes no taps.
    const { grpPoints } = this.ui, tracks = new Group(), spots = new Group();
    for (const layer of [tracks, spots]) Object.assign(layer, full);
    tracks.touchable = tracks.childrenTouchable = false;
    this.map = map;
    this.dark = [];
    this.points.clear();
    this.links.clear();
    grpPoints.clear();
    grpPoints.add(tracks);
    grpPoints.add(spots);
    for (const no of Conf.SoulSpulseMapInfo[map]!.AllPoints) {
      const { Pos: [x, y], NextInfo } = Conf.SoulSpulsePointInfo[no]!, point = new SoulSpulsePoint();
      // Pos counts from the middle of the map, while a point is placed by its corner. With a width
      // of 720, an x of -100 becomes 360 - 100 - 38 = 222.
      Object.assign(point, { name: `e${no}`, data: no, x: this.width / 2 + x - HALF, y: this.height / 2 + y - HALF });
      this.addTouchEvent(point, () => this.choose(no));
      this.points.set(no, spots.add(point));
      for (const next of NextInfo) {
        // Tracks go in at index 0 and so end up beneath all links, also those of points laid out
        // earlier.
        tracks.add(this.lineTo(no, next, 'soul_track_png'), 0);
        this.links.set(next, tracks.add(Object.assign(this.lineTo(no, next, 'soul_link_png'), { name: `l${next}` })));
      }
    }
  }

  private lineTo(from: number, to: number, source: string): Picture {
    const [[x, y], [toX, toY]] = [from, to].map((no) => Conf.SoulSpulsePointInfo[no]!.Pos) as [[number, number], [number, number]];
    // The line starts at the first point and is turned around the middle of its left end, half of
    // its height of 16. From 0, 0 to 0, 100 it gets a width of 100 and a rotation of 90 degrees.
    const rotation = (Math.atan2(toY - y, toX - x) * 180) / Math.PI, width = Math.hypot(toX - x, toY - y);
    return Object.assign(new Picture(source), { x: this.width / 2 + x, y: this.height / 2 + y, width, height: 16, anchorY: 8, rotation });
  }

  /**
   * Updates come often, so an existing animation is refreshed with that of the current map; a new
   * one is made only where there is none, and a closed map gives its own up.
   */
  private showCentre(isOpen: boolean) {
    const source = { dbName: 'lt_zhongxing', aniName: SoulSpulseHelper.mainEff[this.map]!, loopTime: 0 };
    if (!isOpen) {
      this.centre?.release();
      this.centre = null;
    } else if (this.centre) this.centre.refresh(source);
    else this.centre = createDB(source, 0, 0, this.ui.grpCentre, 2, 2);
  }

  private showPoints() {
    const { sellPoints } = SoulSpulseModel.ins(), active = SoulSpulseModel.ins().pointsOf(this.map);
    const isOpen = !!SoulSpulseModel.ins().soulMapInfo[this.map]?.map_state;
    for (const [no, point] of this.points) {
      // Active points still waiting in dark count as unlit here, and canAct rules them out as
      // well, so they show no state until their turn.
      const isLit = active.includes(no) && !this.dark.includes(no);
      const link = this.links.get(no);
      if (link) link.visible = isLit;
      const canAct = isOpen && !active.includes(no) && SoulSpulseHelper.checkPointCanUp(no, active);
      point.show(isLit ? 'acted' : canAct ? 'can_act' : '', sellPoints.includes(no));
    }
  }

  private choose(point: number) {
    const model = SoulSpulseModel.ins(), active = model.pointsOf(this.map);
    if (active.includes(point)) return void Vopen('SoulSpulsePiontDetailView', point);
    // The cost and the points are worked out at the tap, and the window keeps them as they are.
    const info = SoulSpulseHelper.getThisPiontActInfo(active, point);
    // Marks the chain on the map through the model. A root is not in the list, so it gets no mark;
    // the window empties the choice when it closes.
    model.choose(info.needActPoint);
    Vopen('SoulSpulseActiveView', info);
  }
}
