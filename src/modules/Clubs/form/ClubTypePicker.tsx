/*
 * Lets the rider pick one club type from a list in the database, ordered by name. The wrapper
 * passes the list in as `clubTypes`, and the same picker without options stands in until it
 * arrives. The picker deals in ids, but `onChange` receives the whole record.
 */
import { I18n } from '@/localization';
import type { ClubType } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { Picker } from '@/shared/forms/Picker';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { withFirebase } from '@/shared/withFirebase';
import { translateClubType } from '../directory/ClubMetaDetails';

interface Props {
  selected: Partial<ClubType>;
  /** Called with an empty record when the rider clears the type. */
  onChange: (type: Partial<ClubType>) => void;
}

interface TypesProps extends Props {
  clubTypes?: readonly ClubType[];
}

/**
 * The default list serves the loader, which has no types to pass. An id that matches no type
 * becomes `{}`, which is shown as an empty selection again.
 */
function TypePicker({ clubTypes = [], selected, onChange }: TypesProps) {
  return (
    <Picker
      label={I18n.t('client.clubs.addEditClubScreen.form.group.choose')}
      placeholder={I18n.t('client.clubs.addEditClubScreen.form.group.label')}
      options={clubTypes.map(({ _id, name }) => ({ value: _id, label: translateClubType(name) }))}
      selectedValue={selected._id ?? ''}
      onValueChange={(id) => onChange(clubTypes.find(({ _id }) => _id === id) ?? {})}
    />
  );
}

/** The field for the type of club. */
export const ClubTypePicker = withFirebase<Props, 'clubTypes', readonly ClubType[]>(
  (props) => ({
    ref: databasePath('clubs', 'types'),
    propName: 'clubTypes',
    orderByChild: 'name',
    dataOnly: true,
    // Keeps the field's place while the types load.
    loader: <TypePicker {...props} />,
  }),
  orderedTransform,
)(TypePicker);
