/*
 * Draws one guild of the league's ranking, with its place, emblem, name, division and score. The
 * division is worked out from the score, and the player's own guild is highlighted.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, onPaper, rowBack } from '../../ui/kit/look';
import { GuildScopeHelper } from '../core/GuildScopeHelper';
import { ownGuild } from '../core/joining';
import { danName } from './league';

/**
 * The last rank that is shown as a picture instead of a number.
 */
const TOP = 3;

/**
 * The picture and the number share one spot: 16 + 76 / 2 and 10 + 88 / 2 both centre on 54.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: rowBack,
  imgRank: { is: 'Picture', x: 16, midY: 0, width: 76, height: 76 },
  grpRank: { is: 'Group', x: 10, midY: 0, width: 88, height: 40, parts: { labRank: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0 } } },
  photo: { is: 'GuildPhotoItem', left: 108, midY: 0, scale: 0.88 },
  labName: { is: 'Label', ...onPaper.strong, left: 208, top: 24, maxWidth: 260 },
  labDan: { is: 'Label', ...onPaper.note, left: 208, top: 60 },
  labScore: { is: 'Label', ...onPaper.heading, colour: colours.paper.gold, right: 28, midY: 0 },
} satisfies Parts;

/** A guild in the ranking of the league. */
export class RelicGuildRow extends BaseItemRender<cclubleague.Guild, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgRank, labRank, photo, labName, labDan, labScore } = this.ui;
    const { rank = 0, club_id, club_name, club_photo, club_last, server_id, server_name, score } = this.data;
    // Rank 3 still gets a picture and an empty label; rank 4 gets no picture and the text "4".
    // Both are set each time, so nothing stays from the guild the row showed before.
    imgRank.source = rank <= TOP ? PathUtil.top3Rank(rank) : null;
    labRank.text = rank <= TOP ? '' : `${rank}`;
    photo.setGuildHead({ headId: club_photo, headBtmId: club_last });
    photo.setGuildId(club_id, server_id);
    labName.text = GuildScopeHelper.getServerName(server_name) + club_name;
    labDan.text = danName(score);
    labScore.text = `${score}`;
    this.state = club_id === ownGuild() ? 'selected' : '';
    ItemRendererEffect.pullDownAuto(this);
  }
}
