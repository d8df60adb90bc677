import { useState } from 'react';
import { IconNames, ImageNames } from '@/model/drawings';
import { BellIcon } from '@/modules/Notifications/BellIcon';
import { CacheImage } from '@/shared/components/CacheImage';
import { BadgeIcon } from '@/shared/icons/BadgeIcon';
import {
  ChevronDownIcon,
  CommentIcon,
  LikeIcon,
  MessageIcon,
  PencilIcon,
  PlusIcon,
  ShareIcon,
  TrashIcon,
  XIcon,
} from '@/shared/icons/fixedIcons';
import { HeaderImage } from '@/shared/icons/HeaderImage';
import { Icon } from '@/shared/icons/Icon';
import { imageFactory } from '@/shared/icons/imageFactory';
import { NotifyDot } from '@/shared/icons/NotifyDot';
import { BackIcon } from '@/shared/navigation/BackIcon';
import { colors } from '@/shared/theme/colors';
import { Example, Group } from './Group';

export function Icons() {
  const [isLiked, setLiked] = useState(false);
  return (
    <Group title="Icons">
      <Example name="By name">
        {Object.values(IconNames)
          .filter((name) => name !== IconNames.WordMark)
          .map((name) => (
            <Icon key={name} name={name} size={40} />
          ))}
      </Example>
      <Example name="In headers">
        <BackIcon />
        <HeaderImage />
        <BadgeIcon label="Messages" icon={<MessageIcon />} count={3} onPress={() => {}} />
        <BadgeIcon label="Notifications" icon={<BellIcon />} count={51} max={50} onPress={() => {}} />
        <ChevronDownIcon />
        <NotifyDot />
      </Example>
      <Example name="Below a post, on an empty tile">
        <BadgeIcon
          label="Like"
          icon={<LikeIcon active={isLiked} />}
          count={0}
          onPress={() => setLiked(!isLiked)}
        />
        <CommentIcon />
        <ShareIcon />
        <PlusIcon />
      </Example>
      <Example name="On colours">
        {[PencilIcon, TrashIcon, XIcon].map((OnColor, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes.
          <OnColor key={index} style={{ backgroundColor: colors.blue2 }} />
        ))}
      </Example>
      <Example name="Splash pictures">
        {Object.values(ImageNames).map((name) => (
          <CacheImage key={name} source={imageFactory(name)} style={{ width: 99, height: 60 }} />
        ))}
      </Example>
    </Group>
  );
}
