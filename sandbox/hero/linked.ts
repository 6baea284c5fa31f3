import { tables } from '../data';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { heroById } from './heroes';

const LINKED = 9;
/** The camps that a linked hero can fight for. */
const CAMPS = [5, 6, 1, 2, 3];

export default handlers({
  2235: (player, { hero_id, camp }) => {
    const hero = heroById(player, hero_id), { now } = player.world;
    if (tables.HeroData[hero.HeroNo]!.Camp !== LINKED || !CAMPS.includes(camp) || hero.LinkCamp === camp) refuse(3623);
    if ((hero.LinkChangeTime ?? 0) + tables.HeroCfgData.LinkChange > now) refuse(3624);
    const change = { LinkCamp: camp, LinkChangeTime: now };
    Object.assign(hero, change);
    player.push(1195, { iinfo: Object.entries(change).map(([key, value]) => ({ id: hero_id, key, value })), sinfo: [] });
    return { hero_id, camp };
  },
});
