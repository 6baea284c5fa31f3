/*
 * Lays out the role creation screen as data: sky, islands, clouds and sea around a stage, and
 * below it a column with the choice of figure, the name, an invitation code and the button to
 * begin. grpFigures is empty here, because CreateRoleView makes the figures and adds them. The
 * states normal and share differ in one part, boxInvite, which is absent in normal.
 */
import type { Parts } from '../../engine';
import { onInk, onPicture } from '../../ui/kit/look';

/**
 * CreateRoleView reaches these parts by name and completes some of them. cloud0 and cloud1 have no
 * horizontal place because drift sets their x in each frame, and imgCloud gets its place in
 * choose. The figures' places are counted on the stage's width of 720, where x 360 is the middle.
 */
export const CreateRolesSkin = {
  imgSky: { is: 'Scenery', midY: 0, source: 'login/sky.jpg' },
  imgLeft: { is: 'Picture', source: 'login/isle-left.png', left: -70, top: 330, scale: 0.8, alpha: 0.9 },
  imgRight: { is: 'Picture', source: 'login/isle-right.png', right: -60, top: 250, scale: 0.8, alpha: 0.9 },
  cloud0: { is: 'Picture', source: 'login/cloud0.png', top: 250, alpha: 0.8 },
  cloud1: { is: 'Picture', source: 'login/cloud2.png', top: 560, alpha: 0.8 },
  sea0: { is: 'Picture', source: 'login/sea0.png', midX: 0, bottom: 180, width: 960, height: 420 },
  grpTitle: {
    is: 'Group', midX: 0, top: 60, column: { gap: 8, alignX: 'middle' }, parts: {
      labTitle: { is: 'Label', ...onPicture.heading, size: 44, letterGap: 8, colour: 0xffe492, text: '谁将启航？' },
      labHint: { is: 'Label', ...onPicture.note, size: 22, text: '选择你的身影，留下你的名字' },
    },
  },
  grpStage: {
    is: 'Group', midX: 0, midY: -110, width: 720, height: 700, parts: {
      imgBeam: { is: 'Picture', source: 'login/beam.png', midX: 0, bottom: 44, touchable: false },
      imgDais: { is: 'Picture', source: 'login/dais.png', midX: 0, bottom: 0 },
      imgCloud: { is: 'Picture', source: 'login/cloud3.png', scale: 0.62 },
      grpFigures: { is: 'Group' },
    },
  },
  sea1: { is: 'Picture', source: 'login/sea1.png', midX: 0, bottom: -20, width: 960, height: 420, touchable: false },
  imgShade: { is: 'Picture', left: 0, right: 0, bottom: -80, height: 380, source: 'login/shade.png', touchable: false },
  grpCreate: {
    is: 'Group', midX: 0, bottom: 40, width: 660, column: { gap: 20, alignX: 'middle' }, parts: {
      listSex: { is: 'List', row: { gap: 60 } },
      grpName: {
        is: 'Ink', width: 560, height: 92, parts: {
          labName: { is: 'Label', ...onInk.note, left: 22, midY: 0, text: '名字' },
          boxName: { is: 'InputBox', left: 84, right: 92, midY: 0, prompt: '请输入名字' },
          btnDraw: { is: 'Picture', right: 12, midY: 0, width: 68, height: 68, source: 'icon_saizi_png' },
        },
      },
      boxInvite: { is: 'InputBox', width: 380, prompt: '邀请码（选填）', in: { normal: { absent: true }, share: { absent: false } } },
      btnCreate: { is: 'GoldButton', width: 330, height: 92, label: '踏上旅程' },
    },
  },
} satisfies Parts<'normal' | 'share'>;
