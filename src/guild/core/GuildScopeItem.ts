/*
 * Draws one row of the league's guild list. Whenever the row gets data, dataChanged rewrites the
 * texts, the emblem and the background from it. The emblem also learns which guild it stands for,
 * so that a tap on it asks for that guild's details.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { full, onPaper } from '../../ui/kit/look';
import type { Listed } from './GuildModel';

/** Asks for a guild of another server. */
const CROSS = 1;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: { is: 'Picture', ...full },
  labRank: { is: 'Label', ...onPaper.title, left: 10, width: 70, alignX: 'middle', midY: 0 },
  photo: { is: 'GuildPhotoItem', left: 84, midY: 0, scale: 0.92 },
  labName: { is: 'Label', ...onPaper.strong, left: 188, top: 22 },
  labLeader: { is: 'Label', ...onPaper.note, left: 188, top: 60 },
  labScore: { is: 'Label', ...onPaper.strong, right: 24, top: 22 },
  labMembers: { is: 'Label', ...onPaper.note, right: 24, top: 60 },
} satisfies Parts;

/** A guild of the group, by its place in the league. */
export class GuildScopeItem extends BaseItemRender<Listed, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBack, labRank, photo, labName, labLeader, labScore, labMembers } = this.ui;
    const { Id, Name, Photo, HeadBtm, LeaderName, MemberNum, MaxMemberNum, DanScore, server_id, ServerName } = this.data;
    // The place is the row's position, counted from 0, plus one. DanScore is not compared here, so
    // the list must already be in the right order.
    labRank.text = `${this.index + 1}`;
    photo.setGuildHead({ headId: Photo, headBtmId: HeadBtm });
    // These three are kept together and become the arguments of sendGuildDetail on a tap.
    photo.setGuildId(Id, server_id, CROSS);
    labName.text = RoleHelper.serAndName(ServerName, Name);
    labLeader.text = StringUtils.format(Lang.GUILD_LEADER, LeaderName);
    labScore.text = StringUtils.format(Lang.GUILD_DAN_SCORE, DanScore);
    labMembers.text = StringUtils.format(Lang.GUILD_MEMBERS, MemberNum, MaxMemberNum);
    // Both cases set a picture, so a row that passes from the player's own guild to another loses
    // the highlight.
    imgBack.source = RoleModel.checkSelfGuild(Id) ? 'kit/row-own' : 'kit/row';
  }
}
