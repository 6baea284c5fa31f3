import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { FightView } from '../../../battle/view/FightView';
import { JingJieTBHelp, STAR_FIGHT } from '../JingJieTBHelp';
import { type Finished, JingJieTBModel } from '../JingJieTBModel';

export interface Place {
  readonly chapter: number;
  readonly section: number;
}

/** The section that follows: the next one of the chapter that lacks a star. Early ones don't follow behind other screens. */
export function sectionAfter({ chapter, section }: Place, isCutOut: boolean): Place | undefined {
  const { MaxSectionNum: last, MaxChapterNum, SectionStarNum, baseCnf: { NextFight: { x, y } } } = JingJieTBHelp;
  if (isCutOut && (chapter < x || (chapter === x && section < y))) return undefined;
  if (section === last && chapter === MaxChapterNum) return undefined;
  const model = JingJieTBModel.ins(), sections = model.sectionInfoMap[chapter]?.sections ?? [];
  for (let next = section + 1; next <= last; next++) {
    if (model.getSectionStarNum(sections[next - 1]?.stars) !== SectionStarNum) return { chapter, section: next };
  }
  return undefined;
}

/** Goes on with that section in the window of the last one. */
export function fightOn({ chapter, section }: Place, view: FightView | null | undefined, finish: Finished | undefined): void {
  const model = JingJieTBModel.ins();
  if (finish) model.postBattleFinish(finish);
  Object.assign(model, { chapter, section });
  if (view) JingJieTBHelp.setNextFormation(view.startRecord);
  FightCtrl.ins().nextFight(STAR_FIGHT, chapter, section);
}
