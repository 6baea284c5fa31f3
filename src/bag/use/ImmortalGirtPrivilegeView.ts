import { UnlockedView } from './UnlockedView';

/** Shows a privilege that the player has now. */
export class ImmortalGirtPrivilegeView extends UnlockedView {}
