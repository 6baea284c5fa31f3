/*
 * Announces a new stage of the tree, with the hero attributes before and after it and the tree's
 * own attributes as text.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { AttrUtil } from '../../records/AttrUtil';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import { SpiritTreeHelper } from './SpiritTreeHelper';

/** The tree has reached another stage. */
export class SpiritTreeBreakSucView extends RiseView {
  override open(rare: number): void {
    super.open();
    // Stage 3 is compared with entry 2. An entry that doesn't exist counts as no attributes.
    const [, before = {}] = Conf.ElfTreesRareInfo[rare - 1] ?? [], [tree = {}, hero = {}] = Conf.ElfTreesRareInfo[rare] ?? [];
    const name = `${StringUtils.format(Lang.CIRCLE_RANK2, rare)}灵宠加成`;
    this.show({
      after: 'icon/funcicons/tree.png', steps: AttrSteps.of(before, hero), skill: { name, words: SpiritTreeHelper.write(AttrUtil.getAttrArr(tree)) },
    });
  }
}
