import { TeamArenaFightView } from '../../team/fight/TeamArenaFightView';

/** The same among all worlds. */
export class WorldTeamFightView extends TeamArenaFightView {}
