import { ThemeMachinesData } from './ThemeMachinesData';

/** What an event knows of the expedition and the boss of the world. */
export class ThemeExpeditionData extends ThemeMachinesData {
  constructor() {
    super();
    this.hands('ExpeditionModel.postUIInfo', { 156: 1757 });
  }
}
