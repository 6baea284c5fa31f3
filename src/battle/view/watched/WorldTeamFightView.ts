import { TeamArenaFightView } from './TeamArenaFightView';

/** The same among all worlds. */
export class WorldTeamFightView extends TeamArenaFightView {}
