import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { reverseRichText } from '@/model/mentions';
import { useAnnouncement } from '@/shared/announce';
import { RowTransparent } from '@/shared/components/layout';
import { ScreenReaderText } from '@/shared/components/ScreenReaderText';
import { Touchable } from '@/shared/components/Touchable';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { holidays } from '@/shared/holiday/palette';
import { DeliveryStatus } from '@/shared/outbox/DeliveryStatus';
import { offerRetry } from '@/shared/outbox/offerRetry';
import { EntityType } from '@/shared/richText/entities';
import { ThreadText } from '@/shared/richText/ThreadText';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall, BodyTiny } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';
import type { MessageRow } from './toRows';

interface MessageBubbleProps {
  message: MessageRow;
  author: string;
  /** It arrived while the conversation was open. */
  isNew: boolean;
}

/** A message; the rider's own are on the right. Pressing one that failed offers to send it again or to delete it. */
export const MessageBubble = memo(function MessageBubble({ message, author, isNew }: MessageBubbleProps) {
  const { text, createdAt, isMine, state, startsDay, startsTurn, endsTurn } = message;
  const formatDate = useFormatDate();
  const isRefused = state === 'refused';
  const { ground, ink, link, faint } = useLook(isMine, isRefused);
  const side = isMine ? 'flex-end' : 'flex-start';
  const bubble = (
    <View>
      {startsDay && <Day>{formatDate(createdAt, 'PPP')}</Day>}
      {startsTurn && <ScreenReaderText>{author}</ScreenReaderText>}
      <Bubble
        style={[
          { alignSelf: side, backgroundColor: ground, marginTop: startsTurn ? spacing(1) : 2 },
          isMine
            ? {
                borderTopRightRadius: startsTurn ? ROUND : SHARP,
                borderBottomRightRadius: endsTurn ? ROUND : SHARP,
              }
            : {
                borderTopLeftRadius: startsTurn ? ROUND : SHARP,
                borderBottomLeftRadius: endsTurn ? ROUND : SHARP,
              },
        ]}
      >
        <ThreadText
          author={author}
          text={text}
          enabled={isRefused ? NONE : ENTITIES}
          isThemed={false}
          textStyle={[reading, { color: ink }]}
          linkStyle={{ color: link, textDecorationLine: 'underline' }}
        />
        <Foot>
          <DeliveryStatus message={message} color={faint} Text={BodyTiny}>
            {createdAt ? <Time style={{ color: faint }}>{formatDate(createdAt, 'p')}</Time> : null}
          </DeliveryStatus>
        </Foot>
        {isRefused && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={withName(I18n.t('client.outbox.notSent'), reverseRichText(text))}
            style={cover}
            onPress={() => offerRetry(message._id)}
          />
        )}
      </Bubble>
    </View>
  );
  return isNew ? <Aloud text={`${author}: ${reverseRichText(text)}`}>{bubble}</Aloud> : bubble;
});

const Aloud = ({ text, children }: { text: string; children: ReactNode }) => (
  <View {...useAnnouncement(text)}>{children}</View>
);

const ENTITIES = [EntityType.HYPERLINK, EntityType.MENTION];
const NONE: typeof ENTITIES = [];

function useLook(isMine: boolean, isRefused: boolean) {
  const { enabled: isHoliday } = useHolidayContext();
  const { speechBubble, textHighContrast, textLowContrast, textButtonPrimary, textButtonInline } = useTheme();
  const { white, nearWhite, blue3 } = colors;
  if (isRefused)
    return { ground: speechBubble, ink: textHighContrast, link: textButtonPrimary, faint: textButtonInline };
  if (isHoliday)
    return { ground: isMine ? holidays.green : holidays.red, ink: white, link: nearWhite, faint: white };
  if (isMine) return { ground: blue3, ink: white, link: nearWhite, faint: white };
  return { ground: speechBubble, ink: textHighContrast, link: textButtonPrimary, faint: textLowContrast };
}

/** Enlarges the touch target of one-line bubbles. */
const cover = { ...StyleSheet.absoluteFill, top: -4, bottom: -4 } as const;

const ROUND = 18;
/** The corner radius between two bubbles of the same rider. */
const SHARP = 4;

const Day = styled(BodySmall)((theme) => ({
  textAlign: 'center',
  marginTop: spacing(2),
  marginBottom: spacing(0.5),
  color: theme.textLowContrast,
}));

/** The time stands next to a short text, and below a long one. */
const Bubble = styled(RowTransparent)({
  flexWrap: 'wrap',
  alignItems: 'flex-end',
  columnGap: spacing(1),
  maxWidth: '82%',
  marginHorizontal: spacing(1.5),
  paddingHorizontal: spacing(1.5),
  paddingVertical: spacing(1),
  borderRadius: ROUND,
});
const reading = { fontSize: 16, lineHeight: 21, flexShrink: 1, maxWidth: '100%' } as const;
const Foot = styled(RowTransparent)({ alignItems: 'center', columnGap: 3, marginLeft: 'auto' });
const Time = styled(BodyTiny)({ marginBottom: 0 });
