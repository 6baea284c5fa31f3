import { TeamAreMaLeftRenderer } from './TeamAreMaLeftRenderer';

/** The same of the other team: his head stands on the right. */
export class TeamAreMaRightRenderer extends TeamAreMaLeftRenderer {}
