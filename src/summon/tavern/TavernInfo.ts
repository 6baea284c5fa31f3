import type { hero } from '../../../build/types/messages';

/** What the server tells of the player's draws. */
export class TavernInfo {
  Integral = 0;
  FriendHertNum = 0;
  /** By kind of draw; unknown before the first answer. */
  LotteryInfo: hero.LotteryInfo[] | undefined;
}
