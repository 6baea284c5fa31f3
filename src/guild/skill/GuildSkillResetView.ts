/*
 * Asks whether a career's wheel shall be set back, shows beforehand what is returned, and sends
 * the reset once the player agrees.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RefundWin } from '../../ui/reward/RefundWin';
import { GuildSkillCtrl } from './GuildSkillCtrl';
import { GuildSkillModel } from './GuildSkillModel';
import { backOf } from './wheel';

/** Asks before a wheel is set back, and shows what comes back. */
export class GuildSkillResetView extends RefundWin {
  override open(career = 1): void {
    super.open();
    const back = (spent?: number) => backOf(Conf.ClubSkillCnf, spent);
    // While nothing is known of the career, both sums are undefined and go to backOf like that,
    // which is why spent is optional.
    const { AlrCash, AlrClubCash } = GuildSkillModel.ins().getCareerSkillInfo(career) ?? {};
    this.offer({
      question: StringUtils.format(Lang.GUILD_SKILL_RESET, Lang[`HERO_CAREER${career}` as 'HERO_CAREER1']),
      // What has been spent passes through backOf with the same rules for both currencies.
      preview: (show) => show([
        PropItemInfo.createVirtualdItem('theforce', back(AlrClubCash)), PropItemInfo.createVirtualdItem('cash', back(AlrCash)),
      ]),
      send: (done) => GuildSkillCtrl.ins().requestResetSkill(career, done),
    });
  }
}
