import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { isUnconfirmed, markAsUnconfirmed } from '@/api/command';
import { withOwnWrites } from '@/api/ownWrites';
import shortId from '@/api/shortId';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { Club, GalleryItem, LocalMedia } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { BANNER_IMAGE_RATIO } from '@/shared/clubs/ClubBanner';
import { hasPermission } from '@/shared/clubs/clubPermissions';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { FormFields, FormPage, FormPictures } from '@/shared/forms/FormPage';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { MediaPreviewDefaults } from '@/shared/media/editor/MediaPreviewDefaults';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useCloseScreen } from '@/shared/navigation/useCloseScreen';
import { useFormHeader } from '@/shared/navigation/useFormHeader';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useLoadingToast } from '@/shared/toasts/useLoadingToast';
import { useToast } from '@/shared/toasts/useToast';
import { type Draft, draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';
import { clubUserOf, saveClub, updateClub } from '../commands';
import { ClubFields } from './ClubFields';
import { type ClubDraft, createForm, getEdits } from './clubForm';
import { uploadImage } from './uploadImage';

const BANNER_WIDTH = 1200;
const bannerShape = { width: BANNER_WIDTH, height: BANNER_WIDTH / BANNER_IMAGE_RATIO };

const texts = 'client.clubs.addEditClubScreen';

/** The form that edits `club`, or creates a club without it. */
export function AddEditClubComponent({ club: received }: { club?: Club }) {
  // The database may not show the rider's last edit yet.
  const club = received && withOwnWrites({ ...received, ...createForm(received) });
  const navigation = useNavigation<NativeStackNavigationProp<SignedInParams, 'AddEditClub'>>();
  const rider = useMyProfile();
  const store = useAppStore();
  const closeScreen = useCloseScreen();
  const toast = useToast();
  const notificationBar = useNotificationBar();
  const [initial] = useState<ClubDraft>(() => ({
    id: club?._id ?? shortId(),
    club: createForm(club),
    localMedia: [],
    sent: [],
  }));
  const { form, change, isStillSaving, ...draft } = useFormDraft<ClubDraft, readonly LocalMedia[]>({
    name: draftName(club?._id),
    isNew: !club,
    initial,
    // The club may have changed since the draft was saved: only the rider's own edits are restored.
    resume: ({ basis, form }) => ({
      ...form,
      club: { ...initial.club, ...getEdits(form, basis.club) },
    }),
    onSaved(unsent) {
      if (unsent.length > 0) {
        // The banner was not uploaded: it is added to the draft of the club's edit form, which may have one by now.
        const key = draftKey(rider._id, draftName(form.id));
        const edited = (store.getState().drafts[key] as Draft<ClubDraft> | undefined) ?? {
          basis: { ...initial, club: form.club },
          form: { ...form, sent: [] },
        };
        const bannerDraft = { ...edited, form: { ...edited.form, localMedia: unsent } };
        store.dispatch(drafts.saveDraft(key, bannerDraft));
      }
      toast.showSuccess(I18n.t(`${texts}.saveSuccess`));
      if (club || !navigation.isFocused()) closeScreen();
      else navigation.replace(SignedInRoutes.Club, { clubId: form.id, newlyCreated: true });
    },
  });
  const [banner, setBanner] = useState(() => transformToPostableMedia(club?.clubBanner));
  const [isMediaLoading, setMediaLoading] = useState(false);
  const [isUploading, setUploading] = useState(false);
  useLoadingToast(isUploading);

  // Only the edited fields are sent, as others may have changed the rest since the form was opened.
  const edits = getEdits(form, initial.club);
  /** Returns the banner if its upload failed. */
  async function send(): Promise<readonly LocalMedia[]> {
    const user = clubUserOf(rider);
    const record = { ...createForm(club), ...club, ...edits, _id: form.id };
    const wasTried = form.sent.length > 0;
    if (!club) {
      // An earlier attempt may have created the club although its response was lost. Then `saveClub` changes nothing.
      if (wasTried) markAsUnconfirmed(form.id);
      await saveClub(user, form.club, form.id).catch((error) => {
        if (!isUnconfirmed(form.id)) change({ sent: [] });
        throw error;
      });
    }
    if (club || wasTried) await updateClub(user, record);
    const [picture] = form.localMedia;
    if (!picture) return [];
    setUploading(true);
    try {
      await uploadImage({ club: record, user }, picture, form.id).finally(() => setUploading(false));
      return [];
    } catch (error) {
      // The club itself is saved, so only the banner's failure is reported.
      logger.error(error);
      notificationBar.error(error, I18n.t(`${texts}.imageUploadError`));
      return [picture];
    }
  }
  const [save, isBusy] = useAsyncTask(
    () => draft.save(send, { sent: Object.keys(edits) }),
    I18n.t(`${texts}.saveError`),
  );
  const isSaving = isBusy || isStillSaving;

  const { userPermissions } = useClubPermissions(club?._id ?? '', rider._id);
  const canSave = !club || hasPermission([Permissions.editClub], userPermissions);
  useFormHeader({
    title: I18n.t(club ? 'client.clubs.clubAdminLanding.editClub' : `${texts}.addTitle`),
    isDisabled: form.club.name === '' || isMediaLoading,
    isSaving,
    onSave: canSave ? save : undefined,
    onClose: draft.close,
  });

  return (
    <FormPage isSaving={isSaving}>
      <FormFields>
        <ClubFields
          club={form.club}
          onChange={(changes) => change((old) => ({ club: { ...old.club, ...changes } }))}
        >
          <FormPictures>
            <MediaPreviewDefaults
              defaultMediaType="image"
              maxItems={1}
              // A new banner replaces the old one.
              mediaGallery={form.localMedia.length > 0 ? [] : banner}
              localMedia={form.localMedia}
              onMediaChange={setBanner}
              onLocalMediaChange={(localMedia) => change({ localMedia })}
              onMediaLoading={setMediaLoading}
              shape={bannerShape}
              // The picture is not cropped when picked: the rider chooses the crop in the editor.
              pickerOptions={{ maxSize: 1600 }}
            />
          </FormPictures>
        </ClubFields>
      </FormFields>
    </FormPage>
  );
}

const draftName = (clubId = 'new') => `club/${clubId}`;

/** Turns the club's banner into an item for the media editor. */
const transformToPostableMedia = (url: string | undefined): readonly GalleryItem[] =>
  url
    ? [
        {
          url,
          key: url,
          sort: 0,
          type: UploadTypes.image,
          createdAt: Date.now(),
          uploadStatus: UploadStatus.succeeded,
          approvalStatus: MediaStatus.succeeded,
        },
      ]
    : [];
