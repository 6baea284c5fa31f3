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

/** The client's own widgets by name, as its build lists them. What a skin sets on them is checked by `Fits`. */
export interface ClientKinds {}

interface AllKinds extends Kinds, ClientKinds {}

type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;

type CanSet<T, K extends keyof T> = K extends `$${string}`
  ? false
  : T[K] extends (...args: never[]) => unknown
    ? false
    : Same<{ [P in K]: T[K] }, { -readonly [P in K]: T[K] }>;

/** The fields of a class that a skin can set. */
type Settable<T> = { [K in keyof T as CanSet<T, K> extends true ? K : never]?: T[K] };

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

type PartOf<K extends keyof AllKinds, S extends string> = Plain<AllKinds[K]> & {
  is: K;
  parts?: Parts<S>;
  /** What is different in a state; `absent` takes the part out. */
  in?: { [state in S]?: Plain<AllKinds[K]> & { absent?: boolean } };
  /** Named movements that code plays, stops and waits for. */
  moves?: Record<string, readonly Step<AllKinds[K]>[]>;
};

/** The type of a client's widget hangs on its own skin, so that a skin cannot look at its fields. */
interface ClientPart<S extends string> {
  is: keyof ClientKinds;
  parts?: Parts<S>;
  in?: { [state in S]?: object };
  moves?: Record<string, readonly Step[]>;
  /** The empty text keeps texts as narrow as they are written. */
  [field: string]: '' | {} | null | undefined;
}

export type Part<S extends string = string> = { [K in keyof Kinds]: PartOf<K, S> }[keyof Kinds] | ClientPart<S>;

/** A skin: its parts by name, from back to front. `S` are the names of its states. */
export interface Parts<S extends string = never> {
  [name: string]: Part<S>;
}

/** The parts of a skin with their names, nested ones too. */
type Named<P> = {
  [N in keyof P]: { name: N; part: P[N] } | (P[N] extends { parts: infer Q } ? Named<Q> : never);
}[keyof P];

type NameOf<X> = X extends { name: string } ? X['name'] : never;
type KindOf<X> = X extends { part: { is: keyof AllKinds } } ? AllKinds[X['part']['is']] : never;

/** The named parts of a skin, nested ones too, each with its class. */
export type Ui<P> = string extends keyof P ? any : { [X in Named<P> as NameOf<X>]: KindOf<X> };

/** What the fields of a part must be. There are so many kinds of the client that only what a skin sets is looked at. */
type Sets<T, F> = {
  [X in keyof F]: X extends 'is' | 'moves'
    ? unknown
    : X extends 'parts'
      ? Fits<F[X]>
      : X extends 'in'
        ? { [state in keyof F[X]]: Sets<T & { absent: boolean }, F[X][state]> }
        : X extends keyof Lining
          ? Lining[X]
          : X extends keyof T
            ? CanSet<T, X> extends true ? T[X] : `${X & string} cannot be set`
            : `there is no ${X & string}`;
};

/** What a skin can set on the client's widgets; checked where it meets its class: `BaseView<S extends Fits<S>>`. */
export type Fits<P> = {
  [N in keyof P]: P[N] extends { is: infer K extends keyof ClientKinds }
    ? Sets<ClientKinds[K], P[N]>
    : P[N] extends { parts: infer Q } ? { parts: Fits<Q> } : unknown;
};

type StatesIn<X> = X extends { part: { in: object } } ? keyof X['part']['in'] & string : never;
type MovesIn<X> = X extends { part: { moves: object } } ? keyof X['part']['moves'] & string : never;

/** The states that the parts of a skin know. */
export type States<P> = string extends keyof P ? string : StatesIn<Named<P>>;

/** The movements that the parts of a skin know. */
export type Moves<P> = string extends keyof P ? string : MovesIn<Named<P>>;
