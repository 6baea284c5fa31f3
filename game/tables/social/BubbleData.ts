import type { Id, Int } from '../kinds';

/** The bubbles around what a player says in the chat. */
export interface BubbleData {
  Name: string;
  /** What unlocks it, and how many of that. */
  ActivationItem?: Id<'ItemData'>;
  ActivationItemNum?: Int;
}

export type KeyArt = 'ui2/bubble/{}.png';
