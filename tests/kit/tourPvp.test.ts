/*
 * Runs the window tour for the pvp wing alone.
 */
import { tour } from './tour';

tour('pvp');
