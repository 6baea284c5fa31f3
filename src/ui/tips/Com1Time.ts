import { Badge } from '../kit/Badge';

/** A small badge with a time. */
export class Com1Time extends Badge {
  setTime(text: string): void {
    this.text = text;
  }
}
