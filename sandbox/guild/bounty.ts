import type { sent } from '../../build/types/messages';
import { dayStart, HOUR, MINUTE } from '../../src/framework/util/seconds';
import { followsClock } from '../activity/calendar';
import { drawReward, giveRewards, type Reward } from '../bag/rewards';
import type { Foe } from '../battle/foes';
import { type Fighter, powerOf } from '../battle/Lineup';
import { fights } from '../battle/modes';
import { tables } from '../data';
import { dayOf, serverDay } from '../login/calendar';
import { showRedTip } from '../main/redTips';
import { isMadeUp } from '../people/people';
import type { Player } from '../Player';
import { bossOf, lifeOf } from '../pve/boss/boss';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { did } from '../welfare/tasks';
import type { World } from '../World';
import { type Guild, guildOf, nameOf, needGuild, ofGuild, playersOf, tellGuild, uidOf } from './guilds';
import { blowOf, huntersOf, rewardOfPlace } from './hunters';

/** The boss that a guild hunts on a day. */
interface Hunt {
  day: number;
  boss: number;
  /** Its hit points: all that it came with, and what is left. */
  life: number;
  hp: number;
  /** What makes it as tough as the guild is strong, in 1/10000. */
  rate: number;
  /** By member: what he has taken from it. */
  hurts: Record<number, number>;
  /** Until then those have struck whom nobody plays. */
  until: number;
  isPaid: boolean;
}

declare module './guilds' {
  interface Parts {
    bounty: Hunt;
  }
}
declare module '../slice' {
  interface State {
    /** The battles of the day that have counted. */
    guildBounty: { day: number; used: number };
  }
}

export const guildBounty = slice('guildBounty', () => ({ day: 0, used: 0 }));
const huntOf = ofGuild('bounty', () => ({ day: 0, boss: 1, life: 0, hp: 0, rate: 0, hurts: {}, until: 0, isPaid: true }));

const RED = 10615;
/** It falls when each member has struck so often. */
const BLOWS = 3.2;
const LEAST = 50_000;
const WHOLE = 10_000;

/** Who stands in the battles that the tables name. */
const foes: Readonly<Record<number, { no: number; grade: number }>> = {
  3601: { no: 5010, grade: 50 }, 3602: { no: 5007, grade: 80 }, 3603: { no: 5008, grade: 110 },
};

const rules = () => tables.ClubBountyCnf;
const at = (day: number, clock: string) => {
  const [hours = 0, minutes = 0] = clock.split(':').map(Number);
  return dayStart(day) + hours * HOUR + minutes * MINUTE;
};
const startOf = (day: number) => at(day, rules().StartTime);
const endOf = (day: number) => startOf(day) + rules().Period;

/** From then on there are bounties on this server. */
const opensAt = (world: World) => at(dayOf(world) - serverDay(world) + rules().ServerDay, rules().ActivateTime);

const isOn = (world: World) => {
  const day = dayOf(world);
  return world.now >= Math.max(startOf(day), opensAt(world)) && world.now <= endOf(day);
};

const fighterOf = ({ boss, rate }: Hunt): Fighter => {
  const { no, grade } = foes[tables.ClubBountyBossCnf[boss]!.BattleNo]!;
  return { ...bossOf(no, grade), rates: { MaxHp: rate } };
};

/** The boss of the day comes, as tough as the members are strong. */
function begin(world: World, guild: Guild, hunt: Hunt) {
  const rows = Object.entries(tables.ClubBountyBossCnf), day = serverDay(world);
  const [boss] = rows.find(([, { Day }]) => !Day || Day >= day) ?? rows.at(-1)!;
  Object.assign(hunt, { day: dayOf(world), boss: Number(boss), rate: 0, hurts: {}, until: startOf(dayOf(world)), isPaid: false });
  const wanted = Math.max(LEAST, BLOWS * guild.members.reduce((sum, { uid }) => sum + blowOf(world, uid, hunt.boss), 0));
  hunt.rate = Math.round((wanted / lifeOf(fighterOf(hunt)) - 1) * WHOLE);
  hunt.hp = hunt.life = lifeOf(fighterOf(hunt));
}

function strike(hunt: Hunt, uid: number, hurt: number): number {
  const dealt = Math.max(0, Math.min(hunt.hp, Math.round(hurt)));
  hunt.hp -= dealt;
  if (dealt) hunt.hurts[uid] = (hunt.hurts[uid] ?? 0) + dealt;
  return dealt;
}

/** Those whom nobody plays have come at their hours. Answers the last blow. */
function letOthersStrike(world: World, guild: Guild, hunt: Hunt): sent.clubbounty.S2c_struck | undefined {
  const { Attempts, Period } = rules(), start = startOf(hunt.day), now = Math.min(world.now, endOf(hunt.day));
  const blows = guild.members.filter(({ uid }) => isMadeUp(uid)).flatMap(({ uid }) =>
    Array.from({ length: Attempts }, (_, i) => ({ uid, time: start + ((uid * 7919 + i * 104_729 + hunt.day * 31) % Period) })));
  const due = blows.filter(({ time }) => time > hunt.until && time <= now).sort((a, b) => a.time - b.time);
  hunt.until = Math.max(hunt.until, now);
  let last: sent.clubbounty.S2c_struck | undefined;
  for (const { uid } of due) {
    const hurt = strike(hunt, uid, blowOf(world, uid, hunt.boss));
    if (hurt) last = { hp: hunt.hp, name: nameOf(world, uid), hurt };
  }
  return last;
}

