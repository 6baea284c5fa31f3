/*
 * Checks that windows without a noted way can be reached, in two tests: one for the wings with
 * events and battles, one for the rest.
 */
import { searchNew } from './tourSearch';

searchNew('activity', 'guild', 'pve', 'pvp');
searchNew('bag', 'gate', 'hero', 'magic', 'main', 'shop', 'social', 'summon', 'ui', 'welfare');
