/*
 * Shows one ride with its figures, its pictures and a menu that depends on who is looking. The
 * screen fetches the post and hands it to `Ride` only if it is a ride; hooks then supply the
 * gallery, the menu and the change of cover. Two ids run through the code: the post's id for the
 * store, the gallery and publishing, and `data.activityId` for the map and for updates on the
 * server. A new cover appears in the store first and is then sent, one command at a time for each
 * ride.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { Store } from '@reduxjs/toolkit';
import { ScrollView } from 'react-native';
import { publishToFeed, updateActivity } from '@/api/activities';
import { sendInOrder } from '@/api/sendInOrder';
import { I18n } from '@/localization';
import { PostType } from '@/model/entities';
import type { GalleryItem, Post } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { AuthorRow } from '@/modules/Posts/AuthorRow';
import { ItemWrapper } from '@/modules/Posts/ItemWrapper';
import { PostFooterContainer } from '@/modules/Posts/PostFooterContainer';
import { TextBody } from '@/modules/Posts/TextBody';
import { useEngage } from '@/modules/Posts/useEngage';
import { useFetchPost } from '@/modules/Posts/useFetchPost';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { changeCover, withCover } from '@/shared/media/galleryItems';
import { MediaGallery } from '@/shared/media/MediaGallery';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsAdmin } from '@/shared/profile/useMyProfile';
import { SourceContext } from '@/shared/richText/SourceContext';
import { useToast } from '@/shared/toasts/useToast';
import { getPostTypeName } from '@/shared/utilities/names';
import { useWindowBreadth } from '@/shared/utilities/window';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';
import { type OptimisticUpdate, useOptimisticUpdate } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';
import { ActivityTitle } from '../FeedActivity';
import { useRideGallery } from '../mapImage';
import { Figures, StatLevelTwo } from '../StatLevelTwo';
import { useCanChangeRide } from '../useCanChangeRide';
import { useRideFigures } from '../useRideFigures';
import { type RidePost, toSavedRide } from './savedRide';
import { useDeleteRide } from './useDeleteRide';
import { useOnViewMap } from './useOnViewMap';

const texts = 'client.activities.activityDetails';

/** A ride with all its figures. `activityId` is the id of its post. */
export function ActivityDetails({ route }: NativeStackScreenProps<SignedInParams, 'ActivityDetails'>) {
  const { visiblePost, loading, error, fetch } = useFetchPost(route.params.activityId);

  function renderContent() {
    // The order matters: a ride that is at hand stays on screen during a reload or after a failed
    // one. The spinner and the error appear only when there is no ride to show. A post of another
    // type ends at the banner, once loading is over without an error.
    if (visiblePost && isRide(visiblePost)) return <Ride post={visiblePost} />;
    if (loading) return <CenteredSpinner />;
    const domain = getPostTypeName(PostType.Activity);
    if (error) return <ResponseError domain={domain} error={error} onReload={fetch} />;
    return (
      <NotFoundBanner
        message={I18n.t('client.postScreen.notFoundMessage', {
          postType: getPostTypeName(PostType.Activity, false),
        })}
      />
    );
  }

  return <ThemedBackground>{renderContent()}</ThemedBackground>;
}

/**
 * The route param can be the id of any post, so the type is checked at run time. It also narrows
 * the post, which gives `Ride` typed access to `activityId` and `userContent`.
 */
const isRide = (post: Post): post is RidePost => post.data.type === PostType.Activity;

function Ride({ post }: { post: RidePost }) {
  const { id, ownerId, data, localMedia } = post;
  const { activityId, userContent } = data;
  const canChange = useCanChangeRide(post);
  const figures = useRideFigures(data);
  const viewMap = useOnViewMap();
  const width = useWindowBreadth();
  // `undefined` if the ride has no snapshot to take the map from. Photos on this device are then
  // enough to show the gallery below.
  const gallery = useRideGallery(post, width, () => void viewMap(activityId));
  const setFeatured = useSetFeatured(post);
  const openMenu = useRideMenu(post, canChange);
  const engage = useEngage(id);

  return (
    <SourceContext value={id}>
      <ScrollView>
        <ItemWrapper>
          <AuthorRow profileId={ownerId} item={post} openActionSheet={openMenu} />
          {userContent.title ? <ActivityTitle>{userContent.title}</ActivityTitle> : null}
          <TextBody text={userContent.text} richText={userContent.richText} />
          <Figures>
            <StatLevelTwo label={I18n.t(`${texts}.durationLbl`)} {...figures.duration} />
            <StatLevelTwo label={I18n.t(`${texts}.distanceLbl`)} {...figures.distance} />
          </Figures>
          <Figures>
            <StatLevelTwo label={I18n.t(`${texts}.maxAltitudeLbl`)} {...figures.maxElevation} />
            <StatLevelTwo label={I18n.t(`${texts}.gainLbl`)} {...figures.elevationGain} />
          </Figures>
          {!userContent.hideSpeeds && (
            <Figures>
              <StatLevelTwo label={I18n.t(`${texts}.maxSpeedLbl`)} {...figures.maxSpeed} />
              <StatLevelTwo label={I18n.t(`${texts}.avgSpeedLbl`)} {...figures.avgSpeed} />
            </Figures>
          )}
        </ItemWrapper>
        {/* The pictures are as wide as the screen. */}
        {(gallery || Boolean(localMedia?.length)) && (
          <MediaGallery
            mediaGallery={gallery}
            localMedia={localMedia}
            resourceId={id}
            resourceType="activity"
            width={width}
            height={width}
            setFeatured={canChange ? setFeatured : undefined}
            onEngage={engage}
          />
        )}
        <ItemWrapper>
          <PostFooterContainer post={post} onEngage={engage} />
        </ItemWrapper>
      </ScrollView>
    </SourceContext>
  );
}

