/*
 * Shows the five fighters of the line-up beside a sixth place, and lets the player open that
 * place. The heads are filled once in initUI, while showState runs again whenever the model posts
 * an unlock or a change in whether it may be opened. A tap sends the request; the window changes
 * when the answer has reached the model.
 */
import type { Parts, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseWin } from '../../framework/view/BaseWin';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { across, onPaper, onPicture } from '../../ui/kit/look';
import { AssistFightModel } from '../AssistFightModel';
import { HeroModel } from '../HeroModel';
import { AssistFightCtrl } from './AssistFightCtrl';

/** The others stand in the line-up itself. */
const FIGHTERS = 5;

/**
 * 0 gives the jin ring of the sixth place, any other number the lan ring of the fighters.
 */
const place = (i: number, x: number, y: number) => ({ is: 'Picture', x, y, width: 84, height: 84, source: `img_pinzhikuang_yuan_${i ? 'lan' : 'jin'}_png` }) as const;

/**
 * The five places are made from a list of positions and get the names ring0 to ring4 and head0 to
 * head4. Such computed names are unknown to the type, so initUI fetches the heads with part().
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 700, title: '助战', in: { open: { height: 570 } }, parts: {
      well: {
        is: 'Inset', ...across, top: 84, height: 260, parts: {
          ...Object.fromEntries([[34, 44], [130, 44], [226, 44], [82, 140], [178, 140]].map(([x, y], i) => [`place${i}`, {
            is: 'Group', x: x!, y: y!, width: 84, height: 84, parts: {
              [`ring${i}`]: place(1, 0, 0), [`head${i}`]: { is: 'Picture', left: 8, right: 8, top: 8, bottom: 8 },
            },
          } as const])),
          imgTo: { is: 'Picture', x: 330, y: 112, source: 'kit/becomes', scale: 1.3 },
          imgGlow: { is: 'Picture', x: 406, y: 50, width: 160, height: 160, source: 'kit/glow' },
          grpSixth: {
            is: 'Group', x: 438, y: 82, width: 96, height: 96, parts: {
              imgSixth: { ...place(0, 0, 0), width: 96, height: 96 },
              imgLock: { is: 'Picture', midX: 0, midY: 0, width: 34, height: 40, source: 'kit/lock' },
              imgAdd: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus' },
            },
          },
          lblSixth: { is: 'Label', ...onPicture.strong, x: 438, width: 96, alignX: 'middle', y: 196, text: '第六人' },
        },
      },
      lblWhat: { is: 'Label', ...onPaper.body, left: 44, top: 370, maxWidth: 572, lineGap: 12, text: [
        '· 五名英雄之外，再有一名英雄为队伍助战', '· 助战英雄同样拥有等级、装备与技能', '· 在布阵时点选第六名英雄，即可让其助战',
      ].join('\n') },
      lblState: { is: 'Label', ...onPaper.note, midX: 0, bottom: 130, in: { open: { ...onPaper.good, bottom: 44 } } },
      btnUnlock: { is: 'GoldButton', midX: 0, bottom: 36, label: '开 启' },
    },
  },
} satisfies Parts<'open'>;

/** Says what an assist does, and opens the place for one. */
export class AssistFightView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = AssistFightModel.ins();
    this.addTouchEvent(this.ui.btnUnlock, () => AssistFightCtrl.ins().sendUnlock());
    // The cut at FIGHTERS keeps to the five heads of the skin; a sixth hero would find no picture.
    // A shorter line-up leaves the last rings empty.
    HeroModel.ins().lineUp.slice(0, FIGHTERS).forEach(({ HeroNo, FashionNo }, i) => {
      const { Icon } = Conf.HeroData[HeroNo] ?? {};
      // A hero without a row or an Icon in the table leaves his ring empty.
      if (Icon) this.part<Picture>(`head${i}`)!.source = PathUtil.getHeadImgPath(Icon, FashionNo);
    });
    this.refreshOn(this.showState, model.postUnlock, model.postCanOpen);
  }

  private showState() {
    const model = AssistFightModel.ins(), { isUnlocked } = model, mayOpen = model.canUnlock(false);
    const { imgLock, imgAdd, lblState, btnUnlock } = this.ui;
    // The open state makes the window lower, 570 in place of 700, and moves the text down to where
    // the button was.
    this.state = isUnlocked ? 'open' : '';
    imgLock.visible = !isUnlocked;
    imgAdd.visible = isUnlocked;
    btnUnlock.visible = !isUnlocked;
    btnUnlock.enabled = btnUnlock.red = mayOpen;
    // Opened, it says so; ready to open, the button speaks for itself; otherwise the condition
    // from the function table stands here, or nothing if there is none.
    lblState.text = isUnlocked ? '助战位已开启' : mayOpen ? '' : (ActivateUtils.getDataById(Func.ASSIST)?.Info ?? '');
  }
}
