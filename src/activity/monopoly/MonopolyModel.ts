import type { themeactivity } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { RewardHelp } from '../../records/RewardHelp';
import type { BannerRow } from './MonopolyBannerView';
import type { TargetRow } from './MonopolyTargetItemView';

export type Board = themeactivity.S2c_monopoly_mainui;
export type Throw = themeactivity.S2c_monopoly_throw;

/** The rounds of islands; each family of events can have one. */
export class MonopolyModel extends BaseModel {
  /** By type of activity. */
  private readonly boards: Record<number, Board> = {};
  /** What the last throws have brought, until the player has seen it. */
  thrown: Throw | undefined;
  /** The activity that the player looks at. */
  type = 0;

  /** The data of a board, from whatever event it comes. */
  set mainUISuc(board: Board) {
    this.boards[board.act_type] = board;
    this.dispatch('MONOPOLY_BOARD');
  }

  get board(): Board | undefined {
    return this.boards[this.type];
  }

  @post
  postThrow(thrown: Throw): void {
    this.thrown = thrown;
    this.mainUISuc = thrown.board;
  }

  /** The prize that comes next, and how far it is. */
  get banner(): BannerRow | undefined {
    const { coins: ReachNum = 0, targets = [] } = this.board ?? {}, next = targets.find(({ need }) => need > ReachNum) ?? targets.at(-1);
    if (!next) return undefined;
    const { need: NextNeed, rinfo } = next;
    return { ReachNum, NextNeed, Reward: RewardHelp.allRewardInfo(rinfo), NextReward: NextNeed > ReachNum };
  }

  get targetRows(): TargetRow[] {
    const { coins: Have = 0, targets = [] } = this.board ?? {};
    return targets.map(({ need: Need, is_taken: State, rinfo }, i) => (
      { Need, Have, State, Reward: RewardHelp.allRewardInfo(rinfo), isSpecial: i === targets.length - 1 }));
  }
}
