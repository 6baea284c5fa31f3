/*
 * Holds the coins and goods last reported by the server. Both posts store the body in the same way
 * but stay separate, so a view can watch for either.
 */
import type { limitfeast } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

type Shop = Partial<limitfeast.S2c_coinshop>;

/** The coins of the feast of several servers, and what they buy. */
export class NationalDayActKFModel extends BaseModel {
  point = 0;
  shop: readonly limitfeast.CoinGood[] = [];
  nfeast_coin = 0;
  stepIndex = 0;

  @post
  postInfo(body: Shop): void {
    this.keep(body);
  }

  @post
  postBuy(body: Shop): void {
    this.keep(body);
  }

  /**
   * Replaces all three values: a field missing from the body becomes 0 or an empty list and does
   * not keep its old value.
   */
  private keep({ point = 0, shop = [], nfeast_coin = 0 }: Shop) {
    Object.assign(this, { point, shop, nfeast_coin });
  }
}
