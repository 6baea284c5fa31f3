/*
 * Renders a guild's row in the ranking: emblem, name, leader, strength and marks beside the shared
 * parts for the rank. The flow comes from OreRankItem, which finds out whether anybody holds the
 * place, shows or hides the parts listed in details, and calls showDetails only for a filled row.
 * This class replaces that list and that method, and adds a line for a player who has no guild.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { asText, TextFlow } from '../../../framework/util/TextFlowMaker';
import { RoleHelper } from '../../../role/RoleHelper';
import { onPaper } from '../../../ui/kit/look';
import { RankRowSkin } from '../../../ui/rank/rankSkins';
import { OreRankItem } from './OreRankItem';

/** The guilds of all servers meet there. */
const CROSS = 1;

const { self, imgBack, imgRank, grpRank } = RankRowSkin;

const skin = {
  self, imgBack, imgRank, grpRank,
  photo: { is: 'GuildPhotoItem', x: 106, midY: 0, scale: 0.96 },
  grpName: { is: 'Group', x: 212, midY: 0, column: { gap: 5 }, parts: {
    labName: { is: 'Label', ...onPaper.strong },
    labLeader: { is: 'Label', ...onPaper.note, size: 20 },
    labPower: { is: 'Label', ...onPaper.note, size: 20 },
  } },
  lblScore: { is: 'Label', ...onPaper.heading, right: 28, midY: 0 },
  labNone: { is: 'Label', ...onPaper.body, x: 120, midY: 0, visible: false },
} satisfies Parts<'own' | 'top' | 'other'>;

/** A guild's place in the contest, and what the pillars of its members are worth together. */
export class OreGuildRankItem extends OreRankItem<ore_battle.RankClub, typeof skin> {
  static override skin: object = skin;
  /**
   * The base class looks these parts up by name, so each must be a key of the skin. labNone is
   * left out because it shows in just the opposite case.
   */
  protected override readonly details = ['photo', 'grpName', 'lblScore'];

  protected override dataChanged(): void {
    // Must run first: it sets the visibility of grpName, from which labNone takes its own. With {}
    // as data grpName is hidden and labNone appears.
    super.dataChanged();
    const { labNone, grpName } = this.ui;
    labNone.visible = !grpName.visible;
    labNone.text = Lang.NOT_JOIN_GUILD3;
  }

  protected override showDetails(): void {
    const { photo, labLeader, labPower, lblScore } = this.ui;
    const { club_id, club_name, server_id, server_name, role_name, score, club_marks, photo_first, photo_last } = this.data;
    this.setName(RoleHelper.serAndName(server_name, club_name));
    labLeader.runs = TextFlow(StringUtils.format(Lang.ORE_GUILD_LEADER_NAME, asText(role_name)));
    labPower.text = StringUtils.format(Lang.ORE_MEMBER_FIGHT, CommonUtils.transNum(score));
    lblScore.text = `${club_marks}`;
    photo.setGuildHead({ headId: photo_last, headBtmId: photo_first });
    photo.setGuildId(club_id, server_id, CROSS);
  }
}
