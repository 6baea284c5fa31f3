/*
 * Runs the pane in which several heroes are dismissed together. Touches and the ranks picked in
 * HeroLayOffChooseView both end in the same list of chosen heroes, which the strip mirrors. From
 * there the way leads over an extra question for high ranks to HeroLayOffConfirmView, and the
 * success event closes that window. The automatic tick is a path of its own: it sends the setting
 * and may ask for a dismissal directly.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { HeroPlayBackPane } from './HeroPlayBackPane';
import { field, heroesPaper, labDesc, self, workPaper } from './playBackSkin';

/**
 * ON and OFF are the values sent for the automatic setting. OFF is 2 and therefore truthy, so the
 * attribute must be compared with ON.
 */
const ON = 1;
const OFF = 2;

const skin = {
  self,
  work: {
    ...workPaper, parts: {
      checkAuto: { is: 'Check', left: 36, top: 12, label: '自动遣散稀有英雄' },
      btnOneKey: { is: 'PaperButton', right: 28, top: 14, width: 170, height: 60, label: '一键选择' },
      inset: {
        is: 'Inset', ...field, parts: {
          strip: { is: 'List', rowClass: 'PlayBackIcon1View', midX: 0, midY: 0, reuse: false, grid: { columns: 5, gap: 24, gapY: 14 } },
        },
      },
      labDesc,
      btnLayOff: { is: 'GoldButton', midX: 0, bottom: 20 },
    },
  },
  heroes: heroesPaper,
} satisfies Parts;

/** Several heroes go at once, and bring what was spent on them. */
export class HeroLayOffView extends HeroPlayBackPane<typeof skin> {
  static override skin: object = skin;
  /**
   * Limits the choice and sets the number of places in the strip, which fill two lines of five.
   */
  protected override readonly capacity = 10;
  protected readonly action = Lang.HERO_LAY_OFF_1;
  protected readonly nobody = Lang.NO_HERO_CAN_LAYOFF;

  override onAdded(): void {
    super.onAdded();
    const { checkAuto, btnOneKey, btnLayOff, strip } = this.ui;
    const model = HeroModel.ins();
    btnLayOff.label = this.action;
    this.showAuto();
    // The tick has moved before the server answers, so it is read again from the role's attribute
    // on a setback.
    onSetback(this.showAuto, this);
    this.addEUIEvent(checkAuto, 'change', this.switchAuto);
    this.addTouchEvent(btnOneKey, () => Vopen('HeroLayOffChooseView'));
    this.addTouchEvent(btnLayOff, this.layOff);
    this.addTouchList(strip, ({ item }) => {
      // Free places are null rows; a touch on one gives a hint instead of removing a hero.
      if (item) this.drop((item as HeroItemInfo).Id);
      else Toast.popTip(Lang.HERO_LAYOFF_TIPS);
    });
    model.onEv('HERO_DIS_SUC', this.onSucRefView, this);
    model.onEv('HERO_RARE_CHOOSE_FINISH', this.chooseRanks, this);
  }

  protected eligible(heroes: Readonly<Record<number, HeroItemInfo>>) {
    return HeroModel.ins().filterCanLayOffHero(heroes);
  }

  protected override refusal(): string {
    return this.chosen.length >= this.capacity ? Lang.LAYOFF_MAX_SELECTED : '';
  }

  protected override chooseDataAfter(): void {
    super.chooseDataAfter();
    // The strip keeps its ten places: three chosen heroes are followed by seven nulls.
    this.ui.strip.rows.replaceAll(Array.from({ length: this.capacity }, (_, i) => this.chosen[i] ?? null));
  }

  protected override onSucRefView(): void {
    Vclose('HeroLayOffConfirmView');
    super.onSucRefView();
  }

  private chooseRanks(ranks: readonly number[]) {
    // The choice by rank passes over heroes who are locked, have IsWar set or have a BackupGrade.
    const isFree = ({ LockType, IsWar, BackupGrade }: HeroItemInfo) => LockType !== HERO_LOCK_TYPE1 && !IsWar && !BackupGrade;
    // Replaces what was chosen before, and takes the first ten matches in the order of the list.
    this.chosen = this.listed.filter((hero) => isFree(hero) && ranks.includes(hero.Rare)).slice(0, this.capacity);
    this.fill(this.listed);
    this.chooseDataAfter();
    if (!this.chosen.length) Toast.popTip(Lang.HERO_LAYOFF_NO_MATCH_RARE);
  }

  private layOff() {
    const ids = this.chosen.map(({ Id }) => Id);
    if (!ids.length) return Toast.popTip(Lang.NO_CHOOSE_CANT_LAYOFF);
    const { LayOffTipRare } = Conf.HeroCfgData;
    // Worked out while the heroes are still there, and kept so that the confirmation shows the
    // same rewards.
    this.rewards = HeroModel.ins().layoffRew(ids);
    const go = () => Vopen('HeroLayOffConfirmView', ids, this.rewards);
    // If LayOffTipRare were 5, heroes of ranks 1 to 4 would go straight to the confirmation, while
    // a single one of rank 5 or above brings the question first, with the name from RARE_NAME[4].
    if (this.chosen.every(({ Rare }) => Rare < LayOffTipRare)) return go();
    const { TextColor } = Conf.HeroColor[LayOffTipRare]!;
    ConfirmWin.showTips(StringUtils.format(Lang.HERO_LAYOFF_RARE_TIP, TextColor, Lang.RARE_NAME[LayOffTipRare - 1]), go);
  }

  private showAuto() {
    this.ui.checkAuto.selected = RoleModel.ins().getAttrValue(RoleAttr.AutoDisband) === ON;
  }

  /** From now on heroes of low rank leave by themselves; those who are there are asked for at once. */
  private switchAuto() {
    const { selected } = this.ui.checkAuto;
    // Sent before the question below, so declining that keeps the heroes but leaves the setting as
    // sent.
    HeroCtrl.ins().sendHeroAutoDisband({ autodisband: selected ? ON : OFF });
    const ids = selected ? HeroModel.ins().getAutoLayOffHero() : [];
    if (!ids.length) return;
    ConfirmWin.showTips(Lang.HERO_LAYOFF_AUTO_TIP, () => {
      // Set just when the player agrees, so a declined question leaves the earlier rewards alone.
      // This path skips HeroLayOffConfirmView.
      this.rewards = HeroModel.ins().layoffRew(ids);
      HeroCtrl.ins().sendLayOffMsg(ids);
    });
  }
}
