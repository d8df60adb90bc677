import { I18n } from '@/localization';
import type { ShareableSettings } from '@/model/community';
import type { PostType } from '@/model/entities';
import { Picker } from '@/shared/forms/Picker';
import { getShareableOptions } from './audienceOptions';
import { DuplicatePost, type SelectedClub } from './DuplicatePost';
import { Section } from './Section';

interface Audience {
  readonly shareable: readonly ShareableSettings[];
  readonly selectedClubs: readonly SelectedClub[];
}

interface AudienceFieldsProps {
  postType: PostType;
  audience: Audience;
  onChange: (changes: Partial<Audience>) => void;
  /** Hides the choice of who may share the post. */
  disableShareable?: boolean;
  /** Hides the choice of clubs. */
  disableClubs?: boolean;
}

/** Lets the rider choose who may share a post, and which clubs get a copy of it. */
export function AudienceFields({
  postType,
  audience,
  onChange,
  disableShareable,
  disableClubs,
}: AudienceFieldsProps) {
  const { shareable, selectedClubs } = audience;
  return (
    <>
      {!disableShareable && (
        <Section>
          <Picker
            label={I18n.t('client.newsFeedTab.composeScreen.shareableSetting.label')}
            options={getShareableOptions(postType)}
            selectedValue={shareable.join()}
            onValueChange={(keys) => onChange({ shareable: keys.split(',') as ShareableSettings[] })}
            hideDefaultOption
          />
        </Section>
      )}
      {!disableClubs && (
        <DuplicatePost
          selectedClubs={selectedClubs}
          onClubChange={(club, isSelected) => {
            const others = selectedClubs.filter(({ _id }) => _id !== club._id);
            onChange({ selectedClubs: isSelected ? [...others, club] : others });
          }}
        />
      )}
    </>
  );
}
