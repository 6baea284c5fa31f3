/*
 * Raises a player's `Vip` after a payment to the last row of `VipLvl` whose `Exp` his paid total
 * reaches.
 */
import { tables } from '../data';
import { tellFunctions } from '../main/functions';
import { handlers } from '../rules';
import { numberOf, setNumber } from './role';

export default handlers({
  /** Who has paid enough gets on; nobody falls back. */
  paid(player) {
    const paid = numberOf(player, 'TotalRechargeAmount');
    const level = Object.values(tables.VipLvl).findLastIndex(({ Exp }) => paid >= Exp);
    // No row reached gives -1, which ends here too.
    if (level <= numberOf(player, 'Vip')) return;
    setNumber(player, 'Vip', level);
    tellFunctions(player);
  },
});
