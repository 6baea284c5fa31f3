import { Component } from './Component';

/** How the body of a fighter looks: the screen reads it when it draws, and `timer.time` with it. */
export class BodyComponent extends Component {
  static readonly place = 'body';
  /** The action, and how often it is played; 0 without end. */
  action = '';
  times = 0;
  /** Rises with each beginning of an action. */
  plays = 0;
  isGray = false;
  private isStopped = false;

  override start(): void {
    if (this.info._isMonster) this.setDBFlip(true);
  }

  /** He stands still: asleep, at the first moment of a rage skill, or while others wind up theirs. */
  get isPaused(): boolean {
    const { _entity: entity, info } = this;
    return this.isStopped || entity._isSleep || (entity._isPause && !info._isWindup);
  }

  /** Turns the body to the left, or to the right. */
  setDBFlip(isLeft: boolean): void {
    if (this.info._isDBFilp === isLeft) return;
    this.info._isDBFilp = isLeft;
    this.battle.record.setActDataBody(this.info._objectId, 1, isLeft);
  }

  /** Plays an action so often, 0 without end; the first time from so many milliseconds on. */
  play(action: string, times: number, from = 0): void {
    this.action = action;
    this.times = times;
    this.plays++;
    this.isStopped = false;
    this._entity.timer!.play(action, times, from);
  }

  /** Stands still on the first frame of an action. */
  gotoAndStop(action: string): void {
    this.action = action;
    this.plays++;
    this.isStopped = true;
    this._entity.timer!.halt();
  }

  setGray(on: boolean): void {
    this.isGray = on;
    this.battle.port.setGray(this._entity, on);
  }

  /** The assist steps out of the dark. */
  onAssistJoin(): void {
    this._entity._isHidden = false;
  }
}
