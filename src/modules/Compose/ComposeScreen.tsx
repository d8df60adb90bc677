/*
 * Joins the parts of the composer into one form and saves it as a new post or as a change to an
 * existing one. `useFormDraft` holds the composition, which the text, place, media and audience
 * fields read and change; the pin options and the flags for loading and searching live beside it,
 * outside the draft. On save, `toPostSaveInput` combines all this with the route parameters and
 * the rider, `savePost` sends it, and `onSaved` closes the screen. The fields are locked while a
 * save runs.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { isUnconfirmed } from '@/api/command';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { PostAttachmentTypes, PostType } from '@/model/entities';
import { TooltipKeys } from '@/model/guidance';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { Attachment } from '@/modules/Posts/attachments/Attachment';
import { AudienceFields } from '@/modules/Posts/save/AudienceFields';
import { usePostSave } from '@/modules/Posts/save/usePostSave';
import { ThemedKeyboardAwareScrollView } from '@/shared/components/themedContainers';
import { Lockable } from '@/shared/forms/Lockable';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useFormHeader } from '@/shared/navigation/useFormHeader';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { toTextFields } from '@/shared/richText/toTextFields';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { getPost } from '@/store/domain/posts';
import { useAppSelector } from '@/store/hooks';
import { AdminPostOptions, notPinned } from './AdminPostOptions';
import { ComposeMedia } from './ComposeMedia';
import { createComposition, toPostSaveInput, writtenData } from './composition';
import { PostPlaceField } from './PostPlaceField';
import { SourceType, sendNewHashtagAnalytics } from './sendNewHashtagAnalytics';

const texts = 'client.newsFeedTab.composeScreen';

/** Where riders write a post, or edit one of theirs. */
export function ComposeScreen({ route }: NativeStackScreenProps<SignedInParams, 'Compose'>) {
  // The screen can be opened without parameters, which gives an empty plain post.
  const params = route.params ?? {};
  const { type = PostType.Post, postId, defaultMediaType, attachments = [] } = params;
  const rider = useMyProfile();
  const savePost = usePostSave();
  const closeScreen = useCloseScreen();
  const scrollView = useRef<ScrollView>(null);

  // Reads the post live from the store: likes, comments and uploads may change it while the rider writes.
  const stored = useAppSelector((state) => (postId ? getPost(state, postId) : undefined));
  // A stored entry can lack its `data`. The copy from the route parameters then takes its place.
  const post = stored?.data ? stored : params.data;
  // Kept from the first render, as the starting form, the pin and the comparison of hashtags must
  // not shift when the stored post changes.
  const [original] = useState(post);

  const initial = createComposition(params, original);
  // An edited post's draft is named by its id. For a new post the name joins type, location and
  // media type, with missing ones left blank, so a post for a club and a plain one have separate
  // drafts.
  const {
    form: composition,
    change,
    isStillSaving,
    ...draft
  } = useFormDraft({
    name: postId ?? [type, params.locationId, defaultMediaType].join(),
    isNew: !postId,
    initial,
    // If the post's text has changed since the draft was kept, the draft is dropped so that it does not undo the
    // change.
    resume({ basis, form }) {
      if (basis.richText !== initial.richText) return undefined;
      // Pictures that were picked just now replace those of the draft.
      return initial.localMedia.length > 0 ? { ...form, localMedia: [] } : form;
    },
    onSaved: closeScreen,
  });
  const { text } = toTextFields(composition.richText);

  // `AdminPostOptions` replaces this as soon as it mounts. For riders who are not administrators
  // it stays `notPinned`.
  const [stickyOptions, setStickyOptions] = useState(notPinned);
  // True from the start if the caller opens the screen while media are still loading. Saving is
  // disabled until `ComposeMedia` sets it to false.
  const [isMediaLoading, setMediaLoading] = useState(params.setMediaLoading ?? false);
  const [isSearching, setSearching] = useState(false);

  const [save, isBusy] = useAsyncTask(
    async () => {
      // Built once per press and outside `send`, so what is sent is the form as it was at that
      // moment.
      const input = toPostSaveInput({ params, post, composition, stickyOptions, rider });
      // If `savePost` throws, no hashtags are reported. The report is not awaited and its errors
      // are only logged, so that it can neither delay nor fail a post that is already saved. For
      // an edited post, the original text is passed along to tell which hashtags are new.
      const send = async () => {
        await savePost(input);
        // Sent after the save has succeeded, so that retries don't count a hashtag twice.
        sendNewHashtagAnalytics(writtenData(original).text, text, SourceType.POST).catch(logger.info);
      };
      // `wasTried` is recorded along with the save because the post may get stored even if the
      // response never arrives.
      await draft.save(send, { wasTried: true }).catch((error) => {
        // The mark is taken back only when the failure is certain. After a lost response it stays
        // in the draft, so that the next attempt, even after a restart, updates the post and does
        // not create a second one. The error is thrown again so that the save still counts as
        // failed.
        if (!isUnconfirmed(composition.id)) change({ wasTried: false });
        throw error;
      });
    },
    undefined,
    'post-save',
  );
  const isSaving = isBusy || isStillSaving;

  // Without text the post cannot be saved, even if it has pictures.
  useFormHeader({
    title: params.composeTitle ?? I18n.t(`${texts}.composeTypeTitle.defaultPost`),
    isDisabled: isMediaLoading || text === '',
    isSaving,
    titleSaving: I18n.t('client.newsFeedTab.postInputButtonLoading'),
    onSave: save,
    onClose: draft.close,
  });

  return (
    <ThemedKeyboardAwareScrollView
      ref={scrollView}
      scrollEnabled={!isSearching}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: spacing(4) }}
    >
      <Lockable isLocked={isSaving}>
        <Written>
          <MentionsSearch
            value={composition.richText}
            onChangeRichText={(richText) => change({ richText })}
            onModifyingSearch={setSearching}
            searchBoxPosition="bottom"
            placeholder={I18n.t(`${texts}.inputPlaceholder`)}
          />
          {/* Below the text, which it would cover otherwise, and hidden as soon as there is any. */}
          <Hint>
            <ConsumableTooltip
              loadKey={[TooltipKeys.COMPOSE_SCREEN_HASHTAGS, TooltipKeys.COMPOSE_SCREEN_MENTIONS]}
              placement="bottom"
              isCovered={text !== ''}
            />
          </Hint>
        </Written>
        <Field>
          <PostPlaceField
            place={composition.location}
            onChange={(location) => change({ location })}
            isCovered={isSearching}
          />
        </Field>
        <ComposeMedia
          post={post}
          defaultMediaType={params.disableMedia ? undefined : defaultMediaType}
          localMedia={composition.localMedia}
          deletedMedia={composition.deletedMedia}
          onChange={change}
          isLoading={isMediaLoading}
          setLoading={setMediaLoading}
        />
        <Attachments>
          {attachments
            .filter(({ contentType }) => contentType !== PostAttachmentTypes.comment_preview)
            .map((attachment, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and stay as they are
              <Attachment key={index} attachment={attachment} />
            ))}
        </Attachments>
        <AudienceFields
          postType={type}
          audience={composition}
          onChange={change}
          disableShareable={params.disableShareableDropdown}
          disableClubs={params.disableDuplicatePost}
        />
        {rider.isAdmin && (
          <AdminPostOptions scrollRef={scrollView} pinned={original?.pinned} onUpdate={setStickyOptions} />
        )}
      </Lockable>
    </ThemedKeyboardAwareScrollView>
  );
}

const Written = styled(View)({ paddingHorizontal: spacing(1) });
const Hint = styled(View)({ width: 170, marginLeft: spacing(1) });
const Field = styled(View)({ padding: spacing(2) });
const Attachments = styled(View)({ paddingHorizontal: spacing(2) });
