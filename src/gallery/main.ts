/*
 * Starts the gallery in the browser: sets how assets are found, loads screen, kit and texts side
 * by side, then sets up the stage and the window manager and opens a page. The gallery is built
 * last, when all loads are through.
 */
import { assets, stage } from '../engine';
import { startScreen } from '../engine/browser';
import { startAnimations } from '../framework/anim/startAnimations';
import { fillConf } from '../framework/config/Conf';
import { fillLang } from '../framework/config/Lang';
import { StageUtils } from '../framework/view/StageUtils';
import { ViewCode } from '../framework/view/ViewCode';
import { Vmgr } from '../framework/view/ViewMgr';
import { startKit } from '../ui/kit/startKit';
import { Gallery, type PageName } from './Gallery';

const kit = new ViewCode(import.meta.glob<Record<string, unknown>>('/src/ui/kit/[A-Z]*.ts'));

/** `?page=list&tab=1` says where it begins. */
async function start() {
  assets.unlisted = (name) => `art/${name.replace(/_(png|jpg)$/, '.$1')}`;
  await Promise.all([
    startScreen({ background: 0x2b2a5c }),
    startKit(),
    kit.load('Paper'),
    assets.fetch('config.cfg', 'bytes').then(fillConf),
    assets.fetch('config/i18n_cn.json', 'json').then(fillLang),
  ]);
  startAnimations();
  stage.add(StageUtils.uiRoot);
  StageUtils.ins().startFullscreenAdaptation(720, 1440, () => StageUtils.ins().fixCutOut());
  Vmgr.init(StageUtils.uiRoot);
  const query = new URLSearchParams(location.search);
  const gallery = new Gallery();
  // Index 0 puts the gallery behind whatever the root holds by now, so that it does not cover it.
  StageUtils.uiRoot.add(gallery, 0);
  // With no query this opens `widget` at tab 0. The start does not wait for the page.
  void gallery.open((query.get('page') ?? 'widget') as PageName, Number(query.get('tab') ?? 0));
}

void start();
