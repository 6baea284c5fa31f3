import type { BattleJumpWay } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { Toast } from '../../ui/toast/Toast';

/** The line-up of the campaign: it counts as the player's main one. */
export interface FightFormation {
  owarlist: readonly { id: number; pos: number }[];
  /** 0 for nobody. */
  assist_id?: number;
}

/** What outlives a single battle. */
export class FightModel extends BaseModel {
  fightTimeScale = 1;
  fightAuto = true;
  playGoddess = false;
  /** The ids of the main line-up in its order, and its assist. */
  formationIds: readonly number[] = [];
  private formation: FightFormation = { owarlist: [] };

  get fightFormation(): FightFormation {
    return this.formation;
  }
  set fightFormation(formation: FightFormation) {
    this.formation = formation;
    this.formationIds = [...formation.owarlist.map(({ id }) => id), formation.assist_id ?? 0].filter(Boolean);
    this.dispatch('EVENT_GET_ON_HERO');
  }

  /** Says that only heroes of that camp may fight. */
  getShowBattleTips(camp: number): void {
    Toast.popTip(StringUtils.format(Lang.UP_HERO_TIPS, HeroConfigsHelper.getCampName(camp)));
  }

  /** What a player can do who has lost a battle. */
  getBattleJump(): BattleJumpWay[] {
    return Object.values(Conf.BattleJumpWay);
  }
}
