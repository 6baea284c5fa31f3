/*
 * Shows the banner of the contest that the server's preview names, with a countdown to its end or
 * its beginning. ArenaModel holds the preview; its update leads to refreshUI, and when the
 * countdown runs out the preview is asked for again, which brings the next update. A tap reads the
 * same preview afresh and turns its type into a function to enter.
 */
import { type Parts, Tween } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { BaseView } from '../../framework/view/BaseView';
import { Func } from '../../gate/Func';
import { full, onInk } from '../../ui/kit/look';
import { ArenaCtrl } from '../arena/ArenaCtrl';
import { ArenaModel } from '../arena/ArenaModel';
import { ArenaEnterHelper, ARENATYPES } from './ArenaEnterHelper';
import { enterContest, TEAM_FIGHT } from './contests';

const PRESSED = 0.95;
const PRESS_MS = 100;

/**
 * From the server's number to the function that a tap opens. A number without an entry, such as
 * the 0 used when there is no preview, makes the tap do nothing.
 */
const functions: Readonly<Record<number, number>> = {
  [ARENATYPES.CHAMPION]: Func.CHAMPIONSHIP, [ARENATYPES.KUAFU_CHAMPION]: Func.CROSS_CHAMPIONSHIP, [ARENATYPES.SKYPEAK]: Func.SKY_PEAK,
  [ARENATYPES.STAR_KING]: Func.STAR_KING, [ARENATYPES.KING_FIGHT]: Func.KING_FIGHT, [ARENATYPES.TEAM_ARENA]: Func.TEAM_ARENA,
  [ARENATYPES.TOP_TEAM]: Func.TOP_TEAM,
};

/**
 * The anchor of grpCard is half of 688 by 220, so the card shrinks towards its middle when
 * pressed. Change it with the size.
 */
export const ArenaEnterCenterSkin = {
  self: { is: 'Self', width: 688, height: 220 },
  grpCard: {
    is: 'Group', ...full, anchorX: 344, anchorY: 110, parts: {
      imgBg: { is: 'Picture', ...full },
      imgTitle: { is: 'Picture', left: 26, top: 22, touchable: false },
      imgRuns: { is: 'Badge', left: 26, top: 98, colour: 'red', text: '进行中' },
      grpTime: {
        is: 'Group', left: 22, bottom: 12, width: 250, height: 68, touchable: false, parts: {
          imgBack: { is: 'Ink', ...full, alpha: 0.8 },
          labTime: { is: 'Label', ...onInk.note, midX: 0, midY: 0, alignX: 'middle', lineGap: -2 },
        },
      },
      grpEffect: { is: 'Group', x: 160, y: 116, scale: 0.42, touchable: false, childrenTouchable: false },
    },
  },
} satisfies Parts;

/** The contest that runs, or comes next. A tap leads there. */
export class ArenaEnterCenter extends BaseView<typeof ArenaEnterCenterSkin> {
  static override skin: object = ArenaEnterCenterSkin;
  private effect: BaseUIEntity | null = null;

  protected override addEvents(): void {
    this.addTouchEvent(this, this.touchEvent);
    this.addEUIEvent(this, 'down', () => this.press(PRESSED));
    // A finger may also be lifted elsewhere or taken away; without these the card would stay
    // small.
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(this, end, () => this.press(1));
    this.refreshOn(this.refreshUI, ArenaModel.ins().jingJiDisPlayPreview);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.showEffect(false);
  }

  private refreshUI() {
    const { imgBg, imgTitle, imgRuns, grpTime, labTime } = this.ui, { preview } = ArenaModel.ins();
    this.visible = !!preview;
    if (!preview) return;
    const { is_open, jingji_type, left_time = 0 } = preview, isOpen = is_open === 1;
    imgRuns.visible = isOpen;
    imgTitle.source = ArenaEnterHelper.getSysTitle(jingji_type);
    imgBg.source = isOpen ? ArenaEnterHelper.getSysBanner(jingji_type) : 'img_jingji_mid_png';
    this.showEffect(isOpen);
    grpTime.visible = left_time > 0;
    // A left_time of 0 is passed on as it is, so previewEnd counts only while there is time left.
    showTimeLeft(labTime, left_time && ArenaModel.ins().previewEnd, {
      words: isOpen ? Lang.AREA_ENDTIP : Lang.AREA_OPENTIP, style: Span.TWO_UNITS, done: () => ArenaCtrl.ins().jingJiDisPlayPreviewReq(),
    });
  }

  private touchEvent() {
    const { jingji_type = 0 } = ArenaModel.ins().preview ?? {}, func = functions[jingji_type];
    // The other contests are entered directly; an unknown one ends here too, without entering
    // anything.
    if (func !== Func.TEAM_ARENA) return void (func && enterContest(func));
    // Its battle may still run when the day belongs to the teams of all servers.
    if (!FightCtrl.ins().returnFightView(TEAM_FIGHT)) enterContest(call('WorldTeamModel.isChange') ? Func.WORLD_TEAM : func);
  }

  private showEffect(shown: boolean) {
    // Made once and kept, so repeated updates of a running contest do not pile up effects.
    if (shown) this.effect ??= createDB('JJC_huorejinxingzhongtx', 0, 0, this.ui.grpEffect);
    else {
      this.effect?.removeSelf();
      // Forgotten as well as removed, or the next showing would find the old one here and make
      // none.
      this.effect = null;
    }
  }

  private press(scale: number) {
    const { grpCard } = this.ui;
    // A quick tap lets go before the card has finished shrinking; two tweens would then pull at
    // the same scale.
    Tween.stop(grpCard);
    Tween.of(grpCard).to({ scale }, PRESS_MS);
  }
}
