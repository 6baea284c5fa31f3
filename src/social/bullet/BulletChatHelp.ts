import type { BulletStyle } from './BulletStyle';

/** What holds for all words that fly over the screen. */
export class BulletChatHelp {
  /** All layers that there are. */
  static readonly layers = new Set<{ closeAll(): void }>();

  static getDefaultStyle(): BulletStyle {
    return {
      internal: 800, restartDuration: 3000, colors: [0xfff9ec, 0xffe492, 0x8fe0ff, 0xa9f08a, 0xffb3c8],
      MaxWidth: { width: 400, costTime: 9000 }, MinWidth: { width: 80, costTime: 6000 },
    };
  }

  /** The game is left: nothing flies any more. */
  static closeAll(): void {
    for (const layer of BulletChatHelp.layers) layer.closeAll();
  }
}
