import { useState } from 'react';
import { View } from 'react-native';
import { saveProfile } from '@/api/profiles';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { BannerWarning } from '@/shared/components/banners';
import { InlineActionButton } from '@/shared/components/buttons';
import { RowTransparent, StyledSection } from '@/shared/components/layout';
import { Lockable } from '@/shared/forms/Lockable';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { PlaceInput } from '@/shared/places/PlaceInput';
import { Label } from '@/shared/typography';
import { useAppStore } from '@/store/hooks';
import { profileUpdate } from '@/store/myProfile/profileUpdate';
import { showConfirmed } from '@/store/optimisticUpdate';

/** Asks the rider for the place that is missing in their profile. */
export function SetLocationPrompt({ warningText }: { warningText: string }) {
  const [location, setLocation] = useState<Location>();
  const store = useAppStore();
  // The prompt disappears when the profile has a place. Until the server has saved it, the rider may have to retry.
  const [saveLocation, isSaving] = useAsyncTask(async (place: Location) => {
    await saveProfile({ location: place });
    showConfirmed(store, profileUpdate('location'), { location: place });
  });

  return (
    <View>
      <BannerWarning message={warningText} />
      <StyledSection style={{ paddingTop: 0 }}>
        <RowTransparent alignItems="center" justifyContent="space-between" style={{ minHeight: 44 }}>
          <Label mb={0}>{I18n.t('client.profileV2.labels.location')}</Label>
          {location && (
            <InlineActionButton
              title={I18n.t('client.components.headerActionButton.defaultAction')}
              disabled={isSaving}
              onPress={() => saveLocation(location)}
            />
          )}
        </RowTransparent>
        <Lockable isLocked={isSaving}>
          <PlaceInput place={location} onChange={setLocation} />
        </Lockable>
      </StyledSection>
    </View>
  );
}
