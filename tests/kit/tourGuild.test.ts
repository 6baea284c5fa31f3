/*
 * Runs the window tour for the guild and social wings.
 */
import { tour } from './tour';

tour('guild', 'social');
