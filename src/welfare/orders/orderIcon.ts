import { PropItemInfo } from '../../records/PropItemInfo';

const points = ['contractpoint', 'weaponpoint'];

/** The points of an order that come from chests, by its type. */
export const orderIcon = (type: number): string => PropItemInfo.getIoncUrl(points[type - 1]!);
