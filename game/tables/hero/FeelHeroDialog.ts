import type { ById, ByName, Id } from '../kinds';

/** What a hero can say at a grade of favour. */
export interface FeelHeroDialog {
  DialogIds: Id<'FeelDialogContent'>[];
}

/** By hero, with "_s" and its number in a skin; then by grade. */
export type Table = ByName<ById<FeelHeroDialog>>;
