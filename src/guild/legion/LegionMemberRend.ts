import { Lang } from '../../framework/config/Lang';
import { GuildMemberArmyRend } from '../core/GuildMemberArmyRend';
import { GuildMemberSkin } from '../core/GuildMemberRend';
import { postOf } from './posts';

const { lblContributeNum, labSeen } = GuildMemberSkin;

/** A member of the legion: his post, and how active he is. The guild decides who is one. */
export class LegionMemberRend extends GuildMemberArmyRend {
  static override skin: object = {
    ...GuildMemberSkin, lblContributeNum: { ...lblContributeNum, right: 26 }, labSeen: { ...labSeen, right: 26 },
  };

  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.labOffice.text = Lang.ARMY_JOB_LIST[postOf(this.data.Office)]!;
  }

  protected override showRights(): void {
    this.ui.btnManage.visible = false;
  }
}
