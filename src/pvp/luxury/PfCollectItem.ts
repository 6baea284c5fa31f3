/*
 * Draws one collected card, or an empty place where its data is null, and lets a tap pick the card
 * while the model's setStatus is CHOOSING. New data sets picture, texts and effect. The choice
 * itself is kept in LuxuryGiftModel: a tap only writes it there, and showChoice, registered for
 * changeStatus and setCollectShow, draws the check box from it.
 */
import type { cpfleaguechampion_hof } from '../../../build/types/messages';
import type { PlatformLeagueCollect } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper, onPicture } from '../../ui/kit/look';
import { Collection, LuxuryGiftModel } from './LuxuryGiftModel';

type Card = cpfleaguechampion_hof.Card;

const WIDTH = 180;
const HEIGHT = 236;
const EMPTY = 'img_zzdt_weishoucang_png';
const SILVER = 1;

/**
 * The height of 298 is 236 for the picture and 62 below it for name and date. PfCollectShowItem
 * builds its skin from these same parts.
 */
export const cardSkin = {
  self: { is: 'Self', width: WIDTH, height: HEIGHT + 62, touchable: true },
  grpCard: {
    is: 'Group', left: 0, top: 0, width: WIDTH, height: HEIGHT, childrenTouchable: false, parts: {
      imgCard: { is: 'Picture', ...full },
      lblSeason: { is: 'Label', ...onPicture.strong, left: 22, top: 20 },
      gpEffect: { is: 'Group', x: WIDTH / 2, y: HEIGHT / 2 },
    },
  },
  lblName: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 28 },
  lblTime: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 2 },
  cbChoose: { is: 'Check', right: 8, top: 8, touchable: false },
} satisfies Parts;

/** A card of the collection, or a place for one. While the player chooses, a tap takes it for the showcase. */
export class PfCollectItem extends BaseItemRender<Card | null, typeof cardSkin> {
  static override skin: object = cardSkin;
  private effect: BaseUIEntity | null = null;

  protected override addEvents(): void {
    const model = LuxuryGiftModel.ins();
    this.addTouchEvent(this, () => this.choose());
    this.refreshOn(this.showChoice, model.changeStatus, model.setCollectShow);
  }

  protected override dataChanged(): void {
    // An item number that the table lacks gives no row either, so it gets the empty picture and
    // blank texts.
    const { imgCard, lblSeason, lblName, lblTime } = this.ui, { data } = this, row = data && Conf.PlatformLeagueCollect[data.item_no];
    imgCard.source = row ? `${row.BigIcon}_png` : EMPTY;
    lblSeason.text = row ? `S${data.season_no}` : '';
    lblName.text = row?.Name ?? '';
    lblTime.text = row ? DateUtils.getFormatByTimeStamp(data.stime, Stamp.DATE) : '';
    this.play(row ? this.effectOf(row) : '');
    this.showChoice();
  }

  protected override leftStage(): void {
    super.leftStage();
    // This releases the effect and sets it to null, so the next dataChanged builds a new one.
    this.play('');
  }

  protected effectOf({ Type }: PlatformLeagueCollect): string {
    return Type === SILVER ? 'shoucang7' : 'shoucang6';
  }

  protected showChoice(): void {
    const { cbChoose } = this.ui, { data } = this, model = LuxuryGiftModel.ins();
    cbChoose.visible = !!data && model.setStatus === Collection.CHOOSING;
    cbChoose.selected = !!data && model.isChosen(data);
  }

  private choose() {
    const { data } = this, model = LuxuryGiftModel.ins();
    // A tap on the chosen card passes undefined and so takes the choice back; PfCollectPanel's
    // button sends the result.
    if (data && model.setStatus === Collection.CHOOSING) model.setCollectShow(model.isChosen(data) ? undefined : data);
  }

  private play(dbName: string) {
    // An equal name keeps the running effect, as when one silver card follows another; '' stands
    // for no effect.
    if (dbName === (this.effect?.dbName ?? '')) return;
    this.effect?.release();
    this.effect = dbName ? createDB({ dbName }, 0, 0, this.ui.gpEffect) : null;
  }
}
