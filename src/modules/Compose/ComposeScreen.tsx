import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { ShareableSettings } from '@/model/community';
import { PostAttachmentTypes, PostType } from '@/model/entities';
import { TooltipKeys } from '@/model/guidance';
import type { MentionRef } from '@/model/mentions';
import type { StickyOptions } from '@/model/records';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { Attachment } from '@/modules/Posts/attachments/Attachment';
import { getShareableOptions } from '@/modules/Posts/media/mediaOfPost';
import { usePostSave } from '@/modules/Posts/save/usePostSave';
import { ThemedKeyboardAwareScrollView } from '@/shared/components/themedContainers';
import { Picker } from '@/shared/forms/Picker';
import { useAttempt } from '@/shared/hooks/useAttempt';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useFormHeader } from '@/shared/navigation/useFormHeader';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { getPost } from '@/store/domain/posts';
import { useAppSelector } from '@/store/hooks';
import { AdminPostOptions } from './AdminPostOptions';
import { ComposeMedia } from './ComposeMedia';
import { beginComposition, toPostSaveInput, writtenData } from './composition';
import { DuplicatePost } from './DuplicatePost';
import { PlaceField } from './PlaceField';
import { SourceType, sendNewHashtagAnalytics } from './sendNewHashtagAnalytics';
import { useComposition } from './useComposition';

const texts = 'client.newsFeedTab.composeScreen';
const notPinned: StickyOptions = { isPinned: false, expiresAt: null, maxImpressions: null };

/** Where riders write a post, or edit one of theirs. */
export function ComposeScreen({ navigation, route }: NativeStackScreenProps<SignedInParams, 'Compose'>) {
  const params = route.params ?? {};
  const { type = PostType.Post, postId, defaultMediaType, attachments = [] } = params;
  const rider = useMyProfile();
  const savePost = usePostSave();
  const scrollView = useRef<ScrollView>(null);

  // The store's copy goes on: likes and comments come, and uploads end, while the rider writes.
  const stored = useAppSelector((state) => (postId ? getPost(state, postId) : undefined));
  const post = stored?.data ? stored : params.data;
  const [original] = useState(post);

  const composer = postId ?? [type, params.locationId, defaultMediaType].join();
  const { composition, change, finish } = useComposition(composer, beginComposition(params, original));
  // What the text field makes of the rich text:
  const [text, setText] = useState(writtenData(original).text ?? '');
  const [mentions, setMentions] = useState<readonly MentionRef[]>([]);

  const [stickyOptions, setStickyOptions] = useState(notPinned);
  const [isMediaLoading, setMediaLoading] = useState(params.setMediaLoading ?? false);
  const [isSearching, setSearching] = useState(false);

  const [save, isSaving] = useAttempt(async () => {
    const input = toPostSaveInput({ params, post, composition, text, mentions, stickyOptions, rider });
    sendNewHashtagAnalytics(writtenData(original).text, text, SourceType.POST).catch(logger.info);
    await savePost(input);
    finish();
    // The rider may have left for another screen.
    if (navigation.isFocused()) navigation.goBack();
  });

  useFormHeader({
    title: params.composeTitle ?? I18n.t(`${texts}.composeTypeTitle.defaultPost`),
    isDisabled: isMediaLoading || text === '',
    isSaving,
    titleSaving: I18n.t('client.newsFeedTab.postInputButtonLoading'),
    onSave: save,
    onClose() {
      finish();
      navigation.goBack();
    },
  });

  return (
    <ThemedKeyboardAwareScrollView
      ref={scrollView}
      scrollEnabled={!isSearching}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: spacing(4) }}
    >
      <View style={{ paddingHorizontal: spacing(1) }}>
        <MentionsSearch
          value={composition.richText}
          onChangeRichText={(richText) => change({ richText })}
          onChangeText={setText}
          onChangeMentions={setMentions}
          onModifyingSearch={setSearching}
          searchBoxPosition="bottom"
          placeholder={I18n.t(`${texts}.inputPlaceholder`)}
        />
      </View>
      <ConsumableTooltip
        loadKey={[TooltipKeys.COMPOSE_SCREEN_HASHTAGS, TooltipKeys.COMPOSE_SCREEN_MENTIONS]}
        // Above lies what the rider is about to write.
        placement="bottom"
        isCovered={isSearching || text !== ''}
      />
      <Field>
        <PlaceField
          place={composition.location}
          onChange={(location) => change({ location })}
          isCovered={isSearching}
        />
      </Field>
      {defaultMediaType && !params.disableMedia && (
        <ComposeMedia
          post={post}
          defaultMediaType={defaultMediaType}
          localMedia={composition.localMedia}
          deletedMedia={composition.deletedMedia}
          onChange={change}
          isLoading={isMediaLoading}
          setLoading={setMediaLoading}
        />
      )}
      {attachments
        .filter(({ contentType }) => contentType !== PostAttachmentTypes.comment_preview)
        .map((attachment, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and stay as they are
          <Attachment key={index} attachment={attachment} />
        ))}
      {!params.disableShareableDropdown && (
        <Field>
          <Picker
            label={I18n.t(`${texts}.shareableSetting.label`)}
            options={getShareableOptions(type)}
            selectedValue={composition.shareable.join()}
            onValueChange={(keys) => change({ shareable: keys.split(',') as ShareableSettings[] })}
            hideDefaultOption
          />
        </Field>
      )}
      {!params.disableDuplicatePost && (
        <DuplicatePost
          selectedClubs={composition.selectedClubs}
          onClubChange={(club, isChosen) => {
            const others = composition.selectedClubs.filter(({ _id }) => _id !== club._id);
            change({ selectedClubs: isChosen ? [...others, club] : others });
          }}
        />
      )}
      {rider.isAdmin && (
        <AdminPostOptions scrollRef={scrollView} pinned={original?.pinned} onUpdate={setStickyOptions} />
      )}
    </ThemedKeyboardAwareScrollView>
  );
}

const Field = styled(View)({
  paddingHorizontal: spacing(2),
  paddingTop: spacing(1),
  paddingBottom: spacing(2),
});
