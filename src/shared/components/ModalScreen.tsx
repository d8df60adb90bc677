import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { useBackButton } from '@/shared/navigation/useBackButton';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { BounceColorWrapper } from './BounceColorWrapper';
import { ThemedBackground, ThemedSafeAreaView } from './themedContainers';

interface ModalScreenProps {
  /** Called by the close button and the Back button. */
  onClose: () => void;
  /** The colour of the close icon. */
  closeBtnFill?: string;
  /** The page's buttons, below the children. They don't scroll away with them. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** A full-screen page with a close button in place of the back arrow. */
export function ModalScreen({ onClose, closeBtnFill = colors.gray, footer, children }: ModalScreenProps) {
  useBackButton(() => {
    onClose();
    return true;
  });
  const hasFooter = footer !== undefined;
  return (
    <ThemedBackground>
      <BounceColorWrapper style={hasFooter ? styles.aboveFooter : styles.page}>
        <ThemedSafeAreaView edges={hasFooter ? ['top'] : undefined} style={styles.page}>
          <ThemedBackground>
            {children}
            <View style={styles.bar}>
              <Touchable
                accessibilityRole="button"
                accessibilityLabel={I18n.t('client.components.composeButton.close')}
                onPress={onClose}
              >
                <Icon name={IconNames.X} size={45} color={closeBtnFill} />
              </Touchable>
            </View>
          </ThemedBackground>
        </ThemedSafeAreaView>
      </BounceColorWrapper>
      {hasFooter && <ThemedSafeAreaView edges={['bottom']}>{footer}</ThemedSafeAreaView>}
    </ThemedBackground>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  aboveFooter: { flexShrink: 1 },
  bar: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: 60,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    paddingRight: spacing(1),
    pointerEvents: 'box-none',
  },
});
