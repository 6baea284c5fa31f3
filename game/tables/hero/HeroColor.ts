import type { Int } from '../kinds';

/** Frames and colours of each star rank. */
export interface HeroColor {
  HeroBagStar: string;
  HeroBag: string;
  HeroBg: string;
  HeroBg1: string;
  HeroBgBox: string;
  HeroCircleBg: string;
  HeroCircleBg_1: string;
  ArrayRound: Int;
  BorderColor: Int;
  /** As styled texts write it. */
  TextColor: string;
}
