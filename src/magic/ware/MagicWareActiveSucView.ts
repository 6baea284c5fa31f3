/*
 * Celebrates one ware, given by its number, in a window that shows its picture, name, attribute
 * lines and two skills. The skin holds four fixed attribute labels and an empty skill group;
 * `initUI` sets up what does not depend on the ware, and `open` fills in the rest. The ware's own
 * attributes and those for the heroes go through the same line builder and share the four labels,
 * in that order.
 */
import { TipEleMagicSkill } from '../tips/TipEleMagicSkill';
import type { Label, Parts } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { darkVeil, onInk, onPicture } from '../../ui/kit/look';
import { MagicModel } from '../MagicModel';
import { SkillType } from './MagicWareSkillButton';

const WAKES = 132;
const attr = { is: 'Label', ...onInk.body } as const;

const skin = {
  backRect: darkVeil,
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -400 },
  twContainer: {
    is: 'Group', midX: 0, midY: 70, width: 660, column: { gap: 18, alignX: 'middle' }, childrenTouchable: false, parts: {
      grpStage: {
        is: 'Group', width: 460, height: 320, parts: {
          grpEff: { is: 'Group', left: 230, top: 130, scale: 0.8, parts: { imgWare: { is: 'Picture', x: -100, y: -130, width: 200, height: 200 } } },
        },
      },
      labName: { is: 'Label', ...onPicture.title },
      ink: {
        is: 'Ink', width: 640, parts: {
          grpWords: {
            is: 'Group', left: 38, top: 24, bottom: 26, column: { gap: 20 }, parts: {
              grpAttrs: { is: 'Group', grid: { columns: 2, gap: 40, gapY: 8 }, parts: { attr1: attr, attr2: attr, attr3: attr, attr4: attr } },
              grpSkills: { is: 'Group', column: { gap: 20 } },
            },
          },
        },
      },
    },
  },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 36 },
} satisfies Parts;

/**
 * Turns an attribute set into marked-up lines for `TextFlow`. With prefix `Magic`, the key `X` is
 * looked up as `MagicX`, and a parsed name N with value 5 becomes N followed by a coloured `+5`.
 * An empty set gives no lines. `before` stands in front of the name and stays uncoloured.
 */
const linesOf = (attrs: Attrs, prefix: string, before = '') =>
  Object.entries(attrs).map(([key, value]) => {
    const { attrName, attrValue } = AttrUtil.parseAttrData(`${prefix}${key}`, value);
    return `${before}${attrName}|C=${ColorUtil.DARK_COMMON_GREEN}&T=+${attrValue}|`;
  });

/** A ware is awake: what it adds, and what it can do. */
export class MagicWareActiveSucView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_js_jiesuan_jihuochenggon_ysz_png';

  override initUI(): void {
    super.initUI();
    this.ui.imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    createDB('jihuochenggongfazhentex', -20, 150, this.ui.grpEff, 1, 1, 0);
  }

  override open(no: number): void {
    super.open();
    const ware = MagicModel.ins().getMagicInfoById(no), { imgWare, labName, attr1, attr2, attr3, attr4, grpSkills } = this.ui;
    // A number without a ware leaves here, after the window has opened but before the sound, the
    // title and the fields are set.
    if (!ware) return;
    SoundMgr.ins().playSoundById(WAKES);
    this.hideBtnClose();
    this.showRewardTitle();
    imgWare.source = PathUtil.getBigIconPath(ware.cfg.MagicImg);
    labName.text = ware.cfg.Name;
    const lines = [...linesOf(ware.attr, 'Magic'), ...linesOf(ware.heroAttr, '', Lang.MAGIC_HERO_ADD)];
    // The labels are reused, so those beyond the last line are emptied and hidden too. With three
    // lines the fourth label goes; a fifth line would have no label and would not appear.
    [attr1, attr2, attr3, attr4].forEach((label: Label, i) => {
      label.runs = TextFlow(lines[i] ?? '');
      DisplayUtils.setVisibleAndLayout(label, i < lines.length);
    });
    // Skills are built anew at each opening; without the clearing, a second ware's skills would
    // stand below the first one's. The main skill comes first, then the help skill.
    grpSkills.clear();
    for (const [type, skillId] of [[SkillType.MAIN, ware.skillMain], [SkillType.HELP, ware.skillHelp]] as const) {
      grpSkills.add(new TipEleMagicSkill({ skillId, type, grade: ware.MagicInfo?.Star ?? 1, isDark: true }));
    }
  }
}
