import type { cpfleaguechampion } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';

type Player = cpfleaguechampion.MatchPlayer;
/** A hero by his number, or a player. */
export type Choice = number | Player;

/** What is predicted, what the player has chosen, and what came. */
export interface Topic {
  readonly id: number;
  readonly my: Choice | undefined;
  readonly answer: Choice | undefined;
  /** Has he taken his reward? */
  readonly isTake: boolean;
  /** When he made it, in a list of all that he has predicted. */
  readonly date?: number;
}

const HERO = 1;

/** Is the answer a hero? */
export const wantsHero = (topic: number): boolean => Conf.LeagueChampionPrediction[topic]?.Type === HERO;

export const numberOf = (choice: Choice | undefined): number | undefined => (typeof choice === 'number' ? choice : choice?.uid);

export const isRight = ({ my, answer }: Topic): boolean => !!numberOf(my) && numberOf(my) === numberOf(answer);

/** All topics in their order. */
export function topicsOf({ heros = [], players = [] }: Partial<cpfleaguechampion.S2c_predict>): Topic[] {
  const told: { choice?: Choice; answer?: Choice; taked?: number }[] = [...heros, ...players];
  return Object.keys(Conf.LeagueChampionPrediction).map((id, i) => {
    const { choice, answer, taked } = told[i] ?? {}, known = (one?: Choice) => (numberOf(one) ? one : undefined);
    return { id: Number(id), my: known(choice), answer: known(answer), isTake: taked === 1 };
  });
}
