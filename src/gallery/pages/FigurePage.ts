/*
 * Shows one skeleton at a time out of all heroes and monsters, with a button for each action it
 * knows. Tapping a face calls show, which releases the old figure and builds a new one from the
 * current state of the slider and the checks. When the skeleton has loaded, listActions reads its
 * animation names and makes the buttons; named frames float up as words while it plays.
 */
import { Label, Tween } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { BlueButton } from '../../ui/kit/BlueButton';
import { onPicture } from '../../ui/kit/look';
import { FaceCell } from './FaceCell';
import { FigurePageSkin } from './FigurePageSkin';
import { Page } from './Page';

const ENTITY = 1;

/** What a figure does, by the names of its actions. */
const words: Record<string, string> = {
  loading: '站立', run: '奔跑', singleattack: '普攻', attack: '技能', bigskill: '绝技', behit: '受击', dead: '倒下',
  float: '浮空', up1: '起身', jump: '跳跃',
};

/** Skeletons, with all that they can do. */
export class FigurePage extends Page<typeof FigurePageSkin> {
  static override skin = FigurePageSkin;
  /**
   * Heroes come first, then monsters. The face list gets this same array, so a row's index is also
   * the index for show.
   */
  private readonly figures = [...Object.values(Conf.HeroData), ...Object.values(Conf.MonsterData)].map((row) => ({
    skeleton: row!.Modle,
    name: row!.Name,
    icon: row!.Icon,
  }));
  private figure: BaseUIEntity | null = null;

  protected override addEvents(): void {
    const { faces, slider, chkMirror, chkGrey } = this.ui;
    faces.rowClass = FaceCell;
    faces.rows.replaceAll(this.figures);
    this.addTouchList(faces, ({ index }) => this.show(index));
    // The slider counts in percent: 100 is normal speed, 10 a tenth and 300 three times.
    this.addEUIEvent(slider, 'change', () => this.figure?.setPlayTimeScale(slider.value / 100));
    // The assertion holds because show(0) sets a figure at the end of this method, and show
    // replaces it without leaving null behind.
    this.addEUIEvent(chkMirror, 'change', () => (this.figure!.mirrored = chkMirror.selected));
    this.addEUIEvent(chkGrey, 'change', () => (this.figure!.greyed = chkGrey.selected));
    this.show(0);
  }

  private show(index: number) {
    const { ground, faces, labName, slider, chkMirror, chkGrey, actions } = this.ui;
    const { name, skeleton } = this.figures[index]!;
    faces.selectedIndex = index;
    labName.text = name;
    this.figure?.release();
    // The buttons act on the released figure, so they go with it.
    actions.clear();
    const figure = new BaseUIEntity({
      dbName: skeleton,
      dbType: ENTITY,
      aniName: STAND,
      timeScale: slider.value / 100,
      // The callback uses the constant that is still being assigned, so it may run no sooner than
      // the constructor has returned.
      onLoad: () => this.listActions(figure),
      onFrame: (name) => this.announce(name),
      // Standing and running go on; any other action falls back to standing after one round.
      onLoop: (name) => name !== STAND && name !== 'run' && figure.play(STAND),
    });
    Object.assign(figure, { scale: 2, mirrored: chkMirror.selected, greyed: chkGrey.selected });
    this.figure = ground.add(figure);
  }

  private listActions(figure: BaseUIEntity) {
    for (const name of figure.getAnimationNames()) {
      // An animation without a word in the table gets no button.
      if (!words[name]) continue;
      const button = this.ui.actions.add(new BlueButton());
      Object.assign(button, { label: words[name], width: 116, height: 64 });
      button.on('tap', () => figure.play(name, name === 'loading' || name === 'run' ? 0 : 1));
    }
  }

  /** An action came to a frame that has a name. */
  private announce(name: string) {
    // Each event gets a label of its own, so quick ones overlap instead of replacing each other.
    // It rises 80 units while fading, then removes itself so that labels don't pile up on the
    // ground.
    const label = this.ui.ground.add(new Label(name));
    Object.assign(label, onPicture.heading, { x: 60, y: -380 });
    Tween.of(label).to({ y: -460, alpha: 0 }, 700, 'sineOut').call(() => label.removeSelf());
  }
}
