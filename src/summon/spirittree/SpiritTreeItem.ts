/*
 * Draws one nest of the tree and moves it between locked, open and occupied as the tree's grade
 * and its spirit change. dataChanged picks the state and redraw fills the parts from it, while an
 * unlock animation holds both back until it opens the nest. Red points and risen stars arrive as
 * events of SpiritTreeModel. A tap leads to the window that suits the state and leaves the place
 * in the model's sellPos, which showSpirit reads later.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { SpiritHelper, type TreePlot } from '../spirit/SpiritHelper';
import { SpiritChooseView } from './SpiritChooseView';
import { SpiritTreeModel } from './SpiritTreeModel';
import { SpiritUpStarFullView } from './SpiritUpStarFullView';
import { SpiritUpStarView } from './SpiritUpStarView';

/**
 * The creature is created at 0, 0 of its group, so this point is where it stands in the nest.
 */
const FEET = { x: 120, y: 246 } as const;
/** The nests do not hang alike. */
const LOWER = [0, 0, 34, 17];
/**
 * From this star on the skeleton with the '_god' ending is used.
 */
const GOD_STAR = 6;
/**
 * By rarity; those not listed get USUAL.
 */
const SCALES: Readonly<Record<number, number>> = { 2: 0.55, 4: 0.6, 6: 0.65 };
const USUAL = 0.6;

const skin = {
  self: { is: 'Self', width: 240, height: 330, childrenTouchable: false },
  grpNest: {
    is: 'Group', width: 240, height: 330, parts: {
      imgNest: { is: 'Picture', midX: 0, y: 206, width: 224, height: 78, source: 'tree_nest_png' },
      grpSpirit: { is: 'Group', ...FEET },
      imgStatus: {
        is: 'Picture', midX: 0, y: 150, width: 64, height: 64, source: 'kit/lock', visible: false,
        in: { lock: { visible: true }, open: { visible: true, source: 'kit/plus' } },
      },
      grpLock: { is: 'Group', midX: 0, y: 182 },
      stars: { is: 'Stars', midX: 0, y: 269, max: 0, size: 30, visible: false, in: { on: { visible: true } } },
      labNo: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, y: 248, in: { on: { visible: false } } },
      label: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, y: 300 },
      imgRed: { is: 'RedDot', right: 84, top: 146, visible: false },
    },
  },
} satisfies Parts<'lock' | 'open' | 'on'>;

/** A nest in the spirit tree: locked, empty, or with a spirit. */
export class SpiritTreeItem extends BaseItemRender<TreePlot, typeof skin> {
  static override skin: object = skin;
  private spirit: BaseUIEntity | null = null;
  /** The creature that is shown, by its skeleton. */
  private shown: string | undefined;
  /**
   * While this is set, dataChanged and redraw do nothing and the red point stays hidden, so that
   * news can't disturb the animation.
   */
  private isUnlocking = false;

  protected override addEvents(): void {
    const model = SpiritTreeModel.ins();
    this.isUnlocking = false;
    // Undefined means that nothing has been drawn yet, while '' means that the nest has been seen
    // without a creature. showSpirit needs the difference.
    this.shown = undefined;
    this.state = '';
    this.addTouchEvent(this, this.tapped);
    this.observe(model.postDelElfBack, this.showRed);
    this.observe(model.postChangeBattle, this.showRed);
    this.observe(model.postItemRed, this.showRed);
    this.observe(model.postUpStarBack, this.redraw);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.dropSpirit();
  }

  protected override dataChanged(): void {
    if (this.isUnlocking || !this.data) return;
    const { openLim, spiritId } = this.data, grade = SpiritTreeModel.ins().treeInfo?.trees_grade ?? 0;
    // Only a nest that was drawn locked plays the unlocking. With openLim 5 it is locked at grade
    // 4 and unlocks at grade 5; one first drawn at grade 5 is in state '' and opens without it.
    if (openLim <= grade && !spiritId && this.state === 'lock') return this.unlock();
    this.state = openLim > grade ? 'lock' : spiritId ? 'on' : 'open';
    this.redraw();
  }

