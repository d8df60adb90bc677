/*
 * Loads an event and lets the rider share it as a post with a text and an audience. The screen
 * shows a spinner or an error until the store has the event, then hands over to the composer,
 * which keeps the input in a draft for this event. Saving passes the form to `useShareEvent`,
 * which leaves the screen at once and sends the post through the draft, so that a failed attempt
 * can be resumed. Saving is held back for a limited time while the rider's own event has only
 * pictures that are not uploaded yet.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { PostType } from '@/model/entities';
import { generateEventImageCard } from '@/model/eventCard';
import type { Event } from '@/model/records';
import { ImageWithOverlay } from '@/modules/Posts/attachments/ImageWithOverlay';
import { AudienceFields } from '@/modules/Posts/save/AudienceFields';
import { InlineAlert } from '@/shared/components/InlineAlert';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner, ThemedActivityIndicator } from '@/shared/components/spinners';
import { ThemedBackground, ThemedKeyboardAwareScrollView } from '@/shared/components/themedContainers';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { useMediaGallery } from '@/shared/media/galleryItems';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useFormHeader } from '@/shared/navigation/useFormHeader';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { useFetchEvent } from '../useFetchEvent';
import { createSharedEvent, type SharedEvent, useShareEvent } from './useShareEvent';

/** How long sharing waits for a new event's pictures to be uploaded. */
const MAX_WAIT_MS = 10_000;

/** The screen to share an event as a post. */
export function EventShareScreen({ route }: NativeStackScreenProps<SignedInParams, 'EventShare'>) {
  const { eventId } = route.params;
  const { event, loading, error, fetch } = useFetchEvent(eventId);
  const [hasWaited, setWaited] = useState(false);
  // Runs once the wait is over, whether or not pictures are pending. It fetches the event again in
  // case it has changed meanwhile, and `hasWaited` then enables Save even if the upload never
  // ends.
  useTimeout(() => {
    fetch();
    setWaited(true);
  }, MAX_WAIT_MS);

  // An event that is already in the store is shown while it is fetched again, and stays if that
  // fetch fails. An unknown one has no id.
  if (event.id) return <Composer event={event} hasWaited={hasWaited} />;
  return (
    <ThemedBackground>
      {loading ? (
        <CenteredSpinner />
      ) : (
        <ResponseError domain={I18n.t('client.events.share.title')} error={error} onReload={fetch} />
      )}
    </ThemedBackground>
  );
}

/**
 * A component of its own, because the draft's name needs the event's id and hooks cannot wait for
 * it.
 */
function Composer({ event, hasWaited }: { event: Event; hasWaited: boolean }) {
  const isMine = useIsMyProfile(event.ownerId);
  // The name contains the event's id, so each event has its own draft.
  const { form, change, ...draft } = useFormDraft<SharedEvent>({
    name: `share event/${event.id}`,
    isNew: true,
    initial: createSharedEvent(),
    // Resumes the whole form, including the post's `id` and `wasTried`. With a new id, a retry
    // after a lost response could post the event twice.
    resume: (old) => old.form,
    // Nothing is left to do, as sharing has already closed the screen.
    onSaved: () => {},
  });
  const [isSearching, setSearching] = useState(false);
  const share = useShareEvent(event, draft.save);

  // Pictures that are still local have a `path`. With two local ones Save has to wait; as soon as
  // one of them comes from the server, `every` fails and the rider can share. An event without
  // pictures never waits, hence the check of the length.
  const pictures = useMediaGallery(event);
  // The post would show no picture to others if it was shared before the upload.
  const isPending = isMine && !hasWaited && pictures.length > 0 && pictures.every(({ path }) => path);

  useFormHeader({
    title: I18n.t('client.events.share.title'),
    isDisabled: isPending,
    onSave: () => share(form),
    onClose: draft.close,
  });

  return (
    <ThemedKeyboardAwareScrollView
      scrollEnabled={!isSearching}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: spacing(4) }}
    >
      <Page>
        <Preview>
          {isPending && (
            <InlineAlert type="warning">
              <ThemedActivityIndicator />
              <Body mb={0} align="center">
                {I18n.t('client.events.share.pendingMediaWarning')}
              </Body>
            </InlineAlert>
          )}
          {/* The post's attachment, which cannot be pressed here. */}
          <ImageWithOverlay
            {...generateEventImageCard(event)}
            domainRef={undefined}
            accentColor={colors.blue}
          />
        </Preview>
        <MentionsSearch
          value={form.richText}
          onChangeRichText={(richText) => change({ richText })}
          onModifyingSearch={setSearching}
          searchBoxPosition="bottom"
          placeholder={I18n.t('client.events.share.placeholder')}
        />
      </Page>
      <AudienceFields postType={PostType.Post} audience={form} onChange={change} />
    </ThemedKeyboardAwareScrollView>
  );
}

const Page = styled(View)({ padding: spacing(1), paddingBottom: spacing(2) });
/** As far from the edge as the text of the field below it. */
const Preview = styled(View)({ gap: spacing(1), paddingHorizontal: spacing(1) });
