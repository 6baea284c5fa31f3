/*
 * Runs the window tour for the shop, welfare, main and gate wings.
 */
import { tour } from './tour';

tour('shop', 'welfare', 'main', 'gate');
