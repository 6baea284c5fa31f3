/*
 * Runs the window tour for the summon and magic wings.
 */
import { tour } from './tour';

tour('summon', 'magic');
