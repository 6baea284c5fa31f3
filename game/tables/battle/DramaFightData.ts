import type { Id, Int } from '../kinds';

/** A command of the opening story, which goes from row to row. Sides are 1 and 2, places 1 to 5. */
export interface DramaFightData {
  Cmd: 'Enter' | 'Dialog' | 'Dialog1' | 'Music' | 'OffMusic' | 'Skill' | 'AITarget' | 'AddHero' | 'PreloadDB' | 'Finish';
  /** Who comes in with "Enter", on each side. */
  Array1?: Id<'guideFightConf'>[];
  Array2?: Id<'guideFightConf'>[];
  /** What is said: all of it in the dialogue window with "Dialog", the first over a head with "Dialog1". */
  Dialog?: Id<'GuideStepData'>[];
  /** The number of a sound; or side, place, skill and its type. */
  Skill?: string;
  /** Side and place, and whom he goes for: a side and place, 0 for anybody. */
  AITarget?: string;
  /** Side, and a row of `guideFightConf`. */
  AddHero?: string;
  /** Milliseconds until the next command. */
  Time?: Int;
}
