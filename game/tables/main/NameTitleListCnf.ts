import type { Art } from '../kinds';

/** The titles that players wear. */
export interface NameTitleListCnf {
  Name: string;
  /** The animation of one that moves. */
  DBName?: Art<'dragon/ui/{}', string>;
}

export type KeyArt = 'icon/nameTitle/{}.png';
