/*
 * Draws one step of a weapon's progress as a row whose height follows its text. Each new
 * `HolyStep` sets the background, badge and words first, and the height is then worked out from
 * the filled label.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { AttrRow } from '../../records/AttrUtil';
import { full, onPaper } from '../../ui/kit/look';

/** A step: what it is called, and what it brings. */
export interface HolyStep {
  name: string;
  attrs: readonly AttrRow[];
  skill?: { name: string; words: string };
  isReached: boolean;
}

const HEAD = 56;
const LINE = 32;
const WIDTH = 540;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 120 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 22, top: 16 },
  badge: { is: 'Badge', right: 16, top: 16, colour: 'green', text: '已达成' },
  labWords: { is: 'Label', ...onPaper.note, left: 22, top: HEAD, maxWidth: WIDTH, lineGap: 6 },
} satisfies Parts;

/** One step of the way that a holy weapon can go. */
export class HolyDetailRow extends BaseItemRender<HolyStep, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBack, labName, badge, labWords } = this.ui;
    const { name, attrs, skill, isReached } = this.data;
    const values = attrs.map(({ attrName, attrValue }) => `${attrName}+${attrValue}`).join('　');
    imgBack.source = isReached ? 'kit/row-own' : 'kit/row';
    labName.text = name;
    badge.visible = isReached;
    // The skill gets the first line and the values the next; `filter` drops whichever is absent,
    // so no blank line remains.
    labWords.text = [skill && `【${skill.name}】${skill.words}`, values].filter(Boolean).join('\n');
    // Read after the text is set. Words 100 high give 56 + 100 + 16 = 172; shorter ones than
    // `LINE` still give 104.
    this.height = HEAD + Math.max(LINE, labWords.height) + 16;
  }
}
