/*
 * Shows a career as a tab with the level of its wheel. The level is drawn when the tab gets its
 * data and again when the model reports new wheels, so it stays right without the list being
 * filled anew.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';
import { ComTabItem } from '../../ui/tab/ComTabItem';
import { GuildSkillHelper } from './GuildSkillHelper';
import { GuildSkillModel } from './GuildSkillModel';
import type { CareerTab } from './GuildSkillView';

const skin = {
  self: { is: 'Self', width: 162, height: 92, childrenTouchable: false },
  imgGround: { is: 'Picture', ...full, source: 'kit/row-ink', in: { selected: { source: 'kit/tab-ink-on' } } },
  imgBack: { is: 'Picture', midX: 0, top: 14, in: { selected: { visible: false } } },
  imgSelect: { is: 'Picture', midX: 0, top: 14, visible: false, in: { selected: { visible: true } } },
  lblGrade: { is: 'Label', ...onPicture.note, midX: 0, bottom: 10 },
  imgRed: { is: 'RedDot', right: 0, top: -4 },
} satisfies Parts<'selected'>;

/** Leads to the wheel of a career, and tells its level. */
export class GuildSkillTab extends ComTabItem<CareerTab> {
  static override skin: object = skin;

  override addEvents(): void {
    super.addEvents();
    const model = GuildSkillModel.ins();
    // One event comes when all wheels have been loaded, the other after a single one has changed;
    // either redraws the level only, not the whole tab.
    this.refreshOn(this.showGrade, ...model.on('REFRESH_ALL_SKILL_INFO'), ...model.on('UPDATE_SKILL_INFO'));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showGrade();
  }

  private showGrade() {
    // An event of the model can come before the tab has been given its career.
    if (!this.data) return;
    const { index } = this.data, { Level = 0 } = GuildSkillModel.ins().getCareerSkillInfo(index) ?? {};
    // A complete wheel has a level beyond the last one: with a highest level of 10, a Level of 11
    // still reads 10. An unknown wheel reads 0.
    this.ui.lblGrade.text = `${Math.min(Level, GuildSkillHelper.getMaxLevel(index))}级`;
  }
}
