import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { colours, onPaper, rowBack } from '../../ui/kit/look';
import { ThemeActBaseItemRender } from './ThemeActBaseItemRender';

/** One of several that the player can choose. */
export interface Pick {
  readonly item: PropItemInfo;
  /** It can be chosen from that round on, which is still to come. */
  readonly lockedUntil?: number;
  /** So often it was won, of how many times. */
  readonly used?: number;
  readonly most?: number;
  /** It is what the player has chosen before. */
  readonly isChosen?: boolean;
  readonly isNew?: boolean;
  /** What a long touch shows in place of its tip. */
  look?(): void;
}

export const pickRowSkin = {
  self: { is: 'Self', width: 188, height: 206 },
  imgBack: rowBack,
  icon: { is: 'BasePropItem', midX: 0, top: 18 },
  labName: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, top: 124, maxWidth: 172, alignX: 'middle' },
  labNote: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 16 },
  grpLock: { is: 'Locked', midX: 0, bottom: 12, visible: false },
  imgUsed: { is: 'Badge', right: -4, top: 6, height: 30, colour: 'green', text: '已获得', visible: false },
  imgNew: { is: 'Badge', left: -4, top: 6, height: 30, colour: 'red', text: '新', visible: false },
} satisfies Parts<'selected'>;

/** One of them: locked until a round, won so often, new. A long touch shows its tip. */
export class PickRow<P extends Pick = Pick> extends ThemeActBaseItemRender<P, typeof pickRowSkin> {
  static override skin: object = pickRowSkin;

  protected override dataChanged(): void {
    const { icon, labName, labNote, grpLock, imgUsed, imgNew } = this.ui;
    const { item, lockedUntil = 0, used = 0, most = 0, isNew = false } = this.data, isUsed = most > 0 && used >= most;
    icon.data = Object.assign(item, { longTouch: 1, isCanClick: false });
    icon.onLongEvent = this.data.look ?? null;
    icon.greyed = !!lockedUntil;
    labName.text = PropItemInfo.getPropData(item).name;
    grpLock.visible = !!lockedUntil;
    grpLock.text = StringUtils.format(Lang.LUCKYBAG_ROUND_SELECT, lockedUntil);
    labNote.visible = !lockedUntil && most > 0;
    // With nothing below them they stand in the middle.
    const isBare = !lockedUntil && !labNote.visible;
    icon.top = isBare ? 34 : 18;
    labName.top = isBare ? 140 : 124;
    labNote.text = `${used}/${most}`;
    labNote.colour = isUsed ? colours.paper.good : colours.paper.weak;
    imgUsed.visible = isUsed;
    imgNew.visible = isNew;
  }
}
