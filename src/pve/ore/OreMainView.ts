import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { full, onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';

const skin = {
  imgBg: { is: 'Picture', ...full, source: 'ui2/bg/ore_volcano.jpg' },
  skyCrack: { is: 'SkyCrackEnterIcon', midX: 90, midY: -210 },
  oreWar: { is: 'Group', midX: -110, midY: 210, width: 300, height: 300, touchable: true, childrenTouchable: false, parts: {
    imgOre: { is: 'Picture', midX: 0, top: 0, width: 220, height: 220, source: 'icon/funcicons/mining.png' },
    grpOre: { is: 'Ink', midX: 0, top: 226, width: 220, height: 56, parts: {
      labOre: { is: 'Label', ...onInk.heading, midX: 0, midY: 0, text: '矿脉争夺' },
    } },
  } },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
  comTopView: { is: 'TopStrip', title: '裂谷', moneys: [42, 2] },
} satisfies Parts;

/** The gorge behind the city: the sky cracks above it, and below lie the mines. */
export class OreMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override background = true;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.oreWar, () => Toast.popTip(Lang.COMING_SOON));
  }
}
