import type { Group, Visual } from '../../engine';

/** The main screen, as the window manager sees it. */
export interface MainScreen {
  /** Shows the bars that the mask names: 1 the top one, 2 the icons, 8 the bottom one; 16 and 32 hide groups of icons. */
  showBars(mask: number): void;
  /** After a reconnection: opens the city and the bars anew while the tutorial waits, and lets that go on. */
  reopen(): void;
}

/** What the windows ask of the code above them, which fills it in. */
export const viewHooks = {
  /** There from the moment its bars are there; null in other scenes. */
  mainScreen: null as MainScreen | null,
  /** Shows a text for a moment. */
  toast: (_text: string): void => {},
  /** This version of the client is not on the web any more: the player has to start again. */
  outdated: (): void => {},
  closeMarquee: (): void => {},
  playSound: (_id: number): void => {},
  /** The music of the window in front; undefined when no window has one. */
  playTopWinSound: (_id: number | undefined): void => {},
  /** Opens the rules of that number. */
  openHelp: (_rule: number): void => {},
  /** A skeletal animation of the interface that plays for ever; null where there is none. */
  animation: (_name: string): Visual | null => null,
  /** Lets the animations in a view rest while it is hidden. */
  showAnimations: (_view: Group, _on: boolean): void => {},
  /** The player touched the screen: the tutorial waits for that. */
  touched: (): void => {},
};
