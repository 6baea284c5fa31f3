import { assets, stage, type KindClass } from '../../engine';
import { startScreen } from '../../engine/browser';
import { fillConf } from '../../framework/config/Conf';
import { fillErrors } from '../../framework/config/ErrorMessage';
import { fillLang } from '../../framework/config/Lang';
import type { ViewClass } from '../../framework/view/View';
import { StageUtils } from '../../framework/view/StageUtils';
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { startKit } from '../../ui/kit/startKit';
import { DialogSample } from './DialogSample';
import { HeroSample } from './HeroSample';
import { ListSample } from './ListSample';

const samples: Record<string, ViewClass> = { hero: HeroSample, list: ListSample, dialog: DialogSample };

/** `kit.html?show=hero` opens an example, without it all pieces of the kit. */
async function start() {
  assets.addressOf = (url) => `/${url.replace(/^\//, '')}`;
  const [screen] = await Promise.all([
    startScreen({ fonts: '/font/' }),
    startKit(),
    assets.fetch('config.cfg', 'bytes').then(fillConf),
    assets.fetch('config/error_msg.json', 'json').then((texts) => fillErrors(texts as Record<string, string>)),
    assets.fetch('config/i18n_cn.json', 'json').then((texts) => fillLang(texts as Record<string, unknown>)),
  ]);
  await screen.fonts;
  stage.add(StageUtils.uiRoot);
  StageUtils.ins().startFullscreenAdaptation(720, 1440, () => StageUtils.ins().fixCutOut());
  Vmgr.init(StageUtils.uiRoot);
  const all = (await viewCode.load('KitView')) as KindClass & ViewClass;
  const query = new URLSearchParams(location.search);
  await Vmgr.openNamed(samples[query.get('show') ?? ''] ?? all, [Number(query.get('page') ?? 0)]);
}

void start();
