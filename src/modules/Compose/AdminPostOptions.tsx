/*
 * Draws the form for pinning a post and reports its state to the parent as `StickyOptions`.
 * Internally it works with hours and switches: `toOptions` fills them once from the post's current
 * pin, and `toSticky` turns them into an end time and a limit whenever they change. Values of
 * hidden fields are kept, so switching the limit off and on again brings back its number. A new
 * `pinned` has no effect once the form is mounted.
 */
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { I18n } from '@/localization';
import type { StickyOptions } from '@/model/records';
import { Input } from '@/shared/forms/Input';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title5 } from '@/shared/typography';
import { HOUR } from '@/shared/utilities/numbers';

interface Props {
  /** Scrolled to the end when a switch adds fields below. */
  scrollRef: RefObject<ScrollView | null>;
  /** The current options of an edited post. */
  pinned?: StickyOptions;
  /** Called with the options on mount and after each change. */
  onUpdate: (stickyOptions: StickyOptions) => void;
}

interface Options {
  readonly isPinned: boolean;
  readonly hours: number;
  readonly isLimited: boolean;
  readonly impressions: number;
  /** The hours count from the last change and not from when the post is saved. */
  readonly changedAt: number;
}

export const notPinned: StickyOptions = { isPinned: false, expiresAt: null, maxImpressions: null };

/** Lets an administrator pin the post. */
export function AdminPostOptions({ scrollRef, pinned, onUpdate }: Props) {
  const [options, setOptions] = useState(() => toOptions(pinned));
  const { isPinned, hours, isLimited, impressions, changedAt } = options;

  // The effect event calls the latest `onUpdate` without making it a dependency, so a parent that
  // passes a new function on each render does not cause another report.
  const report = useEffectEvent(onUpdate);
  useEffect(() => report(toSticky(options)), [options]);

  // Changing any field restarts the hours: with 5 hours set at 10:00, a new limit entered at 10:30
  // moves the end to 15:30.
  const change = (changes: Partial<Options>) =>
    setOptions((old) => ({ ...old, ...changes, changedAt: Date.now() }));
  function toggle(changes: Partial<Options>) {
    change(changes);
    // The added fields are laid out only after the state change has been rendered, so scrolling at
    // once would stop above them.
    setTimeout(() => scrollRef.current?.scrollToEnd({ animated: true }), 1);
  }

  const texts = 'client.adminOptionsScreen.stickyOptions';
  return (
    <Frame>
      <Title5 role="heading">{I18n.t('client.adminOptionsScreen.title')}</Title5>
      <ToggleInput label="Pin" value={isPinned} onValueChange={(isOn) => toggle({ isPinned: isOn })} />
      {isPinned && (
        <>
          <Input
            {...numericInput(hours)}
            label={I18n.t(`${texts}.remainingTime`)}
            onChangeText={(text) => change({ hours: toNumber(text) })}
            subtext={`ends at ${new Date(changedAt + hours * HOUR).toLocaleString()}`}
          />
          <ToggleInput
            label={I18n.t(`${texts}.maxImpressions`)}
            value={isLimited}
            onValueChange={(isOn) => toggle({ isLimited: isOn })}
          />
          {isLimited && (
            <Input
              {...numericInput(impressions)}
              accessibilityLabel={I18n.t(`${texts}.maxImpressions`)}
              onChangeText={(text) => change({ impressions: toNumber(text) })}
              subtext={`post will unpin for a user after they see it ${impressions} times`}
            />
          )}
        </>
      )}
    </Frame>
  );
}

function toOptions(pinned: StickyOptions | undefined): Options {
  const changedAt = Date.now();
  // Without an end time this is far below zero, so the post counts as unpinned and the hours fall
  // back to 1. With 90 minutes left, the hours become 2.
  const remainingMs = (pinned?.expiresAt ?? 0) - changedAt;
  return {
    // An edit must not renew a pin that has expired.
    isPinned: remainingMs > 0,
    // Rounded up, so that an edit never shortens the pin.
    hours: Math.max(1, Math.ceil(remainingMs / HOUR)),
    isLimited: Boolean(pinned?.maxImpressions),
    impressions: pinned?.maxImpressions ?? 5,
    changedAt,
  };
}

function toSticky({ isPinned, hours, isLimited, impressions, changedAt }: Options): StickyOptions {
  // An emptied hours field is 0, which means no pin although the switch is still on.
  if (!isPinned || hours === 0) return notPinned;
  return {
    isPinned: true,
    expiresAt: changedAt + hours * HOUR,
    maxImpressions: isLimited && impressions > 0 ? impressions : null,
  };
}

/** Text that is no number counts as 0. */
const toNumber = (text: string) => Math.max(0, Number.parseInt(text, 10) || 0);

/**
 * Zero is shown as an empty field with the placeholder, so that a rider who clears the field does
 * not get a 0 in front of the next digit.
 */
const numericInput = (value: number) => ({
  inputMode: 'numeric' as const,
  placeholder: '0',
  value: value ? String(value) : '',
});

const Frame = styled(View)((theme) => ({
  marginTop: spacing(2),
  marginHorizontal: spacing(1),
  paddingHorizontal: spacing(1),
  paddingVertical: spacing(1.5),
  gap: spacing(1),
  borderWidth: 1,
  borderRadius: spacing(1),
  borderColor: theme.error,
}));
