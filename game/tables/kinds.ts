// What the columns of tables can be, besides string, number, boolean, texts in quotes, lists and records. The build reads each by
// its name: a new one wants a place in `tools/data/schema.ts`, and the compiler then asks for its check.

/** A whole number. */
export type Int = number;

/** The key of a row of another table; the build checks that the row is there. */
export type Id<_Table extends string> = number;

/** The same for a table whose keys are texts. */
export type Key<_Table extends string> = string;

/**
 * What pictures, skeletons or sounds are named after: their names, each with {} for the value. A file says
 * `export type KeyArt = 'icon/title/{}.png'` where they are named after the keys of its rows.
 */
export type Art<_Names extends string, Value = Int> = Value;

/** The name of a window; the build checks that the game has one. */
export type Window = string;

/** Rows by number. */
export interface ById<T> {
  readonly [id: number]: T;
}

/** Rows by text. */
export interface ByName<T> {
  readonly [name: string]: T;
}
