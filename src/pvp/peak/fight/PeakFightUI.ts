import type { Parts } from '../../../engine';
import { FightHudSkin } from '../../../battle/view/hud/FightHudSkin';
import { FightRecordUIView } from '../../../battle/view/replay/FightRecordUIView';
import { Lang } from '../../../framework/config/Lang';
import { PeakModel } from '../PeakModel';
import type { PeakFightPoint } from '../replay/PeakFightPoint';
import { PeakBulletView } from './PeakBulletView';

const PeakFightUISkin = {
  ...FightHudSkin,
  point: { is: 'PeakFightPoint', midX: 0, top: 104 },
  chat: { is: 'PeakFightChat', midX: 0, bottom: 150 },
} satisfies Parts;

/** Around the battles of the championship: the score, what others write, and a line to write oneself. */
export class PeakFightUI extends FightRecordUIView {
  static override skin: object = PeakFightUISkin;
  bulletView: PeakBulletView | null = null;

  override initUI(): void {
    super.initUI();
    const { showPoint, fightBullet } = PeakModel.ins();
    // The player's own words take the place of the cards: these heroes are not his.
    this.ui.listChar.visible = !fightBullet;
    this.part('point')!.visible = showPoint;
    this.part('chat')!.visible = fightBullet;
    if (fightBullet) this.bulletView = this.add(new PeakBulletView());
  }

  /** The same for all teams; over the score stands what it means. */
  protected override setNameInfo(): void {
    super.setNameInfo();
    this.ui.labDes0.text = PeakModel.ins().showPoint ? '' : Lang.PLATFORM_NAME;
  }

  refPoint(left: number, right: number): void {
    this.part<PeakFightPoint>('point')!.setData(left, right);
  }
}
