/*
 * Runs the window tour for the pve wing alone.
 */
import { tour } from './tour';

tour('pve');
