import { Group } from '../../engine';

function layer(name: string): Group {
  const group = new Group();
  group.name = name;
  group.percentWidth = 100;
  group.percentHeight = 100;
  return group;
}

/** What windows lie on, back to front. */
export const layers = {
  /** Battles. */
  LAYER_FIGHT: layer('LAYER_FIGHT'),
  /** Host windows, and the views of the login scene. */
  UI_MAIN: layer('UI_MAIN'),
  /** All other windows, by their depth. */
  UI_POPUP: layer('UI_POPUP'),
  /** The tutorial. */
  UI_GUIDE: layer('UI_GUIDE'),
};
layers.UI_POPUP.byDepth = true;
