import { frames, type Group } from '../../../engine';
import { Vclose } from '../../../framework/view/ViewMgr';
import type { WindowName } from '../../../framework/view/windows';
import { FightCtrl } from '../../flow/FightCtrl';
import { FightModel } from '../../flow/FightModel';
import type { Replay } from '../../flow/Mode';
import type { Outcome } from '../../result/Outcome';
import type { BaseFightUI } from '../hud/BaseFightUI';
import { FightRecordView } from './FightRecordView';
import { PVEFightRecordUIView } from './PVEFightRecordUIView';

/** Who tells the server that the player has seen the end: this window, or the controller as soon as all has come. */
const Confirm = { BY_VIEW: 1, BY_CTRL: 2 } as const;
/** Their boss stands in the record. */
const KING_FIGHTS: readonly number[] = [83, 84, 85];

const startOf = ({ fid, fightType }: Replay) => ({ fid, battle_type: fightType });

/** How a mode wants its battle shown. */
export interface ReplayParams {
  isCountDown?: boolean;
  endConfirm?: number;
  bossHpParams?: unknown;
  /** Called at the end, in place of the result window. */
  cb?: () => void;
  /** It has been seen before. */
  isRePlay?: boolean;
  hideGoddess?: boolean;
  hidePause?: boolean;
  reportType?: number;
  readonly [more: string]: any;
}

/** A battle of a mode that the server has fought: the player watches it, and gets its result. Modes change it. */
export class PVEFightRecordView extends FightRecordView {
  static override readonly result: WindowName = 'PVEFightResult';
  protected override readonly _isSetTouchType = false;
  protected override readonly _isCountDown: boolean;
  protected _extParams: ReplayParams;
  private isOver = false;

  constructor(parent: Group | null, record: Replay) {
    super(parent, record, null, startOf(record));
    this._extParams = record.extParams ?? {};
    this._isCountDown = !!this._extParams.isCountDown;
  }

  protected override setFightUI(): BaseFightUI {
    return new PVEFightRecordUIView(this, this._extParams);
  }

  /** The bar of the boss begins where the mode says. */
  protected override updateFightUI(): void {
    const { fightType, bossInfo } = this._recordData;
    const params = this._extParams.bossHpParams ?? (KING_FIGHTS.includes(fightType) ? bossInfo : undefined);
    if (params) this._UILayer.initGuildBossHead(params);
  }

  /** The record of another battle is played in the same window. */
  nextFight(record: Replay): void {
    this._recordData = record;
    this.isOver = false;
    this.nextFightStart(startOf(record));
    this.updateFightUI();
  }

  override onFightFinish(_result: number): void {
    if (this.isOver) return;
    this.isOver = true;
    this._command?.stop();
    this.endConfirm();
  }

  /** Lets the server say what the player gets, unless it has done so. */
  protected endConfirm(): void {
    const { fid, fightType, isWinA } = this._recordData, { endConfirm, battleResult } = this._extParams;
    const model = FightModel.ins(), known = model.getFightResult(fightType), isOurs = known?.fid === fid;
    if (endConfirm === Confirm.BY_VIEW) FightCtrl.ins().requestServerBattleFinish(fid, endConfirm, () => Vclose(this));
    else if (endConfirm === Confirm.BY_CTRL && isOurs) model.setFightResult(known, fightType);
    else {
      // Of a battle that is seen again, whoever opens it knows the result.
      this.fightResult = isOurs || battleResult ? known : { fid, result: isWinA ? 1 : 0 };
      this.openResultView();
    }
  }

  /** The result waits until the player has seen the end. */
  protected override onFightResult(): void {
    if (this.isOver) super.onFightResult();
  }

  protected override openResultView(): void {
    // The frame that runs may still draw the battle.
    if (this._extParams.cb && !this.isCutOut) frames.nextFrame(() => Vclose(this));
    else super.openResultView(this._extParams);
  }

  /** The server keeps its record. */
  protected override outcome(): Outcome {
    return { ...super.outcome(), fids: [this._recordData.fid] };
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    if (!this.isCutOut) this._extParams.cb?.();
  }
}
