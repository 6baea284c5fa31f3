type Id = number | string;

/** What a mode sends of a player who has passed a stage: the names of its fields differ. */
export interface RecordRow {
  pType?: number;
  is_friend?: number;
  player?: RecordRow;
  photo?: Id;
  uid?: Id;
  name?: string;
  grade?: number;
  headframe?: Id;
  headFrame?: Id;
  score?: number;
  totalScore?: number;
  fid?: Id;
  fids?: Id | readonly Id[];
  fId?: Id;
  fId2?: Id;
  type?: number;
  record_type?: number;
  server_id?: Id;
  serverId?: Id;
  /** Said by the screen that lists the rows. */
  fightType?: number;
  serverType?: number;
}

/** Reads such a row. */
export class ComRecordInfo {
  itemData: RecordRow = {};

  /** 2 a friend, another number a team mate, 0 neither. */
  get pType(): number {
    return this.itemData.pType ?? this.itemData.is_friend ?? 0;
  }

  get playerInfo(): Pick<RecordRow, 'photo' | 'uid' | 'name' | 'grade'> {
    return this.itemData.player ?? this.itemData;
  }

  get otherInfo() {
    const { itemData: row } = this;
    const { player, fid, fids, fId, fId2 } = row;
    return {
      headframe: player ? player.headframe : (row.headframe ?? row.headFrame),
      score: (player ? player.score : (row.score ?? row.totalScore)) ?? 0,
      /** A list where a pass took several fights. */
      fid: fid ?? fids ?? (fId && fId2 ? [fId, fId2] : (fId ?? fId2)),
      type: row.type ?? row.record_type,
      serverId: player ? player.serverId : row.server_id,
    };
  }

  get fightType(): number | undefined {
    return this.itemData.fightType;
  }

  get serverType(): number | undefined {
    return this.itemData.serverType;
  }
}
