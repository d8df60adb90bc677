import { useState } from 'react';
import { View } from 'react-native';
import { saveProfile } from '@/api/profiles';
import { sendInOrder } from '@/api/sendInOrder';
import { Analytics, Prefixes } from '@/core/analytics';
import type { RidingStyle } from '@/model/records';
import { BrickSelector } from '@/shared/components/BrickSelector';
import { Lockable } from '@/shared/forms/Lockable';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { ListFooter } from '@/shared/lists/listStates';
import { NextButton, SkipButton } from '@/shared/onboarding/buttons';
import { ChoiceIntroduction } from '@/shared/onboarding/ChoiceIntroduction';
import { NextBackFooter } from '@/shared/onboarding/footers';
import { TachHeader } from '@/shared/onboarding/headers';
import { Wrapper } from '@/shared/onboarding/layout';
import { useRidingStyleChoice } from '@/shared/profile/useRidingStyleChoice';
import { useTranslatedRidingStyle } from '@/shared/profile/useTranslatedRidingStyle';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useAppStore } from '@/store/hooks';
import { profileUpdate } from '@/store/myProfile/profileUpdate';
import { updateOptimistically } from '@/store/optimisticUpdate';
import { ScrollingContent } from '../ScrollingContent';
import type { StepProps } from '../stepProps';

const idOf = ({ _id }: RidingStyle) => _id;

const update = profileUpdate('ridingStyles');
/** Sends only the ids of the styles. */
const updateByIds: typeof update = {
  ...update,
  send: ({ ridingStyles = [] }) =>
    sendInOrder(update.subject, () => saveProfile({ ridingStyles: ridingStyles.map(idOf) })),
};

/** The step that asks how the rider likes to ride. */
export function SetupRidingStyles({ onSkip, onNext }: StepProps) {
  const { styles, error, fetch } = useRidingStyleChoice();
  const [selected, setSelected] = useState<readonly RidingStyle[]>([]);
  const store = useAppStore();
  const translate = useTranslatedRidingStyle();

  function toggle(style: RidingStyle) {
    const others = selected.filter(({ _id }) => _id !== style._id);
    const isSelected = others.length < selected.length;
    setSelected(isSelected ? others : [...selected, style]);
    Analytics.logEvent(Prefixes.RIDING_STYLES)
      [isSelected ? 'deselect' : 'select']()
      .sendWithParameters({ style: style.style, isOnboarding: true });
  }

  const [finish, isBusy] = useAsyncTask(async () => {
    await updateOptimistically(store, updateByIds, { ridingStyles: selected });
    onNext();
    Analytics.logEvent(Prefixes.PROFILE)
      .update_riding_styles()
      .sendWithParameters({ ridingStyles: selected.map(idOf).join(','), isOnboarding: true });
  });

  return (
    <Wrapper>
      <TachHeader progress={3} />
      <ScrollingContent>
        <ChoiceIntroduction texts="client.onboarding.ridingStyles.index" />
        <Styles>
          {styles.length === 0 && <ListFooter error={error} onReload={fetch} />}
          <Lockable isLocked={isBusy}>
            <BrickSelector
              superSet={styles}
              activeSet={selected}
              keyAdaptor={idOf}
              labelExtractor={(style) => translate(style).style}
              onSelect={toggle}
            />
          </Lockable>
        </Styles>
      </ScrollingContent>
      <NextBackFooter
        BackButtonComponent={<SkipButton onPress={onSkip} />}
        NextButtonComponent={<NextButton disabled={isBusy} onPress={finish} />}
      />
    </Wrapper>
  );
}

const Styles = styled(View)({ marginTop: spacing(2), marginHorizontal: spacing(1) });
