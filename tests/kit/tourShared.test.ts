/*
 * Runs the window tour for the ui and battle wings.
 */
import { tour } from './tour';

tour('ui', 'battle');
