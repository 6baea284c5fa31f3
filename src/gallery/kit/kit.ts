/*
 * Starts a page that shows the kit's pieces or one sample window. The asset hooks are set first,
 * then screen, kit and texts load side by side, and only when all are there does the scene go up
 * and a window open. A load that fails ends the start before anything is shown.
 */
import { assets, Picture, stage, type KindClass } from '../../engine';
import { startScreen } from '../../engine/browser';
import { startAnimations } from '../../framework/anim/startAnimations';
import { fillConf } from '../../framework/config/Conf';
import { fillErrors } from '../../framework/config/ErrorMessage';
import { fillLang } from '../../framework/config/Lang';
import type { ViewClass } from '../../framework/view/View';
import { StageUtils } from '../../framework/view/StageUtils';
import { ViewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { startKit } from '../../ui/kit/startKit';
import { DialogSample } from './DialogSample';
import { HeroSample } from './HeroSample';
import { ListSample } from './ListSample';
import { RewardSample } from './RewardSample';

const samples: Record<string, ViewClass> = { hero: HeroSample, list: ListSample, dialog: DialogSample, reward: RewardSample };

/** `kit.html?show=hero` opens an example, without it all pieces of the kit. */
async function start() {
  // Turns a name into a path: `bag_png` becomes `art/bag.png`. Only an ending is changed, so other
  // underscores stay.
  assets.unlisted = (name) => `art/${name.replace(/_(png|jpg)$/, '.$1')}`;
  // Takes a leading slash off before adding one, so `config.cfg` and `/config.cfg` both give
  // `/config.cfg`.
  assets.addressOf = (url) => `/${url.replace(/^\//, '')}`;
  const [screen] = await Promise.all([
    startScreen({ fonts: '/font/' }),
    startKit(),
    assets.fetch('config.cfg', 'bytes').then(fillConf),
    assets.fetch('config/error_msg.json', 'json').then((texts) => fillErrors(texts as Record<string, string>)),
    assets.fetch('config/i18n_cn.json', 'json').then((texts) => fillLang(texts as Record<string, unknown>)),
  ]);
  // The fonts have a promise of their own, which `startScreen` does not wait for; without this a
  // window could open before they are there.
  await screen.fonts;
  stage.add(StageUtils.uiRoot);
  StageUtils.ins().startFullscreenAdaptation(720, 1440, () => StageUtils.ins().fixCutOut());
  const scene = StageUtils.uiRoot.add(new Picture('ui_1/commonBg/airship_bg.jpg'));
  Object.assign(scene, { left: 0, right: 0, top: 0, bottom: 0 });
  Vmgr.init(StageUtils.uiRoot);
  startAnimations();
  const code = new ViewCode(import.meta.glob<Record<string, unknown>>('/src/ui/kit/[A-Z]*.ts'));
  const all = (await code.load('KitView')) as KindClass & ViewClass;
  const query = new URLSearchParams(location.search);
  // No `show`, or one that names no sample, opens `KitView`. The page number goes along as the
  // window's argument, 0 when there is none.
  await Vmgr.openNamed(samples[query.get('show') ?? ''] ?? all, [Number(query.get('page') ?? 0)]);
}

void start();
