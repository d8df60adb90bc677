import { AccountTypeKeys } from '@/model/community';
import { IconNames } from '@/model/drawings';
import { MiniClubItem } from '@/shared/clubs/MiniClubItem';
import { UserListItem } from '@/shared/clubs/UserListItem';
import { IconRow } from '@/shared/components/IconRow';
import { MoreButton } from '@/shared/components/MoreButton';
import { RiderItemFollow } from '@/shared/profile/RiderItem';
import { Group } from './Group';

const press = () => {};
const location = { humanized: 'Ghent, Belgium' };
const riders = [
  { _id: '1', username: 'Ada', accountTypes: [AccountTypeKeys.ADMIN], location },
  {
    _id: '2',
    username: 'Somebody with a name that is longer than the line',
    accountTypes: [AccountTypeKeys.COMMUNITY_CHAMPION],
    ridingStyles: ['Touring', 'Off-road', 'Café racing'].map((style) => ({ _id: style, style })),
  },
];

export function People() {
  return (
    <Group title="Riders, clubs, places" wide>
      {riders.map((rider) => (
        <RiderItemFollow key={rider._id} rider={rider} onPress={press} />
      ))}
      <UserListItem isOwner user={{ userId: '3', userName: 'Ada', avatar: '' }} />
      <UserListItem
        isModerator
        user={{ userId: '4', userName: 'Somebody with a name that is longer than the line', avatar: '' }}
        action={<MoreButton onPress={press} />}
      />
      <MiniClubItem club={{ _id: '1', name: 'Sunday Twins', location }} onPress={press} />
      <MiniClubItem club={{ _id: '2', name: 'Archived', archived: true }} onPress={press} />
      <IconRow icon={IconNames['Map-pin']} name="Ghent, Belgium" onPress={press} />
      <IconRow icon={IconNames['Map-pin']} name="Being looked up" isBusy onPress={press} />
    </Group>
  );
}
