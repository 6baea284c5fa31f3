import type { arena } from '../../../build/types/messages';
import type { ArenaEnterData } from '../../../build/types/tables';
import { type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../main/gate/Func';
import { PropType } from '../../records/PropType';
import { RedPointHelper } from '../../role/RedPointHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { colours, full, onInk, onPicture } from '../../ui/kit/look';
import { MenuCard } from '../../ui/select/CardRow';
import { ArenaCtrl } from '../arena/ArenaCtrl';
import { ArenaModel } from '../arena/ArenaModel';

const PRESSED = 0.95;
const PRESS_MS = 100;
const REWARDS = 2;
const DAYS_AND_HOURS = 21;

const skin = {
  self: { is: 'Self', width: 688, height: 196 },
  grpCard: {
    is: 'Group', ...full, parts: {
      grpPicture: {
        is: 'Group', ...full, clip: 'box', childrenTouchable: false, parts: {
          imgBg: { is: 'Picture', midX: 0, top: 0, width: 688, height: 196 },
          imgDark: { is: 'Plate', ...full, colour: 0x120c1e, alpha: 0.5 },
        },
      },
      imgFrame: { is: 'Picture', left: -2, right: -2, top: -2, bottom: -2, source: 'kit/card-frame', touchable: false },
      labName: { is: 'Label', ...onPicture.heading, left: 20, top: 16 },
      list: { is: 'List', rowClass: 'BasePropItem', right: 20, bottom: 16, scale: 0.75, row: { gap: 10 }, touchable: false },
      grpState: {
        is: 'Group', left: 12, width: 312, bottom: 12, height: 60, touchable: false, parts: {
          imgBack: { is: 'Ink', ...full, alpha: 0.86 },
          grpWords: {
            is: 'Group', midX: 0, midY: 0, row: { gap: 8, alignY: 'middle' }, parts: {
              imgLock: { is: 'Picture', width: 20, height: 24, source: 'kit/lock' },
              labState: { is: 'Label', ...onInk.note },
            },
          },
        },
      },
      imgRed: { is: 'RedDot', right: 8, top: 8 },
    },
  },
} satisfies Parts;

/** A contest in the hub: how long it lasts, or what it waits for. A tap leads there. */
export class ArenaSubItemView extends MenuCard<ArenaEnterData, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { postServerRPUpdate } = RedPointModel.ins(), { postEnter, postTotal } = ArenaModel.ins();
    this.addTouchEvent(this, () => Vmgr.jump2ViewById(this.data.funNo));
    this.addEUIEvent(this, 'down', () => this.press(PRESSED));
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(this, end, () => this.press(1));
    this.refreshOn(this.refRed, postServerRPUpdate, postTotal);
    this.observe(postEnter, this.refArena);
    this.getData();
  }

  protected override dataChanged(): void {
    const { grpCard, imgBg, imgDark, labName, list, imgLock, labState } = this.ui, { funNo, Name, bg, RewardNo = 0 } = this.data;
    const isOpen = ActivateUtils.checkIsOpen(funNo);
    // It gives way towards its middle.
    Object.assign(grpCard, { anchorX: this.width / 2, anchorY: this.height / 2 });
    imgBg.source = `contest_${bg}_jpg`;
    labName.text = Name;
    imgDark.visible = !this.isReady;
    imgLock.visible = imgLock.inLayout = !isOpen;
    list.rows.replaceAll(PropType.getRewardList(RewardNo).slice(0, REWARDS));
    showTimeLeft(labState, 0);
    if (!isOpen) labState.text = StringUtils.format(Lang.FUNC_OPEN, ActivateUtils.getCondition(funNo));
    else if (!this.isReady) labState.text = Lang.COMING_SOON;
    this.refRed();
    if (this.stage) this.getData();
  }

  /** Asks how it stands with the contest. */
  private getData() {
    if (this.data.funNo === Func.ARENA && this.isReady) ArenaCtrl.ins().sendEnter();
  }

  private refArena({ time }: arena.S2c_arenaUI) {
    if (this.data.funNo !== Func.ARENA) return;
    const words = `${Lang.ARENA_SEASON_COUNTDOWN}|C=${colours.ink.good}&T={0}|`;
    showTimeLeft(this.ui.labState, utilHooks.serverTime() + time, { words, style: DAYS_AND_HOURS, done: () => this.getData() });
  }

  private refRed() {
    const isArena = this.data.funNo === Func.ARENA;
    this.ui.imgRed.visible =
      this.isReady && (RedPointHelper.checkRedTipsNoParams(this.data) || (isArena && ArenaModel.ins().getRedPoint()));
  }

  /** Can the player go there? Its function may be closed, or the contest still to come. */
  private get isReady(): boolean {
    const { funNo } = this.data;
    return ActivateUtils.checkIsOpen(funNo) && viewCode.knows(ActivateUtils.getDataById(funNo)?.ViewName ?? '');
  }

  private press(scale: number) {
    const { grpCard } = this.ui;
    Tween.stop(grpCard);
    Tween.of(grpCard).to({ scale }, PRESS_MS);
  }
}
