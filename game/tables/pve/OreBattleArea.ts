import type { ById, Id } from '../kinds';

/** How the spots of an area stand, by tier and area. Where an area has no row, it stands like the last one of its tier. */
export interface OreBattleArea {
  tempId: Id<'OrePosTemp'>;
}

export type Table = ById<ById<OreBattleArea>>;
