/*
 * Adds a callback to the count: open keeps it with its owner, and close calls it, even if the
 * count has not run out.
 */
import { MusicGamePrepareView } from './MusicGamePrepareView';

/** Counts in, and calls who has opened it. */
export class SmallGamePrepareView extends MusicGamePrepareView {
  private closed: (() => void) | undefined;
  private owner: unknown;

  override open(what?: unknown, closed?: () => void, owner?: unknown): void {
    // Overwritten at each opening, also with undefined, so an earlier caller is forgotten.
    this.closed = closed;
    this.owner = owner;
    super.open(what, closed, owner);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    this.closed?.call(this.owner);
  }
}
