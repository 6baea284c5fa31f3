import type { new_puzzle } from '../../../../build/types/messages';
import { post } from '../../../framework/event/marks';
import { ThemeFoodData } from './ThemeFoodData';

export type PuzzleCell = new_puzzle.PuzzleCell;
export type PuzzleLine = new_puzzle.PuzzleLine;
export type PuzzleRound = new_puzzle.PuzzleRound;

/** What an event knows of the puzzle. */
export class ThemePuzzleData extends ThemeFoodData {
  _act_lefttime = 0;
  /** The coins that open cells. */
  _pieces_num = 0;
  _ginfo: readonly PuzzleCell[] = [];
  _linfo: readonly PuzzleLine[] = [];
  /** By round: what the player has chosen, and whether he can have it. */
  _bigRewards: PuzzleRound[] = [];
  /** The round that is played, from 1 on. */
  _curRewardTabNo = 0;
  _picture = '';
  _final_state = 0;
  _final_reward_no = 0;
  /** What can be chosen for a round. */
  _choices: readonly number[] = [];

  constructor() {
    super();
    this.takes(this.springPuzzleUi, { 205: 2624 });
  }

  @post
  springPuzzleUi(body: new_puzzle.S2c_puzzlepieces_ui): void {
    const { ginfo = [], linfo = [], bigRewards = [], choices = [] } = body;
    this._act_lefttime = body.act_lefttime;
    this._pieces_num = body.pieces_num;
    this._ginfo = ginfo;
    this._linfo = linfo;
    this._bigRewards = bigRewards;
    this._curRewardTabNo = body.curRewardTabNo;
    this._picture = body.picture;
    this._final_state = body.final_state;
    this._final_reward_no = body.final_reward_no;
    this._choices = choices;
  }

  @post
  springGetLineReward(): void {}

  @post
  springGetFinalReward(): void {}

  @post
  springSelectReward({ round_no, reward_no }: new_puzzle.S2c_SelectReward): void {
    const round = this._bigRewards.find(({ RewardTabNo }) => RewardTabNo === round_no);
    if (round) round.rewardNo = reward_no;
  }
}
