import { onInk } from '../../../ui/kit/look';

/** A date over its word, beside the button that turns the course. */
export const courseTab = {
  self: { is: 'Self', width: 122, height: 76 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/tab-ink-off', in: { selected: { source: 'kit/tab-ink-on' } } },
  label: {
    is: 'Label', ...onInk.body, size: 22, lineGap: 2, alignX: 'middle', midX: 0, midY: 0, in: { selected: { colour: 0x5a2c0c } },
  },
} as const;

const head = { is: 'Label', ...onInk.note, top: 8, width: 130, alignX: 'middle' } as const;

/** What stands over the auditions. */
export const auditionHead = {
  is: 'Group', left: 10, right: 10, top: 0, height: 38, parts: {
    labHead1: { ...head, left: 30, text: '时间' }, labHead2: { ...head, left: 215, text: '轮次' }, labHead3: { ...head, left: 378, text: '状态' },
    labHead4: { ...head, left: 518, text: '选手' },
  },
} as const;
