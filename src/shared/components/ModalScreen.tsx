import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { HeaderFrame } from '@/shared/navigation/HeaderFrame';
import { useBackButton } from '@/shared/navigation/useBackButton';
import { colors } from '@/shared/theme/colors';
import { BounceColorWrapper } from './BounceColorWrapper';
import { ThemedBackground, ThemedSafeAreaView } from './themedContainers';

interface ModalScreenProps {
  /** The cross or the Back button. */
  onClose: () => void;
  /** The colour of the cross. */
  closeBtnFill?: string;
  children?: ReactNode;
}

/** A page that lies over the others and is closed rather than left. */
export function ModalScreen({ onClose, closeBtnFill = colors.gray, children }: ModalScreenProps) {
  useBackButton(() => {
    onClose();
    return true;
  });
  return (
    <BounceColorWrapper style={styles.page}>
      <ThemedSafeAreaView style={styles.page}>
        <ThemedBackground>
          {children}
          <View style={styles.bar}>
            <HeaderFrame
              right={
                <Touchable
                  accessibilityRole="button"
                  accessibilityLabel={I18n.t('client.components.composeButton.close')}
                  onPress={onClose}
                >
                  <Icon name={IconNames.X} size={45} color={closeBtnFill} />
                </Touchable>
              }
            />
          </View>
        </ThemedBackground>
      </ThemedSafeAreaView>
    </BounceColorWrapper>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { position: 'absolute', top: 0, width: '100%' },
});
