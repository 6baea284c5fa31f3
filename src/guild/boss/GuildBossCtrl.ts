import type { club_hunt } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseController } from '../../framework/event/BaseController';
import { Vopen } from '../../framework/view/ViewMgr';
import { GuildCtrl } from '../core/GuildCtrl';
import { GuildBossModel } from './GuildBossModel';

const BOSS_FIGHT = 6;

const judge = (code: number) => void GuildCtrl.ins().judgeErrorCode(code);

/** The trial of the guild: asks how it stands, and leads into its battles. */
export class GuildBossCtrl extends BaseController<GuildBossModel> {
  constructor() {
    super(GuildBossModel.ins());
  }

  /** Opens the trial with that boss as soon as it is known; 0 for the one who came last. */
  requestGuildBoss(bossId: number): void {
    this.ask(() => Vopen('GuildBossView', bossId, true));
  }

  ask(answered?: () => void): void {
    this.send(4125, {}, (info) => {
      this.model.setInfo(info);
      answered?.();
    }, judge);
  }

  askPlayers(answer: (ranks: Partial<club_hunt.S2c_player_rank>) => void): void {
    this.send(4126, {}, answer, judge);
  }

  askGuilds(answer: (ranks: Partial<club_hunt.S2c_guild_rank>) => void): void {
    this.send(4127, {}, answer, judge);
  }

  fight(bossId: number): void {
    FightCtrl.ins().openFight(BOSS_FIGHT, bossId);
  }
}
