import type { ArrangeOptions } from '../display/Arrange';
import type { Group } from '../display/Group';
import type { Picture } from '../display/Picture';
import type { Shape } from '../display/Shape';
import type { Visual } from '../display/Visual';
import type { EaseName } from '../core/ease';

/** What a skin can hold, by name. Widgets of the client add themselves here. */
export interface Kinds {
  Group: Group;
  Picture: Picture;
  Shape: Shape;
  /** The widget that wears the skin: its usual size, how it lines its parts up, what it does in a state. */
  Self: Group;
}

type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;

/** The fields of a class that can be set. */
export type Settable<T> = {
  [K in keyof T as K extends `$${string}`
    ? never
    : T[K] extends (...args: never[]) => unknown
      ? never
      : Same<{ [P in K]: T[K] }, { -readonly [P in K]: T[K] }> extends true
        ? K
        : never]?: T[K];
};

/** What a skin can say of a part besides its fields. */
interface Lining {
  /** Lines its children up. */
  row?: ArrangeOptions;
  column?: ArrangeOptions;
  grid?: ArrangeOptions;
}

type Plain<T> = Omit<Settable<T>, 'arrange'> & (T extends Group ? Lining : unknown);

/** One step of a movement: values taken at once, or reached in `ms`; `wait` lets time pass first. */
export type Step<T = Visual> = {
  [K in keyof T as K extends `$${string}` ? never : T[K] extends number ? K : never]?: number;
} & { ms?: number; ease?: EaseName; wait?: number };

type PartOf<K extends keyof Kinds, S extends string> = Plain<Kinds[K]> & {
  is: K;
  parts?: Parts<S>;
  /** What is different in a state; `absent` takes the part out. */
  in?: { [state in S]?: Plain<Kinds[K]> & { absent?: boolean } };
  /** Named movements that code plays, stops and waits for. */
  moves?: Record<string, readonly Step<Kinds[K]>[]>;
};

export type Part<S extends string = string> = { [K in keyof Kinds]: PartOf<K, S> }[keyof Kinds];

/** A skin: its parts by name, from back to front. `S` are the names of its states. */
export interface Parts<S extends string = never> {
  [name: string]: Part<S>;
}

type Pairs<P> = {
  [N in keyof P]: [N, P[N]] | (P[N] extends { parts: infer Q } ? Pairs<Q> : never);
}[keyof P];

/** The named parts of a skin, nested ones too, each with its class. */
export type Ui<P> = string extends keyof P
  ? any
  : {
      [X in Pairs<P> as X extends [infer N extends string, unknown] ? N : never]: X extends [
        unknown,
        { is: infer K extends keyof Kinds },
      ]
        ? Kinds[K]
        : never;
    };

/** The states that the parts of a skin know. */
export type States<P> = string extends keyof P
  ? string
  : Pairs<P> extends infer X
    ? X extends [unknown, { in: infer I }]
      ? keyof I & string
      : never
    : never;

/** The movements that the parts of a skin know. */
export type Moves<P> = string extends keyof P
  ? string
  : Pairs<P> extends infer X
    ? X extends [unknown, { moves: infer M }]
      ? keyof M & string
      : never
    : never;
