/*
 * Draws one stage of the tree as a row with its range of grades and two texts of attributes.
 * dataChanged fills it from a StageEntry, and isNow picks the skin state that marks the present
 * stage.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { AttrRow } from '../../records/AttrUtil';
import { full, onPaper } from '../../ui/kit/look';
import { SpiritTreeHelper } from './SpiritTreeHelper';

export interface StageEntry {
  readonly rare: string;
  readonly treeAtrr: readonly AttrRow[];
  readonly heroAtrr: readonly AttrRow[];
  readonly isNow: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 168, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { now: { source: 'kit/row-own' } } },
  labRare: { is: 'Label', ...onPaper.title, left: 30, midY: -18 },
  labGrades: { is: 'Label', ...onPaper.note, size: 20, left: 24, midY: 24 },
  labHero: { is: 'Label', ...onPaper.strong, left: 150, top: 20 },
  labHeroAttrs: { is: 'Label', ...onPaper.body, size: 22, left: 150, top: 50, width: 430 },
  labTree: { is: 'Label', ...onPaper.strong, left: 150, top: 88, text: '灵宠加成' },
  labTreeAttrs: { is: 'Label', ...onPaper.body, size: 22, left: 150, top: 118, width: 430 },
} satisfies Parts<'now'>;

/** A stage of the tree: its grades, and what it gives to heroes and spirits. */
export class TreeStageRow extends BaseItemRender<StageEntry, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labRare, labGrades, labHero, labHeroAttrs, labTreeAttrs } = this.ui;
    // The stage comes as text, so it is turned into a number before it serves as an index.
    const { rare, treeAtrr, heroAtrr, isNow } = this.data, { TreeRareToGrade: bounds } = Conf.ElfTreesBase, stage = Number(rare);
    // Set in both cases, so a row that gets another stage loses the mark of the earlier one.
    this.state = isNow ? 'now' : '';
    labRare.text = StringUtils.format(Lang.CIRCLE_RANK2, rare);
    // Each bound is the last grade of its stage, so a stage begins one above the bound before it.
    // With bounds 10 for stage 1 and 25 for stage 2, stage 2 reads 11-25. Where no earlier bound
    // exists the range begins at 1.
    labGrades.text = `${(bounds[stage - 1] ?? 0) + 1}-${bounds[stage]}级`;
    labHero.text = Lang.MAGIC_HERO_ATTR;
    // Only the hero attributes get a word for nothing; an empty text for the tree stays blank.
    labHeroAttrs.text = SpiritTreeHelper.write(heroAtrr) || Lang.NOTHING;
    labTreeAttrs.text = SpiritTreeHelper.write(treeAtrr);
  }
}
