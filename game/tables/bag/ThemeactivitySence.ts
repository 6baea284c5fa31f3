import type { Int } from '../kinds';

/** The scene that a tab of a theme shows: its activities. */
export interface ThemeactivitySence {
  /** `Single` 1 stands alone, 2 shares the scene. */
  Sort: { ActId: Int; SibId: Int; Single: Int }[];
}
