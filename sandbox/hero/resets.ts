/*
 * Resets heroes a limited number of times a day and sells a few more resets for it. Buying and
 * resetting both ask resetInfo first, which works out what is left from today's counts, and write
 * to the slice only afterwards. Refusals come before the payment, and the payment before the
 * counting.
 */
import { takeOff } from '../bag/bag';
import { giveRewards } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { looseHero, resetLevels } from './back';
import { lifting } from './heroes';

declare module '../slice' {
  interface State {
    /** How often heroes were reset on that day, and how many more resets were bought. */
    resets: { day: number; used: number; bought: number; boughtAt: number };
  }
}
export const resets = slice('resets', () => ({ day: 0, used: 0, bought: 0, boughtAt: 0 }));

const A_DAY = 3;
const SOLD = 3;
const PAUSE = 120;
const PRICE = 50;

const today = ({ state: { resets }, world }: Player) => ofToday(resets, world, { used: 0, bought: 0 });

function resetInfo(player: Player) {
  const { used, bought, boughtAt } = today(player);
  // Bought at 1000, it shows 70 at 1050, and 0 from 1120 on.
  const cooltime = Math.max(0, boughtAt + PAUSE - player.world.now);
  // With one bought and two used, 3 + 1 - 2 = 2 are left.
  return { left_cnt: A_DAY + bought - used, left_buycnt: SOLD - bought, cooltime, need_yb: PRICE };
}

export default handlers({
  740: resetInfo,

  741: (player) => {
    const { left_buycnt, cooltime } = resetInfo(player);
    if (!left_buycnt) refuse(3621);
    if (cooltime) refuse(3622);
    pay(player, 'RealYuanBao', PRICE);
    Object.assign(player.state.resets, { bought: player.state.resets.bought + 1, boughtAt: player.world.now });
    return resetInfo(player);
  },

  117: (player, { hero_id }) => {
    const hero = looseHero(player, hero_id);
    if (hero.Grade <= 1) refuse(232);
    if (resetInfo(player).left_cnt <= 0) refuse(3620);
    // Up to HeroConsumeGrade the reset is free. This has to look at his level before resetLevels
    // gets him.
    if (hero.Grade > tables.HeroCfgData.HeroConsumeGrade) pay(player, 'RealYuanBao', tables.HeroReset[hero.Rare]!.ConsumeRealYuanBao);
    player.state.resets.used++;
    lifting(player, () => takeOff(player, hero_id));
    // The client knows what it brings, and shows it.
    giveRewards(player, resetLevels(player, hero));
    return { hero_id };
  },
});
