/*
 * Gathers what the window needs for one match and hands it on in a single call when it opens. The
 * rounds come from the battle list in the model and give the club ids, while names, emblems and
 * servers come from the places of the bracket. Both must therefore be in the model before the
 * window opens, since nothing is requested here.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import type { Club } from './riseShown';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1020, title: '比赛详情', parts: {
      grpRounds: { is: 'Group', ...across, top: 84, bottom: 36, parts: { match: { is: 'RiseRounds' } } },
    },
  },
} satisfies Parts;

/** The battles of a match that was tapped in the bracket. */
export class GuildRelicBattleView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    const { battleTeamList: rounds, riseInfoAry } = GuildRelicModel.ins();
    const clubs = (['left_info', 'right_info'] as const).map((side): Club | undefined => {
      // A round may lack a side, so the first round that has it gives the id. Without an id or a
      // matching place the club stays undefined.
      const id = rounds.find((round) => round[side])?.[side]?.club_id, place = id && riseInfoAry.find(({ GuildId }) => GuildId === id);
      if (!place) return undefined;
      const { GuildName = '', GuildHead = 0, GuildHeadBtm = 0, ServerId = 0, ServerName = '' } = place;
      const emblem = { club_photo: GuildHead, club_last: GuildHeadBtm };
      return { club_id: id, club_name: GuildName, ...emblem, server_id: ServerId, server_name: ServerName };
    });
    // Once it is over its winner stands in a later column.
    const [one, other] = clubs.map((club) => riseInfoAry.findLast(({ GuildId }) => GuildId && GuildId === club?.club_id)?.RiseState);
    // Two different states mean that one club has moved on. If neither club was found, both are
    // undefined and the match counts as not over.
    this.ui.match.show(clubs, rounds, one !== other);
  }
}
