/*
 * Keeps three garden beds per account, the second dry at first; 9101 shows them, 9102 ends the
 * dryness of one and refuses an id without a dry bed.
 */
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State { garden: { beds: { id: number; dry: boolean }[] } }
}
export const garden = slice('garden', () => ({ beds: [1, 2, 3].map((id) => ({ id, dry: id === 2 })) }));

export default handlers({
  9101: ({ state }) => state.garden,
  9102: ({ state }, { id }) => {
    const bed = state.garden.beds.find((one) => one.id === id && one.dry) ?? refuse(9102);
    bed.dry = false;
    return state.garden;
  },
});
