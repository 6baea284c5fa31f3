import type { Art, Int } from '../kinds';

/** A level of the campaign that is fought as a scene. */
export interface SceneBattle {
  bid: Int;
}

/** What the guide knows besides its steps. */
export interface GuideSettings {
  /** Seconds that the hint for a full rage stays, and the campaign levels that have it. */
  rageTime: number;
  showRageTip: Int[];
  /** While the guide runs, battles of the campaign can be skipped from behind this level on. */
  hidePause: Int;
  /** Where the opening story is fought. */
  DramaBg: Art<'fight/map/map_{}/behind1.png' | 'fight/map/map_{}/1.png', string>;
  /** Levels of the campaign that have a gift or words in them; "261": while a review of the game goes on. */
  firstBattle?: SceneBattle;
  firstBattle261?: SceneBattle;
  RechargeBid?: SceneBattle;
  RechargeBid261?: SceneBattle;
  diaBattle?: Int[];
}

export type Table = GuideSettings;
