/*
 * Renders a section with technical details of the device under fixed English labels. The push
 * token, device id and advertising id come from asynchronous reads, each held by its own
 * `useAsyncValue`, so every entry is drawn at once and fills in when its value arrives. The
 * tracking permission is not displayed: its button writes the result to the log.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { getAdvertisingId } from '@/platform/advertisingId';
import { getDeviceId } from '@/platform/deviceId';
import { deviceInfo } from '@/platform/deviceInfo';
import { pushMessages } from '@/platform/pushMessages';
import { InlineActionButton } from '@/shared/components/buttons';
import { StyledSection } from '@/shared/components/layout';
import { getTrackingTransparencyPermission } from '@/shared/permissions';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall, Label, Title4 } from '@/shared/typography';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';

/** Technical details of the device, for administrators. Always in English. */
export function AdminZone() {
  // `undefined` at any step hides the whole entry, while an empty list keeps it and shows "No
  // deployments available".
  const deployments = useMyProfile().adminSettings?.deployments?.[deviceInfo.platformOs];
  // The function itself is passed, not an inline arrow. `useAsyncValue` has it as effect
  // dependency, so an arrow, new at each render, would start another read after every result.
  const instanceId = useAsyncValue(pushMessages.getToken);
  const deviceId = useAsyncValue(getDeviceId);
  // `null` if the rider has limited ad tracking.
  const advertisingId = useAsyncValue(getAdvertisingId);
  // Three states: `undefined` (not read yet, or failed) gives an empty text, `null` gives "true",
  // and an id gives "false".
  const isLimited = advertisingId === undefined ? '' : String(advertisingId === null);

  return (
    <StyledSection>
      <Title4 role="heading">ADMIN ZONE</Title4>
      <Entry label="AppTrackingTransparency">
        <InlineActionButton
          title="log result"
          viewStyles={{ paddingHorizontal: 0 }}
          onPress={logTrackingTransparency}
        />
      </Entry>
      {deployments && (
        <Entry label="Change Deployment">
          {(deployments.length > 0 ? deployments : [{ key: '', name: 'No deployments available' }]).map(
            ({ key, name }) => (
              <Value key={key}>{name}</Value>
            ),
          )}
        </Entry>
      )}
      <Entry label="Instance id">
        <Value selectable>{instanceId}</Value>
      </Entry>
      <Entry label="Device id">
        <Value selectable>{deviceId}</Value>
      </Entry>
      <Entry label="Advertising id">
        <Value selectable>{advertisingId}</Value>
      </Entry>
      <Entry label="Ad tracking is limited">
        <Value selectable>{isLimited}</Value>
      </Entry>
    </StyledSection>
  );
}

/**
 * Both outcomes end in the log, each under its own tag, so a rejected permission request does not
 * become an unhandled rejection.
 */
const logTrackingTransparency = () =>
  getTrackingTransparencyPermission().then(
    (isAllowed) => logger.tag('trackingTransparency').warn(String(isAllowed)),
    (error) => logger.tag('trackingTransparencyError').error(error),
  );

/** Reads a value once. `undefined` until then, and after a failure. */
function useAsyncValue<Value>(read: () => Promise<Value>): Value | undefined {
  const [value, setValue] = useState<Value>();
  // What `cancellableRequest` returns becomes the effect's cleanup, which React runs on unmount
  // and before the effect runs again for another `read`.
  useEffect(() => cancellableRequest(read(), setValue), [read]);
  return value;
}

const Entry = ({ label, children }: { label: string; children: ReactNode }) => (
  <Pair>
    <Label mb={0}>{label}</Label>
    {children}
  </Pair>
);

const Pair = styled(View)({ alignItems: 'flex-start', marginTop: spacing(1.5) });
const Value = styled(BodySmall)({ marginBottom: 0 });
