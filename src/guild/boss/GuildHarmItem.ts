/*
 * Draws a ranking row for a guild instead of a person, by replacing the head with an emblem and
 * the line of power with grade and number of members. What belongs to the guild comes from
 * roleInfo.extar, the rest from the parent rows.
 */
import type { club_hunt } from '../../../build/types/messages';
import type { Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import type { RankItem } from '../../ui/rank/RankItem';
import { RankRowSkin } from '../../ui/rank/rankSkins';
import { MemberHurtItem } from './MemberHurtItem';

/**
 * The head is taken out here, so that photo stands in its place and not beside it.
 */
const { comHead: _, ...row } = RankRowSkin;

const skin = {
  ...row,
  photo: { is: 'GuildPhotoItem', x: 106, midY: 0, scale: 0.9 },
} satisfies Parts<'own' | 'top' | 'other'>;

/** A guild in the ranking of its damage. */
export class GuildHarmItem extends MemberHurtItem {
  static override skin: object = skin;

  protected override setUI(item: RankItem): void {
    super.setUI(item);
    const { photo } = this.ui as Ui<typeof skin>, guild: Partial<club_hunt.Guild> = item.roleInfo?.extar ?? {};
    photo.cancelEve();
    // Before the answer the own row is the player's, whose head is no emblem.
    if (guild.id) {
      photo.setGuildHead({ headId: guild.photo, headBtmId: guild.frame });
      photo.setGuildId(guild.id);
    }
    // Without guild data both numbers are shown as 0.
    this.setFight(StringUtils.format(Lang.GUILD_TRIAL_SIZE, guild.grade ?? 0, guild.members ?? 0));
  }
}
