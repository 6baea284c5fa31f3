/*
 * Types the texts that `DialogIds` of `FeelHeroDialog` refer to by id.
 */
import type { ById } from '../kinds';

export interface FeelDialogContent {
  Content: string;
}

export type Table = ById<FeelDialogContent>;
