import { DialogLookView } from '../../ui/dialog/DialogLookView';

/** What was said over a dish, to be read again. */
export class FoodDialogLookView extends DialogLookView {}
