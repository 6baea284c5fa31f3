import { Office } from '../../sandbox/guild/guilds';
import { some } from '../../sandbox/people/people';
import { leadGuild } from './leadGuild';
import { type Game, play } from './play';

const NOS = [1001, 1004, 1015, 1009, 1008, 1002, 1003, 1005, 1006, 1007, 1010, 1011, 1012, 1013, 1014];
const list = NOS.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 180, Rare: 10, LockType: 2, ShowItemRed: 1 }));

/** The player leads a legion, with enough heroes for three teams. */
export async function leadLegion(state: Parameters<typeof play>[0] = {}): Promise<Game> {
  const game = await play({ heroes: { list, lastId: NOS.length }, role: { numbers: { Grade: 60, CamAttackScore: 200_000 } }, ...state });
  leadGuild(game, { crossAt: 1, members: some(8, 5).map(({ uid }) => ({ uid, office: Office.MEMBER, given: 0 })) });
  // His attributes say so from the next minute on.
  game.world.world.turnOn(60);
  await game.settle();
  game.told.length = 0;
  return game;
}
