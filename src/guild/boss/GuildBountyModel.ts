import type { clubbounty } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GuildBountyHelp } from './GuildBountyHelp';

/** The bounty boss that the guild hunts: all members share its life. */
export class GuildBountyModel extends BaseModel {
  /** Missing until it was asked for. */
  info: Partial<clubbounty.S2c_hunt_ui> | undefined;

  @post
  setInfo(info: Partial<clubbounty.S2c_hunt_ui>): void {
    this.info = info;
  }

  /** A member has struck. */
  @post
  struck(blow: clubbounty.S2c_struck): clubbounty.S2c_struck {
    if (this.info) this.info = { ...this.info, hp: blow.hp };
    return blow;
  }

  /** What is left of its life, in hundredths. */
  getCurHpPercent(): number | undefined {
    const { hp = 0, max_hp } = this.info ?? {};
    return max_hp && (100 * hp) / max_hp;
  }

  /** Is it there for the player to hunt? */
  isShowNoticeIcon(): boolean {
    return !!RoleModel.ins().getAttrValue(RoleAttr.ClubId) && !GuildBountyHelp.isLocked() && GuildBountyHelp.getIsUnderway().isOpen;
  }

  /** The player has kept an attempt. */
  @post
  postBattleFinish(result: number): number {
    return result;
  }
}
