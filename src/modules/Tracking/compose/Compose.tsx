/*
 * Shows the form in which a rider describes a ride, and saves or discards it. The ride comes from
 * the route's parameters; createForm turns it into the first values, and useFormDraft holds the
 * edited form under a name that belongs to this ride. Each field reads from form and hands its
 * part back through change, while saving goes through draft.save to useRideSave. A ride without an
 * activityId counts as new, which decides the draft's name, what closing does and whether the ride
 * can be deleted here.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { SignedInRoutes } from '@/model/routes';
import { showAlert } from '@/platform/alerts';
import { TextButton } from '@/shared/components/buttons';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { FormFields, FormPage, FormPictures } from '@/shared/forms/FormPage';
import { InputLabel } from '@/shared/forms/formControls';
import { Input } from '@/shared/forms/Input';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { FormHeaderRow } from '@/shared/navigation/FormHeaderRow';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useLoadingToast } from '@/shared/toasts/useLoadingToast';
import { Title5 } from '@/shared/typography';
import { recorder } from '../recording/recorder';
import { getDraftName } from '../recording/ride';
import { useReturnToTracking } from '../useReturnToTracking';
import { RideFigures } from './RideFigures';
import { RideMedia } from './RideMedia';
import { createForm, isSaved, type RideForm, resumeForm, toUserContent } from './rideForm';
import { useRideSave } from './useRideSave';

const texts = 'client.activities.tracking.compose';

/** The form for a ride's title, text and photos. The ride has just ended, or was saved earlier. */
export function Compose({ route, navigation }: NativeStackScreenProps<SignedInParams, 'ComposeTracking'>) {
  const ride = route.params.initData;
  const isNew = !isSaved(ride);
  const closeScreen = useCloseScreen();
  const profileId = useMyProfileId();
  const { textButtonInline } = useTheme();
  const formatDate = useFormatDate();
  const returnToTracking = useReturnToTracking(isNew);
  const [isUploading, setUploading] = useState(false);
  useLoadingToast(isUploading);
  const saveRide = useRideSave(ride, setUploading);
  // Created once and kept, so that a render doesn't build another object. resumeForm measures a
  // stored draft against it: if the draft began with the morning title and the ride now ends at
  // 13:00, an untouched title becomes the afternoon one, while an edited title stays.
  const [initial] = useState(() => createForm(ride));
  // Fixed at the first render: otherwise the date shown for a ride without an end time would move
  // on with later renders.
  const [endTime] = useState(() => ride.endTime ?? Date.now());
  // A new ride has no activityId, so its draft is named by getDraftName. ResumeRideUpload builds
  // its key from the same name to find the form of an interrupted save; if the two differed, it
  // would send the default values instead of the rider's text.
  const { form, change, isStillSaving, ...draft } = useFormDraft<RideForm>({
    name: isNew ? getDraftName(ride) : `ride:${ride.id}`,
    initial,
    resume: resumeForm(ride, initial),
    onSaved() {
      // The rider may have gone to another screen while the ride was being sent, so only a focused
      // form leads on to the past activities.
      if (navigation.isFocused()) navigation.popTo(SignedInRoutes.PastActivities, { profileId });
      else closeScreen();
    },
  });
  const [isSearching, setSearching] = useState(false);
  const [isMediaLoading, setMediaLoading] = useState(false);

  // toUserContent leaves out media and localMedia, so the whole form is passed along with it for
  // the photos.
  const [save, isBusy] = useAsyncTask(
    () => draft.save(() => saveRide(form, toUserContent(form))),
    I18n.t('client.errors.general'),
  );
  const isSaving = isBusy || isStillSaving;

  const [discard] = useAsyncTask(async () => {
    // Awaited before the rest: if clearing fails, the draft is kept, and neither the event nor the
    // navigation follows.
    await recorder.clear();
    draft.discard();
    Analytics.logEvent(Prefixes.ACTIVITY).delete().send();
    // Read after the wait, since the rider may have moved on meanwhile: a reset would then pull
    // them away from the other screen.
    if (!navigation.isFocused()) return closeScreen();
    // Replaces the whole stack with one route, so that going back can't lead to the form of the
    // deleted ride.
    navigation.reset({
      index: 0,
      routes: [{ name: SignedInRoutes.Main, params: { screen: 'Feed' } }],
    });
  });
  const confirmDiscard = () =>
    // Unlike in `confirm`, the button that cancels comes last: iPhones would move one with the style "cancel".
    showAlert({
      title: I18n.t('client.activities.tracking.deleteRidePrompt.title'),
      message: '',
      buttons: [
        {
          text: I18n.t('client.activities.tracking.deleteRidePrompt.confirm'),
          style: 'destructive',
          onPress: () => void discard(),
        },
        { text: I18n.t('client.activities.tracking.deleteRidePrompt.dismiss') },
      ],
      cancelable: true,
    });

  // Two states reach beyond their own field: loading media disables the header row, and a search
  // for mentions stops the page from scrolling.
  return (
    <ThemedBackground>
      <FormHeaderRow
        isDisabled={isMediaLoading}
        isSaving={isSaving}
        onSave={save}
        // A new ride stays on the tracking screen, and the form stays as its draft.
        onClose={isNew ? returnToTracking : draft.close}
      />
      <FormPage isSaving={isSaving} scrollEnabled={!isSearching}>
        <Day>{formatDate(endTime, 'PPp')}</Day>
        <FormFields>
          <Input
            label={I18n.t(`${texts}.titleLabel`)}
            value={form.title}
            onChangeText={(title) => change({ title })}
            validator="required"
          />
          <View>
            <InputLabel>{I18n.t(`${texts}.descLabel`)}</InputLabel>
            {/* In line with the other fields: this one has margins of its own. */}
            <View style={{ flexDirection: 'row', marginHorizontal: -spacing(1) }}>
              <MentionsSearch
                value={form.richText}
                onChangeRichText={(richText) => change({ richText })}
                onModifyingSearch={setSearching}
                accessibilityLabel={I18n.t(`${texts}.descLabel`)}
                autofocus={false}
              />
            </View>
          </View>
          <FormPictures>
            <RideMedia
              snapshot={ride.snapshot}
              media={form.media}
              localMedia={form.localMedia}
              onChange={change}
              onLoading={setMediaLoading}
            />
          </FormPictures>
          <RideFigures ride={ride} hideSpeeds={form.hideSpeeds} />
          <ToggleInput
            label={I18n.t(`${texts}.hideSpeedLbl`)}
            subtext={I18n.t(`${texts}.hideSpeedSublbl`)}
            value={form.hideSpeeds}
            onValueChange={(hideSpeeds) => change({ hideSpeeds })}
          />
          <ToggleInput
            label={I18n.t(`${texts}.privateLbl`)}
            subtext={I18n.t(`${texts}.privacySublbl`)}
            value={form.isPrivate}
            onValueChange={(isPrivate) => change({ isPrivate })}
          />
          {isNew && (
            <TextButton
              title={I18n.t(`${texts}.deleteRideLbl`)}
              color={textButtonInline}
              onPress={confirmDiscard}
            />
          )}
        </FormFields>
      </FormPage>
    </ThemedBackground>
  );
}

const Day = styled(Title5)((theme) => ({
  padding: spacing(1),
  textAlign: 'center',
  textTransform: 'uppercase',
  color: theme.textHint,
}));
