import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { NotificationColumn } from '@/modules/Notifications/list/NotificationColumn';
import { UndoRow } from '@/modules/Notifications/list/UndoRow';
import { DefaultSourceImage } from '@/modules/Profile/bio/DefaultSourceImage';
import { Accordian } from '@/shared/components/Accordian';
import { type AVATAR_SIZES, Avatar } from '@/shared/components/Avatar';
import { BrickSelector } from '@/shared/components/BrickSelector';
import { BannerWarning } from '@/shared/components/banners';
import { InlineActionButton } from '@/shared/components/buttons';
import { EmptyList, EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { StyledRow } from '@/shared/components/layout';
import { Line, LineWithLeftMargin } from '@/shared/components/lines';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { PlatformVibrancy } from '@/shared/components/PlatformVibrancy';
import { Error as LoadError, ResponseError } from '@/shared/components/ResponseError';
import { StyledSectionListHeader } from '@/shared/components/StyledSectionListHeader';
import { StyledTabBar } from '@/shared/components/StyledTabBar';
import { SwipeRow } from '@/shared/components/SwipeRow';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { CenteredSpinner, ThemedRefreshControl } from '@/shared/components/spinners';
import { Option, UnderRow } from '@/shared/components/swipeRowParts';
import { TertiaryNavItem } from '@/shared/components/TertiaryNavItem';
import { TimeAgo } from '@/shared/components/TimeAgo';
import { TabFlatList } from '@/shared/components/tabLists';
import { PencilIcon, TrashIcon } from '@/shared/icons/fixedIcons';
import { NextPageError } from '@/shared/lists/listStates';
import { colors } from '@/shared/theme/colors';
import { Body, BodySmall, Label, Title4 } from '@/shared/typography';
import { Example, Group } from './Group';

const banner = require('../../assets/default-banner.webp');
const fiveMinutesAgo = Date.now() - 300_000;
const tabs = ['Riders', 'Places', 'Hashtags', 'Clubs'].map((title) => ({ key: title, title }));

export function Lists() {
  const [styles, setStyles] = useState(['Cruising', 'Off-road']);
  const [skills, setSkills] = useState(['Wheelies', 'Cornering in the rain', 'Map reading']);
  const [preview, setPreview] = useState(false);
  const toggle = (style: string) =>
    setStyles(styles.includes(style) ? styles.filter((old) => old !== style) : [...styles, style]);
  const skillBricks = skills.map((name) => ({
    name,
    removable: true,
    onRemove: () => setSkills(skills.filter((old) => old !== name)),
  }));

  return (
    <>
      <Group title="Avatars">
        <Example name="Sizes">
          {(['xs', 's', 'm', 'l'] as const satisfies (keyof typeof AVATAR_SIZES)[]).map((size) => (
            <Avatar key={size} size={size} />
          ))}
        </Example>
        <Example name="A picture that covers the default one, and one that does not load">
          <DefaultSourceImage
            defaultSource={banner}
            source={{ uri: '/nothing.png' }}
            style={{ width: 160, height: 90 }}
          />
          <View>
            <DefaultSourceImage defaultSource={banner} style={{ width: 160, height: 90, borderRadius: 8 }} />
            <PlatformVibrancy blurAmount={5} />
          </View>
        </Example>
      </Group>
      <Group title="Chips">
        <BrickSelector
          superSet={['Touring', 'Cruising', 'Track days', 'Off-road', 'Commuting', 'Café racing']}
          activeSet={styles}
          keyAdaptor={(style) => style}
          labelExtractor={(style) => style}
          onSelect={toggle}
        />
        <BrickSelector
          superSet={skillBricks}
          activeSet={styles}
          keyAdaptor={({ name }) => name}
          activeKeyAdaptor={(name) => name}
          labelExtractor={({ name }) => name}
          onSelect={({ name }) => toggle(name)}
          preview={preview}
        />
        <InlineActionButton title="Show how they open" onPress={() => setPreview(!preview)} />
      </Group>
      <Group title="Rows" wide>
        <StyledSectionListHeader>
          <Label mb={0}>Gear</Label>
          <BodySmall mb={0}>
            <TimeAgo time={fiveMinutesAgo} />, <TimeAgo time={fiveMinutesAgo} hideAgo />, <TimeAgo />
          </BodySmall>
        </StyledSectionListHeader>
        {['A jacket', 'A pair of gloves that has a name so long that it takes more than one line'].map(
          (name) => (
            <View key={name}>
              <SwipeRow
                width={176}
                actions={
                  <UnderRow>
                    <Option label="Edit" background={colors.blue2} onPress={() => {}}>
                      <PencilIcon />
                    </Option>
                    <Option label="Delete" background={colors.red2} onPress={() => {}}>
                      <TrashIcon />
                    </Option>
                  </UnderRow>
                }
              >
                <StyledRow alignItems="center">
                  <Avatar />
                  <NotificationColumn>
                    <Body mb={0}>{name}</Body>
                  </NotificationColumn>
                </StyledRow>
              </SwipeRow>
              <LineWithLeftMargin />
            </View>
          ),
        )}
        <UndoRow strings="Swipe to undo delete" />
        <Line />
        <TertiaryNavItem onPress={() => {}}>
          <Title4 textTransform="uppercase">Account</Title4>
        </TertiaryNavItem>
        <LineWithLeftMargin />
        <TertiaryNavItem onPress={() => {}} disabled>
          <Title4 textTransform="uppercase">Disabled</Title4>
        </TertiaryNavItem>
        <Accordian
          renderToggle={({ open, onPress }) => (
            <InlineActionButton title={open ? 'Close' : 'Open'} onPress={onPress} />
          )}
          renderBody={({ open }) => open && <Body>What was hidden</Body>}
        />
      </Group>
      <Group title="Tabs" wide>
        <Tabs />
        <Body />
        <CollapsingTabs />
      </Group>
      <Group title="Nothing to show" wide>
        <EmptyStateMainText mainText="No results found" />
        <EmptyList text="Nothing to show" />
        <CenteredSpinner />
        <NextPageError error={new Error('offline')} onReload={() => {}} />
        <BannerWarning message="This bike is not seen by other riders yet" />
        <NotFoundBanner message="This club is gone" inline />
        <View style={{ height: 120 }}>
          <NotFoundBanner message="This club is gone" />
        </View>
        <View style={{ height: 200 }}>
          <ResponseError domain="Post" error={new Error('offline')} onReload={() => {}} />
        </View>
        <View style={{ height: 120 }}>
          <LoadError message="Looks like this Post no longer exists" />
        </View>
      </Group>
    </>
  );
}

function Tabs() {
  const [index, setIndex] = useState(0);
  return (
    <View style={{ height: 160 }}>
      <SwipingTabs
        tabs={tabs}
        index={index}
        onIndexChange={setIndex}
        renderTabBar={(bar) => <StyledTabBar {...bar} width={140} />}
        renderPage={(key) => <Body style={{ padding: 16 }}>{key}</Body>}
      />
    </View>
  );
}

/** Tabs below a collapsing header, with lists that can be pulled to refresh. */
function CollapsingTabs() {
  const [index, setIndex] = useState(0);
  const [isLoading, setLoading] = useState(false);
  const load = () => {
    setLoading(true);
    setTimeout(() => setLoading(false), 2000);
  };
  const refreshControl = <ThemedRefreshControl refreshing={isLoading} onRefresh={load} />;
  const lines = Array.from({ length: 40 }, (_, line) => `Line ${line + 1}`);
  return (
    <View style={{ height: 420 }}>
      <SwipingTabs
        tabs={tabs.slice(0, 3)}
        index={index}
        onIndexChange={setIndex}
        header={<DefaultSourceImage defaultSource={banner} style={{ height: 200 }} />}
        renderPage={(key) => (
          <TabFlatList
            data={key === 'Places' ? ['Short'] : lines}
            refreshControl={refreshControl}
            ListHeaderComponent={
              <ScrollView horizontal>
                <Body numberOfLines={1} style={{ padding: 16 }}>
                  {lines.slice(0, 12).join(', ')}
                </Body>
              </ScrollView>
            }
            renderItem={({ item }) => <Body style={{ padding: 16 }}>{`${key}: ${item}`}</Body>}
          />
        )}
      />
    </View>
  );
}
