import type { fashion } from '../../../build/types/messages';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

/** Who asked for the skins of a hero, so that each window knows its own answer. */
export const GetFashionActType = {
  FashionAct: 'FashionAct', Activate: 'Activate', Activate_Experience: 'Activate_Experience', FashionBook: 'FashionBook', HeroFrame: 'HeroFrame',
  FashionShop: 'FashionShop', Handbook: 'Handbook',
} as const;
export type GetFashionActType = (typeof GetFashionActType)[keyof typeof GetFashionActType];

/** What the player has of a skin. */
export const SkinType = { MISSING: 0, OWNED: 1, WORN: 2 } as const;

/** A skin, with the time of the server at which it goes back; none for one that stays. */
export interface SkinState extends fashion.SkinState {
  end?: number;
}

export interface SkinReply {
  hero_no: number;
  finfo: SkinState[];
  $arg?: GetFashionActType | undefined;
}

/** What a window shows of a hero's skins. */
export interface SkinPage {
  heroInfo: HeroItemInfo;
  uiData: SkinReply;
  /** Only to look at. */
  hideApply?: boolean;
  /** The skin that is chosen first, in place of the worn one. */
  sellFinNO?: number;
}
