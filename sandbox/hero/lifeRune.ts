import type { sent } from '../../build/types/messages';
import { AttrUtil } from '../../src/records/AttrUtil';
import { handOver, addUp, type Reward } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { heroById, lifting } from './heroes';
import { lifts } from './lifts';

interface Rune {
  no: number;
  level: number;
}

declare module '../slice' {
  interface State {
    /** By the id of the hero. */
    lifeRunes: Record<number, Rune>;
  }
}
export const lifeRunes = slice('lifeRunes', () => ({}));

const levelOf = ({ no, level }: Rune) => tables.LifeRuneGrade[tables.LifeRuneData[no]!.GradeId]![level];

/** It sleeps while its hero has gone back to a star rank that is too low for it. */
export const lifeRune = lifts(({ state }, { Id, HeroNo, Rare }) => {
  const rune = state.lifeRunes[Id];
  if (!rune || Rare < tables.LifeRuneUnlock[HeroNo]!.Rare) return null;
  const { Attrs = {}, Effect = {} } = levelOf(rune) ?? {};
  return { add: AttrUtil.combineAttrObjs(Attrs, Effect) };
});

const runeOf = ({ state }: Player, id: number) => state.lifeRunes[id] ?? refuse(3506);

const told = (hero_id: number, { no, level }: Rune): sent.liferune.LifeRuneInfo =>
  ({ hero_id, ItemNo: tables.LifeRuneData[no]!.ItemNo, Streng: level, lifeRuneNo: no });

const costOf = (rune: Rune): Reward[] =>
  (levelOf(rune) ?? refuse(3503)).NeedItem.map(({ ItemNo: no, ItemCnt: count }) => ({ tagtype: 'item', no, count }));

/** What all its levels have cost. */
const spentOn = ({ no, level }: Rune) => addUp(Array.from({ length: level }, (_, i) => costOf({ no, level: i + 1 })).flat());

export function spentOnLifeRune({ state }: Player, id: number): Reward[] {
  const rune = state.lifeRunes[id];
  return rune ? spentOn(rune) : [];
}

function change(player: Player, id: number, rune: Rune): sent.liferune.LifeRuneInfo {
  lifting(player, () => (player.state.lifeRunes[id] = rune));
  return told(id, rune);
}

/** A hero chooses among those that are made for him. */
function checkOwner(player: Player, id: number, no: number) {
  const hero = heroById(player, id);
  if (tables.LifeRuneData[no]?.HeroNo !== hero.HeroNo) refuse(213);
  return hero;
}

export default handlers({
  1348: ({ state }) => {
    const owned = state.heroes.list.filter(({ Id }) => state.lifeRunes[Id]);
    return { linfo: owned.map(({ Id }) => told(Id, state.lifeRunes[Id]!)) };
  },

  1354: (player, { hero_id, life_rune_no }) => {
    const { HeroNo, Rare } = checkOwner(player, hero_id, life_rune_no);
    if (player.state.lifeRunes[hero_id]) refuse(3507);
    if (Rare < tables.LifeRuneUnlock[HeroNo]!.Rare) refuse(3509);
    const rune = { no: life_rune_no, level: 1 };
    spend(player, costOf(rune));
    return change(player, hero_id, rune);
  },

  1349: (player, { hero_id, cnt }) => {
    if (!(cnt > 0)) refuse(3503);
    const { no, level } = runeOf(player, hero_id);
    for (let i = 1; i <= cnt; i++) spend(player, costOf({ no, level: level + i }));
    return change(player, hero_id, { no, level: level + cnt });
  },

  /** Its level stays. */
  1350: (player, { hero_id, life_rune_no }) => {
    const rune = runeOf(player, hero_id);
    checkOwner(player, hero_id, life_rune_no);
    if (rune.no === life_rune_no) refuse(3507);
    spend(player, [{ tagtype: 'realyuanbao', count: levelOf(rune)!.Exchange }]);
    return change(player, hero_id, { no: life_rune_no, level: rune.level });
  },

  1353: (player, { hero_id }) => ({ hero_id, rinfo: spentOn(runeOf(player, hero_id)) }),

  1351: (player, { hero_id }) => {
    const rune = runeOf(player, hero_id);
    spend(player, [{ tagtype: 'realyuanbao', count: levelOf(rune)!.Reset }]);
    lifting(player, () => delete player.state.lifeRunes[hero_id]);
    return { hero_id, rinfo: handOver(player, spentOn(rune)) };
  },
});
