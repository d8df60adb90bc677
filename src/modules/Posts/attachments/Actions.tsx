/*
 * Lays out an attachment's buttons in a row that scrolls sideways; a press hands the button's
 * route and parameters to openDestination.
 */
import { ScrollView } from 'react-native';
import type { ActionsAttachment } from '@/model/records/attachment';
import { horizontalScroll } from '@/platform/horizontalScroll';
import { SecondaryButton } from '@/shared/components/buttons';
import { spacing } from '@/shared/theme/sizes';
import { openDestination } from '../openDestination';
import { formatTextElement } from './formatTextElement';

/** Buttons that lead to other screens. */
export const Actions = ({ buttons }: Omit<ActionsAttachment, 'contentType'>) => (
  <ScrollView {...horizontalScroll} contentContainerStyle={row}>
    {buttons.map(({ text, routeName, routeParams }) => {
      // The formatted title is also the React key, so the buttons of one card need different
      // titles.
      const title = formatTextElement(text);
      return (
        <SecondaryButton key={title} title={title} onPress={() => openDestination(routeName, routeParams)} />
      );
    })}
  </ScrollView>
);

const row = { gap: spacing(1), paddingBottom: spacing(1) };
