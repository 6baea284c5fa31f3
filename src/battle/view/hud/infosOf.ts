import type { BaseEntity } from '../../sim/entity/BaseEntity';
import type { EntityInfo } from '../../sim/entity/EntityInfo';

/** The fighters of some lists; two bodies of one are one. */
export const infosOf = (...lists: readonly (readonly BaseEntity[])[]): EntityInfo[] =>
  lists.flat().map(({ info }) => info).filter(({ _twinSign }) => _twinSign !== 2);
