/*
 * Shows one pit: locked, open for an egg, hatching with a countdown, or ready to burst.
 * dataChanged maps the pit's data to a skin state, then updates egg, red dot and timer. Whether an
 * egg is done is judged by comparing its end with the server's time, not by the state alone. When
 * a countdown runs out, the server is asked for news.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { GameSceneModel } from '../../role/GameSceneModel';
import { onPicture } from '../../ui/kit/look';
import { EGG, idleOf } from './eggs';
import { HATCHER, type HatchPit, PitState, SpiritModel } from './SpiritModel';
import { SpiritCtrl } from './SpiritCtrl';
import { SpiritHelper } from './SpiritHelper';

/** Where the egg stands in its bud. */
export const EGG_AT = { x: 112, y: 214 } as const;

const skin = {
  self: { is: 'Self', width: 224, height: 330 },
  imgBud: { is: 'Picture', midX: 0, top: 130, width: 224, height: 150, source: 'hatch_bud_png', in: { locked: { source: 'hatch_bud_shut_png' } } },
  grpEgg: { is: 'Group', ...EGG_AT },
  imgPlus: { is: 'Picture', midX: 0, top: 132, width: 60, height: 60, source: 'kit/plus', visible: false, in: { open: { visible: true } } },
  imgLock: { is: 'Picture', midX: 0, top: 178, source: 'kit/lock', visible: false, in: { locked: { visible: true } } },
  imgRed: { is: 'RedDot', right: 34, top: 128 },
  imgPlate: { is: 'Picture', midX: 0, bottom: 4, width: 204, height: 44, source: 'kit/name-plate' },
  label: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 13, in: { ready: { colour: 0x55e52d, text: '可以破壳' }, open: { text: '放入灵宠蛋' } } },
} satisfies Parts<'locked' | 'open' | 'ready'>;

/**
 * The state is still HATCHING when an egg is done; only the time tells. An end of 1000 is done at
 * server time 1000, and a missing end counts as done.
 */
export const isDone = ({ State, Time = 0 }: HatchPit): boolean => State === PitState.HATCHING && Time <= GameSceneModel.ins().serverTime;

/** What opens a pit that is locked. */
export function wayTo(pit: number): string {
  const { privilegeSlot, TreesGrade } = Conf.HatchConf;
  // Privilege comes first, so such a pit names the privilege instead of a tree grade.
  if (privilegeSlot.includes(pit)) return Conf.PrivilegeShopData[HATCHER]?.Name2 ?? '';
  // Pits count from 1 and the grades from 0, so pit 3 reads TreesGrade[2].
  return StringUtils.format(Lang.SPIRIT_TREE_LIM, TreesGrade[pit - 1] ?? 0);
}

/** A bud in which an egg can hatch. */
export class HatchPitItem extends BaseItemRender<HatchPit, typeof skin> {
  static override skin: object = skin;
  private egg: BaseUIEntity | null = null;
  private countdown: TimeDownController | null = null;

  /** The egg has burst. */
  clearEgg(): void {
    this.egg?.release();
    // The reference has to go as well, else showEgg would refresh a released animation instead of
    // making a new one.
    this.egg = null;
  }

  protected override addEvents(): void {
    this.refreshOn(this.showRed, SpiritModel.ins().postSlot);
  }

  protected override dataChanged(): void {
    const { data, ui: { label } } = this, { No, State, Time = 0, ItemNo = 0, sameLefeTime } = data;
    const isHatching = State === PitState.HATCHING && !isDone(data);
    // Stopped before anything else, because a countdown for the old data would go on writing into
    // the same label.
    this.countdown?.stop();
    // The empty state is an egg still hatching, whose label the countdown writes. Whatever is
    // neither locked, open nor running counts as ready.
    this.state = State === PitState.LOCKED ? 'locked' : State === PitState.OPEN ? 'open' : isHatching ? '' : 'ready';
    if (State === PitState.LOCKED) label.runs = TextFlow(wayTo(No));
    this.showEgg(ItemNo);
    this.showRed();
    if (!isHatching) return;
    // Made at the first need and then kept, so a pit has at most one timer.
    this.countdown ??= new TimeDownController(label);
    // Those that are done at the same time ask only once.
    this.countdown.start((Time - GameSceneModel.ins().serverTime) * 1000, tick, () => sameLefeTime || SpiritCtrl.ins().sendHatchMsg());
  }

  private showEgg(itemNo: number) {
    // Item number 0 means an empty pit, so an egg left from earlier data is removed.
    if (!itemNo) return this.clearEgg();
    const idle = { dbName: EGG, aniName: idleOf(SpiritHelper.getEggItemRare(itemNo)), loopTime: 0 };
    if (this.egg) this.egg.refresh(idle);
    else this.egg = createDB(idle, 0, 0, this.ui.grpEgg);
  }

  private showRed() {
    // The red dot has two reasons: an open pit for which the model reports one, or an egg that is
    // done.
    const { No, State } = this.data, waitsForEgg = State === PitState.OPEN && !!SpiritModel.ins().getRedPoint(1, No);
    this.ui.imgRed.visible = waitsForEgg || isDone(this.data);
  }
}

const tick = (label: { text: string }, msLeft: number) => (label.text = DateUtils.getFormatBySecond1(msLeft / 1000));
