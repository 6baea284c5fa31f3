import type { Art, Int } from '../kinds';

/** What moves in the city, besides its people and the sky. */
export interface AirShipDB {
  IsShow: Int;
  /** The decoration of the city that it belongs to. */
  Suit: Int;
  /** 1 plays for ever, 2 again and again with a rest between. */
  Type: Int;
  /** The skeleton. */
  Name: Art<'dragon/ui/{}', string>;
  /** The layer, the place on it and the size; `interval` in milliseconds. */
  Info: { l: Int; x: Int; y: Int; sx: number; sy: number; interval?: Int };
}
