import { DateUtils } from '../../../framework/util/DateUtils';
import { Stamp } from '../../../framework/util/timeStyles';
import { colours } from '../../../ui/kit/look';

/** How records are written. */
export const recordLabel = { is: 'Label', size: 24, colour: colours.paper.weak, lineGap: 8 } as const;

/** "【01-02 12:30】" */
export const stampOf = (time: number): string => `【${DateUtils.getFormatByTimeStamp(time, Stamp.DAY_AND_TIME)}】`;
