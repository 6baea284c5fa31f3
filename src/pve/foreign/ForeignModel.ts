import type { foreignland } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** How far the player is in the foreign land, and which battle he has chosen. */
export class ForeignModel extends BaseModel {
  /** The last pass that he has won; 0 while there is none. */
  chap = 0;
  pass = 0;
  /** The chapter that he has come to; nothing until the server has told it. */
  curChap: number | undefined;
  /** The quick battles that are left today. */
  sweep = 0;
  /** The chapters whose chest is empty. */
  taken: readonly number[] = [];

  // The battle

  selChap = 0;
  selPass = 0;
  /** Do three teams fight for it? */
  isNewScene = false;
  /** Was the pass that he has won last the end of its chapter? */
  lastPass = false;
  /** The battles that were shown last. */
  fids: readonly string[] = [];
  /** What the window of the foreign land does as soon as it is in front again. */
  nextFight: (() => void) | null = null;

  override init(): void {
    Object.assign(this, { chap: 0, pass: 0, curChap: undefined, sweep: 0, taken: [] });
    Object.assign(this, { selChap: 0, selPass: 0, isNewScene: false, lastPass: false, fids: [], nextFight: null });
  }

  /** The last pass that he has won in that chapter. */
  get curPass(): number {
    return this.pass;
  }

  @post
  postChapSuc({ chap = 0, pass = 0, sweep = 0, taken = [] }: Partial<foreignland.S2c_Progress>): void {
    Object.assign(this, { chap, pass, curChap: Math.max(1, chap), sweep, taken });
  }

  /** Quick battles or chests have changed. */
  @post
  postRewards(change: { readonly sweep?: number; readonly taken?: readonly number[] }): void {
    Object.assign(this, change);
  }

  /** From the next chapter on three teams fight. */
  @post
  postNewScene(): void {}
}
