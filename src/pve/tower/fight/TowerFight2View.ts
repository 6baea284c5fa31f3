import type { Group } from '../../../engine';
import { Vclose } from '../../../framework/view/ViewMgr';
import type { Replay } from '../../../battle/flow/Mode';
import { askFloor, challengeTowerWin, floorLabel, passBox, refreshBattle } from './towerFloor';
import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A floor of a tower that the server has fought, for one team or two. The next ones go on in its place. */
export class TowerFight2View extends QueueRecordView {
  static override readonly needsAll = true;
  static override readonly result = 'ToweFightResultView';
  static override readonly floatPanel = 'TowerFightResultFloatPanel';
  private readonly lab = floorLabel();
  private readonly passGroup = passBox();

  /** It begins behind other screens where the battle did whose place it takes. */
  constructor(parent: Group | null, record: Replay, private readonly needCutOut = false) {
    super(parent, record);
  }

  override initData(): void {
    super.initData();
    if (this.needCutOut) this.cutOutFight(true);
  }

  override open(record: Replay, needCutOut?: boolean): void {
    super.open(record, needCutOut);
    this._UILayer.add(this.lab, 0);
    this._UILayer.add(this.passGroup, 1);
    this.lab.text = askFloor();
  }

  protected override hear(record: Replay | undefined): void {
    super.hear(record);
    this.lab.text = askFloor();
  }

  protected override openResultView(): void {
    this._fightModel.fids = this.getFids();
    refreshBattle(this.fightResult, this.getFids());
    super.openResultView();
  }

  /** There is no next floor. */
  override nextFight4CutOut(start: unknown, type: number): void {
    if (type === this.getFightType() && !start) Vclose(this);
  }

  override close(isAgain?: unknown): void {
    const { fightResult } = this;
    super.close(isAgain);
    if (isAgain !== true) challengeTowerWin(fightResult, this.getFids());
  }
}
