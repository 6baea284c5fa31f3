import { BagModel } from '../../bag/BagModel';
import type { Button, Fits } from '../../engine';
import { lockUntil } from '../../framework/util/lockUntil';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { RoleModel } from '../../role/RoleModel';
import { DestinyCtrl } from './DestinyCtrl';
import { DestinyModel } from './DestinyModel';

/** A page of the piece that the window shows. */
export abstract class DestinyTabBase<S extends Fits<S> = any> extends BaseTabPane<S> {
  protected itemNo = 0;
  protected itemId = 0;
  protected star = 0;
  private unlock = () => {};

  override onAdded(): void {
    const bag = BagModel.ins();
    this.addTouchEvent(this.part<Button>('btn')!, () => this.onBtn());
    this.refreshOn(() => this.refMaterialNum(), ...bag.on('BAG_INFO_CAHNGE', 'BAG_ALL_INFO_BACK'), ...RoleModel.ins().on('ATTRS_CHANGED'));
  }

  /** Reads the piece anew. */
  protected getInfo(): void {
    const { current } = DestinyModel.ins();
    this.itemNo = current?.ItemNo ?? 0;
    this.itemId = current?.Id ?? 0;
    this.star = current?.DestinyInfo?.DestinyStar ?? 0;
  }

  protected onBtn(): void {}

  /** What the player has of something has changed. */
  protected refMaterialNum(): void {}

  /** Asks the server: until it has answered, or refused, nothing else is asked. */
  protected ask(send: (ctrl: DestinyCtrl) => void): void {
    this.unlock();
    this.unlock = lockUntil(this);
    send(DestinyCtrl.ins());
  }

  protected answered(): void {
    this.unlock();
  }
}
