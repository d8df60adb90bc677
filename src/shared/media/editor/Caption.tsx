import { useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { Input } from '@/shared/forms/Input';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';

interface Props {
  caption: string;
  onChange: (text: string) => void;
}

/** The caption field at the bottom of a picture. It keeps what the rider types, even if `caption` changes. */
export function Caption({ caption, onChange }: Props) {
  const [text, setText] = useState(caption);

  function change(typed: string) {
    setText(typed);
    onChange(typed);
  }

  return (
    <Strip>
      <Input
        naked
        value={text}
        onChangeText={change}
        placeholder={I18n.t('client.newsFeedTab.composeScreen.captionPlaceholder')}
      />
    </Strip>
  );
}

const Strip = styled(View)((theme) => ({
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: 0,
  paddingHorizontal: spacing(2),
  backgroundColor: withAlpha(theme.background, '90'),
}));
