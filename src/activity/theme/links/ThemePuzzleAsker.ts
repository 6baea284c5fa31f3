/*
 * Sends the puzzle's requests, each addressed by `getFruitInfo` to the tab of type 205. Answers
 * about a line, the final reward and a choice reach the model, while those for a cell and a round
 * are dropped here.
 */
import { ThemeFoodAsker } from './ThemeFoodAsker';

const PUZZLE = 205;

/** Asks for the puzzle. */
export class ThemePuzzleAsker extends ThemeFoodAsker {
  protected override listens(): void {
    super.listens();
    this.hearTabs(2625);
  }

  /** The first tab of that type, as questions name it. */
  protected getFruitInfo(actType: number): { themeact_no: number; tab_no: number } {
    // Without a tab of that type `tab_no` is 0, and the request still goes out.
    return { themeact_no: this.model.getThemetId(), tab_no: this.model.getThemetTabNo(actType) ?? 0 };
  }

  springPuzzleGridOpenReq(grid: number): void {
    this.send(2622, { ...this.getFruitInfo(PUZZLE), grid }, () => {});
  }

  springGetLineRewardReq(line_no: number): void {
    this.send(2619, { ...this.getFruitInfo(PUZZLE), line_no }, () => void this.model.springGetLineReward());
  }

  springGetRoundRewardReq(round_no: number): void {
    this.send(2620, { ...this.getFruitInfo(PUZZLE), round_no }, () => {});
  }

  springGetFinalRewardReq(): void {
    this.send(2623, this.getFruitInfo(PUZZLE), () => void this.model.springGetFinalReward());
  }

  springSelectRewardReq(round_no: number, reward_no: number): void {
    // The only answer here whose body is used: the model writes the choice into its round.
    this.send(2621, { ...this.getFruitInfo(PUZZLE), round_no, reward_no }, (chosen) => void this.model.springSelectReward(chosen));
  }
}
