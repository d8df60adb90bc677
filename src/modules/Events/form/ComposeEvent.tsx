/*
 * Shows one form for creating and for editing an event, and sends it to the server. The input
 * lives in a draft, while the pictures on display combine the event's gallery and the newly picked
 * files with the changes noted in that draft. Pressing Save checks the times first, then settles
 * whether the guests are notified, and then saves the fields. Only after that succeeds are the
 * pictures uploaded, in the background. A saved form gives way to the event's details.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { type TextInput, useWindowDimensions } from 'react-native';
import { isUnconfirmed } from '@/api/command';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { showAlert } from '@/platform/alerts';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { FormFields, FormPage, FormPictures } from '@/shared/forms/FormPage';
import { SubInput } from '@/shared/forms/formControls';
import { Input } from '@/shared/forms/Input';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { MediaPreviewDefaults } from '@/shared/media/editor/MediaPreviewDefaults';
import { fileNameOf } from '@/shared/media/galleryItems';
import { FormHeaderRow } from '@/shared/navigation/FormHeaderRow';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useToast } from '@/shared/toasts/useToast';
import { getEvent } from '@/store/domain/events';
import { useAppSelector } from '@/store/hooks';
import { isOpen } from '../isOpen';
import { DateTimeField } from './DateTimeField';
import { EventPlaceField } from './EventPlaceField';
import { createForm, draftName, type EventForm, findInvalidTime, moveStart, resumeForm } from './eventForm';
import { applyPictureChanges, mediaOf } from './eventPictures';
import { useEventPictureUpload } from './useEventPictureUpload';
import { useEventSave } from './useEventSave';

const texts = 'client.events.compose';

/** The form that creates or edits an event. */
export function ComposeEvent({ navigation, route }: NativeStackScreenProps<SignedInParams, 'ComposeEvent'>) {
  // `initData` is the event to edit. Without it the form creates one, and `location` may suggest
  // its place.
  const { initData, location } = route.params ?? {};
  // The store's copy is up to date: pictures may arrive while the form is open.
  const stored = useAppSelector((state) => getEvent(state, initData?.id ?? ''));
  // Falls back to the route's copy when the store has no such event. For a new event this stays
  // undefined, and the code below relies on that to tell creating from editing.
  const event = stored.id ? stored : initData;
  const closeScreen = useCloseScreen();
  const toast = useToast();
  const { width } = useWindowDimensions();
  const description = useRef<TextInput>(null);

  // Computed once, on the first render. The event may change in the store while the form is open,
  // and that must not replace what the rider is comparing with or typing.
  const [initial] = useState(() => createForm(event, location));
  // The draft is named after the event's id, or 'new', so each edited event has its own draft and
  // new events share one.
  const { form, change, isStillSaving, ...draft } = useFormDraft<EventForm, boolean>({
    name: draftName(initData?.id ?? 'new'),
    isNew: !initData,
    initial,
    resume: (old) => resumeForm(old, initial),
    onSaved(areGuestsNotified) {
      const messageKey = areGuestsNotified ? 'eventUpdatedWithNotification' : 'eventUpdated';
      if (event) toast.showSuccess(I18n.t(`client.events.alerts.${messageKey}`));
      const params = { eventId: form.id };
      // The rider may have gone to another screen during the save. Then this one is just closed,
      // without navigating away from where they are. Otherwise an edit returns to the details, and
      // a new event's details replace the form, so that going back does not lead to it again.
      if (!navigation.isFocused()) closeScreen();
      else if (event) navigation.popTo(SignedInRoutes.EventDetails, params);
      else navigation.replace(SignedInRoutes.EventDetails, params);
    },
  });
  const [isMediaLoading, setMediaLoading] = useState(false);
  // These are the pictures the event already has, and `files` are the ones picked on this device.
  // Both go through the same draft, so a removal or a new cover applies to either kind before
  // anything is saved.
  const pictures = applyPictureChanges(event ? mediaOf(event) : [], form);
  const files = applyPictureChanges(form.localMedia, form);

  const saveEvent = useEventSave(event);
  const sendPictures = useEventPictureUpload();
  const [save, isBusy] = useAsyncTask(async (areGuestsNotified: boolean) => {
    // The returned flag is what `onSaved` receives, where it selects the message.
    const send = async () => {
      await saveEvent(form, areGuestsNotified);
      return areGuestsNotified;
    };
    // The draft is marked as tried together with the attempt. After a creation without a clear
    // answer the mark stays, because the event may exist on the server. It is taken back only when
    // a creation has failed for certain. The error is thrown again so that the task can report it
    // and the upload below is not started.
    await draft.save(send, { wasTried: true }).catch((error) => {
      if (!event && !isUnconfirmed(form.id)) change({ wasTried: false });
      throw error;
    });
    // The upload continues in the background.
    void sendPictures(form.id);
  }, I18n.t('client.errors.general'));
  // A save can be under way according to the draft without this screen's own task being busy, so
  // both block the form.
  const isSaving = isBusy || isStillSaving;

  // At most one problem is reported at a time, and `errorOf` gives its text to the field it
  // belongs to.
  const invalidTime = findInvalidTime(form);
  const errorOf = (field: keyof EventForm) =>
    invalidTime?.field === field ? I18n.t(`${texts}.${invalidTime.text}`) : undefined;

  // Decides on the notification before saving. A new event is saved without one. A changed start
  // or end is announced without asking: moving the start by an hour calls `save(true)` at once.
  // Other edits, such as a new title or departure time, open the question below.
  function pressSave() {
    if (invalidTime) return void toast.show(I18n.t(`${texts}.${invalidTime.text}`));
    if (!event) return void save(false);
    if (form.startDate !== event.startDate || form.endDate !== event.endDate) return void save(true);
    const alertTexts = 'client.events.updateNotificationAlertConfig';
    // Both buttons save, and the second one merely leaves the guests unnotified. To save nothing,
    // the rider dismisses the alert.
    showAlert({
      title: I18n.t(`${alertTexts}.titleText`),
      message: I18n.t(`${alertTexts}.titleMessage`),
      buttons: [
        { text: I18n.t(`${alertTexts}.confirmText`), onPress: () => void save(true) },
        { text: I18n.t(`${alertTexts}.cancelText`), onPress: () => void save(false) },
      ],
      cancelable: true,
    });
  }

  const hasPicture = pictures.length + files.length > 0;
  // An invalid time is left out on purpose of what disables the button: pressing it then shows
  // what is wrong.
  const isComplete = form.title !== '' && form.location !== null && hasPicture;
  // Fixed when the form opens, so the earliest start and the lock on the times do not shift while
  // the rider is filling it in.
  const [now] = useState(Date.now);
  // The times of a new event are never locked. Those of an existing one are, as soon as `isOpen`
  // is false for it.
  const areTimesLocked = event !== undefined && !isOpen(event, now);
  return (
    <ThemedBackground>
      <FormHeaderRow
        isDisabled={!isComplete || isMediaLoading}
        isSaving={isSaving}
        titleSaving={I18n.t(`${texts}.${event ? 'editBtnSaving' : 'createBtnSaving'}`)}
        onSave={pressSave}
        onClose={draft.close}
      />
      <FormPage isSaving={isSaving}>
        <FormFields>
          <Input
            label={I18n.t(`${texts}.titleLabel`)}
            value={form.title}
            onChangeText={(title) => change({ title })}
            validator="required"
            enterKeyHint="next"
            submitBehavior="submit"
            onSubmitEditing={() => description.current?.focus()}
          />
          <Input
            ref={description}
            label={I18n.t(`${texts}.descriptionLabel`)}
            value={form.description}
            onChangeText={(text) => change({ description: text })}
            multiline
            numberOfLines={3}
          />
          <FormPictures>
            <MediaPreviewDefaults
              height={width / 1.5}
              mediaGallery={pictures}
              localMedia={files}
              onRemoveMedia={(item) => change({ removed: [...form.removed, fileNameOf(item)] })}
              onLocalMediaChange={(localMedia) => {
                // A removed picture may be uploading already, so its key is kept to remove it from the gallery too.
                const removedFiles = form.localMedia.filter(
                  ({ key }) => !localMedia.some((file) => file.key === key),
                );
                // The shorter list and the removed names are stored in one change. If the files
                // were a, b and c and the editor returns a and c, the name of b is added to
                // `removed`.
                change({ localMedia, removed: [...form.removed, ...removedFiles.map(fileNameOf)] });
              }}
              onMediaLoading={setMediaLoading}
              setFeatured={(item) => change({ cover: item.featured ? '' : fileNameOf(item) })}
            />
            {!hasPicture && (
              <SubInput subtext={I18n.t(`${texts}.photoNeeded`)} style={{ textAlign: 'center' }} />
            )}
          </FormPictures>
          <EventPlaceField place={form.location} onChange={(place) => change({ location: place })} />
          <DateTimeField
            label={I18n.t(`${texts}.startDateLabel`)}
            value={form.startDate}
            minimum={now}
            disabled={areTimesLocked}
            onChange={(start) => change((old) => moveStart(old, start))}
          />
          <DateTimeField
            label={I18n.t(`${texts}.kickstandsUpLabel`)}
            value={form.kickstandsUpDate}
            minimum={form.startDate}
            errorMessage={errorOf('kickstandsUpDate')}
            disabled={areTimesLocked}
            onChange={(kickstandsUpDate) => change({ kickstandsUpDate })}
            onClear={() => change({ kickstandsUpDate: null })}
          />
          <DateTimeField
            label={I18n.t(`${texts}.endDateLabel`)}
            value={form.endDate}
            minimum={form.startDate}
            errorMessage={errorOf('endDate')}
            disabled={areTimesLocked}
            onChange={(endDate) => change({ endDate })}
          />
        </FormFields>
      </FormPage>
    </ThemedBackground>
  );
}
