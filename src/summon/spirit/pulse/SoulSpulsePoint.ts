/*
 * Draws one point of a soul map: its picture, a glow for its state, a ring when it is chosen and a
 * burst when it is lit. The size in the point's table entry decides the picture, the effect names
 * and the scale. Looping effects are kept in fields so that they are replaced only on a change and
 * released when the point leaves the stage.
 */
import type { SoulSpulsePointInfo } from '../../../../build/types/tables';
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { BaseView } from '../../../framework/view/BaseView';
import { SoulSpulseHelper } from './SoulSpulseHelper';

/**
 * Both named states are also keys of the effects map, so show can pass them straight to effect.
 * The empty state has no glow.
 */
type State = 'acted' | 'can_act' | '';

/** Where a finger finds it; they lie close to each other. */
const BOX = 76;
/** Effects are as large as a big point. */
const SCALES: Readonly<Record<SoulSpulsePointInfo['Size'], number>> = { b: 1, m: 0.72, s: 0.5 };

/**
 * Both effect groups have no size and sit in the middle, so an effect placed at 0, 0 is centred on
 * the point.
 */
const skin = {
  self: { is: 'Self', width: BOX, height: BOX, touchable: true, childrenTouchable: false },
  grpGlow: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0 },
  imgPoint: { is: 'Picture', midX: 0, midY: 0 },
  grpBurst: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0 },
} satisfies Parts;

/** A point of a soul map. */
export class SoulSpulsePoint extends BaseView<typeof skin> {
  static override skin: object = skin;
  data = 0;
  private shown: State | undefined;
  private glow: BaseUIEntity | null = null;
  private ring: BaseUIEntity | null = null;

  /** A chosen one has a ring: the activation that the player looks at would light it. */
  show(state: State, isChosen: boolean): void {
    // The number of the point must be in data before this runs, because picture and effects are
    // looked up by it.
    const { Size } = Conf.SoulSpulsePointInfo[this.data]!;
    // soul_point_{b,m,s}_{0,1}_png
    this.ui.imgPoint.source = `soul_point_${Size}_${state === 'acted' ? 1 : 0}_png`;
    // The same state again keeps the running glow, so a refresh doesn't start it anew.
    if (state !== this.shown) {
      this.glow?.release();
      this.glow = state ? this.effect(state) : null;
    }
    this.shown = state;
    // Nothing to do when the ring is already there or already absent as wanted. Past this line
    // exactly one of the two holds: an old ring has to go, or a new one has to come.
    if (isChosen === !!this.ring) return;
    this.ring?.release();
    this.ring = isChosen ? this.effect('wai_kuang') : null;
  }

  /** It bursts into light. */
  doBaoKaiEff(point: number): void {
    const { Size } = Conf.SoulSpulsePointInfo[point]!, scale = SCALES[Size];
    playOnce(this.ui.grpBurst, { dbName: 'lingtu_dianliang', aniName: SoulSpulseHelper.effectsMap.lingtu_dianliang[Size], scale });
    this.show('acted', false);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.glow?.release();
    this.ring?.release();
    // Released effects must not stay in the fields, or the next show would release them again or
    // take the ring for present. With shown undefined, that show builds the glow afresh whatever
    // the state is.
    this.glow = this.ring = null;
    this.shown = undefined;
  }

  private effect(dbName: 'acted' | 'can_act' | 'wai_kuang'): BaseUIEntity {
    const { Size } = Conf.SoulSpulsePointInfo[this.data]!, scale = SCALES[Size];
    return createDB({ dbName, aniName: SoulSpulseHelper.effectsMap[dbName][Size], loopTime: 0 }, 0, 0, this.ui.grpGlow, scale, scale);
  }
}
