/*
 * Shows the story of one skin under its portrait, name and saying, with the hero's background
 * behind the portrait. Everything is filled in on opening, from the hero number and the skin
 * number, and the frame is fitted to the length of the story.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { HeroHelper } from '../HeroHelper';
import { FashionHelper } from './FashionHelper';

/**
 * grpScene clips a tall background to a strip: the box is 390 - 4 - 4 = 382 high and the picture
 * hangs 360 below it, so the part from 360 to 742 above the picture's lower edge shows.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '时装故事', parts: {
      imgBack: {
        is: 'Inset', ...across, top: 84, height: 390, parts: {
          grpScene: { is: 'Group', left: 4, right: 4, top: 4, bottom: 4, clip: 'box', parts: {
            imgScene: { is: 'Picture', midX: 0, bottom: -360, width: 720, height: 1560 },
            imgPaint: { is: 'Picture', midX: 0, bottom: 6, width: 298, height: 369 },
          } },
        },
      },
      txtName: { is: 'Label', ...onPaper.title, midX: 0, top: 488 },
      txtWord: { is: 'Label', ...onPaper.strong, left: 50, right: 50, top: 542, alignX: 'middle' },
      grpStory: { is: 'Group', left: 50, right: 50, top: 592, parts: {
        txtStory: { is: 'Label', ...onPaper.body, left: 0, right: 0, lineGap: 12 },
      } },
    },
  },
} satisfies Parts;

/** How a hero came by a skin. */
export class FashionStoryView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // Stories differ in length, so the frame ends 46 below the text.
    this.ui.groupBg.endBelow(this.ui.grpStory, 46);
  }

  override open(heroNo: number, fashionNo: number): void {
    super.open();
    const { imgScene, imgPaint, txtName, txtWord, txtStory } = this.ui;
    // A skin missing from the table gives empty texts, while the hero himself must be in
    // Conf.HeroData.
    const { GachaWord = '', Story = '' } = Conf.FashionData[heroNo]?.[fashionNo] ?? {};
    imgScene.source = HeroHelper.getHeroBg(heroNo, fashionNo);
    imgPaint.source = PathUtil.getHeroSkinPaintPath(Conf.HeroData[heroNo]!.Paint, fashionNo);
    txtName.runs = TextFlow(FashionHelper.getName(heroNo, fashionNo));
    txtWord.text = GachaWord && `“${GachaWord}”`;
    txtStory.text = Story;
  }
}
