/*
 * Tells the player that guessing is open, naming the stage by the open_state of the message, with
 * 0 given as the round.
 */
import type { champion } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { ChampionModel } from './ChampionModel';
import { ChampionNoticeView, type News } from './ChampionNoticeView';

/** It is time to guess. */
export class ChampionwGuessTipView extends ChampionNoticeView {
  /**
   * Confirming leads to the page of guesses.
   */
  protected override readonly tab = 2;

  protected newsOf(type: number, { open_state }: champion.S2c_notice): News {
    return { title: Lang.GUESS, text: StringUtils.format(Lang.CHAMPION_GUESS_PUSH, ChampionModel.ins().getOpenState(type, open_state, 0)) };
  }
}
