/*
 * Serves a gallery request with the fifty strongest players drawn from a seed, numbering them by
 * their place in that order.
 */
import { pages } from '../rules';
import { strongest } from './people';

const COUNT = 50;

export default pages({
  /** The made-up players, for the gallery. */
  'api/getPeople': ({ seed = '1' }) =>
    strongest(COUNT, Number(seed)).map(({ uid, name, photo, headFrame, grade, serverId, power }, i) => ({
      rank: i + 1, uid, name, photo, headframe: headFrame, grade, server_id: serverId, score: power,
    })),
});
