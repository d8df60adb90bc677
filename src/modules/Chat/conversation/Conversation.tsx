import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { ChannelDomains } from '@/model/notifications';
import { useSuppressor } from '@/modules/Notifications/useSuppressor';
import type { VirtualListHandle } from '@/platform/VirtualList';
import { KeyboardAvoidingContainer, ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useProfile } from '@/shared/profile/useProfile';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { ConversationMenu } from './ConversationMenu';
import { MessageInput } from './MessageInput';
import { Messages } from './Messages';
import { TitleWithAvatar } from './TitleWithAvatar';

type ConversationProps = NativeStackScreenProps<SignedInParams, 'Conversation'>;

/** The chat screen with one partner. */
export function Conversation({ route: { params }, navigation }: ConversationProps) {
  const { receiverId: partner, fromPush = false } = params;
  // Links and push messages contain the partner's id only, so the name has to be loaded.
  const { profile } = useProfile(partner, !params.userName);
  const userName = params.userName || profile.username;
  useSuppressor([`${ChannelDomains.message}-${partner}`]);

  const dispatch = useAppDispatch();
  const isNameless = useAppSelector(({ myProfile }) => !myProfile.username);
  useEffect(() => {
    // Messages carry the sender's name, which is missing when a push message has started the application.
    if (fromPush && isNameless) dispatch(actionCreators.requestMyProfile());
  }, [dispatch, fromPush, isNameless]);

  useLayoutEffect(() => {
    navigation.setOptions({
      title: userName,
      headerTitle: () => <TitleWithAvatar name={userName} receiverId={partner} />,
      headerRight: () => <ConversationMenu partner={partner} userName={userName} />,
    });
  }, [navigation, partner, userName]);

  const list = useRef<VirtualListHandle>(null);
  return (
    <ThemedBackground>
      {/* The key resets everything when a push message switches this screen to another partner. */}
      <KeyboardAvoidingContainer key={partner}>
        <Messages partner={partner} partnerName={userName} list={list} />
        <MessageInput partner={partner} onSend={() => list.current?.scrollToOffset({ offset: 0 })} />
      </KeyboardAvoidingContainer>
    </ThemedBackground>
  );
}
