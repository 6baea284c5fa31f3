import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';
import { type Game, play } from './play';
import { Seen } from './Seen';

/** The page of the running event. */
export const eventPage = () => new Seen(Vmgr.getView('ThemeActivityView')!);

/** What the server keeps of one of its tabs for the player. */
export const ownOf = (game: Game, tab: number) => game.world.state.events[1]!.own[tab] as Record<string, any>;

/** Leaves the page and comes back to an activity. */
export async function reopen(game: Game, kind: number): Promise<void> {
  Vclose('ThemeActivityView');
  await game.settle();
  await game.open('ThemeActivityView', kind, 1);
}

/** Opens an activity in the event of festivals; `own` is what the player has done there so far. */
export async function openFestival(
  kind: number, own: object = {}, day = 1, state: Parameters<typeof play>[0] = {}, options: Parameters<typeof play>[1] = {},
): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50 } }, ...state }, options);
  await game.order('event next');
  if (day > 1) await game.order(`event day ${day}`);
  await game.open('ThemeActivityView', kind, 1);
  game.world.world.change(() => Object.assign(ownOf(game, kind * 10 + 1), own));
  await reopen(game, kind);
  return game;
}
