import { Calendar } from '../../activity/calendar';

/** Legions set their teams, fight for three days, and rest. */
export const warDays = new Calendar('legionwar', { ready: 1, fight: 3, rest: 1 });

/** The ships of other legions come near for some days. */
export const shipDays = new Calendar('lightwar', { fight: 5, rest: 1 });
