/*
 * Lets the player look through the skills that one place of a hero's canon can hold and empower
 * one of them. `setData` fixes the hero and the place, `updateView` builds the rows from the
 * config and the models, and `showChoice` writes the text, the state and the button for the
 * selected row. Each row carries its own rarity and flags, so `showChoice` needs no model. Places
 * and skills count from 1, rows of the list from 0.
 */
import type { Parts } from '../../engine';
import { skillText } from '../../bag/tips/skillText';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { MagicCanonCtrl } from '../../hero/ascension/canon/MagicCanonCtrl';
import { MagicCanonModel } from '../../hero/ascension/canon/MagicCanonModel';
import { HeroModel } from '../../hero/HeroModel';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { full, onPaper } from '../../ui/kit/look';
import { canonSkillNo } from './canonSkill';
import type { CanonChoice, MagicCanonSkillSelItem2 } from './MagicCanonSkillSelItem2';

const skin = {
  self: { is: 'Self', width: 696, height: 452, touchable: true },
  paper: {
    is: 'Paper', ...full, parts: {
      labTitle: { is: 'Label', ...onPaper.heading, midX: 0, top: 34 },
      listItem: { is: 'List', rowClass: 'MagicCanonSkillSelItem2', midX: 0, top: 92, reuse: false, row: { gap: 44 } },
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 270 },
      labState: { is: 'Label', ...onPaper.good, midX: 0, bottom: 62 },
      btnEmpower: { is: 'GoldButton', midX: 0, bottom: 40, width: 250, label: '赋 能' },
    },
  },
  btnCanonBack: { is: 'CloseButton', right: -2, top: -12 },
} satisfies Parts;

/** The skills that one place of a hero's canon can hold, and what each of them does. */
export class MagicCanonCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  private heroId = 0;
  private place = 0;

  setData(heroId: number, place: number): void {
    Object.assign(this, { heroId, place });
    this.updateView();
    // The rows must be filled by now. A place without a skill has `currSkillIdx` 0, which no row
    // matches since `skill_idx` starts at 1; `findIndex` then gives -1 and the first row is
    // selected.
    const { listItem } = this.ui, used = listItem.rows.items.findIndex((one: CanonChoice) => one.skill_idx === one.currSkillIdx);
    listItem.selectedIndex = Math.max(0, used);
    this.showChoice();
  }

  /** Shows what is chosen now. */
  updateView(): void {
    const { heroId, place, ui: { labTitle, listItem } } = this, { Rare = 0 } = HeroModel.ins().heroInfo[heroId] ?? {};
    const { magicNo = 0, magicSkillD = {} } = MagicCanonModel.ins().getDataByHeroId(heroId) ?? {};
    // The selection is read before the rows are replaced and put back afterwards, so a refresh
    // keeps what the player was looking at.
    const currSkillIdx = magicSkillD[place]?.skill_index ?? 0, { selectedIndex } = listItem;
    labTitle.text = StringUtils.format(Lang.CANON_PLACE, Lang.CANON_PLACES[place - 1] ?? '');
    // Row i needs the rarity in `SkillRare[i]`; without an entry it needs Infinity and stays
    // locked. If a row needs 5, a hero of `Rare` 4 gets `canUse` false and one of 5 gets true.
    listItem.rows.replaceAll((Conf.MagicCodeInfo[magicNo]?.MagicPos[place - 1]?.SkillIndex ?? []).map((cfg, i): CanonChoice => {
      const rare = Conf.MagicCodeBase.SkillRare[i] ?? Infinity;
      return { cfg, rare, skill_idx: i + 1, currSkillIdx, canUse: Rare >= rare };
    }));
    listItem.selectedIndex = selectedIndex;
    this.showChoice();
  }

  /** The tile of a skill, counted from 1. */
  tileOf(skill: number): MagicCanonSkillSelItem2 | null {
    return this.ui.listItem.rowAt(skill - 1) as MagicCanonSkillSelItem2 | null;
  }

  protected override addEvents(): void {
    const { listItem, btnEmpower, btnCanonBack } = this.ui;
    this.addEUIEvent(listItem, 'selected', this.showChoice);
    // The row is read at the touch, and row 0 is sent as skill 1.
    this.addTouchEvent(btnEmpower, () => MagicCanonCtrl.ins().empower(this.heroId, this.place, listItem.selectedIndex + 1));
    this.addTouchEvent(btnCanonBack, () => MagicCanonModel.ins().postShowMagicCanon());
  }

  private showChoice() {
    const { listItem, labText, labState, btnEmpower } = this.ui, choice: CanonChoice | undefined = listItem.selectedItem;
    if (!choice) return;
    // A skill in use wins over the other cases: it shows its state and no button. A usable one
    // shows the button and an empty state, a locked one the rarity that it needs.
    const { cfg, rare, canUse, skill_idx, currSkillIdx } = choice, isUsed = skill_idx === currSkillIdx;
    labText.text = skillText(canonSkillNo(cfg)).text;
    btnEmpower.visible = canUse && !isUsed;
    labState.text = isUsed ? Lang.CANON_USED : canUse ? '' : StringUtils.format(Lang.CANON_OPEN_TIPS, HeroConfigsHelper.getRareName(rare));
    Object.assign(labState, { colour: isUsed ? onPaper.good.colour : onPaper.bad.colour });
  }
}
