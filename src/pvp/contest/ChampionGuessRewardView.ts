/*
 * Words the news of a settled stake for the notice window: the title says hit or miss, the text
 * names the match and the coins.
 */
import type { champion } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { ChampionModel } from './ChampionModel';
import { ChampionNoticeView, type News } from './ChampionNoticeView';

type Reward = champion.S2c_guess_reward;

/** What a stake has brought. */
export class ChampionGuessRewardView extends ChampionNoticeView<Reward> {
  protected override readonly tab = 2;

  /** The server's words alone say which contest it was. */
  override open(body: Reward | number, more?: Reward): void {
    // Accepts the reward alone or behind a number. That number is ignored, since the contest is
    // read from the reward.
    const reward = more ?? (body as Reward);
    super.open(reward.c_type, reward);
  }

  protected newsOf(type: number, { name1, name2, winlost_coin: coins, open_state, open_round }: Reward): News {
    const match = `${ChampionModel.ins().getOpenState(type, open_state, open_round)}　${name1} VS ${name2}`;
    // A result of 0 counts as a loss. The sentence itself says gain or loss, so -50 is shown as
    // 50.
    const result = StringUtils.format(coins > 0 ? Lang.CHAMPION_GUESS_GAIN : Lang.CHAMPION_GUESS_LOSS, Math.abs(coins));
    return { title: coins > 0 ? Lang.CHAMPION_GUESS_HIT : Lang.CHAMPION_GUESS_MISS, text: `${match}\n${result}` };
  }
}
