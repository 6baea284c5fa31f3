import { FashionAvatarItem } from './FashionAvatarItem';

/** The same without a red point, where one only looks. */
export class FashionAvatarItem1 extends FashionAvatarItem {
  protected override readonly showsRed = false;
}
