import { UnlockedView } from './UnlockedView';

/** Shows an adornment that the player has now. */
export class VisualizeActivateView extends UnlockedView {}
