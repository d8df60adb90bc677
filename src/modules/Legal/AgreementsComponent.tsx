import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, Title2, Title3 } from '@/shared/typography';
import type { AgreementCopy } from './agreementDocument';

interface Props extends AgreementCopy {
  updatedAt: string;
  /** The label before the date, in the rider's language. */
  strings: string;
}

/** A complete legal document. */
export function AgreementsComponent({ title, updatedAt, strings, notice, sections }: Props) {
  return (
    <>
      <Title role="heading">{title}</Title>
      <Body>{`${strings}${updatedAt}`}</Body>
      <Subtitle>{notice}</Subtitle>
      {sections.map(({ header, subheader, body }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a document never changes, and its sections have no other name
        <View key={index} testID="agreement-section">
          <Title role={header ? 'heading' : undefined}>{header}</Title>
          <Subtitle role={subheader ? 'heading' : undefined}>{subheader}</Subtitle>
          <Body>{body}</Body>
        </View>
      ))}
    </>
  );
}

const heading = { marginTop: spacing(1), marginBottom: spacing(1) };
const Title = styled(Title2)(heading);
const Subtitle = styled(Title3)(heading);
