import type { clubrisk } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

export type MapInfo = clubrisk.S2c_Map;
export type MonsterInfo = clubrisk.S2c_Monster;
/** A way, and the trap that ends it. */
export interface Walk {
  way: readonly clubrisk.Place[];
  trap?: number | undefined;
}

/**
 * The adventure of the player's guild. Raises "GUILD_ADV_WALK" with a way that the party goes, "GUILD_ADV_MAP" when something on the
 * map has changed, "GUILD_ADV_MONSTER" with who stands at a place, or nothing, and "GUILD_ADV_SHOP".
 */
export class GuildAdvModel extends BaseModel {
  mapViewInfo: MapInfo | undefined;
  shopViewInfo: clubrisk.S2c_Shop | undefined;
  /** So many more coins an hour has the last battle brought. */
  curOut = 0;
  /** Do the cells say where they are, and what stands there? */
  showEleMapIdtxt = false;
  private endTime = 0;

  /** Does it go on, and is the player in a guild? */
  get isRunning(): boolean {
    return this.endTime > GameSceneModel.ins().serverTime && !!RoleModel.ins().getAttrValue(RoleAttr.ClubId);
  }

  @post
  seasonCame({ end_time }: clubrisk.S2c_Season): void {
    this.endTime = end_time;
    if (!end_time) this.mapViewInfo = undefined;
  }

  mapCame(info: MapInfo): void {
    this.mapViewInfo = info;
    this.curOut = info.cur_out ?? 0;
    this.dispatch('GUILD_ADV_MAP');
  }

  /** The party is on its way, and what follows is seen when it arrives. */
  walked(walk: Walk, info: MapInfo): void {
    this.dispatch('GUILD_ADV_WALK', walk);
    this.mapCame(info);
  }

  monsterCame(info?: MonsterInfo): void {
    this.dispatch('GUILD_ADV_MONSTER', info);
  }

  getShopInfoBack(info: clubrisk.S2c_Shop): void {
    this.shopViewInfo = info;
    this.dispatch('GUILD_ADV_SHOP');
  }
}
