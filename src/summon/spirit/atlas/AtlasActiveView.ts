/*
 * Shows one atlas card and lets the player activate its next star. The entry given to open is kept
 * and drawn; the button either sends a request or tells why there is nothing to activate. The
 * answer comes back through SpiritModel, is written into that same entry and drawn again. Halo and
 * creature are rebuilt only when the SubKind changes, so a new star doesn't restart them. Closing
 * releases them and forgets the kind, which makes the next opening build them afresh.
 */
import { column, grid, type Parts, Picture } from '../../../engine';
import type { elfatlas } from '../../../../build/types/messages';
import { skillText } from '../../../bag/tips/skillText';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { STAND } from '../../../framework/anim/stand';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { full, glimpse, onPaper, onPicture } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { SpiritCtrl } from '../SpiritCtrl';
import { type AtlasEntry, SpiritHelper } from '../SpiritHelper';
import { SpiritModel } from '../SpiritModel';
import { haloOf } from '../SpirtiDrawView';

const STAR = 'icon_lingchong_xingxing_png';
/** How large the creature is. */
const SIZE = 1.4;

/**
 * The full state swaps the activation button for the badge that says the highest star is reached.
 */
const AtlasActiveSkin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      groupBg: {
        is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1130, parts: {
          view: { ...glimpse('ui2/bg/spirit_grove.jpg', 660, 380), x: 10, y: 60 },
          grpSpirit: { is: 'Group', left: 5, top: 110, width: 670, height: 320, touchable: false, childrenTouchable: false },
          imgRare: { is: 'Picture', left: 30, top: 76 },
          imgHighest: { is: 'Badge', right: 30, top: 84, text: '至尊' },
          btnAttr: { is: 'IconButton', right: 24, top: 316, scale: 0.9, icon: 'icon/funcicons/book.png', label: '总览' },
          labName: { is: 'Label', ...onPicture.title, midX: 0, top: 74 },
          grpStars: { is: 'Group', midX: 0, top: 392, row: { gap: -2 } },
          grpBody: { is: 'Group', left: 30, right: 30, top: 452, column: { gap: 14, alignX: 'middle' }, parts: {
            list: { is: 'List', rowClass: 'AtlasAttrItem' },
            soul: { is: 'SoulPowerUpItem' },
            grpSkill: { is: 'Inset', width: 620, height: 150, parts: {
              imgSkill: { is: 'Picture', left: 18, top: 18, width: 84, height: 84 },
              labSkill: { is: 'Label', ...onPaper.strong, left: 120, top: 18 },
              scrSkill: {
                is: 'Scroller', left: 120, right: 18, top: 54, bottom: 14, scrollsX: false, parts: {
                  labWords: { is: 'Label', ...onPaper.note, width: 470, lineGap: 6 },
                },
              },
            } },
          } },
          btnActive: { is: 'GoldButton', midX: 0, bottom: 38, in: { full: { visible: false } } },
          imgMax: { is: 'Badge', midX: 0, bottom: 56, scale: 1.3, text: '已达最高星级', visible: false, in: { full: { visible: true } } },
        },
      },
    },
  },
} satisfies Parts<'full'>;

