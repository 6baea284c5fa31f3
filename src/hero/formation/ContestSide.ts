import type { MagicData } from '../../../build/types/tables';

/** A hero as contests tell of him. */
export interface ContestHero {
  readonly Pos: number;
  readonly No: number;
  readonly Rare: number;
  readonly Grade: number;
  readonly FashionNo?: number;
  readonly Camp?: number;
}

/** A box for a magic ware beside a line-up that is only shown. */
export interface ContestMagic {
  readonly pos: number;
  readonly isOpen: boolean;
  /** 0 for an empty one. */
  readonly magicNo: number;
  readonly conf?: MagicData | undefined;
  readonly grade?: number;
  readonly smallStarLv?: number;
  readonly star?: number;
}

/** A place for a spirit beside it. */
export interface ContestSpirit {
  readonly Pos: number;
  readonly ItemNo?: number;
  readonly isOpen: boolean;
}

/** Who meets somebody in a contest: a player, a team or a guild, with all that he sends into the battle. */
export interface ContestSide {
  readonly Uid: number | string;
  readonly Name: string;
  readonly Photo?: number | string;
  readonly Grade?: number;
  /** His power. */
  readonly Score: number;
  readonly SerName?: number | string;
  readonly Frame?: number | string;
  /** A picture in place of a photo, as guilds have one. */
  readonly Emblem?: string;
  readonly Hinfo?: readonly ContestHero[];
  readonly Assist?: ContestHero | undefined;
  readonly Magics?: readonly ContestMagic[];
  readonly Spirits?: readonly ContestSpirit[];
  /** Nobody else sees this team. */
  readonly isHidden?: boolean;
}
