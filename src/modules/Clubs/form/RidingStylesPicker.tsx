/*
 * Offers the riding styles under their translated names and turns the chosen options back into
 * records with an id and the untranslated name.
 */
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { MultiSelectPicker } from '@/shared/forms/MultiSelectPicker';
import { ListFooter } from '@/shared/lists/listStates';
import { useRidingStyleChoice } from '@/shared/profile/useRidingStyleChoice';
import { useTranslatedRidingStyle } from '@/shared/profile/useTranslatedRidingStyle';

interface Props {
  selected: Club['ridingStyles'];
  onChange: (styles: Club['ridingStyles']) => void;
}

/** The field for the club's riding styles. */
export function RidingStylesPicker({ selected, onChange }: Props) {
  const { styles, error, fetch } = useRidingStyleChoice();
  const translate = useTranslatedRidingStyle();

  // Without styles there is nothing to choose, so the footer takes the field's place and offers to
  // fetch them again.
  if (styles.length === 0) return <ListFooter error={error} onReload={fetch} />;
  // Used for the choices and the selection alike, so both lists hold options of the same shape.
  // Carrying `style` along saves a lookup by id afterwards.
  const toOption = (style: Club['ridingStyles'][number]) => ({
    value: style._id,
    label: translate(style).style,
    // Saved untranslated, as riders of all languages read it.
    style: style.style,
  });
  return (
    <MultiSelectPicker
      label={I18n.t('client.moreTab.profileScreen.ridingStylesLabel')}
      options={styles.map(toOption)}
      selectedOptions={selected.map(toOption)}
      onValueChange={(options) => onChange(options.map(({ value, style }) => ({ _id: value, style })))}
    />
  );
}
