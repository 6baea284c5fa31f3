import type { Int, Window } from '../kinds';

/** The scene that a tab of a linked theme shows, and what can be entered from there. */
export interface LinkActivityScene {
  SceneCls: Window;
  EnterId: { ActId: Int[]; OpenView: Window }[];
}
