/*
 * Shows one choice in a box of fixed size: a number is drawn as a hero's avatar, an object as a
 * player's head, and without a choice the view hides itself. Both kinds write into the same name
 * label.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseView } from '../../../framework/view/BaseView';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPaper } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import type { Choice } from './topics';

const NAME = 22;

const skin = {
  self: { is: 'Self', width: 176, height: 128 },
  hero: { is: 'AvatarItemView', midX: 0, top: 0, touchable: false },
  comHead: { is: 'BaseHeadView', midX: 0, top: 4 },
  labName: { is: 'Label', ...onPaper.note, size: NAME, midX: 0, top: 100 },
} satisfies Parts;

/** A hero or a player as what somebody predicts, or as what came. */
export class PeakPick extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** `touchable`: a tap on a player's head tells more of him. */
  show(choice: Choice | undefined, touchable = false): void {
    // The type alone tells the kinds apart, so undefined falls on the player's side: setRole is
    // still called with it, but the view is hidden by then.
    const { hero, comHead, labName } = this.ui, isHero = typeof choice === 'number';
    this.visible = !!choice;
    hero.visible = isHero;
    comHead.visible = !isHero;
    if (isHero) {
      hero.data = new HeroItemInfo(choice);
      labName.text = Conf.HeroData[choice]?.Name ?? '';
    } else PeakHelper.setRole(comHead, labName, null, choice, null, true, touchable);
    // Comes after both branches, as the name to be fitted is only set there.
    fitWords(labName, NAME, this.width, 30);
  }
}
