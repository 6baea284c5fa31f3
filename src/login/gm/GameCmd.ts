import { assets, host, storage } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { genv } from '../../framework/res/genv';
import { ResCleaner } from '../../framework/res/ResCleaner';
import { isResCached, versionInfo } from '../../framework/res/versionInfo';
import { AppVars } from '../../framework/util/AppVars';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { StageUtils } from '../../framework/view/StageUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { platform } from '../host/WebPlatform';
import { attr } from '../host/player';
import { call, feature } from '../../framework/event/features';
import { version_build } from '../start/launchData';
import { Func } from '../../gate/Func';

/** Answers `false` where the text goes on to the server. */
type Command = (...args: string[]) => unknown;

const TOTAL_RECHARGE = 91;

/** The tutorial, as the console reaches into it. */
interface Guide {
  list: number[];
  currentId: number;
  currentIndex: number;
  battleEndId: number;
  debugGuide: boolean;
  gvDebug: boolean;
  finish(): void;
  nextShow(): void;
}

const guide = () => feature<Guide>('GuideModel');
const numbers = (texts: string[]) => texts.map(Number);
const tell = (...parts: unknown[]) => Toast.popTip(asText(parts.join('')));

/** Shows the given step of the tutorial, or without one the next that is due. */
function showGuide(id = 0, index = 0) {
  Vclose('GuideView');
  const model = guide();
  if (!model) return;
  Object.assign(model, { currentId: id, currentIndex: index });
  model.nextShow();
}

function finishGuides(ids: readonly number[]) {
  for (const id of ids) call('GuideCtrl.guidelineFinish', id, true);
  showGuide();
}

