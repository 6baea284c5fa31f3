/*
 * Hangs up to six packets on a tree and lists the tasks that let the player send some. Tree and
 * tasks come from two separate answers in the model, both asked for by sentViewUiMsg. Opening runs
 * from a tap or a task row through the drawing to the controller; the answer arrives in opened,
 * which plays the burst, shows the reward and asks for both states again. Packets are made when
 * the view is added and thrown away when it is removed.
 */
import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onInk } from '../../ui/kit/look';
import { RewardModel } from '../../ui/reward/RewardModel';
import { type OpenedPack, PackState } from '../theme/links/ThemeNewYearData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { backdrop } from './backdrop';
import { type HungPack, RedPackItem } from './RedPackItem';
import type { SendTask } from './RedPackTaskRow';

/** Where packets hang on the tree. */
const SPOTS = [[272, 110], [66, 236], [476, 226], [274, 340], [70, 458], [484, 450]] as const;
/**
 * From the corner of a RedPackItem to the centre of its picture, which is 120 high and centred on
 * x 75. It has to follow that skin.
 */
const MIDDLE = { x: 75, y: 60 } as const;
const [IN_PASSING, IN_WINDOW] = [0, 1];
/**
 * The drawing and the setback handler must name the same number.
 */
const OPEN = 1663;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: backdrop('ui2/bg/newyear_tree.jpg'),
  grpTime: drawTime,
  grpTree: {
    is: 'Group', left: 0, right: 0, bottom: 0, height: 1040, parts: { grpBurst: { is: 'Group', touchable: false, childrenTouchable: false } },
  },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 236, parts: {
      labTitle: { is: 'Label', ...onInk.heading, size: 26, left: 24, top: 14, text: '送出红包，与大家同乐' },
      labCount: { is: 'Label', ...onInk.strong, right: 24, top: 16 },
      list: { is: 'List', left: 12, right: 12, top: 60, rowClass: 'RedPackTaskRow', column: { gap: 6 } },
    },
  },
} satisfies Parts;

