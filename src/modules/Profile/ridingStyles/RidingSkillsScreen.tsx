import { useState } from 'react';
import { View } from 'react-native';
import { sendInOrder } from '@/api/sendInOrder';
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
import { useAvailableSkills } from './useAvailableSkills';
import { useCustomSkills } from './useCustomSkills';

const MAX_CUSTOM_SKILLS = 5;
const LABEL_LENGTHS = { min: 2, max: 30 };
const texts = 'client.profileV2.ridingSkills';

/** Lets riders choose their skills, and add skills that the catalogue doesn't have. */
export function RidingSkillsScreen() {
  const { _id, ridingSkills: saved = [] } = useMyProfile();
  const [available, reload] = useAvailableSkills();
  const update = useUpdateMyProfile(true);
  const custom = useCustomSkills();
  const [isAdding, setAdding] = useState(false);
  const { buttonSecondary, textButtonDisabled } = useTheme();

  // The search lists new skills of riders with a delay, and may lack any. A saved skill that is not offered would be lost
  // with the next save.
  const allSkills = [...(available?.skills ?? []), ...custom.added, ...saved];
  const options = uniqueBy(allSkills, idOf).filter(({ objectID }) => !custom.removed.includes(objectID));
  /** The ids of the chosen skills in their order; `undefined` until the rider has changed something. */
  const [changedIds, setChangedIds] = useState<readonly string[]>();
  const selected = (changedIds ?? saved.map(idOf)).flatMap(
    (id) => options.find(({ objectID }) => objectID === id) ?? [],
  );
  const selectedIds = selected.map(idOf);

  const customCount = options.filter(({ userGenerated }) => userGenerated).length;
  const isLimitReached = customCount >= MAX_CUSTOM_SKILLS;

  function toggle({ objectID }: Skill) {
    const others = selectedIds.filter((id) => id !== objectID);
    setChangedIds(others.length < selectedIds.length ? others : [...selectedIds, objectID]);
  }

  async function save() {
    // Sending the new skills may take long. The rider may come back meanwhile and save another choice, which has to win.
    await sendInOrder('riding skills', async () => {
      await custom.sendUnsent();
      await update({ ridingSkills: selected });
    });
    Analytics.logEvent(Prefixes.PROFILE)
      .update_riding_skills()
      .sendWithParameters({
        ridingSkills: selected.map(({ label }) => label).join(','),
        isOnboarding: false,
      });
  }

  return (
    <ChoicePage
      title={I18n.t('client.profileV2.headings.skills')}
      texts={`${texts}.index`}
      isTouched={changedIds !== undefined}
      save={save}
      success={I18n.t('client.moreTab.profileScreen.saveRidingSkillsSuccess')}
    >
      {available ? (
        <BrickSelector
          superSet={options.map((skill) => ({
            ...skill,
            removable: Boolean(skill.userGenerated),
            onRemove: () => custom.remove(skill),
          }))}
          activeSet={selected}
          keyAdaptor={idOf}
          labelExtractor={translatedLabel}
          onSelect={toggle}
          preview={isLimitReached}
        />
      ) : (
        <ThemedActivityIndicator />
      )}
      {available?.error !== undefined && <NextPageError error={available.error} onReload={reload} />}
      <Row>
        <AddButton accessibilityRole="button" disabled={isLimitReached} onPress={() => setAdding(true)}>
          <Icon
            name={IconNames.Plus}
            size={36}
            color={isLimitReached ? textButtonDisabled : buttonSecondary}
          />
          <Label mb={0} textTransform="uppercase" style={isLimitReached && { color: textButtonDisabled }}>
            {I18n.t(`${texts}.addCustomButton`)}
          </Label>
        </AddButton>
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
          const existing = options.find((skill) => isSameText(translatedLabel(skill), label));
          const skill = existing ?? { objectID: shortId(), label, userGenerated: true, createdBy: _id };
          if (!selectedIds.includes(skill.objectID)) setChangedIds([...selectedIds, skill.objectID]);
          if (!existing) await custom.add(skill);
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
const AddButton = styled(TouchArea)({ flexDirection: 'row', alignItems: 'center' });
