import { BasePropItem } from '../../ui/item/BasePropItem';

/** A big prize of the machine: it shines by its own light. */
export class CapSuleToyPropItem extends BasePropItem {
  protected override effectsOf(): readonly string[] {
    return ['xingyunniudan_dajiangzhanshiguang'];
  }
}
