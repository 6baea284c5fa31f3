import type { GuildDishModel } from './GuildDishModel';
import type { Steps } from './feasts';

export type Step = Steps[number] & { no: number };

/** What leads from step to step, and which are taken. */
export interface StepRule {
  readonly isReached: (model: GuildDishModel, step: Step) => boolean;
  readonly isTaken: (model: GuildDishModel, step: Step) => boolean;
}

/** What the player has brought himself. */
export const ofGifts: StepRule = {
  isReached: ({ given }, { Exp }) => given >= Exp,
  isTaken: ({ gifts }, { no }) => gifts.includes(no),
};

/** The level of the pot. */
export const ofLevels: StepRule = {
  isReached: ({ pot }, { no }) => pot.level >= no,
  isTaken: ({ levels }, { no }) => levels.includes(no),
};

/** Those to be taken first, and those that are taken last. */
export function stepsOf(model: GuildDishModel, table: Steps, { isReached, isTaken }: StepRule): { steps: Step[]; ready: number } {
  const steps = Object.entries(table).filter(([, { RewardNo }]) => RewardNo).map(([no, step]): Step => ({ ...step, no: Number(no) }));
  const order = (step: Step) => (isTaken(model, step) ? 2 : isReached(model, step) ? 0 : 1);
  return { steps: steps.sort((a, b) => order(a) - order(b) || a.no - b.no), ready: steps.filter((step) => !order(step)).length };
}
