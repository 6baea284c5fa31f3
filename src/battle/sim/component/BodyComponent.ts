import { Component } from './Component';

/** How the body of a fighter looks: the screen reads it when it draws. */
export class BodyComponent extends Component {
  static readonly place = 'body';
  /** The action, and how often it is played; 0 without end. */
  action = '';
  times = 0;
  /** Rises with each beginning of an action. */
  plays = 0;
  isPaused = false;
  isGray = false;

  override start(): void {
    if (this.info._isMonster) this.setDBFlip(true);
  }

  /** Turns the body to the left, or to the right. */
  setDBFlip(isLeft: boolean): void {
    if (this.info._isDBFilp === isLeft) return;
    this.info._isDBFilp = isLeft;
    this.battle.record.setActDataBody(this.info._objectId, 1, isLeft);
  }

  play(action: string, times: number): void {
    this.action = action;
    this.times = times;
    this.plays++;
    this.isPaused = false;
    this._entity.timer!.play(action, times);
  }

  /** Stands still on the first frame of an action. */
  gotoAndStop(action: string): void {
    this.action = action;
    this.plays++;
    this.isPaused = true;
    this._entity.timer!.stop();
  }

  override pause(): void {
    this.isPaused = true;
  }

  override resume(): void {
    this.isPaused = false;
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
