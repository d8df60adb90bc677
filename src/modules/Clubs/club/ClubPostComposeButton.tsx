import type { Club } from '@/model/records';
import { PostComposeButton } from '@/modules/Compose/menu/PostComposeButton';
import { VideoComposeButton } from '@/modules/Compose/menu/VideoComposeButton';
import { MultiActionButton } from '@/shared/composeMenu/MultiActionButton';
import { useOpenClubComposer } from './useOpenClubComposer';

/** The floating button with which members write a post or share a video in the club. */
export function ClubPostComposeButton({ club }: { club: Club }) {
  const { composePost, composeVideoPost, videoPost } = useOpenClubComposer(club);
  return (
    <MultiActionButton>
      <PostComposeButton onPress={composePost} />
      <VideoComposeButton onPress={composeVideoPost} post={videoPost} />
    </MultiActionButton>
  );
}
