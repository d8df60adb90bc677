/*
 * Turns the counts of an event into a row of buttons, each of which opens the `EventActivity`
 * screen on the matching tab. One table holds route, icon, number and label, and a single loop
 * draws the row from it. The numbers come straight from the `event` prop, so they change when the
 * parent passes a new event.
 */
import { useNavigation } from '@react-navigation/native';
import { Fragment } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Event } from '@/model/records';
import { EventActivityRoute, SignedInRoutes } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { LabelSmall, Title4 } from '@/shared/typography';

/** The numbers of riders going, of those interested and of comments, with links to the lists. */
export function EventCounts({ event: { id, title, rsvpCount, commentCount } }: { event: Event }) {
  const navigation = useNavigation();
  const { textLowContrast } = useTheme();
  // The order here is the order on the screen. `route` has two uses: it is the React key, so it
  // must be unique, and the param from which `EventActivity` finds its first tab.
  const counts = [
    {
      route: EventActivityRoute.ACCEPTED,
      icon: IconNames.Club,
      count: rsvpCount.accepted,
      label: I18n.t('client.events.goingBtn'),
    },
    {
      route: EventActivityRoute.INTERESTED,
      icon: IconNames.Eye,
      count: rsvpCount.interested,
      label: I18n.t('client.events.maybeBtn'),
    },
    {
      route: EventActivityRoute.COMMENTS,
      icon: IconNames.chatbox,
      count: commentCount,
      label: I18n.t('client.events.commentsBtn'),
    },
  ];
  // Screen readers get label and number as one name, such as `Going: 0`, instead of separate
  // texts.
  return (
    <Line>
      {counts.map(({ route, icon, count, label }, index) => (
        <Fragment key={route}>
          {index > 0 && <Divider />}
          <Count
            accessibilityRole="button"
            accessibilityLabel={`${label}: ${count}`}
            onPress={() =>
              navigation.navigate(SignedInRoutes.EventActivity, { route, eventId: id, eventTitle: title })
            }
          >
            <Icon name={icon} size={30} color={textLowContrast} />
            <Title4>{count}</Title4>
            <LabelSmall mb={0} numberOfLines={1} textTransform="uppercase">
              {label}
            </LabelSmall>
          </Count>
        </Fragment>
      ))}
    </Line>
  );
}

const Line = styled(View)({ flexDirection: 'row', alignItems: 'center', marginVertical: spacing(2) });
/**
 * `flex: 1` gives the counts equal widths, however long their numbers or labels are.
 */
const Count = styled(Touchable)({ flex: 1, alignItems: 'center', paddingVertical: spacing(1) });
/**
 * Drawn before each count but the first, so three counts have two of these slanted lines between
 * them.
 */
const Divider = styled(View)((theme) => ({
  width: 1,
  height: 56,
  backgroundColor: theme.buttonFaint,
  transform: [{ rotate: '15deg' }],
}));
