/*
 * Draws one guild in the list of those to join, with a button that applies. dataChanged fills the
 * whole row from its record, and the button reads this.data at the moment of the touch, so a row
 * that has been given another guild applies to that one.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';
import type { Listed } from './GuildModel';
import { hasGuild, showJoin } from './joining';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: rowBack,
  photo: { is: 'GuildPhotoItem', left: 18, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 130, top: 18 },
  labLeader: { is: 'Label', ...onPaper.note, left: 130, top: 52 },
  labMembers: { is: 'Label', ...onPaper.note, left: 130, top: 84 },
  labCondition: { is: 'Label', ...onPaper.note, right: 20, width: 150, alignX: 'middle', top: 16 },
  btnJoin: { is: 'GreenButton', ...small, right: 20, bottom: 14 },
} satisfies Parts;

/** A guild that the player could join. Its emblem tells more. */
export class GuildListItem extends BaseItemRender<Listed, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnJoin, () => GuildCtrl.ins().sendApplyJoin(this.data.Id));
  }

  protected override dataChanged(): void {
    const { photo, labName, labLeader, labMembers, labCondition, btnJoin } = this.ui;
    const { Id, Name, Grade, Photo, HeadBtm, LeaderName, MemberNum, MaxMemberNum, joinGrade } = this.data;
    photo.setGuildHead({ headId: Photo, headBtmId: HeadBtm });
    // The emblem gets the number beside the picture, because a touch on it leads to the page of
    // this guild.
    photo.setGuildId(Id);
    labName.text = `${Name}  ${CommonUtils.getLevelStr(Grade)}`;
    labLeader.text = StringUtils.format(Lang.GUILD_LEADER, LeaderName);
    labMembers.text = StringUtils.format(Lang.GUILD_MEMBERS, MemberNum, MaxMemberNum);
    // A joinGrade of 0 or 1 shuts nobody out and shows the general words; from 2 on the number is
    // put into the text.
    labCondition.text = joinGrade > 1 ? StringUtils.format(Lang.GUILD_FROM_GRADE, joinGrade) : Lang.GUILD_ANY_GRADE;
    // Once an application is filed, GuildModel.applied puts a copy of the record with isApply 1
    // into the list, and showJoin gets it here.
    showJoin(btnJoin, this.data);
    // Set after showJoin, so this line has the last word on visibility: who has a guild sees
    // neither the button nor the condition.
    btnJoin.visible = labCondition.visible = !hasGuild();
    ItemRendererEffect.pullDownAuto(this);
  }
}
