import { DBConfig } from '../../sim/rows/DBConfig';

/** How an effect plays whose table says nothing. */
const UNKNOWN = { action: 'play', ms: 500 };

/** The action that the skeleton of an effect plays, and how long. */
export function playOf(skeleton: string, wanted?: string): { readonly action: string; readonly ms: number } {
  const actions = DBConfig.findUI(skeleton), action = wanted ?? Object.keys(actions ?? {})[0] ?? UNKNOWN.action;
  return { action, ms: DBConfig.timesOf(actions, action)?.ms || UNKNOWN.ms };
}
