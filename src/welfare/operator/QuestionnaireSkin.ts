/*
 * Lays out the survey window: greeting and time on top, the question in a card, then progress,
 * rewards and the button to hand in. Labels without a text here are empty until code fills them.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * Inside the card boxWords starts at the same top as scroll and covers part of it, so only one of
 * them can be shown at a time. boxOther fits into the 90 that scroll leaves free below. btnSubmit
 * and imgDone share a corner in the same way.
 */
export const QuestionnaireSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '有奖问卷', parts: {
      labHello: { is: 'Label', ...onPaper.heading, left: 34, top: 82 },
      labIntro: { is: 'Label', ...onPaper.body, left: 34, top: 124, width: 592, lineGap: 8 },
      labTime: { is: 'Label', ...onPaper.note, midX: 0, top: 216 },
      card: {
        is: 'Inset', ...across, top: 252, height: 476, parts: {
          labTitle: { is: 'Label', ...onPaper.strong, left: 20, top: 20, width: 560, lineGap: 6 },
          scroll: {
            is: 'ListBox', left: 14, right: 14, top: 86, bottom: 90, empty: '暂无题目', parts: {
              list: { is: 'List', rowClass: 'QuestionnaireAnswer', column: { gap: 6 } },
            },
          },
          boxOther: { is: 'InputBox', left: 14, right: 14, bottom: 14 },
          boxWords: { is: 'InputBox', left: 14, right: 14, top: 86, height: 210 },
        },
      },
      labProgress: { is: 'Label', ...onPaper.body, left: 34, top: 756 },
      btnNext: { is: 'BlueButton', right: 30, top: 740, width: 170, height: 64, label: '下一题' },
      rewards: { is: 'List', rowClass: 'BasePropItemBig', left: 34, bottom: 36, row: { gap: 12 } },
      btnSubmit: { is: 'GoldButton', right: 30, bottom: 58, width: 200 },
      imgDone: { is: 'Badge', right: 40, bottom: 80, text: '已完成', colour: 'green' },
    },
  },
} satisfies Parts;
