import { IconNames } from '@/model/drawings';
import type { Location } from '@/model/records';
import { openURL } from '@/platform/links';
import { TouchArea } from '@/shared/components/touchAreas';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { directionsTo } from './directionsTo';
import { Fact, FactTitle } from './Fact';

/** The place where the event starts. Pressed, it opens directions. */
export function EventPlace({ place }: { place: Location }) {
  const [open] = useAsyncTask(openURL);
  const directions = directionsTo(place);
  if (!directions) return null;
  const { remoteResource, humanized, location } = place;
  // Shows the coordinates if the place was picked on the map and has no name.
  const point = location?.coordinates?.map((degrees) => degrees.toFixed(4)).reverse();
  const name = remoteResource?.name || humanized || point?.join(', ');
  return (
    <TouchArea accessibilityRole="link" onPress={() => void open(directions)}>
      <Fact icon={IconNames['Map-pin']}>
        <FactTitle>{name}</FactTitle>
        {remoteResource?.vicinity ? <Vicinity>{remoteResource.vicinity}</Vicinity> : null}
      </Fact>
    </TouchArea>
  );
}

const Vicinity = styled(Body)((theme) => ({ marginBottom: 0, color: theme.textLowContrast }));
