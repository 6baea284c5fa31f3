/*
 * Shows a fixed number of places for lifted heroes and lets the player fill or empty them. The
 * place is stored on the hero, so each draw and each tap searches the hero list for whoever holds
 * it. A tap on a taken place sends the hero off, and a tap on a free one opens the picker for that
 * place.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { HeroModel } from '../../../hero/HeroModel';
import { across, onPaper } from '../../../ui/kit/look';
import { FightNumChangeCom } from '../../../ui/power/FightNumChangeCom';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 420, title: '英雄晋升', parts: {
      labHint: { is: 'Label', ...onPaper.body, ...across, top: 88, alignX: 'middle', lineGap: 6 },
      list: { is: 'List', midX: 0, top: 176, rowClass: 'LegionLiftedHero', row: { gap: 26 } },
    },
  },
} satisfies Parts;

/** The heroes whom the legion lifts for its battles, by their places. */
export class LegionBossHeroView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { list } = this.ui, model = LegionBossModel.ins();
    // Rows count from 0 and places from 1, so the third row is place 3.
    this.addTouchList(list, ({ index }) => this.tap(index + 1));
    this.refreshOn(this.show, model.postHeroUp, model.postHeroOff, model.postMainUi, ...HeroModel.ins().on('HERO_FRAME_BAKC'));
    this.observe(model.postPowerChange, ({ old_score, new_score }) => FightNumChangeCom.isShowNumChange(old_score, new_score, 240));
  }

  private show() {
    // Before the main data has come, difficulty 1 is assumed. A difficulty missing from the config
    // shows zeros in the hint.
    const { labHint, list } = this.ui, { hard_no = 1 } = LegionBossModel.ins().mainUIData ?? {};
    const { GetRare = 0, GetGrade = 0 } = Conf.ArmyGroupSpeedUp[hard_no] ?? {};
    labHint.text = `晋升的英雄在军团首领的战斗中\n至少拥有${GetRare}星与${GetGrade}级的实力`;
    // A free place keeps its row as null. Without it the later rows would move up, and a tap would
    // act on the wrong place.
    list.rows.replaceAll(Array.from({ length: Conf.ArmyGroupBossCnf.HeroUpCnt }, (_, i) => this.heroAt(i + 1) ?? null));
  }

  private heroAt(place: number) {
    return HeroModel.ins().getHeroListByCampAndCareer().find(({ ArmyHeroUpPos }) => ArmyHeroUpPos === place);
  }

  private tap(place: number) {
    // Looked up again at the tap, so the choice follows the current hero list and not what the row
    // last drew.
    if (this.heroAt(place)) LegionBossCtrl.ins().sendHeroOff(place);
    else Vopen('LegionHeroPickView', place);
  }
}
