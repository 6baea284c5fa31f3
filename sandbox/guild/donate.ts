/*
 * Lets a player pay for a donation to his guild, each kind once a day, and books the experience
 * for the guild and for him as a member. The day's kinds are kept in his `donated` state, which
 * `today` brings up to date before a request reads it. Every minute and after each donation `look`
 * sets the red tip anew.
 */
import { drawReward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay, ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { gainGuildExp, guildChanged, guildOf, memberOf, nameOf, needGuild, News, note, uidOf } from './guilds';

declare module '../slice' {
  interface State {
    /** The kinds that he has given today. */
    donated: { day: number; given: number[] };
  }
}

export const donated = slice('donated', () => ({ day: 0, given: [] }));

const RED = 10602;
/** The one that costs no diamonds. */
const CHEAP = 1;

const today = ({ state, world }: Player) => ofToday(state.donated, world, { given: [] });

/**
 * Reads the record without renewing it, so one from an earlier day counts as empty. Without a
 * guild the tip stays dark.
 */
function look(player: Player) {
  const isNew = player.state.donated.day !== gameDay(player.world);
  showRedTip(player, RED, !!guildOf(player) && (isNew || !player.state.donated.given.includes(CHEAP)));
}

export default handlers({
  enters: look,
  everyMinute: look,
  regroups: (player) => () => look(player),

  653: (player) => ({ given: today(player).given }),

  77(player, { dType }) {
    const { world } = player, guild = needGuild(player), own = today(player), uid = uidOf(player);
    const { Money, Price, Exp, RewardNo } = tables.ClubDonateData[dType] ?? refuse(213);
    if (own.given.includes(dType)) refuse(4954);
    // An unknown kind or a second gift of the same kind has been refused by now, so neither costs
    // anything.
    spend(player, [{ tagtype: Money, count: Price }]);
    own.given = [...own.given, dType];
    memberOf(guild, uid)!.given += Exp;
    note(world, guild, News.DONATED, nameOf(world, uid), { value: Exp });
    gainGuildExp(world, guild, Exp);
    guildChanged(world, guild);
    look(player);
    showRewards(player, drawReward(RewardNo), 0);
    return { given: own.given };
  },
});
