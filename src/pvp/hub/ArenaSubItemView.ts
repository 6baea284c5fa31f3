/*
 * Shows one contest of the hub as a card with its name, rewards, red dot and state. What differs
 * between contests comes from contestOf: whom to listen to, how to ask and how to read the answer.
 * dataChanged draws what the table knows and ties the events anew; getData asks, and the answer
 * comes through dataBack to show, or is read at once where there is nothing to listen to. A closed
 * or held card takes no answers.
 */
import type { ArenaEnterData } from '../../../build/types/tables';
import { type Parts, Tween } from '../../engine';
import { BackFightCom } from '../../battle/cutout/BackFightCom';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import type { BaseModel } from '../../framework/event/BaseModel';
import { feature } from '../../framework/event/features';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointHelper } from '../../role/RedPointHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { colours, full, onInk, onPicture } from '../../ui/kit/look';
import { MenuCard } from '../../ui/select/CardRow';
import { ArenaCtrl } from '../arena/ArenaCtrl';
import { ArenaModel } from '../arena/ArenaModel';
import { contestOf, enterContest, type Standing } from './contests';

const PRESSED = 0.95;
const PRESS_MS = 100;
/**
 * How many rewards a card shows, by function; those without an entry get the usual number.
 */
const REWARDS = { usual: 2, [Func.TEAM_ARENA]: 4 } as const;
/** Where its rewards lie: two cards side by side have room above the time only. */
const BESIDE = { left: NaN, right: 20, bottom: 16, scale: 0.75 } as const;
/**
 * Both places name left and right, with NaN for the edge not used, so a card that changes its
 * width does not keep the edge of the other place.
 */
const ABOVE = { left: 20, right: NaN, bottom: 80, scale: 0.62 } as const;
/**
 * Cards up to this width count as one of two side by side; the full 688 is wider.
 */
const NARROW = 400;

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
      labDesc: { is: 'Label', ...onPicture.note, size: 20, left: 20, top: 56 },
      labOwn: { is: 'Label', ...onPicture.note, size: 20, left: 20, top: 86 },
      list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 10 }, touchable: false },
      imgHeld: { is: 'Picture', midX: 0, midY: 0, source: 'star_king_11_png', touchable: false },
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
      grpEffect: { is: 'Group', right: 84, top: 62, touchable: false, childrenTouchable: false },
      imgRed: { is: 'RedDot', right: 8, top: 8 },
    },
  },
} satisfies Parts;

/** A contest in the hub: how long it lasts, or what it waits for. A tap leads there. */
export class ArenaSubItemView extends MenuCard<ArenaEnterData, typeof skin> {
  static override skin: object = skin;
  /**
   * The effect shown now. Its name is kept on it, so that setMark can tell whether it is already
   * the right one.
   */
  private mark: BaseUIEntity | null = null;
  private fighting: BackFightCom | null = null;

  protected override addEvents(): void {
    const { postServerRPUpdate } = RedPointModel.ins(), { news, event: [model = '', event = ''] = [] } = contestOf(this.data.funNo);
    // A held card ignores the tap. One whose function is still closed passes it on to
    // enterContest.
    this.addTouchEvent(this, () => !this.isHeld && enterContest(this.data.funNo));
    this.addEUIEvent(this, 'down', () => this.press(PRESSED));
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(this, end, () => this.press(1));
    this.refreshOn(this.refRed, postServerRPUpdate, ArenaModel.ins().postTotal);
    if (news) this.observe(news, this.dataBack);
    feature<BaseModel>(model)?.onEv(event, this.dataBack, this);
    // Some of them run on certain days only.
    this.refreshOn(this.getData, ...GameSceneModel.ins().on('EVENT_23_HOUR', 'EVENT_ZERO_HOUR'));
  }

  protected override leftStage(): void {
    super.leftStage();
    this.setMark(false);
  }

