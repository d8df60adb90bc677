/*
 * Draws one row of the conversation list: name, preview, time and unread mark, inside a swipeable
 * row with a delete button. When `toRooms` has set `latest`, the time is wrapped in that message's
 * delivery status; otherwise it stands alone. Pressing and deleting are left to the callbacks from
 * `ChatScreen`.
 */
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import {
  ACTION_BTN_WIDTH,
  ActionableButton,
  ActionableButtonsWrap,
} from '@/shared/components/ActionableButton';
import { AVATAR_SIZES } from '@/shared/components/Avatar';
import { ActivityPostedAt } from '@/shared/components/activityTexts';
import { pictureLabel } from '@/shared/components/pictureLabel';
import { SwipeRow } from '@/shared/components/SwipeRow';
import { TimeAgo } from '@/shared/components/TimeAgo';
import { DeliveryStatus } from '@/shared/outbox/DeliveryStatus';
import { RiderRow } from '@/shared/profile/RiderRow';
import { useProfile } from '@/shared/profile/useProfile';
import { EntityType } from '@/shared/richText/entities';
import { RichText } from '@/shared/richText/RichText';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body, BodySmall, Title4 } from '@/shared/typography';
import type { ListedRoom } from './toRooms';

interface RoomItemProps {
  room: ListedRoom;
  onPress: () => void;
  /**
   * Called directly by the button's press; the row itself asks for no confirmation.
   */
  onDelete: () => void;
}

/** A conversation in the list, with its latest message. Swiping it aside offers to delete it. */
export function RoomItem({ room, onPress, onDelete }: RoomItemProps) {
  const { textButtonSecondary, textButtonInline } = useTheme();
  // The second argument is true only for a room without a name, such as one that `toRooms` adds
  // for a first message still in the outbox.
  const { profile } = useProfile(room._id, !room.userName);
  // `||` and not `??`, because those rooms have an empty string as their name, which has to give
  // way to the profile's.
  const userName = room.userName || profile.username;
  const time = (
    <ActivityPostedAt>
      <TimeAgo time={room.updatedAt} />
    </ActivityPostedAt>
  );
  // The `key` on the delivery status makes React mount a new one when another message becomes the
  // latest, so no component state carries over from the previous message. An empty preview is left
  // out, so it takes up no line.
  return (
    <SwipeRow
      width={ACTION_BTN_WIDTH}
      actions={
        <ActionableButtonsWrap>
          <ActionableButton
            icon={IconNames.Trash}
            label={I18n.t('client.chat.swipeDeleteLabel')}
            of={userName}
            isDestructive
            onPress={onDelete}
          />
        </ActionableButtonsWrap>
      }
    >
      <RiderRow profileId={room._id} picture={room.avatar} onPress={onPress}>
        <Name numberOfLines={1}>{userName}</Name>
        {room.preview ? (
          <Body numberOfLines={1} mb={0}>
            <RichText text={room.preview} enabled={MENTIONS} isThemed={false} />
          </Body>
        ) : null}
        {room.latest ? (
          <DeliveryStatus
            key={room.latest._id}
            message={room.latest}
            Text={BodySmall}
            color={room.latest.state === 'refused' ? textButtonInline : textButtonSecondary}
          >
            {time}
          </DeliveryStatus>
        ) : (
          time
        )}
      </RiderRow>
      {room.hasUnread && <Dot {...pictureLabel(I18n.t('client.chat.unread'))} />}
    </SwipeRow>
  );
}

/**
 * Outside the component, so that each render passes the same array.
 */
const MENTIONS = [EntityType.MENTION];

const Name = styled(Title4)({ lineHeight: 26 });

/**
 * Also halved for the corner radius: 16 wide and high with a radius of 8 gives a circle.
 */
const DOT_SIZE = 16;
/** The unread mark on the corner of the picture. */
const Dot = styled(View)((theme) => ({
  position: 'absolute',
  // The picture is centred in the row.
  top: '50%',
  marginTop: -AVATAR_SIZES.s / 2,
  left: spacing(2),
  width: DOT_SIZE,
  height: DOT_SIZE,
  borderRadius: DOT_SIZE / 2,
  backgroundColor: theme.buttonSecondary,
  pointerEvents: 'none',
}));
