/*
 * Shows a fir whose lamps the player lights one at a time, with chests for the number reached. A
 * tap asks through the drawing, which sends the request; the answer comes back through the model
 * to told, which either plays the new lamp or simply hangs the given number. The field lit holds
 * what the screen shows, and comparing it with the answer tells the two cases apart. The drawing
 * has to exist before told runs, since told asks it whether it is busy.
 */
import { type Parts, Picture, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onInk } from '../../ui/kit/look';
import type { ChrisTree } from '../theme/links/ThemeFestivalsData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { chestsOf, grpGoals, scenery } from './festivalSkin';
import { FIR, LAMPS } from './lamps';

const LIGHT = 1590;
const DARK = 'festival_lamp_0_png';
/**
 * Lit pictures repeat after this many lamps: places 0 to 4 use pictures 1 to 5, and place 5 starts
 * again at 1.
 */
const COLOURS = 5;
/** A lamp hangs by its cap. */
const CAP = { anchorX: 28, anchorY: 30 } as const;
const SKY = { x: 280, y: 200 } as const;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: scenery('ui2/bg/festival_snow.jpg'),
  grpTree: {
    is: 'Group', midX: 0, midY: -152, ...FIR, touchable: false, childrenTouchable: false, parts: {
      imgGlow: { is: 'Picture', midX: 0, top: 20, width: 760, height: 760, source: 'kit/glow', alpha: 0 },
      imgFir: { is: 'Picture', ...full, source: 'festival_fir_png' },
      grpLamps: { is: 'Group', ...full },
      imgStar: { is: 'Picture', midX: 0, top: 14, width: 132, height: 132, source: 'festival_star_off_png' },
      grpEffect: { is: 'Group', ...full },
    },
  },
  grpTime: drawTime,
  grpGoals,
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 132, parts: {
      imgLamp: { is: 'Picture', left: 26, midY: 0, width: 70, height: 80, source: 'festival_lamp_2_png' },
      labHeld: { is: 'Label', ...onInk.heading, left: 108, top: 28 },
      labRule: { is: 'Label', ...onInk.note, size: 20, left: 108, bottom: 28, text: '每天前三个每日任务各得一盏' },
      btnLight: { is: 'GoldButton', right: 24, midY: 0, width: 210, label: '点 灯', red: true },
      btnTasks: { is: 'BlueButton', right: 24, midY: 0, width: 210, label: '去做任务' },
    },
  },
} satisfies Parts;

/** A fir in the snow that the player lights lamp by lamp. */
export class ChrisTreeView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /**
   * Made once and kept as long as the view, so whatever an animation does to a lamp must be undone
   * in onRemoved.
   */
  private readonly lamps = LAMPS.map((place) => Object.assign(new Picture(DARK), place, CAP));
  private draw!: Drawing;
  /** So many lamps shine on the screen. */
  private lit = -1;

  override onAdded(): void {
    super.onAdded();
    const { grpLamps, btnLight, btnTasks } = this.ui, { _model, _ctrl } = this;
    for (const lamp of this.lamps) grpLamps.add(lamp);
    // Nothing is known yet. With -1 a first answer of 3 can't pass for one new lamp.
    this.lit = -1;
    this.draw = new Drawing(this, { question: LIGHT, buttons: [btnLight] });
    this.addTouchEvent(btnLight, () => this.draw.ask(() => _ctrl.sendLightTree()));
    this.addTouchEvent(btnTasks, () => Vmgr.jump2ViewById(Func.TASKS));
    this.refreshOn(this.told, _model.postChrisTreeUI);
    this.sentViewUiMsg();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.ui.grpEffect.clear();
    // A swell that is cut short would leave its lamp too large at the next visit.
    for (const lamp of this.lamps) {
      Tween.stop(lamp);
      lamp.scale = 1;
    }
  }

  private told() {
    const { chrisTreeUI: info } = this._model;
    if (!info) return;
    this.showState(info);
    // The answer is a new lamp only while a drawing runs and the count is exactly one higher: with
    // 4 on the screen, 5 is played, but 4 or 7 is just hung.
    const { lamps } = info, isNew = this.draw.isBusy && lamps === this.lit + 1;
    if (!isNew) return this.hang(lamps);
    // Set before the animation, so that a second answer with the same count isn't played again.
    this.lit = lamps;
    // The count is one ahead of the place: the fifth lamp is at index 4. The fireworks belong to
    // this path alone, so opening a tree that is already full doesn't set them off.
    this.draw.show((end) => this.light(lamps - 1, end), () => {
      this.hang(lamps);
      if (lamps === LAMPS.length) playOnce(this.ui.grpEffect, { dbName: 'yuanxiaoqiandao_lihua', ...SKY });
    });
  }

  private showState({ lamps, times, steps }: ChrisTree) {
    const { labHeld, labCount, chests, btnLight, btnTasks } = this.ui, isDone = lamps >= LAMPS.length;
    this.updateTime();
    labHeld.text = isDone ? Lang.FESTIVAL_TREE_DONE : StringUtils.format(Lang.FESTIVAL_LAMPS, times);
    labCount.text = StringUtils.format(Lang.FESTIVAL_LIT, lamps, LAMPS.length);
    chests.show(lamps, chestsOf(steps), ({ at }) => this._ctrl.sendGetChristreeProgree(at));
    // Both buttons have the same spot, so exactly one is visible. A full tree keeps this one,
    // disabled, to say that all is lit.
    btnLight.visible = times > 0 || isDone;
    btnLight.enabled = btnLight.red = !isDone;
    btnLight.label = isDone ? Lang.FESTIVAL_ALL_LIT : Lang.FESTIVAL_LIGHT;
    btnTasks.visible = !btnLight.visible;
  }

  /** So many lamps shine, and the tree with them. */
  private hang(count: number) {
    const { imgGlow, imgStar } = this.ui;
    this.lit = count;
    this.lamps.forEach((lamp, i) => (lamp.source = i < count ? litLamp(i) : DARK));
    // The glow follows the share of lit lamps: half of them give 0.35, all of them 0.7.
    imgGlow.alpha = (0.7 * count) / LAMPS.length;
    imgStar.source = count >= LAMPS.length ? 'festival_star_on_png' : 'festival_star_off_png';
  }

  private light(place: number, end: () => void) {
    const lamp = this.lamps[place]!, { x, y } = lamp;
    const shine = () => {
      lamp.source = litLamp(place);
      Tween.of(lamp).to({ scale: 1.5 }, 120, 'sineOut').to({ scale: 1 }, 260, 'sineInOut');
    };
    // The lamp changes on the effect's 'hit' cue, while the drawing hears of the end only when the
    // whole effect is done.
    playOnce(this.ui.grpEffect, { dbName: 'festival_light', x, y, cue: (name) => name === 'hit' && shine(), done: end });
  }
}

// festival_lamp_{1..5}_png
const litLamp = (place: number) => `festival_lamp_${(place % COLOURS) + 1}_png`;
