import type { sent } from '../../../build/types/messages';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';

/** One of the things that a gift can give. */
export interface GiftChoice {
  propInfo: PropItemInfo;
  /** The gift. */
  useItemInfo: BagItemInfo;
  /** How many gifts one of it costs. */
  mergeCnt: number;
  /** How many are spent on it. */
  useNum: number;
  /** With a count; otherwise it can be taken once. */
  state: 'moreOneState' | '';
  /** Is the player asked once more? */
  needConfirm: boolean;
}

/** What the server is told of a choice. */
export const wishOf = ({ PropType, ItemNo }: PropItemInfo, cnt: number): sent.item.ChosenItem => ({
  tagtype: PropType, ...(Number(ItemNo) && { no: Number(ItemNo) }), cnt,
});
