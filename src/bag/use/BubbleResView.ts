import { UnlockedView } from './UnlockedView';

/** Shows a bubble for the chat that the player has now. */
export class BubbleResView extends UnlockedView {}
