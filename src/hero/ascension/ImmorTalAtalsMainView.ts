/*
 * Shows the skill and the combined attributes of one page of runes in a window. Opening it makes
 * sure that the model has a page number, fills the list of pages and ties showPage to
 * postSellAtalsWenId. The chosen page lives in ImmortalModel.sellAtalsWenId, not in the window, so
 * a new choice is drawn here through that event.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseWin } from '../../framework/view/BaseWin';
import { AttrUtil } from '../../records/AttrUtil';
import { across, onPaper } from '../../ui/kit/look';
import { ImmortalHelper } from './ImmortalHelper';
import { ImmortalModel } from './ImmortalModel';
import { runePages } from './runePages';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '天道图鉴', parts: {
      listPage: { is: 'List', rowClass: 'ImmortalWenItem1', midX: 0, top: 92, reuse: false, row: { gap: 12 } },
      card: {
        is: 'Inset', ...across, top: 290, height: 132, parts: {
          imgSkill: { is: 'Picture', left: 18, midY: 0, width: 92, height: 92 },
          labName: { is: 'Label', ...onPaper.heading, left: 128, top: 22 },
          labWords: { is: 'Label', ...onPaper.note, left: 128, top: 66, maxWidth: 440 },
        },
      },
      head: { is: 'Heading', top: 440, text: '全部点亮后的属性' },
      scroll: { is: 'ListBox', left: 21, right: 21, top: 492, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'ComAtrrRender', grid: { columns: 2, gap: 14, gapY: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What each page of runes gives. */
export class ImmorTalAtalsMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /**
   * An earlier choice is kept: ??= puts 1 only where the number is null or undefined.
   */
  override open(): void {
    super.open();
    const model = ImmortalModel.ins();
    model.sellAtalsWenId ??= 1;
    this.ui.listPage.rows.replaceAll(runePages());
    this.refreshOn(this.showPage, model.postSellAtalsWenId);
  }

  /**
   * The rune number and the page together pick the config entries. A page that is not in
   * ImmortalAtlas looks up skill 0, and where no skill is found the picture becomes null and both
   * texts empty. The attributes of the page's runes are combined before they become rows, and a
   * value of 50 is shown as +50.
   */
  private showPage() {
    const { imgSkill, labName, labWords, list } = this.ui;
    const set = ImmortalHelper.getimmRuneNo(), page = ImmortalModel.ins().sellAtalsWenId ?? 1;
    const skill = Conf.HeroSkillDes[Conf.ImmortalAtlas[set]?.[page]?.Skill ?? 0];
    const attrs = AttrUtil.combineAttrObjs(...Object.values(Conf.ImmortalRune[set]?.[page] ?? {}).map(({ Attrs }) => Attrs));
    imgSkill.source = skill ? PathUtil.getSkillImgPath(skill.SkillIcon) : null;
    labName.text = skill?.SkillName ?? '';
    labWords.text = skill?.SkillLv[0]?.SkillDepict ?? '';
    list.rows.replaceAll(AttrUtil.getAttrArr(attrs).map((row) => ({ ...row, attrValue: `+${row.attrValue}` })));
  }
}
