import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseController } from '../../framework/event/BaseController';
import { GuildCtrl } from '../core/GuildCtrl';
import { GuildBountyModel } from './GuildBountyModel';

const BOUNTY_FIGHT = 36;

/** The bounty boss of the guild: asks how it stands, and leads into its battles. */
export class GuildBountyCtrl extends BaseController<GuildBountyModel> {
  constructor() {
    super(GuildBountyModel.ins());
    this.listen(4121, (blow) => void this.model.struck(blow));
  }

  ask(): void {
    this.send(4120, {}, (info) => this.model.setInfo(info), (code) => void GuildCtrl.ins().judgeErrorCode(code));
  }

  fight(): void {
    FightCtrl.ins().openFight(BOUNTY_FIGHT);
  }
}
