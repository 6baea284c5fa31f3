import { BulletChat } from './BulletChat';

/** The layers of words that fly over the screen, one for each kind. */
export class BulletChatMgr {
  static readonly bullets: Record<number, BulletChat> = {};
  static readonly switchOffs: Record<number, boolean> = {};

  static getBullet(kind: number): BulletChat {
    return (this.bullets[kind] ??= new BulletChat(kind));
  }

  /** Shows or hides a kind. */
  static switch(kind: number, on: boolean): void {
    this.getBullet(kind).switch(on);
    this.switchOffs[kind] = !on;
  }
}
