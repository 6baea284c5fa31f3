/*
 * Visits the known windows of two wings, expecting no faults.
 */
import { tour } from './tour';

tour('activity', 'login');
