/** Words that fly over the screen. */
export interface Bullet {
  msg: string;
  /** 1 for the player's own. */
  is_self?: number;
  color?: number;
  /** 1 pops up in the middle; others fly from right to left. */
  move_type?: number;
}

/** How a layer of them looks and moves; times are in milliseconds. */
export interface BulletStyle {
  /** Between two of them. */
  internal: number;
  /** From the last one until all begin again. */
  restartDuration: number;
  colors: readonly number[];
  /** So wide ones and wider ones take so long, and so narrow ones and narrower ones; the others between. */
  MaxWidth: { width: number; costTime: number };
  MinWidth: { width: number; costTime: number };
}

/** Where they fly. */
export interface BulletRange {
  topY: number;
  bottomY: number;
  /** So many lanes; without them anywhere. */
  wayCnt?: number;
  /** Anywhere in the lane, and not in its middle? */
  randomInWay?: boolean;
}
