import { View } from 'react-native';
import { I18n } from '@/localization';
import { ToolBar } from '@/modules/Posts/comments/ToolBar';
import { keepFocus } from '@/platform/keepFocus';
import { sentByReturn } from '@/platform/returnKey';
import { InlineActionButton } from '@/shared/components/buttons';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { spacing } from '@/shared/theme/sizes';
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
  const { text, setText, takeText } = useMessageDraft(partner);
  function sendNow() {
    const message = takeText();
    if (!message) return;
    void sendMessage(store, partner, message);
    onSend();
  }
  return (
    <ToolBar>
      <MentionsSearch
        value={text}
        onChangeRichText={setText}
        placeholder={I18n.t('client.chat.placeholder')}
        searchBoxPosition="top"
        {...sentByReturn(sendNow)}
      />
      {/* Sending keeps the keyboard open. */}
      <View {...keepFocus}>
        <InlineActionButton
          title={I18n.t('client.chat.messageSendBtn')}
          disabled={!text.trim()}
          viewStyles={{ paddingHorizontal: spacing(1.5) }}
          onPress={sendNow}
        />
      </View>
    </ToolBar>
  );
}
