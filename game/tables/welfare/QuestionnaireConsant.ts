import type { Int } from '../kinds';

/** What all questionnaires share. */
export interface QuestionnaireConstants {
  /** Said before the questions. */
  Content: string;
  /** How many characters the player may write to a question. */
  limit: Int;
}

export type Table = QuestionnaireConstants;
