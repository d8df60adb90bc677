import { useNavigation } from '@react-navigation/native';
import shortId from '@/api/shortId';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { ShareableSettings } from '@/model/community';
import { DomainObjects, PostType } from '@/model/entities';
import { generateEventImageCard } from '@/model/eventCard';
import type { Event } from '@/model/records';
import type { SelectedClub } from '@/modules/Posts/save/DuplicatePost';
import { authorFields, type PostSaveInput } from '@/modules/Posts/save/postSaveInput';
import { usePostSave } from '@/modules/Posts/save/usePostSave';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { toTextFields } from '@/shared/richText/toTextFields';

/** The rider's input when sharing an event. */
export interface SharedEvent {
  /** The new post's id, which stays the same for retries. */
  readonly id: string;
  /** Whether the server may have saved it at an earlier attempt. */
  readonly wasTried: boolean;
  /** Rich text with mention tokens. */
  readonly richText: string;
  readonly shareable: readonly ShareableSettings[];
  readonly selectedClubs: readonly SelectedClub[];
}

export const createSharedEvent = (): SharedEvent => ({
  id: shortId(),
  wasTried: false,
  richText: '',
  shareable: [ShareableSettings.ResourceOwner],
  selectedClubs: [],
});

/** Returns a function that shares an event as a post. It goes back to the event at once and reports errors there. */
export function useShareEvent(
  event: Event,
  send: (task: () => Promise<void>, changes: Partial<SharedEvent>) => Promise<void>,
) {
  const navigation = useNavigation();
  const rider = useMyProfile();
  const savePost = usePostSave();
  const notificationBar = useNotificationBar();

  return ({ id: compositionId, wasTried, richText, shareable, selectedClubs }: SharedEvent) => {
    // Ignores the second of two quick taps.
    if (!navigation.isFocused()) return;
    navigation.goBack();
    const post: PostSaveInput = {
      compositionId,
      wasTried,
      data: { type: PostType.Post, ...toTextFields(richText) },
      ...authorFields(rider),
      duplicate: selectedClubs.map(({ _id: id }) => ({ id, type: DomainObjects.Club })),
      shareable,
      attachments: [generateEventImageCard(event)],
      location: event.location,
    };
    send(() => savePost(post), { wasTried: true }).catch((error) => {
      logger.info(error);
      notificationBar.error(error);
    });
    const parameters = { eventId: event.id, profileId: rider._id };
    Analytics.logEvent(Prefixes.EVENT).share().sendWithParameters(parameters);
  };
}
