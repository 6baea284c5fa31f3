import type { PaneClass } from '../../framework/view/TabPaneStack';
import { viewCode } from '../../framework/view/ViewCode';
import type { FeastTime } from './GuildDishModel';

/** A page of a feast's windows. */
export type DishPane = PaneClass & {
  readonly titleSource: string;
  readonly icon?: string;
  /** Red points of the server. */
  readonly redPointNum?: readonly number[];
  /** Is it there for the player? */
  canShow?(): boolean;
  /** When its feast is. */
  andTimeInfo?(): FeastTime | undefined;
};

/** Those that may show; a page that is only a name is there once its feature is. */
export const shownPanes = (panes: readonly (DishPane | string)[]): DishPane[] =>
  panes.flatMap((pane) => (typeof pane === 'string' ? ((viewCode.find(pane) as unknown as DishPane | null) ?? []) : pane))
    .filter((pane) => pane.canShow?.() ?? true);
