import { View } from 'react-native';
import { I18n } from '@/localization';
import { ToolBar } from '@/modules/Posts/comments/ToolBar';
import { keepFocus } from '@/platform/keepFocus';
import { sentByReturn } from '@/platform/returnKey';
import { InlineActionButton } from '@/shared/components/buttons';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { spacing } from '@/shared/theme/sizes';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { draftOf, keepDraft } from './draft';
import { sendMessage } from './sendMessage';

interface WriteBarProps {
  partner: string;
  onSend: () => void;
}

/** Where the next message is written. Left unsent, it waits here for its writer. */
export function WriteBar({ partner, onSend }: WriteBarProps) {
  const store = useAppStore();
  const text = useAppSelector((state) => draftOf(state, partner));
  function sendNow() {
    // A second tap may come before the first has been drawn.
    const written = draftOf(store.getState(), partner).trim();
    if (!written) return;
    keepDraft(store, partner, '');
    void sendMessage(store, partner, written);
    onSend();
  }
  return (
    <ToolBar>
      <MentionsSearch
        value={text}
        onChangeRichText={(text) => keepDraft(store, partner, text)}
        placeholder={I18n.t('client.chat.placeholder')}
        searchBoxPosition="top"
        {...sentByReturn(sendNow)}
      />
      {/* Who writes goes on at once. */}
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
