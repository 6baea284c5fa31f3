import { Calendar, minutes } from '../../activity/calendar';
import { powerOfAll } from '../../battle/Lineup';
import { type Person } from '../../people/Person';
import { isMadeUp, personOf, some } from '../../people/people';
import type { Player } from '../../Player';
import { otherTeams } from '../teams/others';
import { seatsOf, uidOf } from '../teams/worldTeam';

/** Rounds in which all meet before the bracket begins. */
export const SELECTION = 3;
const STAGE = 3;
const HOUR = 60;

/** A contest in stages that players follow and guess on. All of them answer the same questions, by their number. */
export interface ContestKind {
  /** Its function. */
  readonly func: number;
  /** One phase for each round, one to settle, and the time between two contests. */
  readonly calendar: Calendar;
  /** How many come into the bracket. */
  readonly size: number;
  /** The fight type of each of a match's battles, and of the line-up that players set for it. */
  readonly fights: readonly number[];
  /** The money that is guessed with. */
  readonly coin: string;
  /** Are the players of several servers in it? */
  readonly isCross: boolean;
  /** Who takes part besides the player. */
  readonly others: () => readonly Person[];
  /** The tasks that its guesses count for. */
  readonly tasks: number;
  /** How strong somebody is in each battle of a match, where it has several. */
  readonly powers?: (person: Person) => readonly number[];
  /** Where teams of players meet: who fights each battle for the one who leads it, and how it is called. */
  readonly team?: (player: Player, leader: number) => { readonly name: string; readonly members: readonly number[] };
}

/** Tasks of who guesses on champions, and of who does so on star kings and top teams. */
export const Tasks = { CHAMPIONS: 46, STARS: 48 } as const;

/** The phases of a contest that takes an hour with the rest after it; in minutes. */
export function hourly(size: number): Record<string, number> {
  const names = Array.from({ length: SELECTION }, (_, i) => `select${i + 1}`);
  for (let left = size / 2; left >= 1; left /= 2) names.push(left > 1 ? `to${left}` : 'final');
  const phases = Object.fromEntries(names.map((name) => [name, minutes(STAGE)]));
  return { ...phases, settle: minutes(1), rest: minutes(HOUR - 1 - STAGE * names.length) };
}

/** They begin one after the other, so many minutes past the hour. */
const past = (count: number) => 1 + minutes(count);

const TEAMS = 3;
const MATES = 3;

const madeUpTeam = (leader: number) => otherTeams().find(({ uids }) => uids[0] === leader)!;

/** The player leads his team across servers there; for seats that are free somebody steps in. */
function teamOf(player: Player, leader: number) {
  if (isMadeUp(leader)) return { name: madeUpTeam(leader).name, members: madeUpTeam(leader).uids };
  const own = uidOf(player), { name } = player.state.worldTeam, mates = seatsOf(player).filter((uid) => uid !== own);
  const members = [own, ...mates, ...some(MATES, own).map(({ uid }) => uid)].slice(0, MATES);
  return { name: name || `${player.state.role.texts.Name ?? ''}队`, members };
}

/** By their numbers. */
export const KINDS: Readonly<Record<number, ContestKind>> = {
  1: {
    func: 1143, calendar: new Calendar('champion', hourly(32)), size: 32, fights: [8], coin: 'champion_guess_coin', isCross: false,
    others: () => some(63, 1143), tasks: Tasks.CHAMPIONS,
  },
  2: {
    func: 1132, calendar: new Calendar('league', hourly(64), past(30)), size: 64, fights: [9], coin: 'cchampion_guess_coin',
    isCross: true,
    others: () => some(127, 1132), tasks: Tasks.CHAMPIONS,
  },
  4: {
    func: 1318, calendar: new Calendar('starking', hourly(32), past(15)), size: 32, fights: [89, 90, 91], coin: 'galking_guess_coin',
    isCross: true, others: () => some(63, 1318), tasks: Tasks.STARS,
    powers: (person) => person.teams(TEAMS).map(powerOfAll),
  },
  5: {
    func: 1396, calendar: new Calendar('topteam', hourly(32), past(45)), size: 32, fights: [137, 137, 137], coin: 'team_guess_coin',
    isCross: true, others: () => otherTeams().map(({ uids }) => personOf(uids[0]!)), tasks: Tasks.STARS, team: teamOf,
    powers: ({ uid }) => madeUpTeam(uid).uids.map((one) => personOf(one).power),
  },
};
