import { memo, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { reverseRichText } from '@/model/mentions';
import { useAnnounced } from '@/shared/announce';
import { HeardText } from '@/shared/components/HeardText';
import { RowTransparent } from '@/shared/components/layout';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { holidays } from '@/shared/holiday/palette';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { Icon } from '@/shared/icons/Icon';
import { EntityType } from '@/shared/richText/entities';
import { RichText } from '@/shared/richText/RichText';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodySmall, BodyTiny } from '@/shared/typography';
import type { MessageRow } from './toRows';

interface MessageBubbleProps {
  message: MessageRow;
  /** The name of who wrote it. */
  author: string;
  /** It came while the rider was looking. */
  isNews: boolean;
}

/** A message, the rider's own on the right. */
export const MessageBubble = memo(function MessageBubble({ message, author, isNews }: MessageBubbleProps) {
  const { text, createdAt, isMine, isOnItsWay, startsDay, startsTurn, endsTurn } = message;
  const { ground, ink, link, faint } = useLook(isMine);
  const side = isMine ? 'flex-end' : 'flex-start';
  const bubble = (
    <View>
      {startsDay && <Day>{I18n.formatDate(createdAt, 'PPP')}</Day>}
      {startsTurn && <HeardText>{author}</HeardText>}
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
        <RichText
          text={text}
          enabled={ENTITIES}
          isThemed={false}
          textStyle={[reading, { color: ink }]}
          linkStyle={{ color: link, textDecorationLine: 'underline' }}
        />
        <Foot>
          {isOnItsWay && <Waiting color={faint} />}
          {createdAt ? <Time style={{ color: faint }}>{I18n.formatDate(createdAt, 'p')}</Time> : null}
        </Foot>
      </Bubble>
    </View>
  );
  return isNews ? <Aloud text={`${author}: ${reverseRichText(text)}`}>{bubble}</Aloud> : bubble;
});

const Aloud = ({ text, children }: { text: string; children: ReactNode }) => (
  <View {...useAnnounced(text)}>{children}</View>
);

const ENTITIES = [EntityType.HYPERLINK, EntityType.MENTION];

function useLook(isMine: boolean) {
  const { enabled: isHoliday } = useHolidayContext();
  const { speechBubble, textHighContrast, textLowContrast, textButtonPrimary } = useTheme();
  const { white, nearWhite, blue3 } = colors;
  if (isHoliday)
    return { ground: isMine ? holidays.green : holidays.red, ink: white, link: nearWhite, faint: white };
  if (isMine) return { ground: blue3, ink: white, link: nearWhite, faint: white };
  return { ground: speechBubble, ink: textHighContrast, link: textButtonPrimary, faint: textLowContrast };
}

/** Most messages arrive before anybody could read this. */
function Waiting({ color }: { color: string }) {
  const [isLong, setLong] = useState(false);
  useTimeout(() => setLong(true), 1_000);
  return (
    isLong && (
      <View role="img" aria-label={I18n.t('client.chat.notSentYet')}>
        <Icon name={IconNames.Time} size={14} color={color} />
      </View>
    )
  );
}

const ROUND = 18;
/** Where a bubble meets the next one of the same rider. */
const SHARP = 4;

const Day = styled(BodySmall)((theme) => ({
  textAlign: 'center',
  marginTop: spacing(2),
  marginBottom: spacing(0.5),
  color: theme.textLowContrast,
}));

/** The time stands behind a short text, and below a long one. */
const Bubble = styled(RowTransparent)({
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  alignItems: 'flex-end',
  columnGap: spacing(1),
  maxWidth: '82%',
  marginHorizontal: spacing(1.5),
  paddingHorizontal: spacing(1.5),
  paddingVertical: spacing(1),
  borderRadius: ROUND,
});
const reading = { fontSize: 16, lineHeight: 21, flexShrink: 1, flexGrow: 1, maxWidth: '100%' } as const;
const Foot = styled(RowTransparent)({ alignItems: 'center', columnGap: 3 });
const Time = styled(BodyTiny)({ marginBottom: 0 });
