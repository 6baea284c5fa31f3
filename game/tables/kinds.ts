// What the columns of tables can be, besides string, number, boolean, texts in quotes, lists and records.

/** A whole number. */
export type Int = number;

/** The key of a row of another table; the build checks that the row is there. */
export type Id<_Table extends string> = number;

/** The same for a table whose keys are texts. */
export type Key<_Table extends string> = string;

/** Rows by number. */
export interface ById<T> {
  readonly [id: number]: T;
}

/** Rows by text. */
export interface ByName<T> {
  readonly [name: string]: T;
}
