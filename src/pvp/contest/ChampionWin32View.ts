/*
 * Announces a place among the last 32, with the prize looked up in the contest's place table for
 * rank 32 and not taken from the message.
 */
import { Lang } from '../../framework/config/Lang';
import { ChampionNoticeView, type News, prizeOf } from './ChampionNoticeView';

const LAST = 32;

/** The player has come into the bracket. */
export class ChampionWin32View extends ChampionNoticeView {
  protected newsOf(type: number): News {
    return { title: Lang.CHAMPION_UP_TITLE, text: Lang.CHAMPION_LAST_32_PUSH, rewards: prizeOf(type, LAST) };
  }
}
