/*
 * Renders an address as an underlined link, or as the bare string when the configuration switches
 * links off. A press takes the address, with its first letter in lower case, through an optional
 * confirmation and then opens it. The outcome, success or failure, is reported to analytics.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { openURL } from '@/platform/links';
import { confirm } from '@/shared/modals/confirm';
import { styled } from '@/shared/theme/styled';
import { InlineLink } from './InlineLink';

interface HyperlinkProps {
  /** The address as the author typed it. */
  children: string;
  linkStyle?: StyleProp<TextStyle>;
}

/** A link in a text. */
export function Hyperlink({ children, linkStyle }: HyperlinkProps) {
  const { HYPERLINKS_ENABLED, HYPERLINKS_ALERT_ENABLED } = useConfig();
  if (!HYPERLINKS_ENABLED) return children;
  // Phone keyboards capitalise the first letter, and phones can't open "Https".
  const url = children.charAt(0).toLowerCase() + children.slice(1);
  async function press(): Promise<void> {
    // With the alert disabled, the confirmation is skipped; otherwise the link opens only if the
    // rider's answer resolves to true.
    if (!HYPERLINKS_ALERT_ENABLED || (await confirmLeaving(url))) await openLink(url);
  }
  return (
    <LinkText style={linkStyle} onPress={press}>
      {children}
    </LinkText>
  );
}

function confirmLeaving(url: string): Promise<boolean> {
  const texts = I18n.t('client.hyperlinks');
  return confirm({
    title: texts.alertTitle,
    message: `${texts.alertBody} ${url}`,
    cancel: texts.alertCancel,
    confirm: texts.alertAffirm,
  });
}

async function openLink(url: string): Promise<void> {
  const event = Analytics.logEvent(Prefixes.HYPERLINK);
  try {
    // The follow event is sent only after this has resolved. A rejection is logged and counted as
    // `follow_error` instead, so a link that can't be opened doesn't make `press` reject.
    await openURL(url);
    event.follow().sendWithParameters({ url });
  } catch (error) {
    // Anything can be thrown in JavaScript, so a value that isn't an Error is turned into a string
    // for the statistics.
    const reason = error instanceof Error ? error.message : String(error);
    logger.warn(error);
    event.follow_error().sendWithParameters({ url, reason });
  }
}

export const LinkText = styled(InlineLink)((theme) => ({
  color: theme.textButtonPrimary,
  textDecorationLine: 'underline',
}));
