/*
 * Sets two guilds side by side with photo, name and server, and the score or VS between them. show
 * may be called again at will: it hands each guild to showSide and then sets score and badges
 * anew, so each call replaces what the last one showed. A missing guild is drawn as a vacant
 * place.
 */
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onInk } from '../../ui/kit/look';
import { ownGuild } from '../core/joining';
import type { GuildPhotoItem } from '../core/GuildPhotoItem';
import type { Club } from './riseShown';

const NAME = 24;
const ROOM = 154;
const name = { is: 'Label', ...onInk.strong, size: NAME, top: 34 } as const;
const server = { is: 'Label', ...onInk.note, size: 20, top: 72 } as const;
const flag = { is: 'Badge', top: 100, width: 64, height: 30, visible: false } as const;

const skin = {
  self: { is: 'Self', width: 628, height: 140 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  photo: { is: 'GuildPhotoItem', left: 18, midY: 0 },
  photo2: { is: 'GuildPhotoItem', right: 18, midY: 0 },
  labName: { ...name, left: 124 },
  labName2: { ...name, right: 124 },
  labServer: { ...server, left: 124 },
  labServer2: { ...server, right: 124 },
  flag: { ...flag, left: 124 },
  flag2: { ...flag, right: 124 },
  labScore: { is: 'Label', ...onInk.title, size: 32, letterGap: 0, midX: 0, midY: 0 },
} satisfies Parts;

/** Two guilds that meet, and how it stands between them. */
export class RiseVersus extends Widget<typeof skin> {
  static override skin: object = skin;

  /**
   * Side 0 is one and side 1 is other, in wins as well as in winner. Without wins the middle reads
   * VS; without a winner no badge shows.
   */
  show(one: Club | undefined, other: Club | undefined, wins?: readonly [number, number], winner?: 0 | 1): void {
    const { photo, photo2, labName, labName2, labServer, labServer2, flag: won, flag2: won2, labScore } = this.ui;
    this.showSide(photo, labName, labServer, one);
    this.showSide(photo2, labName2, labServer2, other);
    labScore.text = wins ? StringUtils.format(Lang.RISE_DUEL, ...wins) : 'VS';
    [won, won2].forEach((badge, side) => {
      // The test is against undefined because 0 is a real winner, the left side.
      badge.visible = winner !== undefined;
      // With winner 1, side 0 gets the blue badge of a loss and side 1 the gold one.
      Object.assign(badge, winner === side ? { text: Lang.CONTEST_WON, colour: 'gold' } : { text: Lang.CONTEST_LOST, colour: 'blue' });
    });
  }

  private showSide(photo: GuildPhotoItem, labName: typeof this.ui.labName, labServer: typeof this.ui.labServer, club: Club | undefined) {
    photo.visible = !!club;
    labName.text = club?.club_name ?? Lang.RANK_VACANT;
    labServer.text = club?.server_name ?? '';
    // The colour is set in both cases, or a label that once named the own guild would keep its
    // colour for the next one.
    labName.colour = club && club.club_id === ownGuild() ? onInk.good.colour : onInk.strong.colour;
    fitWords(labName, NAME, ROOM, 34);
    // For a vacant place the photo has been hidden above, and there is no club to read its values
    // from.
    if (!club) return;
    photo.setGuildHead({ headId: club.club_photo, headBtmId: club.club_last });
    photo.setGuildId(club.club_id, club.server_id);
  }
}