  private unlock() {
    const { imgStatus, grpLock, imgRed, label } = this.ui;
    let isOpen = false;
    // Both the 'hit' cue and the end of the animation call this. The first one opens the nest, so
    // it opens even if the cue doesn't come.
    const open = () => {
      if (isOpen) return;
      isOpen = true;
      this.isUnlocking = false;
      imgStatus.visible = true;
      this.state = 'open';
      // The flag and the state must be changed before this call: with the flag still set it would
      // return at once, and from 'lock' it would play the unlocking again. It reads the data
      // afresh, so changes made during the animation now show.
      this.dataChanged();
    };
    this.isUnlocking = true;
    imgStatus.visible = imgRed.visible = false;
    label.text = '';
    playOnce(grpLock, { dbName: 'cwpy_jiesuo', cue: (name) => name === 'hit' && open(), done: open });
  }

  /**
   * Also runs after a rise, when the state stays the same but the spirit's item, and with it the
   * name, stars and skeleton, may be another.
   */
  private redraw() {
    if (this.isUnlocking || !this.data) return;
    const { pos, openLim, spiritId } = this.data, { grpNest, labNo, label, stars } = this.ui;
    const spirit = this.state === 'on' && spiritId ? SpiritHelper.getSpirilById(spiritId) : undefined;
    const row = Conf.ItemData[spirit?.ItemNo ?? 0], star = row?.Star ?? 0;
    stars.value = star;
    // Places count from 1, so place 3 hangs 34 lower.
    grpNest.y = LOWER[pos - 1]!;
    labNo.text = `${pos}`;
    this.showRed();
    if (this.state === 'lock') label.runs = TextFlow(StringUtils.format(Lang.SPIRIT_TREE_LIM, openLim));
    else label.text = row?.ItemName ?? (this.state === 'open' ? Lang.SPIRIT_PUT_TIPS : '');
    // SubKind 1101 with 6 stars gives '1101_god', with 5 stars '1101'.
    if (row) this.showSpirit(`${row.SubKind}${star >= GOD_STAR ? '_god' : ''}`, SCALES[row.Rare] ?? USUAL);
    else this.dropSpirit();
  }

  /** Who has just come shows himself first. */
  private showSpirit(dbName: string, scale: number) {
    if (this.shown === dbName) return;
    // Must be worked out before dropSpirit, which sets shown to ''. A creature found at the first
    // drawing just stands there, unless the player was changing this very place.
    const isNew = this.shown !== undefined || SpiritTreeModel.ins().sellPos === this.data.pos;
    this.dropSpirit();
    const waits = { dbName, aniName: STAND, loopTime: 0 };
    // After one round of 'show' the same entity goes over to standing. It may have been released
    // by then, hence the check.
    const shows = { dbName, aniName: 'show', loopTime: 1, onLoop: () => this.spirit?.refresh(waits) };
    this.spirit = createDB(isNew ? shows : waits, 0, 0, this.ui.grpSpirit, scale, scale);
    this.shown = dbName;
  }

  private dropSpirit() {
    this.spirit?.release();
    this.spirit = null;
    if (this.data) this.shown = '';
  }

  private showRed() {
    if (!this.data) return;
    const { pos, spiritId } = this.data, canRise = !!spiritId && !!SpiritTreeModel.ins().spOnTreeCanUp[spiritId];
    // An empty nest gets its red point only if some spirit could stand there; an occupied one, if
    // its spirit can rise.
    const waits = this.state === 'open' && SpiritHelper.getAterArr(pos).length > 0;
    this.ui.imgRed.visible = !this.isUnlocking && (waits || (this.state === 'on' && canRise));
  }

  private tapped() {
    const { pos, openLim, spiritId } = this.data, model = SpiritTreeModel.ins();
    if (this.state === 'lock') return Toast.popTip(StringUtils.format(Lang.SPIRIT_TREE_LIM, openLim));
    if (this.state === 'open') {
      if (!SpiritHelper.getAterArr(pos).length) return Toast.popTip(Lang.SPIRIT_NO_TIP);
      model.sellPos = pos;
      Vopen(SpiritChooseView, pos);
      return;
    }
    const spirit = spiritId ? SpiritHelper.getSpirilById(spiritId) : undefined;
    if (!spirit) return;
    // Set before the window opens, so that a creature that changes here is greeted as new.
    model.sellPos = pos;
    // Spirits without an entry in ElfUpStarItem get the other window.
    Vopen(spirit.ItemNo in Conf.ElfUpStarItem ? SpiritUpStarView : SpiritUpStarFullView, spirit, pos);
  }
}
