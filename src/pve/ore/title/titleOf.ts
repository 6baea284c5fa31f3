import type { OreBattleGrade } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import type { Attrs } from '../../../records/HeroItemInfo';

/** What a title adds to the yield of a pillar: "4%", "2.5%". */
export const percent = (rate: number): string => `${rate / 100}%`;

/** The attributes of a grade; who has none has no attributes either. */
export const attrsOf = ({ AttrNo = 0 }: Partial<OreBattleGrade> = {}): Attrs => Conf.OreBattleAttr[AttrNo] ?? {};
