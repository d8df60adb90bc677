/*
 * Turns a mention token into a pressable name. The token is parsed during rendering to get the id
 * and the name; a press determines its kind, logs the event and navigates to the matching screen.
 * A token without an id is still shown, but pressing it only logs a warning.
 */
import { useNavigation } from '@react-navigation/native';
import type { StyleProp, TextStyle } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { parsePath, richTextFormatToData, toEntityType } from '@/model/mentions';
import { SignedInRoutes } from '@/model/routes';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { styled } from '@/shared/theme/styled';
import { InlineLink } from './InlineLink';

interface MentionTextProps {
  /** The mention's token in the rich text. */
  mention: string;
  linkStyle?: StyleProp<TextStyle>;
  highlightOwnMentions?: boolean;
}

/** A mention of a rider, a club or an event, which opens it. */
export function MentionText({ mention, linkStyle, highlightOwnMentions = false }: MentionTextProps) {
  const { navigate } = useNavigation();
  const { id, displayName } = parseToken(mention);
  // Called even if the token has no id, since hooks can't be conditional.
  const isMe = useIsMyProfile(id ?? undefined);

  function open() {
    if (!id) {
      logger.warn(`Could not find profile id in mentions link ${mention}`);
      return;
    }
    const targetType = toEntityType(mention);
    Analytics.logEvent(Prefixes.MENTION).follow().sendWithParameters({ targetType, targetId: id });
    // The event has been sent by now, so a mention of an unknown kind is counted although no
    // screen opens.
    switch (parsePath(mention)) {
      case 'user':
        return navigate(SignedInRoutes.Profile, { profileId: id });
      case 'club':
        return navigate(SignedInRoutes.Club, { clubId: id });
      case 'event':
        return navigate('Event', { eventId: id });
      // A newer application may know further kinds.
      case null:
        return;
    }
  }

  // A token without a name is shown as a bare "@".
  const text = `@${displayName ?? ''}`;
  return (
    <FormattedMentionText style={linkStyle} highlighted={highlightOwnMentions && isMe} onPress={open}>
      {text}
    </FormattedMentionText>
  );
}

function parseToken(token: string) {
  const data = richTextFormatToData(token);
  // Only an undefined id is reported while rendering. A null id passes here without a warning and
  // is noticed when the mention is pressed.
  if (data.id === undefined) {
    logger.warn(`Could not parse an id and username from this mention rich text: ${token}`);
  }
  return data;
}

const FormattedMentionText = styled(InlineLink)<{ highlighted: boolean }>((theme, { highlighted }) => ({
  color: theme.textButtonPrimary,
  backgroundColor: highlighted ? theme.textHighlight : undefined,
}));
