import { useRef, useState } from 'react';
import { emitUsernameReady } from '@/api/profiles';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { PickedMedia } from '@/platform/mediaPicker';
import { FormatFreeInput } from '@/shared/forms/Input';
import { Lockable } from '@/shared/forms/Lockable';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { NextButton } from '@/shared/onboarding/buttons';
import { LogoFooter } from '@/shared/onboarding/footers';
import { TachHeader } from '@/shared/onboarding/headers';
import { CenteredRow, Content, Wrapper } from '@/shared/onboarding/layout';
import { useUpdateMyProfile } from '@/shared/profile/useMyProfile';
import { useUploadProfileImage } from '@/shared/profile/useUploadProfileImage';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import type { StepProps } from '../stepProps';
import { AvatarPicker } from './AvatarPicker';

const noPictures: readonly PickedMedia[] = [];

/** The step that asks for the username and a profile picture. */
export function SetupProfile({ onNext }: Pick<StepProps, 'onNext'>) {
  const [username, setUsername] = useState('');
  const [isValid, setValid] = useState(false);
  const [pictures, setPictures] = useState(noPictures);
  const [isPicking, setPicking] = useState(false);
  const uploadPictures = useUploadPictures();
  const save = useUpdateMyProfile(true);

  const [finish, isBusy] = useAsyncTask(async () => {
    // Continues in the background: without a connection it may take long.
    uploadPictures(pictures);
    await save({ username });
    void emitUsernameReady();
    Analytics.logEvent(Prefixes.PROFILE)
      .update_username()
      .sendWithParameters({ username, isOnboarding: true });
    onNext();
  });
  const isReady = isValid && !isPicking && !isBusy;

  return (
    <Wrapper>
      <TachHeader progress={username || pictures.length ? 2 : 1} />
      <Form>
        <Lockable isLocked={isBusy}>
          <AvatarPicker
            avatar={pictures[0]?.path}
            onSelectImage={setPictures}
            onRemove={() => setPictures(noPictures)}
            isLoading={isPicking}
            setLoading={setPicking}
          />
          <FormatFreeInput
            container
            placeholder={I18n.t('client.onboarding.profile.displayName.placeholder')}
            subtext={I18n.t('client.onboarding.profile.displayName.subtext')}
            validator="username"
            value={username}
            onChangeText={setUsername}
            onValidityChange={setValid}
            returnKeyType="next"
            onSubmitEditing={() => isReady && void finish()}
          />
        </Lockable>
        <CenteredRow style={{ paddingVertical: spacing(5) }}>
          <NextButton
            title={I18n.t('client.onboarding.profile.nextBtn')}
            disabled={!isReady}
            onPress={finish}
          />
        </CenteredRow>
      </Form>
      <LogoFooter />
    </Wrapper>
  );
}

/**
 * Returns a function that uploads the chosen pictures once: a retry after a refused name does not send them again. The
 * rider can continue even if the upload fails.
 */
function useUploadPictures() {
  const upload = useUploadProfileImage();
  const notificationBar = useNotificationBar();
  const uploaded = useRef(new Set<readonly PickedMedia[]>());

  return (pictures: readonly PickedMedia[]): void => {
    if (uploaded.current.has(pictures)) return;
    uploaded.current.add(pictures);
    upload(pictures).catch((error) => {
      uploaded.current.delete(pictures);
      notificationBar.error(error);
    });
  };
}

const Form = styled(Content)({ paddingTop: 50, backgroundColor: colors.darkerGray });