const commands: Record<string, Command> = {
  // The client
  statprotos() {
    MainSocket.ins.$statProtos();
    tell(MainSocket.ins.$stating ? 'Start statProtos!' : 'Stop statProtos!');
  },
  fps: () => StageUtils.ins().showFPS(),
  console() {
    const show = host.pageFunction('showConsole');
    if (show) show();
    else tell('can not find window.showConsole()');
  },
  flog() {
    hideWindow();
    Vopen('LogView');
  },
  error: () => call('PHPReportAPI.errorTest'),
  gc: () => tell(ResCleaner.ins().gc()),
  gc0: () => tell(ResCleaner.ins().gc(0)),
  version: () => GameCmd.showVersion(),
  updateversion(version) {
    host.call('setBaseVersion', version);
    tell('设置成功，重启应用生效！');
  },
  resver(path = '') {
    const lines = [
      `localeIndex: ${isResCached(path)}, version: ${versionInfo.versions?.[path]}`,
      assets.addressOf(path),
    ];
    ConfirmWin.show({ title: path, content: asText(lines.join('\n')) });
  },
  md5(file) {
    if (genv.isNative) host.call('getFileMD5', file);
    else tell('Web版不支持该指令！');
  },

  // The device and its host
  getFitScreen() {
    const { bFitScreen, bFitScreenH, bFitScreenBar, bFitScreenBarH } = AppVars;
    tell(`bFitScreen: ${bFitScreen}\nbFitScreenH: ${bFitScreenH}\nbFitScreenBar: ${bFitScreenBar}\nbFitScreenBarH: ${bFitScreenBarH}`);
  },
  doFitScreen() {
    GameCmd.doFitScn = !GameCmd.doFitScn;
    platform().doFitScreen(GameCmd.doFitScn);
  },
  getDeviceModel: () => tell('deviceModel: ', AppVars.deviceModel),
  getSystemInfo() {
    const info = (platform().getSystemInfo() ?? {}) as object;
    tell(Object.entries(info).map(([key, value]) => `${key}=${JSON.stringify(value)}`).join('\n'));
  },
  preload() {
    const { network, wifi } = feature('DownloadGiftModel') ?? {};
    tell('network: ', network, ', wifi: ', wifi);
  },

  // What the device remembers
  localItem(key = '') {
    const name = `${AppVars.user}${key}`;
    tell('localStorage.getItem>>', AppVars.user, ', value:', storage.read(name));
  },
  lsgetItem: (key = '') => tell('lsgetItem>>', storage.read(`${AppVars.user}${key}`)),
  lssetItem(key = '', value = '') {
    storage.write(`${AppVars.user}${key}`, value);
    tell('lssetItem>>', storage.read(`${AppVars.user}${key}`) === value);
  },

  // Red points
  sourceArr: (name = '') => tell(JSON.stringify(feature(name)?.getModel?.()?.sourceArr)),
  checkArrRP: (...red) => tell('checkArrRP>>', call('RedPointModel.checkArrRP', numbers(red))),
  checkSysRP: (system) => tell('getSysRP>>', call('RedPointModel.getSysRP', Number(system))),

  // The tutorial
  guideline() {
    const model = guide();
    if (model) Object.assign(model, { currentId: undefined, debugGuide: false });
    return false;
  },
  addguide(...ids) {
    const model = guide();
    if (!model) return;
    model.list = numbers(ids);
    model.finish();
  },
  checkguide() {
    const { currentId, currentIndex, battleEndId, list } = guide() ?? {};
    const visible = Vmgr.getView('GuideView')?.visible;
    tell(`currentId：${currentId}\ncurrentIndex:${currentIndex}\nbattleEndId:${battleEndId}\nGuideView.visible:${visible}\nlist:${list}`);
  },
  testguide: (id, index = '0') => showGuide(Number(id), Number(index)),
  clearguide() {
    const ids = [...(guide()?.list ?? [])];
    finishGuides(ids);
    tell(ids.length ? '请再尝试清理新生成任务' : 'OK,不需要再清理');
  },
  finishguide: (...ids) => finishGuides(numbers(ids)),
  gvDebug() {
    const model = guide();
    if (model) model.gvDebug = true;
    const goddess = feature('RoleModel')?.allSettingData?.goddess;
    tell('女神跳过视频 skipVideoCnt? ', feature('FightModel')?._skipVideoCnt, ', goddess:', goddess);
  },

  // Features
  gmTips() {
    const ctrl = feature('GMCtrl');
    if (ctrl) ctrl.dbgItemTips = 1 - ctrl.dbgItemTips;
  },
  showadv: () => call('MapAdventureModel.showElementId'),
  spiritTower: () => call('TowerYLCtrl.openView'),
  dreamland: () => call('DreamLandCtrl.openView'),
  brave: () => Vopen('BraveFightMainView'),
  testFight: () => call('FriendModel.showServerFight'),
  fastsend() {
    call('ChatModel.setShowFastSend', true);
    Vmgr.jump2ViewById(Func.FAST_SEND);
  },
  superVip() {
    const levels = ((AppVars as Record<string, unknown>)['superVip'] ?? {}) as Record<string, unknown>;
    const isOpen = feature('ActivateModel')?.openFuncMap?.[Func.SUPER_VIP];
    const lines = [1, 2, 3, 4].map((level) => `\nlevel${level}:${levels[`level${level}`]}`);
    tell('1193IsOpen:', isOpen, ...lines, '\nTotalRechargeAmount:', attr(TOTAL_RECHARGE));
  },
  pressurePK(count = '0', ...skills) {
    const fight = feature('FightModel');
    if (fight) Object.assign(fight, { _pressureCnt: Number(count), _pressurePassiveSkill: numbers(skills) });
    tell(StringUtils.format('压测{0}场。', Number(count)));
  },
  video: () => GameCmd.onChang(),

  // For pictures of the game
  hideUI() {
    host.offer('screenCastHide', !host.page['screenCastHide']);
    const top = Vmgr.getTop();
    const view = top && (Vmgr.getView(top) as { hideUI4GM?: () => void });
    view?.hideUI4GM?.();
  },
  hideGM(faint) {
    Vmgr.getView('GMView')?.showButton(faint === '1' ? 0.4 : 0);
    hideWindow();
  },
};

function hideWindow() {
  Vmgr.getView('GMView')?.hide();
}

/** The console of the developers. */
export class GameCmd {
  static doFitScn = false;

  /** Does what a text that begins with "@" says; false where it is nothing of the client's. */
  static catchCmd(text: string): boolean {
    if (!text.startsWith('@')) return false;
    const [name = '', ...args] = text.slice(1).split(' ');
    return Object.hasOwn(commands, name) && commands[name]!(...args) !== false;
  }

  static showVersion(): void {
    const text = '资源版本号：{0}\n程序版本号:{1}\n服务器id:{2}\n渲染模式:{3}';
    tell(StringUtils.format(text, AppVars.v || '-', version_build || '-', AppVars.serverid || '-', 'webgl'));
  }

  /** Replays a battle from a file that the developer picks. */
  static async onChang(): Promise<void> {
    const file = await host.pickFile();
    if (!file) return;
    const record = await call('BlobCompress.Decompress', file.bytes);
    if (record) Vopen('FightRecordView', record);
  }
}
