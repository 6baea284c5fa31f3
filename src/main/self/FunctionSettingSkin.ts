/*
 * Lays out the window of general settings as plain data: sound sliders at the top, then boxes,
 * customer service, a gift code and the buttons at the bottom. `FunctionSettingView` takes it as
 * its skin and sets texts, values and visibility by the part names, so a part renamed here must be
 * renamed there too.
 */
import type { Parts } from '../../engine';
import { across, onPaper, small } from '../../ui/kit/look';

/**
 * One slider line, placed from its icon's top: 122 puts the icon at 122, the name at 129 and the
 * bar at 112.
 */
const volume = (top: number) =>
  ({ icon: { is: 'Picture', left: 36, top, width: 44, height: 44 }, name: { is: 'Label', ...onPaper.body, left: 96, top: top + 7 },
    bar: { is: 'SlideBar', right: 36, top: top - 10, width: 420 } }) as const;
const [music, effects, voices] = [volume(122), volume(192), volume(262)] as const;

/**
 * `childrenTouchable: false` on `grpEffects` leaves the tap to the group, so `chkEffects` does not
 * flip by itself and just shows the stored state.
 */
export const FunctionSettingSkin = {
  bigBack: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 806, parts: {
      titSound: { is: 'Heading', top: 78 },
      imgMusic: music.icon, labMusic: music.name, barMusic: music.bar,
      imgEffects: effects.icon, labEffects: effects.name, barEffects: effects.bar,
      imgVoices: voices.icon, labVoices: voices.name, barVoices: voices.bar,
      line1: { is: 'Divider', top: 332 },
      chkDuel: { is: 'Check', left: 40, top: 348, width: 280 },
      chkVip: { is: 'Check', left: 344, top: 348, width: 280 },
      grpEffects: {
        is: 'Group', left: 40, top: 418, width: 300, height: 64, touchable: true, childrenTouchable: false, parts: {
          chkEffects: { is: 'Check', left: 0, top: 0 },
        },
      },
      imgService: { is: 'IconButton', right: 60, top: 404, scale: 0.8, icon: 'icon/funcicons/chat.png', label: '客服' },
      grpCode: {
        is: 'Group', ...across, top: 510, height: 64, parts: {
          boxCode: { is: 'InputBox', left: 0, width: 430 }, btnExchange: { is: 'GreenButton', ...small, right: 0 },
        },
      },
      line2: { is: 'Divider', top: 600 },
      labTips: { is: 'Label', ...onPaper.note, midX: 0, top: 628, text: '音量会保存在本机，其余设置随角色保存' },
      btnExit: { is: 'RedButton', left: 66, bottom: 40 },
      btnAccount: { is: 'BlueButton', right: 66, bottom: 40 },
      btnServer: { is: 'BlueButton', midX: 0, bottom: 40 },
    },
  },
} satisfies Parts;
