import { Picture } from '../../engine';

/** Where the line of a player ends. */
export class GoHomeHouse extends Picture {}
