import { Conf } from '../../../framework/config/Conf';
import { FightUIView } from '../hud/FightUIView';
import type { FightRecordView } from './FightRecordView';

/** What lies around a battle that is watched: nobody decides in it, and the player can see its end at once. */
export class FightRecordUIView extends FightUIView {
  private isAutoShown = true;

  constructor(protected readonly view: FightRecordView) {
    super(view);
  }

  override initUI(): void {
    super.initUI();
    const { btnAuto, btnAgain, btnChat } = this.ui;
    btnAuto.touchable = btnChat.visible = btnAgain.visible = btnAgain.inLayout = false;
  }

  override init(): void {
    super.init();
    const { btnAuto, btnSkip, btnVeloticy } = this.ui;
    btnVeloticy.visible = !this.view.isLive;
    // Where nobody has ever switched, there is nothing to tell.
    btnAuto.visible = this.view._recordData.isManual;
    btnSkip.y = btnAuto.y + (btnAuto.visible ? btnAuto.y - btnVeloticy.y : 0);
    this.isAutoShown = this.view.isAuto();
  }

  protected override setNameInfo(): void {
    super.setNameInfo();
    const { nameA, fightType } = this.view._recordData;
    this.ui.labName.text = nameA ?? '';
    this.ui.labDes0.text ||= Conf.HeroArrayName[fightType]?.Name ?? '';
  }

  override tick(ms: number): void {
    super.tick(ms);
    const isAuto = this.view.isAuto();
    if (isAuto !== this.isAutoShown) this.showAuto((this.isAutoShown = isAuto));
  }

  // Skipping

  protected override getSkipData(): { HideBtn?: boolean } {
    return { HideBtn: this.view.isLive };
  }

  protected override isCanSkipStyleBtn(): boolean {
    return true;
  }

  override showSkipG(): void {}

  override onBtnSkip(): void {
    if (this.checkCanSkipFight() && this.view.isRecordDoneWhenSkip()) this.view.onFightFinish(0);
  }

  protected override checkCanSkipFight(): boolean {
    return true;
  }
}
