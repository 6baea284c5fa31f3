/** One side of a battle between players. */
export interface VSPlayer {
  readonly uid: number | string;
  readonly name: string;
  readonly photo: number | string;
  readonly grade: number;
  readonly headframe?: number;
  readonly serverId?: number;
  /** The name of his server. */
  readonly srvname?: string;
}

/** A battle between players, as the lists of contests show it. */
export interface VSRecord {
  /** Who has challenged. */
  readonly r_play_info: VSPlayer;
  readonly t_play_info: VSPlayer;
  readonly fid?: string;
  /** Of a match of several battles. */
  readonly fids?: readonly string[];
  readonly battle_time: number;
}
