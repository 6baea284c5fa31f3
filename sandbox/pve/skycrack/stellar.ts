import { handlers } from '../../rules';

export default handlers({
  /** There is no ranking yet. */
  2085: () => ({ stat: 0 }),
});
