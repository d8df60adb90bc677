import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Event } from '@/model/records';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Title4 } from '@/shared/typography';
import { Fact, FactTitle } from './Fact';

/** When riders meet, when they ride off, and when the event ends: in that order, as the day goes. */
export function EventTimes({ event: { startDate, endDate, kickstandsUpDate } }: { event: Event }) {
  const endsLater = new Date(startDate).toDateString() !== new Date(endDate).toDateString();
  const times = [
    { label: I18n.t('client.events.details.meetUpAt.label'), time: startDate, pattern: 'p' },
    { label: I18n.t('client.events.details.kickstandsUpAt.label'), time: kickstandsUpDate, pattern: 'p' },
    {
      label: I18n.t('client.events.details.endsAt.label'),
      time: endDate,
      pattern: endsLater ? 'PPp' : 'p',
    },
  ];
  return (
    <Fact icon={IconNames.Calendar}>
      {startDate ? <FactTitle>{I18n.formatDate(startDate, 'EEEE, PP')}</FactTitle> : null}
      <Columns>
        {times.map(({ label, time, pattern }) =>
          time ? (
            <View key={label}>
              <Title4>{I18n.formatDate(time, pattern)}</Title4>
              <TimeLabel>{label}</TimeLabel>
            </View>
          ) : null,
        )}
      </Columns>
    </Fact>
  );
}

const Columns = styled(View)({ flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(3) });
const TimeLabel = styled(BodySmall)((theme) => ({ marginBottom: 0, color: theme.textLowContrast }));
