import { getCurrentUserAvatar, getUserAvatarUrl } from '@/shared/profile/avatarUrls';
import { useAppSelector } from '@/store/hooks';
import { Avatar, type AvatarProps } from './Avatar';

interface UserAvatarProps extends AvatarProps {
  profileId: string;
}

/** A rider's picture. The profile in the store takes precedence over `source`. */
export function UserAvatar({ profileId, source, accountTypes, ...props }: UserAvatarProps) {
  const uri = useAppSelector(({ myProfile, domain }) =>
    profileId === myProfile._id
      ? getCurrentUserAvatar(myProfile, source?.uri)
      : getUserAvatarUrl(domain.profiles[profileId] ?? { _id: profileId }, source?.uri),
  );
  const knownTypes = useAppSelector(({ domain }) => domain.profiles[profileId]?.accountTypes);
  return <Avatar {...props} source={{ uri }} accountTypes={accountTypes ?? knownTypes} />;
}

interface RiderAvatarProps extends Omit<UserAvatarProps, 'profileId' | 'source'> {
  profile: { readonly _id: string; readonly profilePhotoUrl?: string };
}

/** The picture of a rider whose full profile may not have been loaded. */
export const RiderAvatar = ({ profile, ...props }: RiderAvatarProps) => (
  <UserAvatar profileId={profile._id} source={{ uri: profile.profilePhotoUrl }} {...props} />
);

/** The signed-in rider's picture. */
export function MyUserAvatar(props: AvatarProps) {
  const uri = useAppSelector(({ myProfile }) => getCurrentUserAvatar(myProfile));
  return <Avatar source={{ uri }} {...props} />;
}
