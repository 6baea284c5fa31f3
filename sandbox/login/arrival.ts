/*
 * Brings a client up to date when its player comes in. It runs through the other modules in a
 * fixed order, each of which tells its own part, and adds the average grade, the settings and the
 * effects itself. The online time begins first, before anything is pushed.
 */
import { tellBag } from '../bag/bag';
import { tellHeroes } from '../hero/heroes';
import { tellLineup } from '../hero/lineup';
import { tellFunctions } from '../main/functions';
import { tellGuide } from '../main/guide';
import { tellRedTips } from '../main/redTips';
import { numberOf } from '../role/role';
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
    player.push(652, { avggrade: numberOf(player, 'Grade') });
    player.push(578, settingsOf(player));
    player.push(2108, player.state.settings.effects);
    tellBag(player);
    tellHeroes(player);
    tellLineup(player);
    tellRedTips(player);
    tellGuide(player);
    tellSpent(player);
  },
});
