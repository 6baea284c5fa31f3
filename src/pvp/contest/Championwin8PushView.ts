import { Lang } from '../../framework/config/Lang';
import { ChampionNoticeView, type News, prizeOf } from './ChampionNoticeView';

const LAST = 8;

/** The player is among the last eight. */
export class Championwin8PushView extends ChampionNoticeView {
  protected newsOf(type: number): News {
    return { title: Lang.CHAMPION_UP_TITLE, text: Lang.CHAMPION_LAST_8_PUSH, rewards: prizeOf(type, LAST) };
  }
}