/** Returns a function that opens the menu of the ride. */
function useRideMenu(post: RidePost, canChange: boolean): () => void {
  // The entries depend on two independent conditions: `canChange` admits editing and deleting, and
  // `isAdmin` admits publishing. The map has no condition, so another rider gets that entry alone.
  const navigation = useNavigation();
  const isAdmin = useIsAdmin();
  const toast = useToast();
  const viewMap = useOnViewMap();
  // `goBack` runs as soon as the rider confirms, before the server has answered. The outcome is
  // therefore reported by a toast or an error message on whatever screen is open then.
  const deleteRide = useDeleteRide(navigation.goBack);
  const [publish] = useAsyncTask(async () => {
    const loading = toast.showLoading();
    // `finally` removes the loading toast after a failure too. A rejection then skips the success
    // message and is left to `useAsyncTask`.
    await publishToFeed(post.id).finally(() => toast.hide(loading));
    toast.showSuccess(I18n.t('client.activities.publishedMsg'));
  });
  const [open] = useDynamicActionSheet({
    options: [
      {
        display: I18n.t(`${texts}.contextMenu.edit`),
        condition: canChange,
        // The form gets the post converted by `toSavedRide`, whose `id` remains that of the post,
        // with the ride's own id in `activityId`.
        handler: () => navigation.navigate(SignedInRoutes.ComposeTracking, { initData: toSavedRide(post) }),
      },
      {
        display: I18n.t(`${texts}.contextMenu.viewOnMap`),
        handler: () => void viewMap(post.data.activityId),
      },
      {
        display: I18n.t(`${texts}.contextMenu.delete`),
        condition: canChange,
        isDestructive: true,
        handler: () => deleteRide(post),
      },
      {
        display: I18n.t(`${texts}.contextMenu.publishToFeed`),
        condition: isAdmin,
        handler: () => void publish(),
      },
    ],
  });
  return open;
}

/** Returns a function that makes a photo the ride's cover, or removes it as the cover. */
function useSetFeatured(post: RidePost): (chosen: GalleryItem) => Promise<void> {
  const store = useAppStore();
  const update = useOptimisticUpdate();
  const toast = useToast();
  return async ({ key, featured }) => {
    // Choosing the present cover again removes it. For a photo with key `a`, `cover` is `a` if it
    // is not featured, and `undefined` if it is.
    const cover = featured ? undefined : key;
    if (await update(coverUpdate(post, store), cover, I18n.t('client.components.featureImage.error')))
      toast.showSuccess(I18n.t('client.components.featureImage.success'));
  };
}

/** The store identifies the ride by the id of its post, the server by the id of the activity. */
const coverUpdate = (
  { id, data }: RidePost,
  store: Store<RootState>,
): OptimisticUpdate<string | undefined> => {
  // Looks the gallery up in the given state instead of using the post from the render, which may
  // be older than the latest choice. The result is `undefined` if the post has no data or no
  // gallery.
  const find = (state: RootState) => {
    const post = getPost(state, id);
    return post.data && post.mediaGallery;
  };
  return {
    subject: `cover:${id}`,
    // Returns the same kind of value that `show` takes: the key of the featured photo, or
    // `undefined` if there is none.
    read: (state) => find(state)?.media.find(({ featured }) => featured)?.key,
    // Without a gallery there is nothing to mark, and the empty list means that no action is
    // dispatched.
    show(cover, state) {
      const mediaGallery = find(state);
      return mediaGallery
        ? domainActionCreators.post.updatePost({ id, mediaGallery: withCover(mediaGallery, cover) })
        : [];
    },
    inRecord: { id: () => id, change: changeCover },
    // Commands with the same key go out one after the other. If the rider picks `far` and then
    // `near`, `near` is sent last and remains the cover on the server. The key contains the post's
    // id, so other rides don't wait.
    send: () =>
      sendInOrder(`cover:${id}`, () => {
        // The store leaves out the nulls of a text without mentions.
        const { richText = null, mentions = null } = data.userContent;
        // The defaults replace only `undefined`, so existing rich text and mentions are sent as
        // they are. Title, text and privacy go along unchanged.
        const userContent = { ...data.userContent, richText, mentions };
        // The gallery is read when the command's turn comes, not when it is queued. It therefore
        // carries the cover that the store shows by then, and the whole gallery is sent, not just
        // the key.
        return updateActivity({ id: data.activityId, userContent, mediaGallery: find(store.getState()) });
      }),
  };
};
