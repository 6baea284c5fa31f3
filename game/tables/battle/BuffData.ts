import type { Art, Int } from '../kinds';

/** What a fighter can have on him for a while. */
export interface BuffData {
  /** 1 helps, 2 harms. */
  Type: Int;
  /** The family that immunities and removals speak of. */
  Kind?: Int;
  /** 1 to 10000 negative, 10001 to 20000 damage at intervals. */
  SubKind?: Int;
  /** "type,argument,…": the types, and a class for each, stand in `src/battle/sim/buff/buffClasses.ts`. */
  Fx: string;
  /** "type,value" or two of them joined by "|": 2 after milliseconds, 4 with its giver, 5 never, 6 with the skill. */
  EndPoint: string;
  IsShield?: Int;
  /** 1: its owner cannot act. */
  IsUnable?: Int;
  /** 1: it can be dispelled. */
  IsBreak?: Int;
  IsCrtl?: Int;
  IsAvoidCtrl?: Int;
  /** Buffs of one break type leave together. */
  BreakType?: Int;
  /** One buff of a group is held: the one of the higher priority, else the newer one. */
  Group?: Int;
  Priority?: Int;
  /** 0: the same buff again takes the place of the first; else they stack, up to `MaxNum`. */
  IsAdd?: Int;
  MaxNum?: Int;
  ShowConf?: Art<'icon/buff/{}.png', string>;
  /** 1: as its giver's fashion looks, else as its owner's. */
  FashionNo?: Int;
  /** 1: each one shows its own effect. */
  Overlay?: Int;
  IsRepeat?: Int;
  /** 1: the effect shows how many there are. */
  EffNum?: Int;
  NotFlip?: Int;
}
