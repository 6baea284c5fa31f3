import type { soul_spulse } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post, postRedPoint } from '../../../framework/event/marks';
import { RoleModel } from '../../../role/RoleModel';
import { SoulSpulseHelper } from './SoulSpulseHelper';

/** The soul maps and their active points. */
export class SoulSpulseModel extends BaseModel {
  /** The map that is shown. */
  mapNo = 1;
  soulMapInfo: Record<number, soul_spulse.SoulMap> = {};
  /** What the activation that the player looks at would light. */
  sellPoints: readonly number[] = [];
  /** By map: can a point be lit? */
  SoulSqulseRed: Readonly<Record<number, boolean>> = {};

  /** Somebody else may have logged in. */
  override init(): void {
    this.mapNo = 1;
    this.soulMapInfo = {};
    this.sellPoints = [];
  }

  override onInitAssociatedRP(): void {
    const news = [this.postSpulseAllMap, this.postSpulseMapInfo, this.postSpulseUnLockPoint, this.postSpulseResetAllMap];
    this.associated(this.postMaps, ...news, RoleModel.ins().postSoulPowerAtt, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  /** The player looks at the activation of these points. */
  choose(points: readonly number[]): void {
    this.sellPoints = points;
    this.dispatch('POINTS_CHOSEN');
  }

  /** The active points of a map. */
  pointsOf(map: number): readonly number[] {
    return this.soulMapInfo[map]?.points ?? [];
  }

  getMyAllSoulSpuPoints(): number[] {
    return Object.keys(this.soulMapInfo).flatMap((map) => this.pointsOf(Number(map)));
  }

  @post
  postSpulseAllMap({ maps = [] }: Partial<soul_spulse.S2c_AllMapInfo>) {
    this.soulMapInfo = Object.fromEntries(maps.map((map) => [map.map_no, map]));
  }

  @post
  postSpulseMapInfo({ map }: Partial<soul_spulse.S2c_MapInfo>) {
    if (map) this.soulMapInfo[map.map_no] = map;
  }

  /** Battles need them at once, also when nobody watches how they are lit. */
  @post
  postSpulseUnLockPoint(reply: Partial<soul_spulse.S2c_UnLockPoint>) {
    const { map_no = 0, points = [] } = reply, map = this.soulMapInfo[map_no], { AllPoints = [] } = Conf.SoulSpulseMapInfo[map_no] ?? {};
    const lit = new Set([...this.pointsOf(map_no), ...points.flatMap((point) => SoulSpulseHelper.sellPoints(point))]);
    if (map) map.points = AllPoints.filter((point) => lit.has(point));
    this.sellPoints = [];
    return reply;
  }

  /** The lighting of points has ended. */
  @post postLightedEff() {}

  @post
  postSpulseResetAllMap() {
    for (const map of Object.values(this.soulMapInfo)) map.points = [];
    this.sellPoints = [];
  }

  @post postRefTabRed() {}

  @postRedPoint(1)
  postMaps() {
    const maps = Object.values(this.soulMapInfo).filter(({ map_state }) => map_state);
    this.SoulSqulseRed = Object.fromEntries(maps.map(({ map_no, points = [] }) => [map_no, SoulSpulseHelper.canLight(map_no, points)]));
    this.postRefTabRed();
    return this.SoulSqulseRed;
  }
}
