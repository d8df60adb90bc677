import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { useFormatDate } from '@/localization/useFormatDate';
import { reverseRichText } from '@/model/mentions';
import { useAnnouncement } from '@/shared/announce';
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
import { ThemeContext } from '@/shared/theme/ThemeProvider';
import { staticThemeConfigs } from '@/shared/theme/themeConfigs';
import { Body, BodySmall, BodyTiny } from '@/shared/typography';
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
  const { enabled: isHoliday } = useHolidayContext();
  const { theme, backgroundColor, textColor, linkColor, detailColor } = getBubbleColors(
    isMine,
    isRefused,
    isHoliday,
  );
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
        <ThemeContext value={theme}>
          <Body mb={0} style={{ color: textColor }}>
            <RichText
              text={text}
              enabled={isRefused ? NO_ENTITIES : ALL_ENTITIES}
              isThemed={false}
              linkStyle={{ color: linkColor, textDecorationLine: 'underline' }}
            />
          </Body>
        </ThemeContext>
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

/** A bubble looks the same on a light and on a dark page. */
function getBubbleColors(isMine: boolean, isRefused: boolean, isHoliday: boolean) {
  const { white, nearWhite, black, blue3, gray6, red2 } = colors;
  if (isRefused || !(isMine || isHoliday))
    return {
      theme: staticThemeConfigs.light,
      backgroundColor: white,
      textColor: black,
      linkColor: blue3,
      detailColor: isRefused ? red2 : gray6,
    };
  const holidayColor = isMine ? holidays.green : holidays.red;
  return {
    theme: staticThemeConfigs.dark,
    backgroundColor: isHoliday ? holidayColor : blue3,
    textColor: white,
    linkColor: nearWhite,
    detailColor: white,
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

const Bubble = styled(View)({
  maxWidth: '82%',
  marginHorizontal: spacing(1.5),
  paddingHorizontal: spacing(1.5),
  paddingVertical: spacing(1),
  borderRadius: ROUND,
});
const Footer = styled(View)({ alignSelf: 'flex-end' });
const Time = styled(BodyTiny)({ marginBottom: 0 });
