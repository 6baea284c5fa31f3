import { DAY, HOUR } from '../../src/framework/util/seconds';
import { followsClock } from '../activity/calendar';
import { drawReward, giveRewards, type Reward } from '../bag/rewards';
import type { Foe } from '../battle/foes';
import { fights } from '../battle/modes';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import { serverName } from '../people/guilds';
import { isMadeUp } from '../people/people';
import { ranked } from '../people/ranks';
import type { Player } from '../Player';
import { bossOf } from '../pve/boss/boss';
import { gameWeek, nextWeek, ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { did } from '../welfare/tasks';
import type { World } from '../World';
import { allGuilds, type Guild, guildOf, needGuild, ofGuild, playersOf, uidOf } from './guilds';
import { blowOf, huntersOf, rewardOfPlace } from './hunters';

/** What the players of a guild have done to the bosses of a week: by member, and by boss. */
interface Trial {
  week: number;
  hurts: Record<number, Record<number, number>>;
  isPaid: boolean;
}

declare module './guilds' {
  interface Parts {
    trial: Trial;
  }
}
declare module '../slice' {
  interface State {
    /** The battles of the day, and the weeks in which the player has fought. */
    guildTrial: { day: number; used: number; weeks: number };
  }
}

export const guildTrial = slice('guildTrial', () => ({ day: 0, used: 0, weeks: 0 }));
const trialOf = ofGuild('trial', () => ({ week: 0, hurts: {}, isPaid: true }));

const ATTEMPTS = 2;
const FUNC = 1124;
const RED = 10604;
/** From Sunday's midnight on the week is settled. */
const PAUSE = 5 * HOUR;
/** The boss cannot fall, and all that it takes counts. */
const UNDYING = 9160001;

const bosses = () => Object.entries(tables.ClubHuntBossCnf).map(([id, row]) => ({ id: Number(id), ...row }));
/** When that week ends, and when its bosses come; the running one where nothing is said. */
const endsAt = (world: World, week = gameWeek(world)) => nextWeek(world) + (week - gameWeek(world)) * 7 * DAY - PAUSE;
const opensAt = (world: World, weekday: number, week?: number) => endsAt(world, week) + PAUSE + (weekday - 8) * DAY;

/** Those whom nobody plays fight once a day each. */
function strikes(world: World, uid: number, weekday: number, week: number): number {
  const hour = uid % 24, passed = Math.min(world.now, endsAt(world, week)) - opensAt(world, weekday, week) - hour * HOUR;
  return passed < 0 ? 0 : 1 + Math.floor(passed / DAY);
}

/** What a member has done in the week of the guild's trial, to one of the bosses or to all. */
function hurtOf(world: World, guild: Guild, uid: number, boss?: number): number {
  const chosen = bosses().filter(({ id }) => !boss || id === boss), { hurts: { [uid]: own }, week } = trialOf(guild);
  if (!isMadeUp(uid)) return chosen.reduce((sum, { id }) => sum + (own?.[id] ?? 0), 0);
  return chosen.reduce((sum, { id, Weekday }) => sum + strikes(world, uid, Weekday, week) * Math.round(blowOf(world, uid, id) / 3), 0);
}

const ranks = (world: World, guild: Guild) => huntersOf(world, guild, (uid) => hurtOf(world, guild, uid));

/** The week is over: places bring something, and the first weeks a plate. */
function pay(world: World, guild: Guild) {
  const rows = ranks(world, guild);
  for (const player of playersOf(world, guild)) {
    const rank = rows.find(({ uid }) => uid === uidOf(player))?.rank;
    if (!rank) continue;
    const first = tables.ClubHuntWeekCnf[++player.state.guildTrial.weeks];
    const text = `本周帮派试炼中，您的伤害排在第|C=0x1e7e03&T=${rank}|名，这是您的奖励，请查收。`;
    const prize = rewardOfPlace(Object.values(tables.ClubHuntRankCnf), rank);
    sendLetter(player, '帮派试炼奖励', text, [...prize, ...(first ? drawReward(first.RewardNo) : [])]);
  }
}

/** The trial of this week; the one before is paid. */
function follow(world: World, guild: Guild): Trial {
  const own = trialOf(guild), week = gameWeek(world), isOver = own.week !== week || world.now >= endsAt(world);
  if (isOver && !own.isPaid) {
    pay(world, guild);
    own.isPaid = true;
  }
  if (own.week !== week) Object.assign(own, { week, hurts: {}, isPaid: false });
  return own;
}

const today = ({ state: { guildTrial }, world }: Player) => ofToday(guildTrial, world, { used: 0 });
const leftOf = (player: Player) => ATTEMPTS - today(player).used;

/** The player's guild, if its trial runs. */
function needTrial(player: Player): Guild {
  const guild = needGuild(player);
  if (player.world.now >= endsAt(player.world)) refuse(374);
  follow(player.world, guild);
  return guild;
}

function look(player: Player) {
  const { world } = player, guild = guildOf(player);
  if (guild) follow(world, guild);
  showRedTip(player, RED, !!guild && world.now < endsAt(world) && leftOf(player) > 0 && openFunctions(player).includes(FUNC));
}

/** What counts is the damage, whoever wins. */
function trialFoe(player: Player, { bossId = 1 }: Partial<{ bossId: number }> = {}): Foe {
  const { Monster, Grade, Weekday, RewardNo } = tables.ClubHuntBossCnf[bossId] ?? refuse(9005);
  const check = () => {
    const guild = needTrial(player);
    if (opensAt(player.world, Weekday) > player.world.now) refuse(337);
    if (leftOf(player) <= 0) refuse(5012);
    return guild;
  };
  check();
  let rinfo: Reward[] = [];
  return {
    lineup: { fighters: [bossOf(Monster, Grade)] }, name: tables.MonsterData[Monster]!.Name, prize: [], buffs: [UNDYING],
    counts: () => !!check(),
    ended(_isWon, _fid, battle) {
      const own = (trialOf(check()).hurts[uidOf(player)] ??= {});
      own[bossId] = (own[bossId] ?? 0) + Math.floor(battle?._bossAllHurt ?? 0);
      today(player).used++;
      did(player, 'guildTrial');
      giveRewards(player, (rinfo = drawReward(RewardNo)));
      look(player);
    },
    outcome: () => ({ rinfo }),
  };
}

followsClock('trial', { start: (world) => nextWeek(world), end: (world) => endsAt(world) - 10 });

export const battles = fights({ 6: { asked: 272, foe: trialFoe } });

export default handlers({
  enters: look,
  everyMinute: look,
  regroups: (player) => () => look(player),

  4125(player) {
    const { world } = player, guild = needTrial(player), uid = uidOf(player);
    look(player);
    return {
      bosses: bosses().map(({ id, Weekday }) => ({ id, opens: opensAt(world, Weekday), hurt: hurtOf(world, guild, uid, id) })),
      left: leftOf(player), ends: endsAt(world), rank: ranks(world, guild).find((row) => row.uid === uid)?.rank ?? 0,
    };
  },

  4126: (player) => ({ rinfo: ranks(player.world, needTrial(player)) }),

  4127(player) {
    const { world } = player, own = needTrial(player);
    const rows = allGuilds(world).filter(({ serverId }) => serverId === own.serverId).map((guild) => {
      const { id, name, photo, frame, grade, members, serverId } = guild;
      follow(world, guild);
      const hurt = members.reduce((sum, { uid }) => sum + hurtOf(world, guild, uid), 0);
      return { id, name, photo, frame, grade, members: members.length, hurt, server_name: serverName(serverId) };
    });
    return { rinfo: ranked(rows.filter(({ hurt }) => hurt > 0), ({ hurt }) => hurt) };
  },
});
