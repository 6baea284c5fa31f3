import type { ById, Int } from '../kinds';

export interface QuestionnaireData {
  /** 1: one answer, 2: several, 3: words of the player's own. */
  Type: Int;
  Content: string;
  /** An option that says 其他 wants words too. */
  Answer?: string[];
}

/** By questionnaire, then by question. */
export type Table = ById<ById<QuestionnaireData>>;
