/*
 * Draws one row of the chapter list from a bare chapter number and leads to that chapter. The
 * names and demands come from the configuration, the stars, lock and red mark from JingJieTBModel,
 * and dataChanged puts them together whenever the row gets a number. A tap passes the same number
 * on to the main view.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { JingJieTBHelp } from './JingJieTBHelp';
import { JingJieTBModel } from './JingJieTBModel';

/**
 * Open and locked chapters share the same places: the stars lie where the demands are written, and
 * the button where the lock is. dataChanged must therefore show just one of each pair.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.heading, left: 24, top: 24 },
  grpStar: {
    is: 'Group', left: 22, top: 72, row: { gap: 6, alignY: 'middle' }, parts: {
      imgStar: { is: 'Picture', width: 34, height: 34, source: 'kit/star-on' }, labStar: { is: 'Label', ...onPaper.strong },
    },
  },
  labNeed: { is: 'Label', ...onPaper.note, left: 24, top: 78 },
  btnGo: { is: 'GoldButton', ...small, right: 20, midY: 0, label: '前 往' },
  imgLock: { is: 'Picture', right: 70, midY: 0, width: 52, height: 52, source: 'kit/lock' },
} satisfies Parts;

/** A chapter in the list of all, by its number. */
export class JingJieTBChapterItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  /**
   * The number is read at the tap, not when the listener is added, so a row that has since been
   * given another chapter opens that one.
   */
  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGo, () => {
      Vclose('JingJieTBChapterMainView');
      Vopen('JingJieTBMainView', this.data);
    });
  }

  protected override dataChanged(): void {
    const { labName, grpStar, labStar, labNeed, btnGo, imgLock } = this.ui, chapter = this.data, model = JingJieTBModel.ins();
    // The row must exist: a number without a chapter in the configuration fails here.
    const { Name, PreChapter, Stars, Grade } = Conf.JingjieFightChapterCnf[chapter]!, isLocked = model.isChapterLocked(chapter);
    labName.text = StringUtils.format(Lang.JINGJIE_TB_CHAPTER_TITLE, CommonUtils.transNumToCHN(chapter), Name);
    labStar.text = `${model.getChapterStarNum(chapter)}/${JingJieTBHelp.getMaxStarNum(chapter)}`;
    // A locked chapter with no chapter before it gets no text, and an open one has its text
    // emptied, since the label itself is never hidden.
    labNeed.text = isLocked && PreChapter ? StringUtils.format(Lang.JINGJIE_TB_CHAPTER_NEED, PreChapter, Stars, Grade) : '';
    grpStar.visible = btnGo.visible = !isLocked;
    btnGo.red = model.chapters.some((one) => one.chapter === chapter && one.ready === 1);
    imgLock.visible = isLocked;
  }
}
