import { Roles } from '../../src/model/community';
import { asRecord } from '../core/data';
import type { Services } from '../core/services';
import { databasePath } from '../firebase/databaseTree';
import { changeClub, clubUser, membershipsOf, setMembership } from './clubMembers';

/** Updates the copies of a rider's name in the lists of clubs and chats. */
export function renameRider(services: Services, rider: string): void {
  const { database } = services;
  const user = clubUser(services, rider);
  for (const [club, membership] of membershipsOf(services, rider)) {
    setMembership(services, club, rider, membership);
    if (membership.role === Roles.OWNER) changeClub(services, club, { owner: user });
  }
  for (const partner of Object.keys(asRecord(database.get(databasePath('chats', 'rooms', rider))))) {
    const room = databasePath('chats', 'rooms', partner, rider);
    // The partner may have deleted their copy of the room.
    if (database.get(room)) database.set(`${room}/userName`, user.userName);
  }
}
