/*
 * Lets players bet on who wins the knockout's matches, and tells them how their bets stand.
 * Everything is worked out from the Standing handed in, whose cup holds the bets shared by all
 * players; guess is the one place here that adds to them. A new bet therefore shows at once in the
 * votes and in the guesses left.
 */
import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { uidOf } from '../guilds';
import { type Bout, boutAt, guessReward, placeOf, type Standing } from './riseCup';
import { season } from './season';

const Refused = { CLOSED: 4991, GUESSED: 4992, NONE_LEFT: 4993 } as const;
/** On so many matches of a stage players can guess, and so many guesses has each. */
const MATCHES = 4;
const GUESSES = 3;

/** The phases of guesses: 3, 6, 9 and so on. */
export const canGuess = ({ code }: Standing): boolean => code > 2 && code < 21 && code % 3 === 0;

/** The best matches of the stage. */
function guessedOn({ bouts, stage }: Standing): Bout[] {
  const worth = ({ clubs }: Bout) => Math.min(...clubs.map(({ score }) => score));
  // Sorts a copy, as the bouts belong to the Standing. Before the first knockout the field is
  // empty and the stage has no bouts, so the list is empty.
  return [...(bouts[stage] ?? [])].sort((a, b) => worth(b) - worth(a)).slice(0, MATCHES);
}

const betOf = (player: Player, { cup }: Standing, { stage, no }: Bout) =>
  cup.bets.find((bet) => bet.uid === uidOf(player) && bet.stage === stage && bet.no === no);

const leftOf = (player: Player, { cup, stage }: Standing) =>
  GUESSES - cup.bets.filter((bet) => bet.uid === uidOf(player) && bet.stage === stage).length;

/** How many are for each side: they become more until the guesses end. */
function votesOf(now: Standing, { clubs: [one, other], stage, no }: Bout): number[] {
  // The seed is fixed by season, stage and match, so every call draws the same numbers and votes
  // don't jump between looks.
  const { cup, passed } = now, random = new Random(1000 * cup.round + 100 * stage + no), most = random.whole(300, 1500);
  // With most at 1000 and half the phase gone, 1000 * (0.1 + 0.45) gives 550 votes.
  const all = Math.round(most * (canGuess(now) && stage === now.stage ? 0.1 + 0.9 * passed : 1));
  const share = one.score / (one.score + other.score) + random.between(-0.2, 0.2);
  // Scores of 1200 and 800 give a share of 0.6, moved by up to 0.2; no side drops below 15% before
  // real bets are added.
  const left = Math.round(all * Math.min(0.85, Math.max(0.15, share)));
  const own = ({ club_id }: typeof one) => cup.bets.filter((bet) => bet.stage === stage && bet.no === no && bet.club === club_id).length;
  return [left + own(one), all - left + own(other)];
}

function pairOf(player: Player, now: Standing, bout: Bout): sent.cclubleague.Pair {
  const { clubs, stage, winner } = bout, bet = betOf(player, now, bout);
  // A winner is worked out as soon as a stage begins, so win_club waits until the stage is over.
  return {
    ...placeOf(bout), club_infos: [...clubs], guness_cnt: votesOf(now, bout),
    ...(bet && { guness_club: bet.club }), ...(stage < now.over && { win_club: clubs[winner!].club_id }),
  };
}

export const guessesOf = (player: Player, now: Standing): sent.cclubleague.S2c_guness_ui => ({
  left_guness_cnt: canGuess(now) ? leftOf(player, now) : 0, guness_info: guessedOn(now).map((bout) => pairOf(player, now, bout)),
  end_time: season.at(player.world).end,
});

type Guess = sent.cclubleague.C2s_set_guness;

export function guess(player: Player, now: Standing, { group_no, rise_index, club_id }: Guess): sent.cclubleague.S2c_set_guness {
  // Comparing by identity works because both lookups return bouts of the same Standing.
  const wanted = boutAt(now, group_no, rise_index), bout = guessedOn(now).find((one) => one === wanted);
  if (!canGuess(now) || !bout?.clubs.some((club) => club.club_id === club_id)) return refuse(Refused.CLOSED);
  if (betOf(player, now, bout)) refuse(Refused.GUESSED);
  if (leftOf(player, now) <= 0) refuse(Refused.NONE_LEFT);
  now.cup.bets.push({ uid: uidOf(player), stage: bout.stage, no: bout.no, club: club_id, at: player.world.now });
  return { left_guness_cnt: leftOf(player, now), guness_info: pairOf(player, now, bout) };
}

/** The last first; what is not over yet has brought nothing. */
export function pastGuesses(player: Player, now: Standing): sent.cclubleague.Guess[] {
  return now.cup.bets.filter(({ uid }) => uid === uidOf(player)).toReversed().map(({ stage, no, at, club }) => {
    // Until the stage is over win_club is missing, so the guess counts as not right.
    const guness_info = pairOf(player, now, now.bouts[stage]![no]!), isRight = guness_info.win_club === club;
    // Stage 2 gives 10, the phase in which its matches begin.
    return { is_act: 4 + 3 * stage, time: at, guness_info, is_suc: Number(isRight), ...(isRight && { rinfo: guessReward() }) };
  });
}
