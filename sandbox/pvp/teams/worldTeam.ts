import type { sent } from '../../../build/types/messages';
import { Calendar } from '../../activity/calendar';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { numberOf } from '../../role/role';
import { shared, slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { Stage } from './days';
import * as members from './members';
import { otherTeams, SEED } from './others';

declare module '../../slice' {
  interface State {
    worldTeam: WorldTeam;
  }
  interface Shared {
    /** Who leads the team of that name. */
    teamNames: Record<string, number>;
  }
}

interface WorldTeam {
  round: number;
  /** Empty without a team. */
  name: string;
  renamed: number;
  points: number;
  fought: number;
  /** The grades that were rewarded. */
  taken: number[];
  day: number;
  used: number;
  /** Matches that were paid for stay until they are fought. */
  bought: number;
  /** Purchases of the team today, and of the player among them. */
  buys: number;
  ownBuys: number;
  battleAuth: boolean;
  /** Who wants the player in his own team, while he has none. */
  wanted: number[];
  /** His place among the others. */
  seat: number;
  team: members.Team;
  reports: sent.teammatch.Report[];
  /** Was the player told that they meet now? */
  told?: boolean | undefined;
  /** The last day on which he was reminded that matches can be bought. */
  reminded: number;
}

const begins = (): WorldTeam => ({
  round: 0, name: '', renamed: 0, points: 0, fought: 0, taken: [], day: 0, used: 0, bought: 0, buys: 0, ownBuys: 0, battleAuth: true,
  wanted: [], seat: 0, team: members.alone(), reports: [], reminded: 0,
});

export const worldTeam = slice('worldTeam', begins, {
  rich() {
    const [friend, other] = some(40, SEED).filter(({ grade }) => grade > 60);
    const team = { ...members.alone(), others: [friend!.uid], asking: [other!.uid] };
    return { ...begins(), name: '云中飞舟队', points: 268, fought: 9, taken: [1], team };
  },
});
export const teamNames = shared('teamNames', () => ({}));

/** Matches from a Monday on, a Friday of rest, and then teams are formed anew. */
export const season = new Calendar('worldTeam', { matches: 11, rest: 1, forming: 2 }, 'monday');
export const stats = { matches: Stage.MATCHES, rest: Stage.REST, forming: Stage.FORMING };

export const uidOf = (player: Player) => numberOf(player, 'Uid');
export const gradeOf = (points: number) => Object.values(tables.TeamBattleArenaGrade).filter(({ Point }) => Point <= points).length;
export const readyGrades = ({ points, taken, name, fought }: WorldTeam): number[] =>
  (name && fought ? Array.from({ length: gradeOf(points) }, (_, i) => i + 1).filter((grade) => !taken.includes(grade)) : []);

function endRound(player: Player) {
  const own = player.state.worldTeam, rank = rankOf(own);
  const place = tables.TeamBattleArenaCnf.Places.find(({ From, To = From }) => From <= rank && rank <= To);
  const left = readyGrades(own).flatMap((grade) => drawReward(tables.TeamBattleArenaGrade[grade]!.RewardNo));
  if (own.fought && place) {
    sendLetter(player, '跨服组队竞技场赛季奖励', `你的队伍本赛季排在第${rank}名，这是你的赛季奖励。`, drawReward(place.RewardNo));
  }
  if (left.length) sendLetter(player, '跨服组队竞技场段位奖励', '上赛季还有尚未领取的段位奖励，请收下。', left);
}

/** The teams that the player's own competes with: he may have joined one of them. */
export const rivalTeams = ({ name }: WorldTeam) => otherTeams().filter((other) => other.name !== name);
const rankOf = (own: WorldTeam) => rivalTeams(own).filter(({ point }) => point >= own.points).length + 1;

/** What has passed since the player was looked at last. */
export function turn(player: Player): WorldTeam {
  const { state: { worldTeam: own }, world } = player, { round } = season.at(world);
  ofToday(own, world, { used: 0, buys: 0, ownBuys: 0 });
  if (own.round !== round) {
    if (own.round) endRound(player);
    if (own.round) Object.assign(own, { points: Math.floor(own.points / 3), fought: 0, taken: [] });
    own.round = round;
  }
  return own;
}

/** The player and the others by their seats. */
export function seatsOf(player: Player): number[] {
  const { team, seat } = player.state.worldTeam, all = [...team.others];
  all.splice(Math.min(seat, all.length), 0, uidOf(player));
  return all;
}
