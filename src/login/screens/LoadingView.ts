import { assets } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { screenHooks } from './screenHooks';
import { LoadingScreen } from './LoadingScreen';
import { SkyScene } from './SkyScene';

/** The first that anybody sees: brings what the whole game needs. */
export class LoadingView extends LoadingScreen {
  private readonly scene = new SkyScene();

  override open(): void {
    super.open();
    this.add(this.scene, 1);
    this.progress = 0;
    void this.tryTo(async () => {
      await assets.loadGroup('res_game_core', 0, (done, all) => (this.progress = (done / all) * 100));
      await screenHooks.coreLoaded();
    });
  }

  /** The host has a picture of its own for the start. */
  override showBackground(index: number): void {
    super.showBackground(index);
    this.scene.visible = false;
  }

  protected override describe(percent: number): string {
    return StringUtils.format(Lang.LOADING_TIP_1, `${percent}%`);
  }
}
