/*
 * Starts a small program of its own that shows a button for each sample notice. The screen, the
 * kit, the tables and the texts are loaded together, and only then are the scene and the buttons
 * built. A parameter in the address can show one sample straight away.
 */
import { assets, Button, column, Group, Picture, stage } from '../engine';
import { startScreen } from '../engine/browser';
import { fillConf } from '../framework/config/Conf';
import { fillErrors } from '../framework/config/ErrorMessage';
import { fillLang } from '../framework/config/Lang';
import { StageUtils } from '../framework/view/StageUtils';
import { startKit } from '../ui/kit/startKit';
import { Toast } from '../ui/toast/Toast';

/**
 * The kind of goods defaults to item; money has a word for its id and heroes name their own kind.
 */
const item = (goodsId: number | string, amount: number, goodsType = 'item') => ({ goodsId, goodsType, amount });
const news = (msg: string) => Toast.popMarquee({ sys_no: 1, msg });

const samples: Record<string, () => void> = {
  短: () => Toast.popTip('已复制'),
  // Three tips in the same instant show how they follow or stack upon each other.
  连续三条: () => ['货币不足', '升级成功', '该功能尚未开放'].forEach((text) => Toast.popTip(text)),
  长: () => Toast.popTip('根据|C=0xFDC44A&T=国家新闻出版署|规定，未成年人仅可在周五、周六、周日和法定节假日每日20时至21时进入游戏。'),
  物品: () => Toast.popGoods([item(10001, 3), item('cash', 125000), item(1001, 1, 'hero'), item(10003, 1)]),
  任务: () => Toast.popTask({ taskType: 1, text: '完成任务：通关第|C=0xFFF9EC&T=3-12|关' }),
  统计: () => StageUtils.ins().showFPS(),
  消息: () => news('恭喜|C=0x55E52D&T=云中客|获得传说英雄|C=0xFDC44A&T=凌波仙子|'),
};

/** Notices of every kind, each at a tap. */
async function start() {
  // Everything below waits for all five; if one fails, start stops here and no button appears.
  await Promise.all([
    startScreen(),
    startKit(),
    assets.fetch('config.cfg', 'bytes').then(fillConf),
    assets.fetch('config/error_msg.json', 'json').then((texts) => fillErrors(texts as Record<string, string>)),
    assets.fetch('config/i18n_cn.json', 'json').then((texts) => fillLang(texts as Record<string, unknown>)),
  ]);
  // The root has to be on the stage before anything put into it can be seen.
  stage.add(StageUtils.uiRoot);
  StageUtils.ins().startFullscreenAdaptation(720, 1440, () => StageUtils.ins().fixCutOut());
  const scene = new Picture('ui_1/commonBg/airship_bg.jpg');
  Object.assign(scene, { left: 0, right: 0, top: 0, bottom: 0 });
  // The scene is added before the buttons, so it lies behind them.
  StageUtils.uiRoot.add(scene);

  const choices = StageUtils.uiRoot.add(new Group());
  // The column stacks the buttons itself, so they get a size but no position.
  Object.assign(choices, { arrange: column({ gap: 12 }), x: 20, bottom: 20 });
  for (const [text, show] of Object.entries(samples)) {
    const button = choices.add(new Button());
    Object.assign(button, { label: text, width: 160, height: 64 });
    button.on('tap', show);
  }
  const name = new URLSearchParams(location.search).get('show');
  // Without the parameter nothing is shown until a tap.
  if (name) samples[name]?.();
}

void start();
