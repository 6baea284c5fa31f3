import type { Int } from '../kinds';

/** The events between players that the city announces, by their numbers. */
export interface ArenaPreviewData {
  /** So many minutes before its start an event has its icon. */
  ShowTime: Int;
  /** What an invitation says; may be styled, but no style goes over the end of a line. */
  InviteDesc: string;
}
