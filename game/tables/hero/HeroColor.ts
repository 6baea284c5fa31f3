import type { Art, Int } from '../kinds';

/** Frames and colours of each star rank. */
export interface HeroColor {
  HeroBagStar: string;
  HeroBag: string;
  HeroBg: Art<'{}_1_png' | '{}_2_png', string>;
  HeroBg1: string;
  HeroBgBox: string;
  HeroCircleBg: Art<'{}_png', string>;
  HeroCircleBg_1: string;
  ArrayRound: Int;
  BorderColor: Int;
  /** As styled texts write it. */
  TextColor: string;
  /** What plays around a hero who could be chosen: a skeleton, and which of its movements. */
  dbName: Art<'dragon/ui/{}', string>;
  dbEffName: string;
}
