import { Activity } from '../Activity';

/** The adventure itself belongs to the guild: the tab only leads there. */
export const island = new Activity({ kind: 120, places: { feast: 17 }, name: '帮派探险', help: 147, image: 'event_island', tell: () => ({}) });
