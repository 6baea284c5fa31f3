import { tellBag } from '../bag/bag';
import { tellHeroes } from '../hero/heroes';
import { tellFunctions } from '../main/functions';
import { tellRedTips } from '../main/redTips';
import { settingsOf } from '../role/settings';
import { handlers } from '../rules';
import { tellSpent } from '../shop/orders';
import { beginOnline, tellTime } from './calendar';

export default handlers({
  /** In this order: the clock, then what is open, then what the player has. */
  enters(player) {
    beginOnline(player);
    tellTime(player);
    tellFunctions(player);
    tellBag(player);
    tellHeroes(player);
    tellRedTips(player);
    player.push(515, { list: [] });
    player.push(578, settingsOf(player));
    tellSpent(player);
  },
});
