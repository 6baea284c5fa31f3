import { skins } from '../../engine';

/** Brings the skins of a host. Where it has none, the windows wear those that are compiled in. */
export class ThemeAdapter {
  async getTheme(address?: string): Promise<void> {
    if (address) await skins.load(address);
  }
}
