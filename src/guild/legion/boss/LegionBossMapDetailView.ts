/*
 * Lists the stages of one map with their state and strength. Progress comes from the model, while
 * the strengths arrive in a separate answer and are kept here for the open map only. Opening sets
 * the map, draws what is known already and then asks for both, and each answer redraws the list.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { across, onPaper, small } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';
import type { StageOnMap } from './LegionStageRow';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 860, parts: {
      stars: { is: 'Stars', left: 34, top: 92, max: 3, size: 38 },
      labHint: { is: 'Label', ...onPaper.note, left: 170, top: 98 },
      btnRank: { is: 'PaperButton', ...small, width: 120, right: 30, top: 82, label: '排行' },
      scroll: { is: 'ListBox', ...across, top: 160, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'LegionStageRow', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** A map of the legion's event: its stages, one after the other. */
export class LegionBossMapDetailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * 0 until the first opening. The window is set up once and reads the map from here, so open must
   * set it before anything is drawn or asked.
   */
  private map = 0;
  /** By stage: how strong its teams are. */
  private powers: Readonly<Record<number, number>> = {};

  override initUI(): void {
    super.initUI();
    const model = LegionBossModel.ins();
    this.addTouchEvent(this.ui.btnRank, () => Vopen('LegionMapRankView', this.map));
    this.observe(model.postMapBattleUi, ({ map_no, pass_info = [] }: carmy_boss.S2c_BattleUi) => {
      // An answer for a map opened earlier may come late; it is dropped so that its strengths
      // don't land on this map's stages.
      if (map_no !== this.map) return;
      this.powers = Object.fromEntries(pass_info.map(({ pass_no, all_score }) => [pass_no, all_score]));
      this.show();
    });
    this.observe(model.postMapUi, this.show);
  }

  override open(map: number): void {
    super.open();
    this.map = map;
    // Stage numbers repeat from map to map, so old strengths would show on the new map. Until the
    // answer comes each stage has 0.
    this.powers = {};
    // The map must exist in the config, here and for its stages in show; an unknown number would
    // throw.
    this.setTitle(Conf.ArmyGroupBossMap[map]!.Name);
    this.show();
    LegionBossCtrl.ins().sendMapUi();
    LegionBossCtrl.ins().sendMapBattleUi(map);
  }

  private show() {
    const { map, powers, ui: { stars, labHint, list } } = this;
    // A map without data yet counts as having no stars and no known stages.
    const { get_star = 0, known_pass = [] } = LegionBossModel.ins().mapUiDict[map] ?? {};
    const ctrl = LegionBossCtrl.ins(), stages = Object.keys(Conf.ArmyGroupBossPass[map]!).map(Number);
    stars.value = get_star;
    labHint.text = get_star ? '全部通关' : '通关全部关卡可获得星级';
    // Stage 1 is open from the start, and each later one opens when the stage before it is passed.
    // With 1 and 2 passed, 3 is open and 4 is shut.
    list.rows.replaceAll(stages.map((pass): StageOnMap => ({
      map, pass, power: powers[pass] ?? 0, isPassed: ctrl.pointIsPass(map, pass), isOpen: pass === 1 || ctrl.pointIsPass(map, pass - 1),
      isKnown: known_pass.includes(pass),
    })));
  }
}