const ranks = (world: World, guild: Guild, { hurts }: Hunt) => huntersOf(world, guild, (uid) => hurts[uid] ?? 0);

/** The hunt is over: who has taken part gets what his place brings. */
function pay(world: World, guild: Guild, hunt: Hunt) {
  const { WinReward } = rules(), rows = ranks(world, guild, hunt);
  hunt.isPaid = true;
  for (const player of playersOf(world, guild)) {
    const rank = rows.find(({ uid }) => uid === uidOf(player))?.rank;
    if (!rank) continue;
    const text = `${hunt.hp ? '悬赏首领带伤逃走了。' : '悬赏首领已被帮派击败！'}您的伤害排在第|C=0x1e7e03&T=${rank}|名，这是您的赏金，请查收。`;
    const rewards = [...rewardOfPlace(Object.values(tables.ClubBountyPRankCnf), rank), ...(hunt.hp ? [] : drawReward(WinReward))];
    sendLetter(player, '帮派悬赏奖励', text, rewards);
  }
}

/** How it stands now: all blows are counted, and what is over is paid. */
function follow(world: World, guild: Guild): Hunt {
  const hunt = huntOf(guild);
  if (hunt.day) settle(world, guild, hunt);
  if (hunt.day !== dayOf(world) && isOn(world)) {
    begin(world, guild, hunt);
    settle(world, guild, hunt);
  }
  return hunt;
}

function settle(world: World, guild: Guild, hunt: Hunt) {
  if (hunt.isPaid) return;
  const last = letOthersStrike(world, guild, hunt);
  if (last) tellGuild(world, guild, 4121, last);
  if (!hunt.hp || world.now > endOf(hunt.day)) pay(world, guild, hunt);
}

const today = ({ state: { guildBounty }, world }: Player) => {
  const day = dayOf(world);
  return guildBounty.day === day ? guildBounty : Object.assign(guildBounty, { day, used: 0 });
};
const leftOf = (player: Player) => rules().Attempts - today(player).used;

/** The hunt in which the player may fight now. */
function needHunt(player: Player): { guild: Guild; hunt: Hunt } {
  const { world } = player, guild = needGuild(player);
  if (!isOn(world)) refuse(5010);
  const hunt = follow(world, guild);
  if (!hunt.hp) refuse(5011);
  if (leftOf(player) <= 0) refuse(5012);
  return { guild, hunt };
}

function look(player: Player) {
  const { world } = player, guild = guildOf(player), hunt = guild && follow(world, guild);
  showRedTip(player, RED, !!hunt?.hp && isOn(world) && leftOf(player) > 0);
}

/** The boss comes with what the guild has left of it. An attempt counts when it is kept, also if mates have felled the boss meanwhile. */
function bountyFoe(player: Player): Foe {
  const { hunt } = needHunt(player), { day, hp, life } = hunt, fighter = fighterOf(hunt), id = `e${fighter.pos}`;
  let rinfo: Reward[] = [];
  return {
    lineup: { fighters: [fighter] }, name: tables.MonsterData[fighter.no]!.Name, prize: [],
    power: powerOf({ ...fighter, rates: {} }),
    ...(hp < life && { left: [{ hero_id: id, hp }] }),
    counts: () => follow(player.world, needGuild(player)).day === day && leftOf(player) > 0,
    ended(_isWon, _fid, battle) {
      const { world } = player, guild = needGuild(player), now = huntOf(guild), uid = uidOf(player);
      const left = battle?.entityMgr.getOneSide(true)[0]?.info._com._curHp ?? 0;
      const hurt = now.isPaid ? 0 : strike(now, uid, hp - Math.max(0, left));
      today(player).used++;
      did(player, 'guildBeast');
      giveRewards(player, (rinfo = drawReward(rules().FightReward)));
      if (hurt) tellGuild(world, guild, 4121, { hp: now.hp, name: nameOf(world, uid), hurt });
      look(player);
    },
    outcome: () => ({ rinfo }),
  };
}

// For the developers: the clock goes on to that moment.
followsClock('bounty', {
  start(world) {
    const day = dayOf(world), today = Math.max(startOf(day), opensAt(world));
    return today > world.now ? today : startOf(day + 1);
  },
  end: (world) => endOf(dayOf(world) + (world.now > endOf(dayOf(world)) - 10 ? 1 : 0)) - 10,
});

export const battles = fights({ 36: { asked: 998, foe: bountyFoe } });

export default handlers({
  enters: look,
  everyMinute: look,
  regroups: (player) => () => look(player),

  4120(player) {
    const { world } = player, guild = needGuild(player), hunt = follow(world, guild);
    look(player);
    const { boss, hp, life: max_hp } = hunt;
    return { boss, hp, max_hp, left: leftOf(player), rinfo: ranks(world, guild, hunt) };
  },

  4122(_player, { battleNo }) {
    const { no } = foes[battleNo] ?? refuse(9005);
    return { boss: no, enemies: [no] };
  },
});