/** Red packets of all players hang on a tree. Each holds something for the first who open it. */
export class RedPackView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  private draw!: Drawing;
  /**
   * One for each spot, in the order of SPOTS. They stay in place while the view is shown; their
   * data and visibility change.
   */
  private packs: RedPackItem[] = [];

  override onAdded(): void {
    super.onAdded();
    const { ui: { grpTree }, _model } = this;
    this.draw = new Drawing(this, { question: OPEN, buttons: [] });
    // Others have been faster.
    onSetback(() => this.sentViewUiMsg(), this, OPEN);
    // Adding at index i puts them below grpBurst, so the burst is drawn over the packets. They are
    // hidden until they get data.
    this.packs = SPOTS.map(([x, y], i) => grpTree.add(Object.assign(new RedPackItem(), { x, y, visible: false }), i));
    for (const pack of this.packs) this.addTouchEvent(pack, () => this.tapped(pack.data));
    this.observe(_model.postNyRedPackRob, this.opened);
    // Something may have been done in a window that was opened from here.
    this.addEUIEvent(Vmgr, 'close', this.onRefreshToViewClose);
    this.refreshOn(this.showPacks, _model.postNyRedPackRobUI);
    this.refreshOn(this.showTasks, _model.postNyRedPackSendUI, _model.postNyRedPackSend, _model.postNyRedPackRob);
    this.refreshOn(this.sentViewUiMsg, _model.postRedPackPush, _model.postNyRedPackSend, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  override onRemoved(): void {
    super.onRemoved();
    // splice empties the list while handing out its items, so the next onAdded starts with none.
    for (const pack of this.packs.splice(0)) pack.removeSelf();
    this.ui.grpBurst.clear();
  }

  override sentViewUiMsg(): void {
    const { _ctrl, themeId, tab_no } = this;
    _ctrl.reqRedPackRobUi(themeId, tab_no);
    _ctrl.reqRedPackSendUi(themeId, tab_no);
  }

  /** Those that hold something for him hang in front. */
  private showPacks() {
    const { nydRedPackRobUI: info } = this._model;
    if (!info) return;
    const { rinfo = [], player_cnt, total_cnt } = info;
    const hung = rinfo.map(({ rid, name, is_get, left }): HungPack => ({ rid, name, isOpened: is_get === 1, isEmpty: left <= 0 }));
    // Within both groups the order of the answer is kept.
    const inOrder = [...hung.filter((one) => !isOver(one)), ...hung.filter(isOver)];
    this.updateTime();
    this.ui.labCount.text = StringUtils.format(Lang.REDPACK_COUNT, player_cnt, total_cnt);
    this.hang(inOrder.slice(0, SPOTS.length));
  }

  /** Those that hang already stay where they are. */
  private hang(shown: readonly HungPack[]) {
    // Visibility is asked first, for a packet that has not hung yet has no data to compare.
    const isHung = (one: HungPack) => this.packs.some(({ data, visible }) => visible && data.rid === one.rid);
    // Must be worked out before the loop, which changes the very data that isHung looks at.
    const others = shown.filter((one) => !isHung(one));
    for (const pack of this.packs) {
      // If the spots hold 4, 7, 9 and now 4, 9, 2 are to be shown, others is just 2: it takes the
      // spot of 7, while 4 and 9 stay. When others runs out, the spot is hidden.
      const now = (pack.visible && shown.find(({ rid }) => rid === pack.data.rid)) || others.shift();
      pack.visible = !!now;
      // Set for those that stay as well, since they may have been opened or emptied meanwhile.
      if (now) pack.data = now;
    }
  }

  private showTasks() {
    // Before the first answer the list is simply empty.
    const { tinfo = [] } = this._model.nydRedPackSendUI ?? {};
    this.ui.list.rows.replaceAll(tinfo.map((task): SendTask => ({ ...task, go: () => this.go(task) })));
  }

  private go({ taskId, rid, is_send, jump }: Omit<SendTask, 'go'>) {
    // An open task leads to where it is done and a ready one to the fireworks; any other state
    // opens the packet that was sent.
    if (is_send === PackState.OPEN) Vmgr.jump2ViewById(jump);
    else if (is_send === PackState.READY) Vopen('NyRedPackYanHuaView', taskId);
    else this.open(rid, false);
  }

  private tapped(pack: HungPack) {
    const { _ctrl, themeId, tab_no } = this;
    // Nothing is left to open here, so the tap shows who has found what.
    if (isOver(pack)) _ctrl.sendRedPackSeeInfo(themeId, tab_no, pack.rid);
    else this.open(pack.rid, true);
  }

  private open(rid: number, isOnTree: boolean) {
    this.draw.ask(() => this._ctrl.sendRedPackRob(this.themeId, this.tab_no, rid, isOnTree));
  }

  /** From the tree the player sees at once who else was lucky. */
  private opened({ rid, rinfo, isShowTips }: OpenedPack) {
    const { _ctrl, themeId, tab_no } = this, pack = this.packs.find(({ data, visible }) => visible && data.rid === rid);
    // A packet opened from the task list may not hang on the tree; the burst is then in the
    // middle. One on the first spot, 272, 110, bursts at 347, 170.
    const at = pack ? { x: pack.x + MIDDLE.x, y: pack.y + MIDDLE.y } : { x: this.ui.grpTree.width / 2, y: this.ui.grpTree.height / 2 };
    this.draw.show((end) => playOnce(this.ui.grpBurst, { dbName: 'newyear_opening', ...at, done: end }), () => {
      RewardModel.ins().showRewardInfo(rinfo, isShowTips ? IN_PASSING : IN_WINDOW);
      if (isShowTips) _ctrl.sendRedPackSeeInfo(themeId, tab_no, rid);
      this.sentViewUiMsg();
    });
  }
}

/**
 * RedPackItem dims by the same rule. If one is changed without the other, packets that look
 * finished could still be opened by a tap.
 */
const isOver = ({ isOpened, isEmpty }: HungPack) => isOpened || isEmpty;
