import { I18n } from '@/localization';
import type { ClubType } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { Picker } from '@/shared/forms/Picker';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { withFirebase } from '@/shared/withFirebase';
import { translateClubType } from '../directory/ClubMetaDetails';

interface Props {
  chosen: Partial<ClubType>;
  /** Gets an empty record when the club is of no type. */
  onChange: (type: Partial<ClubType>) => void;
}

interface TypesProps extends Props {
  clubTypes?: readonly ClubType[];
}

function TypePicker({ clubTypes = [], chosen, onChange }: TypesProps) {
  return (
    <Picker
      label={I18n.t('client.clubs.addEditClubScreen.form.group.choose')}
      placeholder={I18n.t('client.clubs.addEditClubScreen.form.group.label')}
      options={clubTypes.map(({ _id, name }) => ({ value: _id, label: translateClubType(name) }))}
      selectedValue={chosen._id ?? ''}
      onValueChange={(id) => onChange(clubTypes.find(({ _id }) => _id === id) ?? {})}
    />
  );
}

/** What kind of club it is. */
export const ClubTypePicker = withFirebase<Props, 'clubTypes', readonly ClubType[]>(
  (props) => ({
    ref: databasePath('clubs', 'types'),
    propName: 'clubTypes',
    orderByChild: 'name',
    dataOnly: true,
    // It has its place while the types are on their way.
    loader: <TypePicker {...props} />,
  }),
  orderedTransform,
)(TypePicker);
