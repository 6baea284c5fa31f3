/*
 * Fills a speech panel that takes no touches from one guide step, setting portrait, name and words
 * together so that nothing of the previous step remains.
 */
import type { GuideStepData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onInk } from '../../ui/kit/look';
import { GuideConfigsHelp } from './GuideConfigsHelp';

const skin = {
  // Between the buttons of a battle.
  self: { is: 'Self', width: 516, height: 166, touchable: false, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
  imgWho: { is: 'Picture', left: -14, bottom: 3, width: 186, height: 230 },
  labWords: { is: 'Label', ...onInk.body, size: 24, left: 166, right: 12, midY: 8, lineGap: 8 },
  plate: { is: 'NamePlate', left: 170, top: -20 },
} satisfies Parts;

/** What the guide says about a step. */
export class GuideDialogPane1 extends BaseItemRender<GuideStepData, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Without data this acts like a step with no speaker and no words: the common speaker appears
    // beside an empty text.
    const { imgWho, labWords, plate } = this.ui, { coordinate, rookieDesc = '' } = this.data ?? {};
    // Only a null or missing heroNo falls back to the common speaker. The number is sought among
    // heroes before monsters; found in neither, it leaves the plate empty.
    const speaker = coordinate?.heroNo ?? GuideConfigsHelp.commonCnf.speaker;
    imgWho.source = `icon/npc/${speaker}.png`;
    plate.text = (Conf.HeroData[speaker] ?? Conf.MonsterData[speaker])?.Name ?? '';
    labWords.text = rookieDesc;
  }
}
