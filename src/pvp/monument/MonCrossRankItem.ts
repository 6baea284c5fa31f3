import { RoleHelper } from '../../role/RoleHelper';
import { MonRankItem } from './MonRankItem';

/** A row of all servers: the name says which one. */
export class MonCrossRankItem extends MonRankItem {
  protected override showName(name?: string): void {
    const { ServerName, ServerId } = this.data;
    super.showName(RoleHelper.serAndName(ServerName || ServerId, name));
  }
}
