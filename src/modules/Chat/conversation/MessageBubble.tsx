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
import { RichText } from '@/shared/richText/RichText';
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
  const { backgroundColor, textColor, linkColor, detailColor } = useBubbleColors(isMine, isRefused);
  const side = isMine ? 'flex-end' : 'flex-start';
  const bubble = (
    <View>
      {startsDay && <Day>{formatDate(createdAt, 'PPP')}</Day>}
      {startsTurn && <ScreenReaderText>{author}</ScreenReaderText>}
      <Bubble
        style={[
          { alignSelf: side, backgroundColor, marginTop: startsTurn ? spacing(1) : 2 },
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
        <RichText
          text={text}
          enabled={isRefused ? NO_ENTITIES : ALL_ENTITIES}
          isThemed={false}
          textStyle={[textStyle, { color: textColor }]}
          linkStyle={{ color: linkColor, textDecorationLine: 'underline' }}
        />
        <Footer>
          <DeliveryStatus message={message} color={detailColor} Text={BodyTiny}>
            {createdAt ? <Time style={{ color: detailColor }}>{formatDate(createdAt, 'p')}</Time> : null}
          </DeliveryStatus>
        </Footer>
        {isRefused && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={withName(I18n.t('client.outbox.notSent'), reverseRichText(text))}
            style={coverStyle}
            onPress={() => offerRetry(message._id)}
          />
        )}
      </Bubble>
    </View>
  );
  return isNew ? <Announced text={`${author}: ${reverseRichText(text)}`}>{bubble}</Announced> : bubble;
});

const Announced = ({ text, children }: { text: string; children: ReactNode }) => (
  <View {...useAnnouncement(text)}>{children}</View>
);

const ALL_ENTITIES = [EntityType.HYPERLINK, EntityType.MENTION];
const NO_ENTITIES: typeof ALL_ENTITIES = [];

function useBubbleColors(isMine: boolean, isRefused: boolean) {
  const { enabled: isHoliday } = useHolidayContext();
  const { speechBubble, textHighContrast, textLowContrast, textButtonPrimary, textButtonInline } = useTheme();
  const { white, nearWhite, blue3 } = colors;
  if (isRefused)
    return {
      backgroundColor: speechBubble,
      textColor: textHighContrast,
      linkColor: textButtonPrimary,
      detailColor: textButtonInline,
    };
  if (isHoliday)
    return {
      backgroundColor: isMine ? holidays.green : holidays.red,
      textColor: white,
      linkColor: nearWhite,
      detailColor: white,
    };
  if (isMine) return { backgroundColor: blue3, textColor: white, linkColor: nearWhite, detailColor: white };
  return {
    backgroundColor: speechBubble,
    textColor: textHighContrast,
    linkColor: textButtonPrimary,
    detailColor: textLowContrast,
  };
}

/** Enlarges the touch target of one-line bubbles. */
const coverStyle = { ...StyleSheet.absoluteFill, top: -4, bottom: -4 } as const;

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
const textStyle = { fontSize: 16, lineHeight: 21, flexShrink: 1, maxWidth: '100%' } as const;
const Footer = styled(RowTransparent)({ alignItems: 'center', columnGap: 3, marginLeft: 'auto' });
const Time = styled(BodyTiny)({ marginBottom: 0 });
