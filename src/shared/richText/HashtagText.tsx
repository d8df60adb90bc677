/*
 * Renders a hashtag as a pressable link, or as a plain string when the configuration turns
 * hashtags off. A press logs an analytics event, sends a command and opens the feed without
 * waiting for that command. The event and the command both carry the id that the surrounding
 * SourceContext provides.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { ActionTypes } from '@/model/commands';
import { SignedInRoutes } from '@/model/routes';
import { styled } from '@/shared/theme/styled';
import { InlineLink } from './InlineLink';
import { SourceContext } from './SourceContext';

/** A hashtag that opens its feed. */
export function HashtagText({ hashtag }: { hashtag: string }) {
  const { HASHTAGS_ENABLED } = useConfig();
  const navigation = useNavigation();
  const sourceId = useContext(SourceContext);

  function open() {
    Analytics.logEvent(Prefixes.HASHTAG).select().sendWithParameters({ hashtag, sourceId });
    // Only for the statistics. Errors have been logged already.
    createAction(ActionTypes.HASHTAG_SELECT, { hashtag, sourceId }).catch(() => {});
    // A push, not `navigate`: a hashtag pressed inside a hashtag feed opens a second feed on top,
    // and going back returns to the first.
    navigation.dispatch(StackActions.push(SignedInRoutes.HashtagFeed, { hashtag }));
  }

  const text = `#${hashtag}`;
  return HASHTAGS_ENABLED ? <FormattedHashtagText onPress={open}>{text}</FormattedHashtagText> : text;
}

const FormattedHashtagText = styled(InlineLink)((theme) => ({ color: theme.hashtagText }));