  protected override dataChanged(): void {
    const { grpCard, imgBg, imgDark, labName, labDesc, labOwn, list, imgLock, imgHeld } = this.ui;
    const { funNo, Name, bg, RewardNo = 0 } = this.data, isOpen = ActivateUtils.checkIsOpen(funNo), { fights } = contestOf(funNo);
    // It gives way towards its middle.
    Object.assign(grpCard, { anchorX: this.width / 2, anchorY: this.height / 2 });
    Object.assign(list, this.width > NARROW ? BESIDE : ABOVE);
    imgBg.source = `contest_${bg}_jpg`;
    labName.text = Name;
    labDesc.text = Object.values(Conf.ArenaRewardShow).find((row) => row!.funNo === funNo)?.desc ?? '';
    labOwn.text = '';
    imgDark.visible = !this.isReady;
    imgLock.visible = imgLock.inLayout = !isOpen;
    imgHeld.visible = grpCard.greyed = this.isHeld;
    list.visible = !this.isHeld;
    // The table's list is cut to 4 for the team arena and to 2 for the others.
    list.rows.replaceAll(PropType.getRewardList(RewardNo).slice(0, REWARDS[funNo as typeof Func.TEAM_ARENA] ?? REWARDS.usual));
    // The mark and the words of the contest shown before are cleared here; the next answer brings
    // new ones.
    this.setMark(false);
    this.say(isOpen ? '' : StringUtils.format(Lang.FUNC_OPEN, ActivateUtils.getCondition(funNo)));
    // Made for the first contest that has fights and then kept. A later contest without them gives
    // it an empty list.
    if (fights && !this.fighting) this.fighting = grpCard.add(Object.assign(new BackFightCom(), { midX: 0, midY: 0, touchable: false }));
    if (this.fighting) this.fighting.fightTypeAry = fights?.() ?? [];
    if (!this.stage) return;
    // It may have shown another contest, and hears of that one.
    this.ties.release();
    // The events depend on funNo, so they are tied again after the old ones are released; in the
    // other order the new ones would go too.
    this.addEvents();
  }

  /** Asks how it stands with the contest. */
  private getData() {
    if (!this.data || !this.isReady || this.isHeld) return;
    const { news, event, ask, read } = contestOf(this.data.funNo);
    ask?.();
    // With news or an event the answer arrives later through dataBack; without either nobody would
    // call, so it is read now.
    if (!news && !event) this.show(read?.(undefined));
  }

  private dataBack(answer: unknown) {
    // The state is checked again, as the contest may have closed or gone into its pause since it
    // was asked. An update that carries nothing is read as an empty answer.
    if (this.isReady && !this.isHeld) this.show(contestOf(this.data.funNo).read?.(answer ?? {}));
  }

  private show(standing?: Standing) {
    if (!standing) return;
    const { words, until = 0, own = '', mark = false } = standing;
    this.ui.labOwn.text = own;
    this.setMark(mark);
    // Ends a former countdown and hides the state, so a standing without words leaves nothing old
    // behind. With words the state is shown again below.
    this.say('');
    if (!words) return;
    this.ui.grpState.visible = true;
    // When the time is up the contest has passed into its next phase, so it is asked again and a
    // new countdown can begin.
    showTimeLeft(this.ui.labState, until, {
      words: `${words}|C=${colours.ink.good}&T={0}|`, style: Span.TWO_UNITS, done: () => {
        contestOf(this.data.funNo).askNext?.();
        this.getData();
        // One that begins may belong on the banner.
        ArenaCtrl.ins().jingJiDisPlayPreviewReq();
      },
    });
  }

  private say(words: string) {
    const { grpState, labState } = this.ui;
    // The time is taken off the label before the words are set, or a countdown still running could
    // write over them.
    showTimeLeft(labState, 0);
    labState.text = words;
    grpState.visible = !!words;
  }

  private setMark(name: string | false) {
    // The same mark goes on playing instead of starting over with each answer.
    if (this.mark?.name === name) return;
    this.mark?.removeSelf();
    this.mark = name ? Object.assign(createDB(name, 0, 0, this.ui.grpEffect), { name }) : null;
  }

  private refRed() {
    const isArena = this.data?.funNo === Func.ARENA;
    // The data is asked for first, because isReady reads its funNo. The arena has a red point of
    // its own beside those in the table.
    this.ui.imgRed.visible =
      !!this.data && this.isReady && (RedPointHelper.checkRedTipsNoParams(this.data) || (isArena && ArenaModel.ins().getRedPoint()));
  }

  /** Can the player go there? Its function may be closed. */
  private get isReady(): boolean {
    return ActivateUtils.checkIsOpen(this.data.funNo);
  }

  /** Is it between two of its times, with nothing to be seen? */
  private get isHeld(): boolean {
    // A contest without isOn gives undefined here, which is not false, so it is not held.
    return this.isReady && contestOf(this.data.funNo).isOn?.() === false;
  }

  private press(scale: number) {
    const { grpCard } = this.ui;
    // Works around the anchor that dataChanged puts in the middle of the card. The former tween is
    // stopped so that two do not pull at the same scale.
    Tween.stop(grpCard);
    Tween.of(grpCard).to({ scale }, PRESS_MS);
  }
}
