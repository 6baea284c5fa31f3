import type { Id, Int } from '../kinds';

/** What the settings go by. */
export interface SystemSettings {
  /** How long a gift code may be. */
  CodeNumMax: Int;
  /** What it costs to be a man or a woman from now on; the first time is free. */
  SexYuanBao: Int;
  /** Heroes that are left out of lists. */
  DelHero?: Id<'HeroData'>[];
  /** The bubble of who has chosen none. */
  DefBubble: Id<'BubbleData'>;
}

export type Table = SystemSettings;