/** The card of a creature: what it gives, and what its next star would. */
export class AtlasActiveView extends BaseWin<typeof AtlasActiveSkin> {
  static override skin: object = AtlasActiveSkin;
  static override readonly keepUnderVisible = true;
  override background = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_tjsx_ysz_png';
  private entry!: AtlasEntry;
  /**
   * The SubKind whose animations are on show; 0 stands for none and makes drawSpirit build them.
   */
  private kind = 0;
  private halo: BaseUIEntity | null = null;
  private creature: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { groupBg, grpBody, btnActive, btnAttr } = this.ui;
    groupBg.endBelow(grpBody, 140);
    btnActive.label = Lang.ACTIVE;
    this.addTouchEvent(btnActive, this.onActive);
    // The entry is read when tapped, so the overview gets the card that is open now, with its
    // present star.
    this.addTouchEvent(btnAttr, () => Vopen('AtlasDetialView', this.entry));
    this.observe(SpiritModel.ins().postAtlasActive, this.afterActive);
  }

  /**
   * The skill is drawn here and not after an activation, since it hangs on the SubKind, which a
   * new star leaves as it is.
   */
  override open(entry: AtlasEntry): void {
    super.open();
    this.entry = entry;
    this.draw();
    this.drawSkill();
  }

  override close(): void {
    super.close();
    this.creature?.release();
    this.halo?.release();
    this.creature = this.halo = null;
    // Without this, opening the same creature again would return early from drawSpirit and show
    // neither halo nor creature, as both were just released.
    this.kind = 0;
  }

  private onActive() {
    const { TopStar, IsRed, SubKind } = this.entry;
    // The order picks the right message. TopStar 0 means the creature was never had; with Star 1
    // and TopStar 2 the card is red and a request goes out; with 2 and 2 the player hears that a
    // higher star is needed first.
    if (TopStar <= 0) Toast.popTip(Lang.SPIRIT_ATLAS_HAVE_NO);
    else if (IsRed) SpiritCtrl.ins().sendAtlasActiveMsg(SubKind);
    else Toast.popTip(Lang.SPIRIT_ATLAS_UP_STAR);
  }

  private afterActive({ card }: Partial<elfatlas.S2c_active_card>) {
    // The message may carry no card or one of another creature; neither may touch the entry on
    // show.
    if (!card || card.subKind !== this.entry.SubKind) return;
    const { actStar: Star, topStar: TopStar } = card;
    // Writes into the object given to open, so whoever else holds it sees the new stars too. IsRed
    // is worked out again: actStar 1 of topStar 2 keeps it, 2 of 2 clears it.
    Object.assign(this.entry, { Star, TopStar, IsRed: Star < TopStar });
    this.draw();
  }

  private draw() {
    const { entry, ui: { btnActive, grpStars, list, soul } } = this, { Star, MaxStar, IsRed } = entry;
    const isFull = Star >= MaxStar;
    this.drawSpirit();
    this.state = isFull ? 'full' : '';
    // Grey is a look and not a lock: a tap must still reach onActive, which explains why nothing
    // can be activated.
    btnActive.greyed = !IsRed;
    btnActive.red = !!IsRed;
    grpStars.clear();
    // A card without stars still gets one, in grey, so the row is never empty; Star 3 gives three
    // lit ones.
    for (let i = 0; i < Math.max(1, Star); i++) {
      grpStars.add(Object.assign(new Picture(STAR), { width: 44, height: 44, greyed: Star <= 0 }));
    }
    // At the highest star there is no next value to show, so the rows stand in pairs: two of 304
    // with a gap of 12 fill the same 620 as one wide row.
    list.arrange = isFull ? grid({ columns: 2, gap: 12, gapY: 8 }) : column({ gap: 8 });
    list.rows.replaceAll(SpiritHelper.getUpStarAttr(entry));
    soul.data = entry;
  }

  private drawSpirit() {
    const { SubKind, ItemNo } = this.entry, { labName, imgRare, imgHighest, grpSpirit } = this.ui;
    // A redraw after an activation ends here, because nothing below depends on the star.
    if (this.kind === SubKind) return;
    this.kind = SubKind;
    const { ItemName, Rare } = Conf.ItemData[ItemNo]!, rare = SpiritHelper.getEggItemRare(ItemNo);
    const halo = { dbName: haloOf(rare), loopTime: 0 };
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare, false, true);
    imgRare.source = `img_lingchong_pingzhi${rare}_png`;
    imgHighest.visible = SpiritHelper.getSpiritIsHighest(ItemNo);
    // The halo is kept and given new data, while the creature is released and created anew. Both
    // stand at 335, half the group's width of 670.
    if (this.halo) this.halo.refresh(halo);
    else this.halo = createDB(halo, 335, 270, grpSpirit);
    this.creature?.release();
    this.creature = createDB({ dbName: `${SubKind}`, aniName: 'show', loopTime: 1 }, 335, 270, grpSpirit, SIZE, SIZE);
    // The show animation has one loop, so the standing one is set to come after it.
    this.creature.$dbInfoGroup = [{ dbName: `${SubKind}`, aniName: STAND, loopTime: 0 }];
  }

  private drawSkill() {
    const { grpSkill, imgSkill, labSkill, labWords } = this.ui, { SubKind } = this.entry;
    // The skill is read from the top item of the SubKind, not from the entry's own item. Where no
    // such item or skill is found, the chain ends in undefined and the skill box is hidden.
    const skillNo = SpiritHelper.getSpiritSkills(SpiritHelper.getAtlasTopItemNo(SubKind) ?? 0)[0]?.skillDetail.Skills[0];
    const { name, icon, text } = skillText(skillNo);
    // Taking the box out of the layout too closes the gap it would leave in the column.
    DisplayUtils.setVisibleAndLayout(grpSkill, !!skillNo);
    imgSkill.source = icon ? PathUtil.getSkillImgPath(icon) : null;
    labSkill.text = name;
    labWords.text = text;
  }
}
