/*
 * Decides who may have which name, and lets players change their name and sex. The names shared by
 * the world lead from a name to the Uid of its owner, and takeName is where they change: it checks
 * first, then drops the role's old name and enters the new one, so a role holds one name at a
 * time.
 */
import { DAY } from '../../src/framework/util/seconds';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { shared, slice } from '../slice';
import { readWords } from '../words';
import type { World } from '../World';
import { numberOf, OWN_HEADS, pay, setNumber, setText } from './role';

declare module '../slice' {
  interface State {
    renamed: { times: number; at: number; sexChanges: number };
  }
  interface Shared {
    /** Who has which name. */
    names: Record<string, number>;
  }
}

export const renamed = slice('renamed', () => ({ times: 0, at: 0, sexChanges: 0 }), {
  rich: () => ({ times: 2, at: 0, sexChanges: 1 }),
});
export const names = shared('names', () => ({}));

const LONGEST = 12;
const THREE_DAYS = 3 * DAY;

/** Refuses what nobody and nothing may be called. */
export function checkName(name: string): void {
  // Spreading counts whole characters, where length would count those outside the basic plane
  // twice.
  if (!name || [...name].length > LONGEST) refuse(103);
  // A word is found anywhere in the name, in capitals or not.
  if (readWords().some((word) => name.toLowerCase().includes(word.toLowerCase()))) refuse(102);
}

/** Gives a name to a role, if it can be had. */
export function takeName(world: World, uid: number, name: string): void {
  checkName(name);
  const { names } = world.state;
  // Taking one's own name again is allowed.
  if (Object.hasOwn(names, name) && names[name] !== uid) refuse(101);
  for (const old of Object.keys(names)) if (names[old] === uid) delete names[old];
  names[name] = uid;
  // A record has names that it does not keep.
  if (!Object.hasOwn(names, name)) refuse(102);
}

/**
 * The first change can come at once; after it three days must pass from the last one.
 */
const mayRename = ({ state: { renamed }, world }: Player) => !renamed.times || world.now - renamed.at >= THREE_DAYS;

export default handlers({
  599: (player) => ({ ret: mayRename(player) }),

  566: (player, { name }) => {
    const { state, world } = player;
    if (!mayRename(player)) refuse(202);
    takeName(world, state.role.numbers.Uid!, name);
    if (state.renamed.times) pay(player, 'RealYuanBao', tables.ChangeNameData[2]!.YuanBao);
    setText(player, 'Name', name);
    state.renamed.times++;
    state.renamed.at = world.now;
    return { name, changeNameNum: state.renamed.times };
  },

  1785: (player, { sex }) => {
    const own = sex ? 1 : 0;
    // The first change of sex costs nothing.
    if (player.state.renamed.sexChanges) pay(player, 'RealYuanBao', tables.systemSetCommonConfig.SexYuanBao);
    setNumber(player, 'Sex', own);
    // Just a head of his own follows the sex; a hero or an unlocked picture stays.
    if ((OWN_HEADS as readonly number[]).includes(numberOf(player, 'Photo'))) setNumber(player, 'Photo', OWN_HEADS[own]);
    return { changeSexNum: player.state.renamed.sexChanges++ };
  },
});
