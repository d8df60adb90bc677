import { View } from 'react-native';
import { I18n } from '@/localization';
import { ToolBar } from '@/modules/Posts/comments/ToolBar';
import { keepFocus } from '@/platform/keepFocus';
import { sentByReturn } from '@/platform/returnKey';
import { InlineActionButton } from '@/shared/components/buttons';
import { MentionsSearch } from '@/shared/richText/MentionsSearch';
import { spacing } from '@/shared/theme/sizes';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { outboxOf, send, write } from './outbox';

interface WriteBarProps {
  partner: string;
  onSend: () => void;
}

/** Where the next message is written. What is not sent waits here for its writer. */
export function WriteBar({ partner, onSend }: WriteBarProps) {
  const store = useAppStore();
  const text = useAppSelector((state) => outboxOf(state, partner).text);
  function sendNow() {
    void send(store, partner);
    onSend();
  }
  return (
    <ToolBar>
      <MentionsSearch
        value={text}
        onChangeRichText={(text) => write(store, partner, text)}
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
