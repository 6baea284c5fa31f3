import { Conf } from '../../framework/config/Conf';

const UNIT = 0.576;
/** What stands for all of the field's width or height. */
const ALL = -1;
const CIRCLE = 2;
const AHEAD = 3;
const ACROSS = 4;

/** Where the rage skill of a hero strikes, in pixels of a line-up screen. */
export interface RageScope {
  readonly isCircle: boolean;
  readonly width: number;
  readonly height: number;
  /** So far above and below him enemies are struck. */
  readonly reach: number;
  /** It begins at the left edge, wherever he stands. */
  readonly isAcross: boolean;
  /** It is as high as the field, and lies in its middle. */
  readonly isWhole: boolean;
}

/** Nothing for a hero whose rage skill strikes single enemies, or a place far from him. */
export function rageScopeOf(heroNo: number, fieldWidth: number, fieldHeight: number): RageScope | undefined {
  const group = Conf.HeroSkillGroup[Conf.HeroData[heroNo]?.SkillGroup ?? 0]?.[0]?.[1];
  const { ModType = 1, ModScope, ModScopeArray } = Conf.HeroSkillData[group?.RageSkillList?.[0] ?? 0] ?? {};
  if (![CIRCLE, AHEAD, ACROSS].includes(ModType)) return undefined;
  const [w = 0, h = 0] = ModScopeArray ?? ModScope ?? [];
  const width = w === ALL ? fieldWidth : w * UNIT, height = Math.min(fieldHeight, h === ALL ? fieldHeight : h * UNIT);
  return {
    isCircle: ModType === CIRCLE, width, height, reach: h === ALL ? Infinity : (h / 2) * UNIT,
    isAcross: ModType === ACROSS && width >= fieldWidth, isWhole: height >= fieldHeight,
  };
}
