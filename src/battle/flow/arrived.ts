import type { Start } from './Mode';

/** Every start record of the server passes here, once: it counts the time in seconds, and battles in milliseconds. */
export function arrived(start: Start): Start {
  start.time = 1000 * (start.time ?? 0);
  return start;
}
