import { Component } from './Component';

/** One with something that waits, or moves numbers: it stands still with its fighter, and ends with him. */
export abstract class WaitingComponent extends Component {
  override pause(): void {
    this.battle.loop.pauseTween(this);
  }

  override resume(): void {
    this.battle.loop.resumeTween(this);
  }

  override stop(): void {
    this.battle.loop.removeTween(this);
  }
}
