import { Conf } from '../../framework/config/Conf';
import type { GodSkillShow } from './GodSkillItem';
import { HALF_IMMORTAL, IMMORTAL } from './ranks';

/** The places of the canon that belong to the last two star ranks. */
const steps = [[5, HALF_IMMORTAL], [6, IMMORTAL]] as const;

/** The two skills that a hero has as a god, and from which star rank on. */
export function godSkills(heroNo: number, rare: number): (GodSkillShow & { from: number })[] {
  const { MagicNo = 0, MaxRare = 0 } = Conf.HeroData[heroNo] ?? {}, places = Conf.MagicCodeInfo[MagicNo]?.MagicPos ?? [];
  return steps.flatMap(([place, from]) => {
    const skillNo = places[place - 1]?.SkillIndex[0]?.Perks[0];
    return skillNo && MaxRare >= from ? { skillNo, from, isOn: rare >= from } : [];
  });
}
