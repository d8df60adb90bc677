import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { FormPage } from '@/shared/forms/FormPage';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useFormHeader } from '@/shared/navigation/useFormHeader';
import { ChoiceIntroduction } from '@/shared/onboarding/ChoiceIntroduction';
import { useIsMyProfileLoaded } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useToast } from '@/shared/toasts/useToast';
import { AwaitedProfile } from '../AwaitedProfile';

interface ChoicePageProps extends ComponentProps<typeof ChoiceIntroduction> {
  title: string;
  /** Whether there is anything to save. */
  isTouched: boolean;
  save: () => Promise<void>;
  /** Said when it is saved. */
  success: string;
  children: ReactNode;
}

/** A page on which riders choose something of themselves. It closes once that is saved. */
export function ChoicePage({ title, texts, isTouched, save, success, children }: ChoicePageProps) {
  const navigation = useNavigation();
  const toast = useToast();
  const isLoaded = useIsMyProfileLoaded();
  const [finish, isSaving] = useAsyncTask(async () => {
    await save();
    toast.showSuccess(success);
    // The rider may have left meanwhile.
    if (!navigation.isFocused()) return;
    blockDoubleTap();
    navigation.goBack();
  }, I18n.t('client.errors.general'));

  useFormHeader({
    title,
    isDisabled: !isTouched,
    isSaving,
    onSave: finish,
    onClose: navigation.goBack,
  });

  return (
    <FormPage isSaving={isSaving}>
      <ChoiceIntroduction texts={texts} />
      {/* A link can come before the profile: who saved then would lose what they had chosen. */}
      {isLoaded ? <Choices>{children}</Choices> : <AwaitedProfile />}
    </FormPage>
  );
}

const Choices = styled(View)({ marginTop: spacing(2), marginHorizontal: spacing(1.5) });
