/*
 * Lays out a ride post as a list item: author, title, text, four figures, gallery and footer. The
 * figures and the gallery are derived from the post by hooks, and the layout only places them. The
 * post's id serves as the source for everything inside the item and as the target of likes and
 * other engagement. Title and menu lead to the details, while the gallery gets its own callback to
 * open the map.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { I18n } from '@/localization';
import type { Post, RidePostData } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { AuthorRow } from '@/modules/Posts/AuthorRow';
import { ItemWrapper } from '@/modules/Posts/ItemWrapper';
import { PostFooterContainer } from '@/modules/Posts/PostFooterContainer';
import { TextBody } from '@/modules/Posts/TextBody';
import { useEngage } from '@/modules/Posts/useEngage';
import { Touchable } from '@/shared/components/Touchable';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { MediaGallery } from '@/shared/media/MediaGallery';
import { usePaddedWidth } from '@/shared/media/sizes';
import { SourceContext } from '@/shared/richText/SourceContext';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import { useOnViewMap } from './details/useOnViewMap';
import { useRideGallery } from './mapImage';
import { Figures, StatLevelTwo } from './StatLevelTwo';
import { useRideFigures } from './useRideFigures';

const stats = 'client.activities.feedItem.stats';

interface FeedActivityProps {
  /**
   * Its data must be that of a ride, because the component casts it without a check. As the
   * component is memoized, an update must come as a new object to be shown.
   */
  item: Post;
}

/** A ride in a list of posts, with its figures and its map. */
export const FeedActivity = memo(function FeedActivity({ item }: FeedActivityProps) {
  const { id, ownerId } = item;
  const { activityId, userContent } = item.data as RidePostData;
  const navigation = useNavigation();
  const engage = useEngage(id);
  // The route gets the id of the post under the name activityId. The map further down is opened
  // with the activityId from the ride's data instead, and the two ids can differ.
  const openDetails = () => navigation.navigate(SignedInRoutes.ActivityDetails, { activityId: id });
  const [openMenu] = useDynamicActionSheet({
    options: [
      { display: I18n.t('client.activities.feedItem.actionsheet.viewDetails'), handler: openDetails },
    ],
  });

  // Each figure brings its own props for StatLevelTwo, so the layout spreads them and adds just
  // the label.
  const figures = useRideFigures(item.data as RidePostData);
  const viewMap = useOnViewMap();
  const width = usePaddedWidth();
  // The width given here is also the width and height of the gallery below, so the map image can
  // be requested in the square size in which it is shown. A falsy result leaves the gallery out.
  const gallery = useRideGallery(item, width, () => void viewMap(activityId));

  // Gallery and footer share one engage handler, so both report for the same post.
  return (
    <SourceContext value={id}>
      <ItemWrapper>
        <AuthorRow profileId={ownerId} item={item} openActionSheet={openMenu} />
        {userContent.title ? (
          <Touchable accessibilityRole="link" onPress={openDetails}>
            <ActivityTitle>{userContent.title}</ActivityTitle>
          </Touchable>
        ) : null}
        <TextBody text={userContent.text} richText={userContent.richText} />
        <Figures>
          <StatLevelTwo label={I18n.t(`${stats}.duration`)} {...figures.duration} />
          <StatLevelTwo label={I18n.t(`${stats}.distance`)} {...figures.distance} />
        </Figures>
        <Figures>
          <StatLevelTwo label={I18n.t(`${stats}.altitude`)} {...figures.maxElevation} />
          <StatLevelTwo label={I18n.t(`${stats}.elevation`)} {...figures.elevationGain} />
        </Figures>
        {gallery && (
          <MediaGallery
            mediaGallery={gallery}
            resourceId={id}
            resourceType="activity"
            width={width}
            height={width}
            onEngage={engage}
          />
        )}
        <PostFooterContainer post={item} onEngage={engage} />
      </ItemWrapper>
    </SourceContext>
  );
});

/** The title that the rider has given to the ride. */
export const ActivityTitle = styled(Title4)({ marginBottom: spacing(1), lineHeight: 26 });
