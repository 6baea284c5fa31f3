import { feature } from '../../framework/event/features';

/** An attribute of the player by its number; 0 where it is unset, or before there is a player. */
export const attr = (id: number): number | string => feature('RoleModel')?.getAttrValue(id) ?? 0;
