import { FightUIView } from '../../../battle/view/hud/FightUIView';
import { JingJieTBHelp } from '../JingJieTBHelp';
import { JingJieTBModel } from '../JingJieTBModel';

/** Around a battle of the star chapters: one whose stars are earned can be skipped, and all from a certain section on. */
export class JingJieFightUIView extends FightUIView {
  protected override getSkipData(): { HideBtn?: boolean; FuncNo?: number } {
    const model = JingJieTBModel.ins(), { chapter, section } = model, { StarSkipFight, SectSkipFight: { x, y } } = JingJieTBHelp.baseCnf;
    const stars = model.getSectionStarNum(model.sectionInfo.sections[section - 1]?.stars);
    const isFree = stars >= StarSkipFight || chapter > x || (chapter === x && section > y);
    return isFree ? { HideBtn: false } : super.getSkipData();
  }
}
