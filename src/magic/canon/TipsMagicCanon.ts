/*
 * Fills a skill's tip from its number alone. The old content is removed first, so opening it again
 * does not pile up texts; the skill's head and its scrolling description follow.
 */
import { EleDesc } from '../../bag/tips/EleDesc';
import { skillText } from '../../bag/tips/skillText';
import { TipSkill } from '../../bag/tips/TipSkill';
import { typeLine } from '../../bag/tips/tipLines';

const RANK = 6;

/** Says what a skill of a canon does. */
export class TipsMagicCanon extends TipSkill {
  override open(_heroId: number | undefined, _magicNo: number, _place: number, skillNo: number, _canChange?: boolean): void {
    const { name, text } = skillText(skillNo);
    this.removeGroupChildren();
    this.showSkill(skillNo, name, RANK, typeLine('法典技能'));
    this.addScrollGroup(new EleDesc(text));
  }
}
