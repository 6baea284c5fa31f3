import type { Art, Id, Int } from '../kinds';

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
  /** Who speaks where a step names nobody. */
  speaker: Art<'icon/npc/{}.png'>;
  /** The groups that are only hints, and those that point at the guardian. */
  unForceConfList: Id<'GuideGroupData'>[];
  battleGuar: Id<'GuideGroupData'>[];
  /** The task of the guardian that has a hint. */
  guartencard?: Id<'TaskInfo'>;
  /** After so many idle milliseconds the player is pointed to the campaign, from one of its levels up to another. */
  guideFightTime: Int;
  GoBattleLimits: [Int, Int];
  /** The heroes whose full rage has a lesson. */
  rageHero: Id<'HeroData'>;
  rageHero1: Id<'HeroData'>;
  /** So often the video of the goddess is seen before the player hears how to skip it. */
  queenVideo: Int;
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
