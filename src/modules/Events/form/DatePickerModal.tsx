/*
 * Shows a modal in which a date and a time are edited as one value. The two tabs only switch the
 * picker's mode, so both work on the same `date` state and changing one part keeps the other.
 * Nothing reaches the caller until the modal closes: Done passes the chosen time to `onClose`, and
 * cancelling passes nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { DateTimePicker } from '@/platform/DateTimePicker';
import { withinRange } from '@/platform/dateTimeRange';
import { InlineActionButton, TextButtonSecondary } from '@/shared/components/buttons';
import { TouchArea } from '@/shared/components/touchAreas';
import { AlertModal } from '@/shared/modals/AlertModal';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useIsDarkMode } from '@/shared/theme/ThemeProvider';
import { Body, OverpassBold } from '@/shared/typography';

/**
 * Also the `mode` that the pickers take, so a tab can be handed on as it is.
 */
export type SelectedTab = 'date' | 'time';

interface Props {
  /** What the date and time are for. */
  label: string;
  /** Milliseconds since 1970, as all times here. */
  value: number;
  /**
   * The earliest time that can be chosen, in milliseconds like `value`.
   */
  minDate: number;
  /**
   * Read when the modal mounts. A later change has no effect on an open modal.
   */
  initTab: SelectedTab;
  /** Called without a value when the rider cancels. */
  onClose: (time?: number) => void;
}

/**
 * The tabs in their order on the screen. Each formats the same date with its own pattern, so the
 * tabs also show the current choice.
 */
const modes = [
  { mode: 'date', pattern: 'PP' },
  { mode: 'time', pattern: 'p' },
] as const;

/** Lets the rider choose a date and a time, and confirm both together. */
export function DatePickerModal({ label, value, minDate, initTab, onClose }: Props) {
  const [mode, setMode] = useState<SelectedTab>(initTab);
  const earliest = new Date(minDate);
  // The value is fitted to the minimum once, on opening, because Done can be pressed without
  // touching the picker. Later changes of `value` do not disturb a choice in progress.
  const [date, setDate] = useState(() => withinRange(new Date(value), { minimum: earliest }));
  const formatDate = useFormatDate();
  const isDark = useIsDarkMode();
  return (
    <AlertModal
      label={label}
      onClose={() => onClose()}
      footer={
        <Buttons>
          <TextButtonSecondary
            size="sm"
            title={I18n.t('client.components.datePicker.iosModalCancel')}
            onPress={() => onClose()}
          />
          <InlineActionButton
            title={I18n.t('client.components.datePicker.iosModalDone')}
            onPress={() => onClose(date.getTime())}
          />
        </Buttons>
      }
    >
      <Content>
        <Tabs accessibilityRole="tablist">
          {modes.map((tab) => {
            // The selected tab is marked for screen readers by `aria-selected` and for the eye by
            // the bold font.
            const isSelected = tab.mode === mode;
            const Name = isSelected ? OverpassBold : Body;
            return (
              <Tab
                key={tab.mode}
                accessibilityRole="tab"
                aria-selected={isSelected}
                onPress={() => setMode(tab.mode)}
              >
                <Name style={{ fontSize: 14, lineHeight: 18, marginBottom: 0, textAlign: 'center' }}>
                  {formatDate(date, tab.pattern)}
                </Name>
              </Tab>
            );
          })}
        </Tabs>
        <DateTimePicker
          mode={mode}
          label={label}
          value={date}
          minimum={earliest}
          onChange={setDate}
          theme={isDark ? 'dark' : 'light'}
          locale={I18n.getLocale().languageTag}
        />
      </Content>
    </AlertModal>
  );
}

const Content = styled(View)({ padding: spacing(1), gap: spacing(1) });
const Tabs = styled(View)({ flexDirection: 'row' });
const Tab = styled(TouchArea)({ flex: 1 });
const Buttons = styled(View)({
  flexDirection: 'row',
  justifyContent: 'flex-end',
  padding: spacing(1),
  paddingTop: 0,
});
