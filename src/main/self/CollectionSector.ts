/*
 * Shows one collection with icon, name and lock, and opens its window on a tap. `show` has to be
 * called to choose the collection; the tap handler reads the index it stored, so the same widget
 * can be switched later.
 */
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { full, onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 318, height: 84, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgIcon: { is: 'Picture', left: 14, midY: 0, width: 60, height: 60 },
  labName: { is: 'Label', ...onPaper.strong, left: 88, midY: 0 },
  imgLock: { is: 'Locked', right: 12, midY: 0, visible: false },
} satisfies Parts;

/** The functions whose windows hold them. */
const SHOWN = [Func.HANDBOOK, Func.MAGIC_WARES] as const;
/**
 * In the same order as `SHOWN`; both are read with an index that counts from 1, so 2 means the
 * magic icon and `MAGIC_WARES`.
 */
const ICONS = ['icon/funcicons/medal.png', 'icon/funcicons/magic.png'];

/** One of the two collections that a player is proud of. */
export class CollectionSector extends Widget<typeof skin> {
  static override skin: object = skin;
  private index = 1;

  show(index: number, isLocked: boolean): void {
    const { imgIcon, labName, imgLock } = this.ui;
    this.index = index;
    imgIcon.source = ICONS[index - 1] ?? null;
    imgIcon.greyed = isLocked;
    labName.text = Lang.COLLECTION_NAMES[index - 1] ?? '';
    imgLock.show(Func.HONOURS);
  }

  protected override partsReady(): void {
    // The gate is `HONOURS` for both collections, not the function whose window opens. When it is
    // closed, nothing is opened.
    this.on('tap', () => ActivateUtils.checkIsOpen(Func.HONOURS, true) && ActivateUtils.viewOpen(SHOWN[this.index - 1]!));
  }
}
