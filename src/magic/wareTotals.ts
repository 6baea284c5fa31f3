import type { MagicDecorat } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { AttrUtil } from '../records/AttrUtil';
import type { Attrs } from '../records/HeroItemInfo';
import { MagicBaseAttrName, MagicLinesAttrName, MagicSkillAttrName } from './attrNames';
import type { WareAdds } from './wareSteps';

/** What all wares of a player add follows from this. */
export interface Wares {
  readonly wares: readonly (WareAdds & { readonly lines?: MagicDecorat | undefined })[];
  readonly mboxresonancesinfo: readonly number[];
  readonly medicineNum: number;
  /** How many stand in the box. */
  readonly shown: number;
}

const { combineAttrObjs } = AttrUtil;
const TEN_THOUSAND = 10_000;
const JET_SKILL = 99100021;
const JET_SKILLS = 6;

const times = (attrs: Attrs = {}, count: number): Attrs =>
  Object.fromEntries(Object.entries(attrs).map(([key, value]) => [key, Math.trunc(value) * count]));
const only = (attrs: Attrs = {}, names: readonly string[]): Attrs => Object.fromEntries(names.map((name) => [name, attrs[name] ?? 0]));
const baseOf = (no: number) => Conf.MagicBaseAttr[no] ?? {};

/** What the box has for the skills of the wares in it. */
export function boxAttrs({ wares, mboxresonancesinfo, medicineNum, shown }: Wares): Attrs {
  const { MagicBoxAttrNo, HaloAttrs } = Conf.MagicBoxDefault;
  return combineAttrObjs(
    { MaxHp: 0, Ack: 0 },
    times(Conf.MagicBaseAttr[MagicBoxAttrNo], medicineNum),
    ...wares.flatMap(({ attr, lines }) => [
      attr, ...(lines?.MagicAttrNo ?? []).map((no) => only(Conf.MagicDecoratBaseAttr[no], MagicSkillAttrName)),
    ]),
    ...mboxresonancesinfo.map((id) => baseOf(Conf.MagicResonance[id]?.MagicBoxAttrNo ?? 0)),
    ...HaloAttrs.filter(({ Num }) => Num === shown).map(({ AttrNos }) => baseOf(AttrNos[0] ?? 0)),
  );
}

/** What every hero gets of the wares and of the box. `rates` raises what comes from wares alone, in 1/10000: "HeroAckRate". */
export function heroAttrs({ wares, mboxresonancesinfo, medicineNum }: Wares, boxAttr: Attrs, rates: Attrs = {}): Attrs {
  const { HeroAttrNo, MagicPercentValue } = Conf.MagicBoxDefault;
  const ofWares = combineAttrObjs(...wares.flatMap(({ heroAttr, lines }) => {
    const { HeroAttrNo: plain, HeroRateAttrNo = [] } = lines ?? {};
    return [
      heroAttr, ...(plain ? [only(Conf.MagicDecoratBaseAttr[plain], MagicBaseAttrName)] : []),
      ...HeroRateAttrNo.map((no) => only(Conf.MagicDecoratBaseAttr[no], MagicLinesAttrName)),
    ];
  }));
  const raised = Object.entries(ofWares).map(([key, value]) => [key, Math.ceil(value * (1 + (rates[`Hero${key}Rate`] ?? 0) / TEN_THOUSAND))]);
  return combineAttrObjs(
    Object.fromEntries(raised),
    Object.fromEntries(MagicBaseAttrName.map((name) => [name, (boxAttr[name] ?? 0) * (MagicPercentValue / 100)])),
    times(Conf.MagicBaseAttr[HeroAttrNo], medicineNum),
    ...mboxresonancesinfo.map((id) => baseOf(Conf.MagicResonance[id]?.HeroAttrNo ?? 0)),
  );
}

/** What the jet of the relic tower adds to the box at a level: of its six skills the last one that it has reached counts. */
export function jetAttrs(power: number): Attrs {
  let level = 0;
  for (let no = JET_SKILL; no < JET_SKILL + JET_SKILLS; no++) {
    const { SkillunLock = 0, SkillLv = 0 } = Conf.HeroSkillDes[no]?.SkillLv[0] ?? {};
    if (power >= SkillunLock) level = SkillLv;
  }
  return Conf.MagicElfBaseAttr[Conf.MagicElfGradeSkillAttr[JET_SKILL + level - 1]?.AttrNo ?? 0] ?? {};
}
