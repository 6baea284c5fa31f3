import { TeamArePrePlayerItem } from '../team/TeamArePrePlayerItem';

/** A player in a match of teams from all servers, with his heroes. */
export class WorldTeamPrePlayerItem extends TeamArePrePlayerItem {}
