import type { Id } from '../kinds';

/** What an answered questionnaire brings. */
export interface QuestionnaireRewards {
  Reward: Id<'RewardData'>;
}
