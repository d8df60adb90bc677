/*
 * Lists the times of an event in columns under the date of its start. A time on that first day is
 * shown without a date, and one on another day with it, so that an end after midnight isn't
 * misread.
 */
import { View } from 'react-native';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { IconNames } from '@/model/drawings';
import type { Event } from '@/model/records';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Title4 } from '@/shared/typography';
import { Fact, FactTitle } from './Fact';

/** When riders meet, when the event ends, and when they ride off, if that is known. */
export function EventTimes({ event: { startDate, endDate, kickstandsUpDate } }: { event: Event }) {
  const formatDate = useFormatDate();
  // Compares calendar days in the device's time zone, not a span of 24 hours: for a start at
  // 22:00, an end at 01:00 is already on another day.
  const isOnFirstDay = (time: number) => new Date(time).toDateString() === new Date(startDate).toDateString();
  // A missing start or end keeps its label under an empty title, while a missing
  // `kickstandsUpDate` removes the whole column.
  const times = [
    { label: I18n.t('client.events.details.meetUpAt.label'), time: startDate },
    { label: I18n.t('client.events.details.endsAt.label'), time: endDate },
    ...(kickstandsUpDate
      ? [{ label: I18n.t('client.events.details.kickstandsUpAt.label'), time: kickstandsUpDate }]
      : []),
  ];
  return (
    <Fact icon={IconNames.Calendar}>
      {startDate ? <FactTitle>{formatDate(startDate, 'PP')}</FactTitle> : null}
      <Columns>
        {times.map(({ label, time }) => (
          <View key={label}>
            <Title4>{time ? formatDate(time, isOnFirstDay(time) ? 'p' : 'PPp') : null}</Title4>
            <TimeLabel>{label}</TimeLabel>
          </View>
        ))}
      </Columns>
    </Fact>
  );
}

/**
 * Columns that don't fit side by side, as with large texts, move to the next line.
 */
const Columns = styled(View)({ flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(3) });
const TimeLabel = styled(BodySmall)((theme) => ({ marginBottom: 0, color: theme.textLowContrast }));
