import type { Features } from '../../../build/types/features';

/** What callers name already of features that are there, and is still to come. A member leaves the list when it is there. */
export interface ToCome {
}

type ComingOf<N> = N extends keyof ToCome ? ToCome[N] : unknown;

/** A feature, as one can ask it today. Inferred, so that the compiler looks at that one and not at all of them. */
export type FeatureOf<N extends keyof Features> =
  [N extends keyof ToCome ? Features[N] & Partial<ToCome[N]> : Features[N]] extends [infer F] ? F : never;

/**
 * What a name like 'HeroModel.postHeroTab' stands for: anything where the feature is still to come, `never` where it is
 * there and has no such member.
 */
type Member<W> = string extends W
  ? unknown
  : W extends `${infer N}.${infer M}`
    ? N extends keyof Features
      ? M extends keyof Features[N] ? Features[N][M] : M extends keyof ComingOf<N> ? ComingOf<N>[M] : never
      : unknown
    : never;

/** The name itself, or what is wrong with it. */
export type Known<W extends string> = [Member<W>] extends [never] ? `${W} is not there` : W;

/** The same for each of several names. */
export type AllKnown<W extends string> = W extends string ? Known<W> : never;

/** What the member of that name is called with. */
export type ArgsOf<W> = Member<W> extends (...args: infer A) => unknown ? A : unknown[];

/** A call to be made later: the name, and what it is called with. */
export type Call = readonly [what: string, ...args: unknown[]];

/** Names of members in a list. */
export const members = <const L extends readonly string[]>(...list: { [I in keyof L]: Known<L[I]> }): readonly string[] => list;

/** Calls in a list. */
export const calls = <const L extends readonly string[]>(
  ...list: { [I in keyof L]: readonly [what: Known<L[I]>, ...args: ArgsOf<L[I]>] }
): readonly Call[] => list;
