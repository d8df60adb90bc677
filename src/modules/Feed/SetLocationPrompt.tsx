import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Location } from '@/model/records';
import { BannerWarning } from '@/shared/components/banners';
import { InlineActionButton } from '@/shared/components/buttons';
import { RowTransparent, StyledSection } from '@/shared/components/layout';
import { useAttempt } from '@/shared/hooks/useAttempt';
import { LocationSelector } from '@/shared/places/LocationSelector';
import { LocationSelectorModal } from '@/shared/places/LocationSelectorModal';
import { useUpdateMyProfile } from '@/shared/profile/useMyProfile';
import { Label } from '@/shared/typography';

/** Has the rider choose the place that the profile lacks. */
export function SetLocationPrompt({ warningText }: { warningText: string }) {
  const [isVisible, setIsVisible] = useState(false);
  const [location, setLocation] = useState<Location>();
  const updateMyProfile = useUpdateMyProfile(true);
  const [saveLocation, isSaving] = useAttempt(async (place: Location) =>
    updateMyProfile({ location: place }),
  );

  return (
    <View>
      <BannerWarning message={warningText} />
      <StyledSection>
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
        <LocationSelector
          label=""
          location={location}
          isPlaceIdRequired={false}
          onOpenSelector={() => setIsVisible(true)}
          onSetLocation={setLocation}
          onRemoveLocation={() => setLocation(undefined)}
        />
      </StyledSection>
      <LocationSelectorModal
        isVisible={isVisible}
        types="establishment|geocode"
        onSet={(place) => {
          setLocation(place);
          setIsVisible(false);
        }}
        onClose={() => setIsVisible(false)}
      />
    </View>
  );
}
