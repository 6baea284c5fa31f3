/*
 * Runs the window tour for the hero and bag wings.
 */
import { tour } from './tour';

tour('hero', 'bag');
