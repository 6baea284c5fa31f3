/*
 * Answers the league window's requests and keeps the red tip for open challenges up to date. look
 * runs on entering, every minute, on regrouping and with message 752; it calls turn for the guild,
 * sets the player's number of teams and then the tip. The message handlers shape what turn,
 * courseOf, leagueOf and meritsOf report. An account marked begins is first moved to a season in
 * which the war runs.
 */
import { ageServer } from '../../activity/calendar';
import { tables } from '../../data';
import { serverDay } from '../../login/calendar';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { handlers } from '../../rules';
import { guildOf, nameOf, needGuild, uidOf } from '../guilds';
import { CHALLENGES, tellTeams, usedBy } from './own';
import { codeOf, nextOf, season, seasonNo, WAR } from './season';
import { activeIn, courseOf, leagueOf, meritsOf, toldOfGuild, turn } from './war';

/** The pages of the main window, and what is told. */
const LEAGUE = 1;
/** The ranking that leads into the knockout is still shown. */
const RANKING = 2;
const FIRST = '2';
const TOP = 3;
const PAGE = 10;
const MOST_LOGS = 30;
/** Strongholds can be attacked. */
const WAR_RED = 10612;

/**
 * Without a guild war is undefined, so the tip is switched off rather than left as it was.
 */
function look(player: Player): void {
  const guild = guildOf(player), { world } = player;
  const war = guild && turn(world, guild).war;
  if (guild) tellTeams(player, guild);
  showRedTip(player, WAR_RED, !!war && !war.isOver && usedBy(player, war.no) < CHALLENGES);
}

/** The accounts called "guild" find their guild at war. */
function begin(player: Player): void {
  const { world, state } = player, missing = tables.CClubLeagueBaseData.OpenServerDay - serverDay(world);
  // The flag is cleared first, so later entries skip this. The server is aged only by the days
  // still missing, and the season is left alone if it already stands at WAR.
  state.relicWar.begins = false;
  if (missing > 0) ageServer(world, missing);
  if (season.at(world).name !== WAR) season.jump(world, WAR);
}

export default handlers({
  enters(player) {
    if (player.state.relicWar.begins) begin(player);
    look(player);
  },
  everyMinute: look,
  /** A war that is over is paid to those who were there. */
  regroups(player) {
    look(player);
    // The first look works with the guild the player has at the call, the returned one with
    // whatever guild he has when it is run.
    return () => look(player);
  },

  752(player) {
    const { world } = player, guild = needGuild(player), is_act = codeOf(world);
    look(player);
    const course = courseOf(world, guild);
    return {
      is_act, act_cnt: activeIn(world, guild), is_open_rise: Number(is_act === RANKING), end_time: season.at(world).end,
      next_war: nextOf(world, WAR), next_rise: nextOf(world, FIRST), season: seasonNo(world),
      ...(course && { battle_club: toldOfGuild(world, course.foe.guild) }),
    };
  },

  768(player, { display_type }) {
    const { world } = player, guild = needGuild(player), { won, lost } = turn(world, guild);
    return {
      display_type, club_infos: leagueOf(world).slice(0, TOP), own_club: toldOfGuild(world, guild),
      ...(display_type === LEAGUE && { win_cnt: won, lose_cnt: lost, merit: meritsOf(world, guild, player).own?.merit ?? 0 }),
    };
  },

  757(player, { rank_type }) {
    const { world } = player;
    return { rank_type, club_infos: leagueOf(world), own_club: toldOfGuild(world, needGuild(player)) };
  },

  754: (player) => meritsOf(player.world, needGuild(player), player),
  761: (player) => ({ season: seasonNo(player.world), war_info: turn(player.world, needGuild(player)).wars }),

  // With 25 seasons, index 0 returns ten and next_index 10, while index 20 returns the last five
  // and next_index 0, which means that nothing follows.
  758(player, { index }) {
    const { seasons } = turn(player.world, needGuild(player)), end = index + PAGE;
    return { club_record: seasons.slice(index, end), next_index: end < seasons.length ? end : 0 };
  },

  770(player, { log_type }) {
    const { world } = player, guild = needGuild(player);
    turn(world, guild);
    // Other log types get an empty list. Numbers count down from the length: of 40 attacks the
    // first 30 are sent, numbered 40 to 11.
    const attacks = log_type === LEAGUE ? (courseOf(world, guild)?.attacks ?? []) : [];
    const name = (uid: number) => (uid === uidOf(player) ? '您' : nameOf(world, uid));
    return {
      log_type, battle_log: attacks.slice(0, MOST_LOGS).map(({ by, on, at, club, stars }, i) => ({
        log_no: attacks.length - i, log_time: at, club_id: club,
        log_str: stars ? `${name(by)}攻打${name(on)}的据点，夺得${stars}星` : `${name(by)}攻打${name(on)}的据点，无功而返`,
      })),
    };
  },
});
