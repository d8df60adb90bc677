/*
 * Hands the application to LocalErrorBoundary with a full-page apology as the fallback. The page
 * is a picture, a text and a link button for each contact, and a press goes through one helper
 * that opens the address outside the page. Addresses, colours and texts are fixed when the module
 * loads, so drawing the page reads no state or context here.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { logger } from '@/core/logger';
import { SUPPORT_EMAIL } from '@/core/supportEmail';
import { deployment } from '@/platform/deployment';
import { openURL } from '@/platform/links';
import { Picture } from '@/platform/Picture';
import { Text } from '@/platform/texts';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { Fonts } from '@/shared/theme/fonts';

/** The outermost error boundary: shows an error page until the application is started again. */
export const ErrorBoundary = ({ children }: PropsWithChildren) => (
  <LocalErrorBoundary fallback={() => <ErrorPage />}>{children}</LocalErrorBoundary>
);

/**
 * Read once, at module load. The defaults keep both values strings when a deployment leaves a
 * setting out, as openURL is given a string.
 */
const { FACEBOOK_PAGE_URL = '', INSTAGRAM_PAGE_URL = '' } = deployment.settings;

/**
 * The keys are the visible button labels as well as the React keys, so they have to stay unique.
 * Their order is the order on the page.
 */
const CONTACTS = {
  'Email Brumo Support': `mailto:${SUPPORT_EMAIL}`,
  Facebook: FACEBOOK_PAGE_URL,
  Instagram: INSTAGRAM_PAGE_URL,
};

/** Uses neither the theme nor the translations: either may be what failed. */
function ErrorPage() {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.column}>
      <Picture source={require('../../assets/engine-trouble.svg')} style={styles.picture} />
      <Text style={styles.text}>
        Sorry, we seem to be experiencing some engine difficulties. Our team has been notified of the issue
        and is working hard to fix it. For more information or support, please contact {SUPPORT_EMAIL} or
        reach out to us on our Facebook or Instagram.
      </Text>
      {Object.entries(CONTACTS).map(([label, url]) => (
        <Pressable key={label} role="link" style={styles.button} onPress={() => open(url)}>
          <Text style={styles.label}>{label}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * A link that cannot be opened leaves the page as it is: the rejection ends as a logged warning
 * instead of going unhandled.
 */
const open = (url: string) => void openURL(url).catch(logger.warn);

/**
 * Shared by the text and the button labels, and chosen for the fixed white page.
 */
const TEXT_COLOR = '#181818';

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff' },
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  picture: { width: 200, height: 140 },
  text: {
    marginVertical: 16,
    maxWidth: 480,
    color: TEXT_COLOR,
    fontFamily: Fonts.INTERSTATE_BLACK,
    fontSize: 14,
    lineHeight: 32,
    textAlign: 'center',
  },
  button: { width: 256, marginTop: 8, paddingVertical: 5, borderWidth: 1, borderColor: '#bbb' },
  label: {
    color: TEXT_COLOR,
    fontFamily: Fonts.INTERSTATE_CONDENSED_BOLD,
    fontSize: 14,
    lineHeight: 32,
    textAlign: 'center',
  },
});
