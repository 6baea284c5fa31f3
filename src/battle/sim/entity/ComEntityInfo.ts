/** Hit points and rage. The two bodies of a twin share one. */
export class ComEntityInfo {
  _curHp: number;
  _curRage: number;
  /** Without what the attribute `RageEx` adds. */
  _maxRage: number;
  /** What is left of the attribute `Shield`. */
  _lShieldHp: number;
  readonly _initMaxHP: number;
  /** Between these the hit points stay. */
  _hpUpper: number;
  _hpFloor = 0;
  /** The limits that buffs hold. */
  _hpUppers: number[] = [];
  _hpFloors: number[] = [];

  constructor(maxHp: number, hp: number, rage: number, maxRage: number, shield: number) {
    this._curHp = hp;
    this._curRage = rage;
    this._maxRage = maxRage;
    this._lShieldHp = shield;
    this._initMaxHP = maxHp;
    this._hpUpper = maxHp;
  }
}
