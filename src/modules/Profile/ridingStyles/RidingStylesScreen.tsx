import { useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { RidingStyle } from '@/model/records';
import { BrickSelector } from '@/shared/components/BrickSelector';
import { ListFooter } from '@/shared/lists/listStates';
import { useMyProfile, useUpdateMyProfile } from '@/shared/profile/useMyProfile';
import { useRidingStyleChoice } from '@/shared/profile/useRidingStyleChoice';
import { useTranslatedRidingStyle } from '@/shared/profile/useTranslatedRidingStyle';
import { ChoicePage } from './ChoicePage';

/** Lets riders choose their riding styles. */
export function RidingStylesScreen() {
  const { styles: available, error, fetch } = useRidingStyleChoice();
  const saved = useMyProfile().ridingStyles.map(idOf);
  /** The ids of the chosen styles in their order; `undefined` until the rider has changed something. */
  const [changedIds, setChangedIds] = useState<readonly string[]>();
  const update = useUpdateMyProfile(true);
  const translate = useTranslatedRidingStyle();
  const selected = changedIds ?? saved;

  function toggle({ _id, style }: RidingStyle) {
    const isSelected = selected.includes(_id);
    setChangedIds(isSelected ? selected.filter((id) => id !== _id) : [...selected, _id]);
    Analytics.logEvent(Prefixes.RIDING_STYLES)
      [isSelected ? 'deselect' : 'select']()
      .sendWithParameters({ style, isOnboarding: false });
  }

  async function save() {
    // A style that is no longer offered is invisible here, and is removed by the save.
    const ridingStyles = selected.flatMap((id) => available.find(({ _id }) => _id === id) ?? []);
    await update({ ridingStyles });
    Analytics.logEvent(Prefixes.PROFILE)
      .update_riding_styles()
      .sendWithParameters({ ridingStyles: ridingStyles.map(idOf).join(','), isOnboarding: false });
  }

  return (
    <ChoicePage
      title={I18n.t('client.profileV2.headings.ridingStyles')}
      texts="client.onboarding.ridingStyles.index"
      isTouched={changedIds !== undefined}
      save={save}
      success={I18n.t('client.moreTab.profileScreen.saveRidingStylesSuccess')}
    >
      {available.length > 0 ? (
        <BrickSelector
          superSet={available}
          activeSet={selected}
          keyAdaptor={idOf}
          activeKeyAdaptor={(id) => id}
          labelExtractor={(style) => translate(style).style}
          onSelect={toggle}
        />
      ) : (
        <ListFooter error={error} onReload={fetch} />
      )}
    </ChoicePage>
  );
}

const idOf = ({ _id }: RidingStyle) => _id;
