/*
 * Writes the name and the bonuses of a whole dress into two labels, in colours for a dark or a
 * light ground. Everything is set once in the constructor, so a changed dress needs a new widget.
 */
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import type { SuitAttr } from '../../pve/relic/RelicHelp';
import { onInk, onPaper } from '../../ui/kit/look';

/** What the dress of a magic elf does as a whole. */
export interface ElfSuit {
  name: string;
  info: readonly SuitAttr[];
}

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 6, alignX: 'middle' } },
  labName: { is: 'Label', ...onPaper.strong },
  labSuit: { is: 'Label', ...onPaper.body, size: 22, width: 560, lineGap: 6 },
} satisfies Parts;

/** Says what a whole dress of a magic elf does. */
export class EleMagicElfSuit extends Widget<typeof skin> {
  static override skin = skin;

  constructor({ name, info }: ElfSuit, isDark = false) {
    super();
    const { labName, labSuit } = this.ui, [first] = info, look = isDark ? onInk : onPaper;
    // The star and the state are taken from the first entry and stand for the whole dress. With no
    // entries the bare name is shown, the bonus text is empty and the colour is that of a note.
    labName.text = first ? StringUtils.format(Lang.RELIC_FORCE_SUIT, name, first.star) : name;
    labName.colour = look.strong.colour;
    labSuit.text = info.map(({ attrName, attrValue }) => `${attrName} +${attrValue}`).join('　');
    labSuit.colour = first?.state === 'activeState' ? look.good.colour : look.note.colour;
  }
}
