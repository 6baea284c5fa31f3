/*
 * Announces a place among the last eight; unlike the notice for the last 32, its rewards come
 * straight from the server's message.
 */
import type { champion } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { ChampionNoticeView, type News } from './ChampionNoticeView';

/** The player is among the last eight. */
export class Championwin8PushView extends ChampionNoticeView {
  protected newsOf(_: number, { rinfo: rewards }: champion.S2c_notice): News {
    return { title: Lang.CHAMPION_UP_TITLE, text: Lang.CHAMPION_LAST_8_PUSH, rewards };
  }
}
