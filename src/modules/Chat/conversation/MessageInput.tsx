import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { textLimits } from '@/model/textLimits';
import { ToolBar } from '@/modules/Posts/comments/ToolBar';
import { ColoredTextInput, placeCursor } from '@/platform/ColoredTextInput';
import { keepFocus } from '@/platform/keepFocus';
import { sentByReturn } from '@/platform/returnKey';
import { InlineActionButton } from '@/shared/components/buttons';
import { getGrowingTextInputStyles, maxLengthMessage, SubInput } from '@/shared/forms/formControls';
import { useInputFocus } from '@/shared/hooks/useInputFocus';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useAppStore } from '@/store/hooks';
import { useMessageDraft } from './messageDraft';
import { sendMessage } from './sendMessage';

interface MessageInputProps {
  partner: string;
  onSend: () => void;
}

/** The text input with its send button. */
export function MessageInput({ partner, onSend }: MessageInputProps) {
  const store = useAppStore();
  const theme = useTheme();
  const { text, setText, takeText } = useMessageDraft(partner);
  const [input, focusSoon] = useInputFocus();
  const focusOnMount = useEffectEvent(() => {
    placeCursor(input.current, text.length);
    focusSoon();
  });
  useEffect(() => focusOnMount(), []);

  function sendNow() {
    const message = takeText();
    if (!message) return;
    void sendMessage(store, partner, message);
    onSend();
  }
  const placeholder = I18n.t('client.chat.placeholder');
  return (
    <StyledInputToolbar>
      <View style={{ flex: 1 }}>
        <ColoredTextInput
          ref={input}
          runs={[{ text }]}
          placeholder={placeholder}
          placeholderTextColor={theme.textLowContrast}
          accessibilityLabel={placeholder}
          autoFocus
          maxLength={textLimits.text}
          onChangeText={setText}
          {...sentByReturn(sendNow)}
          style={{ maxHeight: 150 }}
          textStyle={getGrowingTextInputStyles(theme)}
        />
        <SubInput errorMessage={maxLengthMessage(text, textLimits.text)} />
      </View>
      {/* Sending keeps the keyboard open. */}
      <View {...keepFocus}>
        <InlineActionButton
          title={I18n.t('client.chat.messageSendBtn')}
          disabled={!text.trim()}
          viewStyles={{ paddingLeft: spacing(1.5), paddingRight: spacing(2) }}
          onPress={sendNow}
        />
      </View>
    </StyledInputToolbar>
  );
}

const StyledInputToolbar = styled(ToolBar)((theme) => ({
  alignItems: 'center',
  paddingLeft: spacing(2),
  backgroundColor: theme.cardBackground,
}));
