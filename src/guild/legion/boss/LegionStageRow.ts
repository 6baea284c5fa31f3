/*
 * Draws one stage of a map as a list row and offers what the player may do with it. The row gets
 * its state ready-made as StageOnMap and looks up name and type in the config by map and pass. The
 * taps read this.data when they happen, not when they are set up, so a row that is given another
 * stage acts on the one it shows.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { full, onPaper, small } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';

/** A stage as its map shows it. */
export interface StageOnMap {
  readonly map: number;
  readonly pass: number;
  /**
   * 0 leaves the label for it blank.
   */
  readonly power: number;
  readonly isPassed: boolean;
  readonly isOpen: boolean;
  /** One key clears it. */
  readonly isKnown: boolean;
}

/** What the types of stages are called, and their colours. */
const KINDS = { 1: ['普通', 'blue'], 2: ['头目', 'purple'], 3: ['精英', 'gold'] } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 144 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  badge: { is: 'Badge', left: 20, top: 20 },
  labName: { is: 'Label', ...onPaper.heading, left: 110, top: 18 },
  labTeams: { is: 'Label', ...onPaper.note, left: 24, bottom: 52 },
  labPower: { is: 'Label', ...onPaper.note, left: 24, bottom: 20 },
  grpButtons: {
    is: 'Group', right: 18, midY: 0, row: { gap: 10, alignY: 'middle' }, parts: {
      btnSweep: { is: 'BlueButton', ...small, width: 130, label: '一 键' },
      btnGo: { is: 'GoldButton', ...small, width: 130, label: '挑 战' },
      labLock: { is: 'Locked', text: '未解锁' },
      imgDone: { is: 'Badge', text: '已通关', colour: 'green' },
    },
  },
} satisfies Parts;

/** A stage of a map, with the ways to fight for it. */
export class LegionStageRow extends BaseItemRender<StageOnMap, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnGo, btnSweep } = this.ui;
    this.addTouchEvent(btnGo, () => Vopen('LegionBossChallengeView1', this.data.map, this.data.pass));
    // Sweeping goes straight to the controller, while btnGo only opens the window that leads to
    // the battle.
    this.addTouchEvent(btnSweep, () => LegionBossCtrl.ins().sendSweep(this.data.map, this.data.pass));
  }

  protected override dataChanged(): void {
    const { badge, labName, labTeams, labPower, btnSweep, btnGo, labLock, imgDone } = this.ui;
    const { map, pass, power, isPassed, isOpen, isKnown } = this.data, { Name, PassType } = Conf.ArmyGroupBossPass[map]![pass]!;
    // The cast only satisfies the type checker. A PassType outside 1 to 3 finds nothing in KINDS
    // and is shown as the first kind, blue.
    const [kind, colour] = KINDS[PassType as 1] ?? KINDS[1];
    Object.assign(badge, { text: kind, colour });
    labName.text = Name;
    labTeams.text = `${LegionBossCtrl.ins().teamCount(PassType)}队出战`;
    // The empty text matters as well: it wipes the number that an earlier stage left in this row.
    labPower.text = power ? `${Lang.SCORE}${CommonUtils.transNum(power)}` : '';
    // An open stage that is not passed shows btnGo, and btnSweep beside it if isKnown is set. Once
    // it is passed both go and imgDone appears. The lock looks at isOpen alone and imgDone at
    // isPassed alone.
    const mayFight = isOpen && !isPassed;
    DisplayUtils.setVisibleAndLayout(btnGo, mayFight);
    DisplayUtils.setVisibleAndLayout(btnSweep, mayFight && isKnown);
    DisplayUtils.setVisibleAndLayout(labLock, !isOpen);
    DisplayUtils.setVisibleAndLayout(imgDone, isPassed);
  }
}
