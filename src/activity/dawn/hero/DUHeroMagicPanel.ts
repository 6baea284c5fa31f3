/*
 * Shows the places of a hero's canon and, after a tap, a paper with the text of the skill there. A
 * tap doesn't open the paper directly: it posts the place through MagicCanonModel, and this panel
 * observes that post. The hero's main window observes the same post to darken what lies behind and
 * raise the page, so both stay in step. A post without a place closes the paper again.
 */
import type { Parts } from '../../../engine';
import { skillText } from '../../../bag/tips/skillText';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { MagicCanonInfo } from '../../../hero/ascension/canon/MagicCanonInfo';
import { MagicCanonModel } from '../../../hero/ascension/canon/MagicCanonModel';
import { BAR } from '../../../hero/state/gradeSkin';
import type { OtherHero } from '../../../social/information/OtherHero';
import { landInTurn } from '../../../ui/kit/arriveNow';
import { full, onPaper } from '../../../ui/kit/look';
import type { CanonPlace } from './DUCanonPlace';
import { sidesSkin } from './DUHeroPane';

/**
 * The number of rows is fixed, so empty places are shown too.
 */
const PLACES = 4;

const skin = {
  ...sidesSkin('DUCanonPlace'),
  grpSkill: {
    is: 'Group', midX: 0, bottom: BAR + 120, width: 660, height: 270, visible: false, touchable: true, parts: {
      paper: {
        is: 'Paper', ...full, parts: {
          labPlace: { is: 'Heading', midX: 0, top: 34 },
          icon: { is: 'DUCanonPlace', left: 34, top: 106 },
          labName: { is: 'Label', ...onPaper.strong, left: 140, top: 106 },
          labText: { is: 'Label', ...onPaper.body, size: 22, left: 140, top: 142, maxWidth: 480, lineGap: 4 },
        },
      },
      btnCanonBack: { is: 'CloseButton', right: -2, top: -12 },
    },
  },
} satisfies Parts;

/** The canon of the hero of the dream; a tap on a place says what its skill does. */
export class DUHeroMagicPanel extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { list, btnCanonBack } = this.ui, model = MagicCanonModel.ins();
    // An empty place has no skillNo, so a tap on it posts nothing.
    this.addTouchList(list, ({ item }) => item.skillNo && model.postShowMagicCanon(item.place));
    this.addTouchEvent(btnCanonBack, () => model.postShowMagicCanon());
    this.observe(model.postShowMagicCanon, this.showPlace);
  }

  override onAdded({ HeroNo: heroNo, Id: heroId, magic_info: info, config }: OtherHero): void {
    // The canon is worked out from the hero that is handed in, so the panel needs no state of its
    // own.
    const { list } = this.ui, { magicSkillD } = new MagicCanonInfo({ heroNo, heroId, magicNo: config?.MagicNo ?? 0, info }).setMagicD();
    // Places count from 1 and so do the keys of magicSkillD: the first row, i = 0, reads entry 1.
    // A missing entry leaves skillNo undefined.
    list.rows.replaceAll(Array.from({ length: PLACES }, (_, i): CanonPlace => ({ place: i + 1, skillNo: magicSkillD[i + 1]?.skillNo })));
    // Hides a paper that is still open from the hero shown before.
    this.showPlace();
    // Rows that the list can't give yet are left out of the animation.
    landInTurn(list.rows.items.flatMap((_, i) => list.rowAt(i) ?? []));
  }

  private showPlace(place = 0) {
    // Place 3 reads row 2. Without a place the index is -1, which finds nothing, and so the paper
    // is hidden by the same path that handles an unknown place.
    const { list, grpSkill, labPlace, icon, labName, labText } = this.ui, shown: CanonPlace | undefined = list.rows.items[place - 1];
    grpSkill.visible = !!shown;
    if (!shown) return;
    const { name, text } = skillText(shown.skillNo);
    labPlace.text = StringUtils.format(Lang.CANON_PLACE, Lang.CANON_PLACES[place - 1] ?? '');
    // The icon takes the same data as the row, so both show the same picture.
    icon.data = shown;
    labName.text = name;
    labText.runs = TextFlow(text);
  }
}
