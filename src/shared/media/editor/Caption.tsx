import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { Input } from '@/shared/forms/Input';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';

/** How long the rider has to rest before the caption is passed on. */
const PAUSE_MS = 500;

interface Props {
  caption: string;
  /** Told the last text of a burst, also when the picture is gone by then. */
  onChange: (text: string) => void;
}

/** Lies over the foot of a picture. What is typed there counts, whatever `caption` becomes. */
export function Caption({ caption, onChange }: Props) {
  const [text, setText] = useState(caption);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const newest = useRef(onChange);
  useEffect(() => {
    newest.current = onChange;
  });

  function change(typed: string) {
    setText(typed);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(typed), PAUSE_MS);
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
