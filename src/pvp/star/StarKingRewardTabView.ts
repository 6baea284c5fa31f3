import { ContestPlacesPane } from '../contest/ContestPlacesPane';

/** What the places of the star king bring. */
export class StarKingRewardTabView extends ContestPlacesPane {}
