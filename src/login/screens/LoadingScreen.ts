import { random, Tween, type Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { EasyLoading } from '../../framework/view/EasyLoading';
import { tellFailure } from '../../framework/view/loadResource';
import { LoadingSkin } from './LoadingSkin';
import { Screen } from './Screen';

const BACKGROUNDS = [
  'loading_bg1_jpg', 'loading_bg2_jpg', 'loading_bg3_jpg', 'loading_bg4_jpg', 'loading_bg5_jpg', 'loading_bg6_jpg',
];
const ROOM = 552;
const LEAST = 24;
const SHIP = 52;

/** A ship sails along a bar while the game loads. */
export abstract class LoadingScreen extends Screen<typeof LoadingSkin> {
  static override skin = LoadingSkin;
  private percent = 0;

  /** How much is done, of 100. */
  get progress(): number {
    return this.percent;
  }
  set progress(value: number) {
    this.percent = value;
    const length = Math.max(LEAST, (ROOM * value) / 100);
    this.ui.imgFill.width = length;
    this.ui.imgShip.x = length - SHIP;
    this.ui.labDesc.text = this.describe(Math.floor(value));
  }

  override open(...args: unknown[]): void {
    super.open(...args);
    EasyLoading.ins().screen = this;
  }

  /** One of the backgrounds by its number. */
  showBackground(index: number): void {
    const { loadBgDir } = AppVars;
    const name = BACKGROUNDS[index - 1] ?? BACKGROUNDS[0]!;
    this.ui.imgBg.source = loadBgDir ? `${loadBgDir.replace(/\/$/, '')}/${name.replace('_jpg', '.jpg')}` : name;
  }

  /** What stands under the bar. */
  protected abstract describe(percent: number): string;

  /** Brings a background by chance. What was there before stays until the screen covers it. */
  protected async bringBackground(): Promise<void> {
    this.showBackground(random.whole(1, BACKGROUNDS.length));
    this.alpha = 0;
    await Promise.resolve(this.waitRes(this.ui.imgBg)).catch(() => {});
    await new Promise<void>((done) => Tween.of(this as Visual).to({ alpha: 1 }, 200).call(done));
  }

  /** Does a piece of work; where it fails, a tap begins it again. */
  protected async tryTo(work: () => Promise<void>): Promise<void> {
    try {
      await work();
    } catch (error) {
      tellFailure(error);
      this.ui.labDesc.text = Lang.LOADING_RETRY;
      this.on('tap', () => void this.tryTo(work), this, { once: true });
    }
  }
}
