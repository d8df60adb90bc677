import { useState } from 'react';
import { View } from 'react-native';
import shortId from '@/api/shortId';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { Skill } from '@/model/records';
import { BrickSelector } from '@/shared/components/BrickSelector';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { TouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { NextPageError } from '@/shared/lists/listStates';
import { InputModal } from '@/shared/modals/InputModal';
import { useMyProfile, useUpdateMyProfile } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body, Label } from '@/shared/typography';
import { uniqueBy } from '@/shared/utilities/uniqueBy';
import { ChoicePage } from './ChoicePage';
import { translatedLabel } from './translatedLabel';
import { useCustomSkills } from './useCustomSkills';
import { useSkillOffer } from './useSkillOffer';

const MAX_CUSTOM_SKILLS = 5;
const LABEL_LENGTHS = { min: 2, max: 30 };
const texts = 'client.profileV2.ridingSkills';

/** Lets riders choose their skills, and add skills that the catalogue doesn't have. */
export function RidingSkillsScreen() {
  const { _id, ridingSkills: saved = [] } = useMyProfile();
  const [offer, askAgain] = useSkillOffer();
  const update = useUpdateMyProfile(true);
  const custom = useCustomSkills();
  const [isAdding, setAdding] = useState(false);
  const { buttonSecondary, textButtonDisabled } = useTheme();

  // While the offer may be incomplete, the rider's saved skills are offered too.
  const known = [...(offer?.skills ?? []), ...custom.added, ...(offer?.isComplete ? [] : saved)];
  const offered = uniqueBy(known, idOf).filter(({ objectID }) => !custom.removed.includes(objectID));
  /** The ids of the chosen skills in their order; `undefined` until the rider has changed something. */
  const [touched, setTouched] = useState<readonly string[]>();
  const chosen = (touched ?? saved.map(idOf)).flatMap(
    (id) => offered.find(({ objectID }) => objectID === id) ?? [],
  );
  const chosenIds = chosen.map(idOf);

  const customCount = offered.filter(({ userGenerated }) => userGenerated).length;
  const isFull = customCount >= MAX_CUSTOM_SKILLS;

  function toggle({ objectID }: Skill) {
    const others = chosenIds.filter((id) => id !== objectID);
    setTouched(others.length < chosenIds.length ? others : [...chosenIds, objectID]);
  }

  async function save() {
    await custom.sendRest();
    await update({ ridingSkills: chosen });
    Analytics.logEvent(Prefixes.PROFILE)
      .update_riding_skills()
      .sendWithParameters({ ridingSkills: chosen.map(({ label }) => label).join(','), isOnboarding: false });
  }

  return (
    <ChoicePage
      title={I18n.t('client.profileV2.headings.skills')}
      texts={`${texts}.index`}
      isTouched={touched !== undefined}
      save={save}
      success={I18n.t('client.moreTab.profileScreen.saveRidingSkillsSuccess')}
    >
      {offer ? (
        <BrickSelector
          superSet={offered.map((skill) => ({
            ...skill,
            removable: Boolean(skill.userGenerated),
            onRemove: () => custom.remove(skill),
          }))}
          activeSet={chosen}
          keyAdaptor={idOf}
          labelExtractor={translatedLabel}
          onSelect={toggle}
          preview={isFull}
        />
      ) : (
        <ThemedActivityIndicator />
      )}
      {offer?.error !== undefined && <NextPageError error={offer.error} onReload={askAgain} />}
      <Row>
        <Add accessibilityRole="button" disabled={isFull} onPress={() => setAdding(true)}>
          <Icon name={IconNames.Plus} size={36} color={isFull ? textButtonDisabled : buttonSecondary} />
          <Label mb={0} textTransform="uppercase" style={isFull && { color: textButtonDisabled }}>
            {I18n.t(`${texts}.addCustomButton`)}
          </Label>
        </Add>
        {customCount > 0 && <Body mb={0}>{`${customCount}/${MAX_CUSTOM_SKILLS}`}</Body>}
      </Row>
      <InputModal<{ customSkill?: string }>
        visible={isAdding}
        setVisible={setAdding}
        obj={{}}
        propertyKey="customSkill"
        label={I18n.t(`${texts}.addCustomModal.label`)}
        validatorType="length"
        validatorParams={LABEL_LENGTHS}
        onSave={async ({ customSkill = '' }) => {
          const label = customSkill.trim();
          if (!label) return;
          // An existing skill is chosen instead of adding it again.
          const same = offered.find((skill) => isSameText(translatedLabel(skill), label));
          const skill = same ?? { objectID: shortId(), label, userGenerated: true, createdBy: _id };
          if (!chosenIds.includes(skill.objectID)) setTouched([...chosenIds, skill.objectID]);
          if (!same) await custom.add(skill);
        }}
        onSaveError={logger.error}
      />
    </ChoicePage>
  );
}

const idOf = ({ objectID }: Skill) => objectID;
const isSameText = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

const Row = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  marginHorizontal: spacing(0.5),
});
const Add = styled(TouchArea)({ flexDirection: 'row', alignItems: 'center' });
