import { tellBag } from '../bag/bag';
import { tellHeroes } from '../hero/heroes';
import { tellFunctions } from '../main/functions';
import { settingsOf } from '../role/settings';
import { handlers } from '../rules';
import { spentOf } from '../shop/orders';
import { beginOnline, tellTime } from './calendar';

export default handlers({
  /** In this order: the clock, then what is open, then what the player has. */
  enters(player) {
    beginOnline(player);
    tellTime(player);
    tellFunctions(player);
    tellBag(player);
    tellHeroes(player);
    player.push(1783, { infos: [] });
    player.push(515, { list: [] });
    player.push(578, settingsOf(player));
    player.push(713, { age: 18, online_time: player.state.online.today, ...spentOf(player) });
  },
});
