/*
 * Keeps one number that says whether line-ups have a place for an assist; 3102 answers it, and
 * 3103 sets it to 1 if openFunctions lists Func.ASSIST.
 */
import { Func } from '../../src/gate/Func';
import { openFunctions } from '../main/functions';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** Do line-ups have a place for an assist? */
    assist: { open: number };
  }
}

export const assist = slice('assist', () => ({ open: 0 }), { gods: () => ({ open: 1 }) });

const NOT_OPEN = 3;

export default handlers({
  3102: ({ state }) => state.assist,

  3103: (player) => {
    if (!openFunctions(player).includes(Func.ASSIST)) refuse(NOT_OPEN);
    // Asking again just sets the same 1.
    player.state.assist.open = 1;
    return player.state.assist;
  },
});
