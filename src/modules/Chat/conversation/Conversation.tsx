import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { ChannelDomains } from '@/model/notifications';
import { SignedInRoutes } from '@/model/routes';
import { useSuppressor } from '@/modules/Notifications/useSuppressor';
import type { RowListHandle } from '@/platform/RowList';
import { MoreButton } from '@/shared/components/MoreButton';
import { KeyboardAvoidingContainer, ThemedBackground } from '@/shared/components/themedContainers';
import { openActionSheet } from '@/shared/components/useDynamicActionSheet';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useProfile } from '@/shared/profile/useProfile';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { Messages } from './Messages';
import { TitleWithAvatar } from './TitleWithAvatar';
import { WriteBar } from './WriteBar';

type ConversationProps = NativeStackScreenProps<SignedInParams, 'Conversation'>;

/** What two riders write to each other. */
export function Conversation({ route: { params }, navigation }: ConversationProps) {
  const { receiverId: partner, fromPush = false } = params;
  // A link may lack the name.
  const { profile } = useProfile(partner, !params.userName);
  const userName = params.userName || profile.username;
  useSuppressor([`${ChannelDomains.message}-${partner}`]);

  const dispatch = useAppDispatch();
  const isNameless = useAppSelector(({ myProfile }) => !myProfile.username);
  useEffect(() => {
    // The partner is told who writes.
    if (fromPush && isNameless) dispatch(actionCreators.requestMyProfile());
  }, [dispatch, fromPush, isNameless]);

  const { BLOCKING_ENABLED } = useConfig();
  const { block } = useBlockedProfilesContext();
  const openMenu = () =>
    void openActionSheet({
      options: [
        {
          display: I18n.t('client.chat.options.report'),
          handler: () =>
            navigation.navigate(SignedInRoutes.Report, {
              entityType: DomainObjects.Profile,
              reportedId: partner,
              profileId: partner,
              username: userName,
            }),
        },
        {
          display: I18n.t('client.chat.options.block'),
          condition: BLOCKING_ENABLED,
          handler() {
            void block({ username: userName, sink: partner });
            navigation.goBack();
          },
        },
      ],
    });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the menu is the same for as long as the partner is
  useLayoutEffect(() => {
    navigation.setOptions({
      title: userName,
      headerTitle: () => <TitleWithAvatar name={userName} receiverId={partner} />,
      headerRight: () => <MoreButton onPress={openMenu} />,
    });
  }, [navigation, partner, userName]);

  const list = useRef<RowListHandle>(null);
  return (
    <ThemedBackground>
      {/* A push message may open another conversation here. */}
      <KeyboardAvoidingContainer key={partner}>
        <Messages partner={partner} list={list} />
        <WriteBar partner={partner} onSend={() => list.current?.scrollToOffset({ offset: 0 })} />
      </KeyboardAvoidingContainer>
    </ThemedBackground>
  );
}
