import type { Player } from '../Player';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The numbers of heroes who have left the player. */
    manual: number[];
  }
}

export const manual = slice('manual', () => []);

/** He is gone, but the handbook knows him. */
export function remember({ state: { manual } }: Player, no: number): void {
  if (!manual.includes(no)) manual.push(no);
}

export default handlers({
  3640: ({ state }) => ({ heroNos: [...new Set([...state.manual, ...state.heroes.list.map(({ HeroNo }) => HeroNo)])] }),
});
