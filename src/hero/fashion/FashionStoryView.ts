import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { FashionHelper } from './FashionHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 820, title: '时装故事', parts: {
      imgBack: { is: 'Inset', ...across, top: 92, height: 380 },
      imgPaint: { is: 'Picture', midX: 0, top: 96, width: 298, height: 369 },
      txtName: { is: 'Label', ...onPaper.title, midX: 0, top: 490 },
      txtWord: { is: 'Label', ...onPaper.strong, left: 50, right: 50, top: 548, alignX: 'middle' },
      txtStory: { is: 'Label', ...onPaper.body, left: 50, right: 50, top: 606, lineGap: 12 },
    },
  },
} satisfies Parts;

/** How a hero came by a skin. */
export class FashionStoryView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(heroNo: number, fashionNo: number): void {
    super.open();
    const { imgPaint, txtName, txtWord, txtStory } = this.ui, { GachaWord = '', Story = '' } = Conf.FashionData[heroNo]?.[fashionNo] ?? {};
    imgPaint.source = PathUtil.getHeroSkinPaintPath(Conf.HeroData[heroNo]!.Paint, fashionNo);
    txtName.runs = TextFlow(FashionHelper.getName(heroNo, fashionNo));
    txtWord.text = GachaWord && `“${GachaWord}”`;
    txtStory.text = Story;
  }
}
