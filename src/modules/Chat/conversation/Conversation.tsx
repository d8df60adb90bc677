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
import { Messages } from './Messages';
import { TitleWithAvatar } from './TitleWithAvatar';
import { WriteBar } from './WriteBar';

type ConversationProps = NativeStackScreenProps<SignedInParams, 'Conversation'>;

/** What two riders write to each other. */
export function Conversation({ route: { params }, navigation }: ConversationProps) {
  const { receiverId: partner, fromPush = false } = params;
  // Links and push messages don't name the partner.
  const { profile } = useProfile(partner, !params.userName);
  const userName = params.userName || profile.username;
  useSuppressor([`${ChannelDomains.message}-${partner}`]);

  const dispatch = useAppDispatch();
  const isNameless = useAppSelector(({ myProfile }) => !myProfile.username);
  useEffect(() => {
    // The partner is told who writes.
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
      {/* A push message may open another conversation here. */}
      <KeyboardAvoidingContainer key={partner}>
        <Messages partner={partner} partnerName={userName} list={list} />
        <WriteBar partner={partner} onSend={() => list.current?.scrollToOffset({ offset: 0 })} />
      </KeyboardAvoidingContainer>
    </ThemedBackground>
  );
}
