/*
 * Maps a club's privacy and sharing settings to toggles and a picker. The picker works with
 * strings, so each list of settings is joined into a key for it and split again when the rider
 * chooses.
 */
import { useState } from 'react';
import { I18n } from '@/localization';
import { ShareableSettings } from '@/model/community';
import { Picker } from '@/shared/forms/Picker';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import type { ClubFieldsProps } from './clubForm';
import { PrivacyModal } from './PrivacyModal';

const texts = 'client.clubs.addEditClubScreen.form';
const { ResourceOwner, ResourceModerators, ResourceSubscribers } = ShareableSettings;

/** The choices for who may share the club. */
const audiences = {
  admins: [ResourceOwner],
  moderators: [ResourceOwner, ResourceModerators],
  members: [ResourceOwner, ResourceModerators, ResourceSubscribers],
};

/** The fields for a club's privacy and sharing. */
export function ClubPrivacyFields({ club, onChange }: ClubFieldsProps) {
  const [isHelpOpen, setHelpOpen] = useState(false);
  // These names are translation keys, not fields of the club. `hideMembersList` labels
  // `isListPrivate`, and `postable` labels the opposite of `isPostDuplicationDisabled`, which is
  // why that toggle negates the value in both directions.
  const getTexts = (name: 'isPrivate' | 'hideMembersList' | 'postable') => ({
    label: I18n.t(`${texts}.${name}.title`),
    subtext: I18n.t(`${texts}.${name}.description`),
  });
  // Must equal an option's value exactly, order included: the same settings stored in another
  // order match no option, and the default option then stays in the list.
  const audience = club.shareable.join();
  const options = (['admins', 'moderators', 'members'] as const).map((name) => ({
    value: audiences[name].join(),
    label: I18n.t(`${texts}.shareable.options.${name}`),
  }));
  // Turning privacy off only hides the toggle for the members list. `isListPrivate` keeps its
  // value and shows it again when the club becomes private.
  return (
    <>
      <ToggleInput
        {...getTexts('isPrivate')}
        onShowHelp={() => setHelpOpen(true)}
        value={club.isPrivate}
        onValueChange={(isPrivate) => onChange({ isPrivate })}
      />
      <PrivacyModal visible={isHelpOpen} onRequestClose={() => setHelpOpen(false)} />
      {club.isPrivate && (
        <ToggleInput
          {...getTexts('hideMembersList')}
          value={club.isListPrivate}
          onValueChange={(isListPrivate) => onChange({ isListPrivate })}
        />
      )}
      <ToggleInput
        {...getTexts('postable')}
        value={!club.isPostDuplicationDisabled}
        onValueChange={(isPostable) => onChange({ isPostDuplicationDisabled: !isPostable })}
      />
      <Picker
        label={I18n.t(`${texts}.shareable.title`)}
        options={options}
        selectedValue={audience}
        // The rider cannot go back to choosing nobody.
        hideDefaultOption={options.some(({ value }) => value === audience)}
        onValueChange={(keys) => keys && onChange({ shareable: keys.split(',') as ShareableSettings[] })}
      />
    </>
  );
}
