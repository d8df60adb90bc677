import { useState } from 'react';
import { IconNames } from '@/model/drawings';
import { TextRollover } from '@/modules/Posts/TextRollover';
import * as buttons from '@/shared/components/buttons';
import { Chip } from '@/shared/components/Chip';
import { IconButton } from '@/shared/components/IconButton';
import { LoadingIcon } from '@/shared/components/LoadingIcon';
import { Pill } from '@/shared/components/Pill';
import { RoundButton } from '@/shared/components/RoundButton';
import * as skewed from '@/shared/components/SkewedButton';
import { iconFactory } from '@/shared/icons/iconFactory';
import { Body } from '@/shared/typography';
import { Example, Group } from './Group';

const press = () => {};
const { Button: _, ...straight } = buttons;
const sizes = ['sm', 'md', 'lg'] as const;

export function Buttons() {
  const [count, setCount] = useState(9);
  return (
    <Group title="Buttons">
      {Object.entries({ ...skewed, ...straight }).map(([name, Button]) => (
        <Example key={name} name={name}>
          {sizes.map((size) => (
            <Button key={size} size={size} title="Ride" onPress={press} />
          ))}
          <Button size="sm" title="Disabled" disabled onPress={press} />
        </Example>
      ))}
      <Example name="Chip">
        <Chip label="Search" icon={IconNames.Search} onPress={press} />
        <Chip label="Zelenova" onPress={press} />
      </Example>
      <Example name="Pill">
        <Pill size="sm" title="Touring" onPress={press} />
        <Pill size="sm" title="Active" active onPress={press} />
        <Pill size="sm" title="Removable" active removeable onPress={press} />
      </Example>
      {(['primary', 'outlined', 'naked', 'nakedSubtle'] as const).map((variant) => (
        <Example key={variant} name={`IconButton, ${variant}: enabled, active, disabled, both`}>
          {[{}, { active: true }, { disabled: true }, { active: true, disabled: true }].map((state) => (
            <IconButton
              key={JSON.stringify(state)}
              variant={variant}
              icon={IconNames.Like}
              accessibilityLabel="Like"
              onPress={press}
              {...state}
            />
          ))}
        </Example>
      ))}
      <Example name="RoundButton">
        <RoundButton size="sm" Icon={iconFactory(IconNames.Pause)} label="Pause" onPress={press} />
        <RoundButton size="md" Icon={iconFactory(IconNames.Resume)} label="Resume" onPress={press} />
        <RoundButton size="lg" Icon={iconFactory(IconNames.Play)} label="Start" onPress={press} />
      </Example>
      <Example name="LoadingIcon and TextRollover: press them">
        <LoadingIcon onPress={() => new Promise((done) => setTimeout(done, 2000))}>
          {(start) => <buttons.TextButton size="sm" title="Share" onPress={start} />}
        </LoadingIcon>
        <TextRollover
          text={count}
          renderText={(text) => <Body mb={0}>{text}</Body>}
          onPress={() => setCount(count + 1)}
        />
      </Example>
    </Group>
  );
}
