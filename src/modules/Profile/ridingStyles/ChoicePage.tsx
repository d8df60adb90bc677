import { useNavigation } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { FormPage } from '@/shared/forms/FormPage';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useProfileFormHeader } from '@/shared/navigation/useFormHeader';
import { ChoiceIntroduction } from '@/shared/onboarding/ChoiceIntroduction';
import { useIsMyProfileLoaded } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useToast } from '@/shared/toasts/useToast';
import { LoadingProfile } from '../LoadingProfile';

interface ChoicePageProps extends ComponentProps<typeof ChoiceIntroduction> {
  title: string;
  /** Whether the rider has changed anything. */
  isTouched: boolean;
  save: () => Promise<void>;
  /** The message after a successful save. */
  success: string;
  children: ReactNode;
}

/** A page with options for the rider's own profile. It closes when they are saved. */
export function ChoicePage({ title, texts, isTouched, save, success, children }: ChoicePageProps) {
  const navigation = useNavigation();
  const closeScreen = useCloseScreen();
  const toast = useToast();
  const isLoaded = useIsMyProfileLoaded();
  const [finish, isSaving] = useAsyncTask(async () => {
    await save();
    toast.showSuccess(success);
    if (navigation.isFocused()) blockDoubleTap();
    closeScreen();
  }, I18n.t('client.errors.general'));

  useProfileFormHeader({
    title,
    isDisabled: !isTouched || isSaving,
    onSave: finish,
    onClose: navigation.goBack,
  });

  return (
    <FormPage isSaving={isSaving}>
      <ChoiceIntroduction texts={texts} />
      {/* A link may open this page before the profile is loaded. Saving then would erase the rider's earlier choice. */}
      {isLoaded ? <Choices>{children}</Choices> : <LoadingProfile />}
    </FormPage>
  );
}

const Choices = styled(View)({ marginTop: spacing(2), marginHorizontal: spacing(1.5) });
