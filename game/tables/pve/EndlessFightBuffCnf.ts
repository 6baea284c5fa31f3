import type { Art, Id } from '../kinds';

/** A buff that is offered in the endless trial. */
export interface EndlessFightBuffCnf {
  BuffSkill: Id<'ExtraSkillData'>;
  Title: string;
  /** Styled. */
  Describe: string;
  QualityRes: Art<'{}_png', string>;
  Icon: Art<'icon/endlessBuff/{}.png', string>;
}
