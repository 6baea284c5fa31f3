import { type Parts, Tween, Widget } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import type { FightMagicData } from '../../sim/data/FightTeamData';

const MAIN_BOX = 1;

const skin = {
  self: { is: 'Self', width: 214, height: 46, childrenTouchable: false },
  bar: { is: 'FightBar', left: 38, right: 0, midY: 4, height: 16, colours: ['purple'] },
  imgLight: { is: 'Picture', x: 23, y: 23, width: 96, height: 96, anchorX: 48, anchorY: 48, source: 'kit/glow', alpha: 0 },
  imgSlot: { is: 'Picture', x: 0, y: 0, width: 46, height: 46, source: 'kit/hud-disc' },
  imgIcon: { is: 'Picture', x: 5, y: 5, width: 36, height: 36 },
} satisfies Parts;

/** The magic ware in the main box of a side, and its rage towards the next cast. */
export class FightMagicBar extends Widget<typeof skin> {
  static override skin: object = skin;
  private need = 0;

  /** Shows the boxes of a side, and the rage that its cast needs. */
  init(data: readonly FightMagicData[], need: number): void {
    this.need = need;
    this.data = data;
  }

  set data(data: readonly FightMagicData[]) {
    const no = data.find(({ posId }) => posId === MAIN_BOX)?.heroId;
    this.visible = !!no;
    this.ui.imgIcon.source = no ? PathUtil.getIconPath(Conf.MagicData[no]?.ItemNo ?? no) : null;
    this.ui.bar.reset(0);
  }

  setRage(rage: number): void {
    this.ui.bar.setProgress(this.need ? Math.min(1, rage / this.need) : 0);
  }

  tick(ms: number): void {
    this.ui.bar.tick(ms);
  }

  /** Flashes when it casts. */
  onRunMagicSkill(isRun: boolean): void {
    if (!isRun) return;
    const { imgLight } = this.ui;
    Tween.stop(imgLight);
    Tween.of(imgLight).set({ alpha: 1, scale: 0.6 }).to({ alpha: 0, scale: 1.5 }, 700, 'sineOut');
  }
}
