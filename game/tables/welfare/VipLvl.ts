import type { Id, Int } from '../kinds';

/** The VIP levels, from 0 on without a gap. */
export interface VipLvl {
  /** So much must have been recharged, in yuan. */
  Exp: Int;
  /** What the level brings: styled lines, joined by ";". */
  detailed: string;
  /** A pack that can be bought once, and what it costs in diamonds. */
  gift: Id<'RewardData'>;
  price: Int;
  /** For who holds the super monthly card: once, and each day at the player's own level. */
  superMonthlyCardReward: Id<'RewardData'>;
  /** The number of its noble gifts in `VipGiftLib`, from 1 on. */
  VipGiftLib?: Int;
}
