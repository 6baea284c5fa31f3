/** What a passive effect left on its owner for a later hit, heal or buff. The effects decide which fields they use. */
export interface PassiveVar {
  v0?: number;
  v1?: number[];
  /** By object id. */
  v2?: Map<string, number>;
  v3?: Map<string, readonly [share: number, cap: number]>;
  v4?: Map<string, (readonly number[])[]>;
}

/** The variable where nothing was left. */
export const noVar: Readonly<PassiveVar> = Object.freeze({});
