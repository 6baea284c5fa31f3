/*
 * Draws one skill as an icon with a description, and above it the condition while the skill still
 * waits. The flag isAct steers the whole look: it decides the grey of the icon, the colour of the
 * words and whether the condition appears.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';
import { skillText } from '../../bag/tips/skillText';

export interface DestinySkill {
  skillNo: number;
  /** Does it count already? */
  isAct: boolean;
  /** What it waits for. */
  condition: string;
}

const ACTIVE = 0xc7aea0;
const WAITING = 0x8e8e8e;

const skin = {
  self: { is: 'Self', width: 560 },
  imgSkill: { is: 'Picture', x: 0, y: 0, width: 72, height: 72 },
  grpWords: {
    is: 'Group', x: 88, column: { gap: 4 }, parts: {
      labWhen: { is: 'Label', ...onInk.bad, size: 22 }, labDesc: { is: 'Label', ...onInk.body, size: 22, width: 470, lineGap: 4 },
    },
  },
} satisfies Parts;

/** A skill of destiny or of a spirit, and what it waits for. */
export class TipDestinySkillItem extends BaseItemRender<DestinySkill, typeof skin> {
  static override skin = skin;

  protected override dataChanged(): void {
    const { imgSkill, labWhen, labDesc } = this.ui;
    const { skillNo, isAct, condition } = this.data;
    const { icon, text } = skillText(skillNo);
    imgSkill.source = icon ? PathUtil.getSkillImgPath(icon) : null;
    imgSkill.greyed = !isAct;
    labWhen.text = isAct ? '' : condition;
    // An empty label would still hold its line and gap in the column, so it leaves the layout when
    // it has nothing to say.
    labWhen.inLayout = !isAct && !!condition;
    // Only skills with a row in DestinySkillLv ask the helper; the others, and an empty answer,
    // use the text from skillText.
    labDesc.text = (Conf.DestinySkillLv[skillNo] && call('DestinyHelper.getSkillDesc', skillNo)) || text;
    labDesc.colour = isAct ? ACTIVE : WAITING;
  }
}
