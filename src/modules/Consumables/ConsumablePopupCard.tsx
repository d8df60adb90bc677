/*
 * Shows a modal card built from the rows that the server sent for one screen. `useConsumables`
 * picks the card by `loadKey` and tells whether the screen is focused. Each row is then drawn by
 * its component from `popupRows`, action rows in the modal's footer and the others in its body.
 * The cross, the modal's own `onPress` and the action buttons all end in `closeConsumable`, which
 * marks the card as seen.
 */
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ConsumableType, type PopupCardKeys, PopupRowType } from '@/model/guidance';
import type { PopupRow } from '@/model/records';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { TransparentBackgroundModal } from '@/shared/modals/TransparentBackgroundModal';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { cardText, PopupActionRow, PopupHeroRow, PopupListRow, PopupTextRow } from './popupRows';
import { useConsumables } from './useConsumables';

interface ConsumablePopupCardProps {
  loadKey: PopupCardKeys;
  /** Passed to the screens that the card opens. */
  profileId: string;
}

/** A popup that introduces a screen. It shows once, if the server has a card for this screen. */
export const ConsumablePopupCard = (props: ConsumablePopupCardProps) => (
  <LocalErrorBoundary>
    <Card {...props} />
  </LocalErrorBoundary>
);

function Card({ loadKey, profileId }: ConsumablePopupCardProps) {
  const { consumable, isVisible, closeConsumable } = useConsumables({ loadKey });
  const { buttonSecondary } = useTheme();
  // The hooks above have to run on each render, so this return can't move before them. The type
  // check also narrows `consumable`, as a key alone does not prove that it is a card.
  if (!isVisible || consumable?.type !== ConsumableType.POPUPCARD) return null;

  // A card without rows still opens, with nothing but the cross.
  const rows = consumable.data?.rows ?? [];
  const renderRow = (row: PopupRow) => {
    // The row's type doubles as the React key, so a card should have at most one row of each type.
    switch (row.type) {
      case PopupRowType.HERO:
        return <PopupHeroRow key={row.type} {...row} />;
      case PopupRowType.TEXT:
        return <PopupTextRow key={row.type} loadKey={loadKey} {...row} />;
      case PopupRowType.LIST:
        return <PopupListRow key={row.type} loadKey={loadKey} {...row} />;
      case PopupRowType.ACTION:
        return (
          <PopupActionRow
            key={row.type}
            loadKey={loadKey}
            profileId={profileId}
            onDidPress={closeConsumable}
            {...row}
          />
        );
    }
  };
  // Screen readers get the same translated title that the text row displays.
  const textRow = rows.find((row) => row.type === PopupRowType.TEXT);
  return (
    <TransparentBackgroundModal
      waitsForOthers
      label={textRow ? cardText(loadKey, 'textRow.title', textRow.title) : 'Brumo'}
      onPress={closeConsumable}
      footer={rows.filter(isAction).map(renderRow)}
    >
      <CloseButton
        accessibilityRole="button"
        accessibilityLabel={I18n.t('client.components.composeButton.close')}
        onPress={closeConsumable}
      >
        <Icon name={IconNames.X} size={36} color={buttonSecondary} />
      </CloseButton>
      {rows.filter((row) => !isAction(row)).map(renderRow)}
    </TransparentBackgroundModal>
  );
}

/**
 * Splits the rows between footer and body, so an action row lands in the footer wherever the
 * server put it.
 */
const isAction = (row: PopupRow) => row.type === PopupRowType.ACTION;

const CloseButton = styled(IconTouchArea)({ alignSelf: 'flex-end' });
