/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text as MockText } from 'react-native';
import { outboxEntries } from '@/api/outboxEntries';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { IconNames } from '@/model/drawings';
import { DomainObjects, PostAttachmentTypes, PostType, UploadStatus } from '@/model/entities';
import type { Post, PostAttachment } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import * as actionSheet from '@/platform/actionSheet';
import * as alerts from '@/platform/alerts';
import * as shareSheet from '@/platform/shareSheet';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { dynamicLinks } from '@/shared/dynamicLinks/dynamicLinks';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import { useAppSelector } from '@/store/hooks';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import type { Phone } from '../../../server/testServices';
import { actAs } from '../../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { renderInApp } from '../../../test/render';
import { pause, until } from '../../../test/until';
import { PostItem } from './PostItem';
import { PinActions, type PostItemProps } from './postItemProps';

/** Records which of the expensive parts were rendered. */
const mockRendered: string[] = [];
// The stub logs each render, so a test can tell whether a change of state reached the text at all.
// Jest lifts these factories above the imports and lets them use only outside variables whose
// names begin with "mock", hence MockText and mockRendered.
jest.mock('@/shared/richText/TextBlockWithShowMore', () => ({
  TextBlockWithShowMore({ text }: { text: string }) {
    mockRendered.push('text');
    return <MockText>{text}</MockText>;
  },
}));
// The stub shows the path of the first local file, or "no file" without one. Pressing it runs the
// real retry hook, which is loaded inside because the factory can't use an import.
jest.mock('./media/PostMedia', () => ({
  PostMedia({ postId, localMedia }: { postId: string; localMedia?: readonly { path: string }[] }) {
    mockRendered.push('media');
    const { useRetryMedia } = jest.requireActual('./useRetryMedia');
    return <MockText onPress={useRetryMedia(postId)}>{localMedia?.[0]?.path ?? 'no file'}</MockText>;
  },
}));

/**
 * All tests share this store, so each post opened below has an id of its own. An id used twice
 * would bring along the likes, pins or deletion of an earlier test.
 */
const { store } = createBrumoStore();
let ada: Phone;
let bo: Phone;

// Ada is the rider who uses the application: her id becomes the profile in the store, so a post
// with her ownerId counts as her own. Bo exists only as another rider whose posts she sees.
beforeAll(async () => {
  ada = await actAs('ada');
  bo = await localServices.signUp('bo');
  store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id, username: 'Ada' }));
});

const Stack = createNativeStackNavigator();
const Empty = () => null;

/**
 * Reads the post from the store, so that a dispatched change arrives as a new item, as it would in
 * a list. It renders nothing once the post is deleted, which the deletion test relies on.
 */
function Row({ id, ...props }: { id: string } & Partial<PostItemProps>) {
  const item = useAppSelector((state) => getPost(state, id));
  return item.data && !item.isDeleted ? <PostItem item={item} feed="global" {...props} /> : null;
}

/** Renders a post as a list does. */
async function open(id: string, post: Partial<Post>, props?: Partial<PostItemProps>, owner = bo) {
  const text = 'Home';
  // The server has to know the post under the same id before a test sends commands about it. It
  // gets only the type and the text; the fields in `post` exist in the store alone.
  await owner.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text } }, id);
  const fullPost: Post = {
    id,
    ownerId: owner.id,
    authorName: 'Bo',
    data: { type: PostType.Post, text },
    ...post,
  };
  // The post must be in the store before rendering, since Row finds it there by its id.
  store.dispatch(domainActionCreators.post.updatePost(fullPost, 'feed'));
  renderInApp(
    <NavigationContainer ref={TopLevelNavigation.setTopLevelNavigator}>
      <Stack.Navigator>
        <Stack.Screen name="Main">{() => <Row id={id} {...props} />}</Stack.Screen>
        <Stack.Screen name="Club" component={Empty} />
        <Stack.Screen name="Comments" component={Empty} />
        <Stack.Screen name="ProfileGate" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
    store,
  );
  // Lets the updates that follow the first render finish. Only then is the log emptied, so that it
  // holds just the renders that a test causes itself.
  await act(async () => {});
  mockRendered.length = 0;
}

const press = (name: string | RegExp, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));
/** Opens the post's menu and chooses one of its entries. */
async function choose(entry: string) {
  // The mocked sheet answers with the index of the wanted entry, as if a rider had pressed it. An
  // entry that isn't offered gives -1. The mock stays in place afterwards, so a test can look at
  // the options of its last call.
  const sheet = jest.spyOn(actionSheet, 'showActionSheet');
  sheet.mockImplementation(async ({ options }) => options.findIndex(({ text }) => text === entry));
  await act(async () => press(/^Options/));
}
const storedPost = (id: string) => getPost(store.getState(), id);
const barMessages = () => {
  const { successMessage, errorMessage } = store.getState().notificationBar;
  return [successMessage, errorMessage];
};

test('a like shows at once, renders only the footer, and reaches the server although the row is gone', async () => {
  await open('liked', { likeCount: 1, media: { type: 'image' } });
  // The three taps like, unlike and like again, so the count goes 1, 2, 1, 2 and the post ends up
  // liked. The server should then hear of one like and no removal, as checked below.
  for (let taps = 0; taps < 3; taps += 1) press('Like: Bo', 'checkbox');
  expect(storedPost('liked')).toMatchObject({ likedByMe: true, likeCount: 2 });
  expect(mockRendered).toEqual([]);

  // The row goes away before anything is awaited, so the sending can't depend on a mounted
  // component.
  screen.unmount();
  await until(async () => expect(await receivedCommands(ActionTypes.SAVE_LIKE)).toHaveLength(1));
  const [like] = await receivedCommands(ActionTypes.SAVE_LIKE);
  expect(like?.data).toMatchObject({ ownerId: bo.id, postId: 'liked', type: 'posts', authorName: 'Ada' });
  expect(await receivedCommands(ActionTypes.DELETE_LIKE)).toEqual([]);
});

test('an undone like leaves a 0', async () => {
  await open('fleeting', {});
  press('Like: Bo', 'checkbox');
  press('Like: Bo', 'checkbox');
  // The accessible name has to be right at once, while the visible number is awaited because it
  // may follow later.
  screen.getByRole('link', { name: 'Likes: 0' });
  await until(() => screen.getByText('0'));
});

const card = (value: string): PostAttachment => ({
  contentType: PostAttachmentTypes.text_segment,
  title: { as: 'plaintext', value },
});

// Each case has a name, the attachments and the texts expected from top to bottom. In the second,
// the layout names the footer, an unknown block, the card and the author, which gives 7, Card, Bo.
// "Home" is missing there because the layout doesn't name the text body.
test.each<[string, readonly PostAttachment[], readonly string[]]>([
  ['as usual', [card('Card')], ['Bo', 'Home', 'Card', '7']],
  [
    'as the post defines',
    [
      {
        contentType: PostAttachmentTypes.layout,
        ordering: ['activity_bar', 'nonsense', 'text_segment', 'author_row'],
      },
      card('Card'),
    ],
    ['7', 'Card', 'Bo'],
  ],
  [
    'without what is broken or unknown',
    [
      { contentType: PostAttachmentTypes.status_bar } as PostAttachment,
      { contentType: 'hologram' } as never,
      { contentType: PostAttachmentTypes.image_with_overlay_card } as never,
    ],
    ['Bo', 'Home', '7'],
  ],
])('the parts are shown %s', async (name, attachments, expected) => {
  // React reports the card that could not be rendered.
  allowLogged("reading 'supertitle'");
  // The name of the case serves as the post's id. The like count of 7 makes the footer
  // recognisable among the texts.
  await open(name, { attachments, likeCount: 7 });
  // The matches come in the order of the tree, so comparing the arrays also checks the order of
  // the blocks. Children may be a single value or an array, which flat() evens out.
  const texts = screen.getAllByText(/^(Bo|Home|Card|7)$/).map((text) => text.props.children);
  expect(texts.flat()).toEqual(expected);
});

test("a post links to its club, except in the club's own feed or when it names an unknown screen", async () => {
  const parent = {
    id: 'twins',
    domain: DomainObjects.Club,
    navigationRoute: SignedInRoutes.Club,
    navigationParams: { clubId: 'twins' },
    data: { name: 'Twins', image: '', isPrivate: false, icon: IconNames.Club },
  };
  // The club is left out because its domain in lower case equals the feed, "club".
  await open('inside', { parent }, { feed: 'club' });
  expect(screen.queryByText('Twins')).toBeNull();
  screen.unmount();

  // The stack has no screen of this name, so a press must leave the rider on Main instead of
  // failing.
  await open('odd', { parent: { ...parent, navigationRoute: 'Onboarding' as SignedInRoutes } });
  await act(async () => fireEvent.press(screen.getByText('Twins')));
  expect(TopLevelNavigation.getActiveRoute()?.name).toBe('Main');
  screen.unmount();

  await open('outside', { parent });
  await act(async () => fireEvent.press(screen.getByText('Twins')));
  expect(TopLevelNavigation.getActiveRoute()).toMatchObject({ name: 'Club', params: { clubId: 'twins' } });
});

test.each([
  ["another rider's", 1],
  ['my own', 0],
])('a name opens a profile; that it is %s counts %p visits', async (whose, visits) => {
  // The expected number of visits also selects the owner: 1 stands for Bo's post and 0 for Ada's
  // own.
  const owner = visits ? bo : ada;
  await open(whose, { ownerId: owner.id }, {}, owner);
  await act(async () => fireEvent.press(screen.getByText(visits ? 'Bo' : 'Ada')));
  expect(TopLevelNavigation.getActiveRoute()).toMatchObject({ params: { profileId: owner.id } });
  // Without this pause the case that expects no visit would pass before a wrongly sent one could
  // arrive.
  await pause();
  const received = await receivedCommands(ActionTypes.VISIT_PROFILE);
  expect(received.filter(({ data }) => (data as { profileId: string }).profileId === owner.id)).toHaveLength(
    visits,
  );
});

test('in an archived club, likes and comments can be read but not added', async () => {
  await open('archived', { likeCount: 7 }, { readOnly: true });
  // A control without an accessibility state counts as enabled.
  const isDisabled = (name: RegExp, role = 'button') =>
    screen.getByRole(role, { name }).props.accessibilityState?.disabled ?? false;
  expect([
    isDisabled(/^Options/),
    isDisabled(/^Follow/),
    isDisabled(/^Like:/, 'checkbox'),
    isDisabled(/^Comments: 0/, 'link'),
  ]).toEqual([true, true, true, true]);
  expect(screen.queryByRole('button', { name: /^Share/ })).toBeNull();
  // With no comments there is nothing to read, so the link was disabled. Raising the count from 0
  // to 1 must enable it although the club stays read-only. The seven likes can be opened for the
  // same reason.
  act(() => void store.dispatch(domainActionCreators.post.incrementCommentCount('archived')));
  expect([isDisabled(/^Likes: 7/, 'link'), isDisabled(/^Comments: 1/, 'link')]).toEqual([false, false]);
});

test('a post that the server does not delete comes back', async () => {
  // The alert is only recorded, so the test presses its buttons by calling their handlers.
  const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue();
  await open('kept', { ownerId: ada.id }, {}, ada);
  // A link opens another screen before the menu has closed: nothing is asked there.
  await choose('Delete');
  await act(async () => TopLevelNavigation.navigate('Club'));
  await pause(400);
  expect(alert).not.toHaveBeenCalled();
  await act(async () => void TopLevelNavigation.goBack());

  await choose('Delete');
  await until(() => expect(alert).toHaveBeenCalled());
  // The refusal has to be staged before the deletion is confirmed, or the server would carry it
  // out.
  await stageFault(ActionTypes.DELETE_POST, { status: 403 });
  // The second button confirms the deletion. The post disappears at once, before the server has
  // answered, and returns after the refusal.
  await act(async () => alert.mock.lastCall?.[0].buttons?.[1]?.onPress?.());
  expect(screen.queryByText('Home')).toBeNull();
  await until(() => screen.getByText('Home'));
  // Joining turns an absent message into an empty text, so this holds as soon as either message is
  // set.
  expect(barMessages().join('')).not.toBe('');
});

test('a pin shows at once, and is sent once although the connection is lost', async () => {
  allowLogged('admins_only');
  const clubId = 'twins';
  await ada.command(ActionTypes.SAVE_CLUB, { name: 'Twins', owner: { userId: ada.id } }, clubId);
  const atClub = { locationId: clubId, ownerId: ada.id };
  // One fault loses the server's answer and the other loses the request, so the pin has to be sent
  // repeatedly. The server may then receive it more than once, but each time with the same command
  // id, which is why distinct ids are counted at the end.
  await stageFault(ActionTypes.PIN_POST, { drop: 'response' });
  await stageFault(ActionTypes.PIN_POST, { drop: 'request' });
  await open('notice', atClub, { namespace: 'twins', pinAction: PinActions.PIN }, ada);
  await choose('Pin this post');
  expect(store.getState().feed.twins?.pinnedKeys).toEqual(['notice']);
  const sheet = jest.mocked(actionSheet.showActionSheet);
  // Opens the menu again only to see its options: a pinned post must no longer offer to be pinned.
  await choose('');
  expect(sheet.mock.lastCall?.[0].options.map(({ text }) => text)).not.toContain('Pin this post');
  // An empty outbox means that the retries are over. Counting the ids earlier could miss a late
  // one.
  await until(() => expect(outboxEntries.all()).toEqual([]));
  expect(new Set((await receivedCommands(ActionTypes.PIN_POST)).map(({ id }) => id)).size).toBe(1);
});

test('a post can be muted and unmuted', async () => {
  await open('loud', {});
  // Taken before muting, because the command carries the whole map of channels. The others must be
  // sent along unchanged next to the new "post-loud" entry, whose key joins the domain and the
  // post's id.
  const others = store.getState().settings.channels;
  await choose('Mute notifications');
  await until(() => expect(barMessages()).toContain('Success'));
  const [command] = await receivedCommands(ActionTypes.SAVE_SETTINGS);
  const channel = { domain: 'post', entityId: 'loud', subscribed: false };
  expect(command?.data).toEqual({ channels: { ...others, 'post-loud': channel } });
  await choose('Unmute notifications');
  expect(store.getState().settings.channels['post-loud']?.subscribed).toBe(true);
});

// A dismissed sheet resolves to undefined and must count as no share. A used one names its target,
// which is expected as the shareType of the event.
test.each([
  ['dismissed', undefined, []],
  ['used', { target: 'com.apple.UIKit.activity.Mail' }, ['com.apple.UIKit.activity.Mail']],
])('the share sheet is %s', async (outcome, shared, targets) => {
  const share = jest.spyOn(shareSheet, 'share').mockResolvedValue(shared);
  const logEvent = jest.spyOn(usageAnalytics, 'logEvent').mockClear();
  const post = jest.fn(async () => 'https://brumo.example/s/a');
  // Only `post` is replaced, so the address of the link is known; the other members come from what
  // createLinkTo returns.
  jest.spyOn(dynamicLinks, 'createLinkTo').mockReturnValue({ ...dynamicLinks.createLinkTo(), post });
  await open(outcome, { ownerId: ada.id }, {}, ada);
  await act(async () => press('Share: Bo'));
  await until(() => expect(share).toHaveBeenCalledTimes(1));
  expect(share.mock.lastCall?.[0].url).toBe('https://brumo.example/s/a');
  await until(async () => {
    const commands = await receivedCommands(ActionTypes.SOCIAL_SHARE_POST);
    // The post's id is the name of the case, so a share from the other case isn't counted.
    const shares = commands.filter(({ data }) => (data as { itemId: string }).itemId === outcome);
    expect(shares).toHaveLength(targets.length);
  });
  const events = logEvent.mock.calls.filter(([name]) => name === 'share_post');
  expect(events.map(([, parameters]) => parameters?.shareType)).toEqual(targets);
  share.mockRestore();
});

test("a failed video whose file is missing on this phone can't be uploaded again", async () => {
  // The post has no localMedia, so the stub shows "no file", and pressing it makes the real retry
  // hook look for a video that isn't there.
  const media = { type: 'video', uploadStatus: UploadStatus.failed };
  await open('lost', { ownerId: ada.id, media }, {}, ada);
  await act(async () => fireEvent.press(screen.getByText('no file')));
  expect(barMessages()).toContain("Couldn't find your video. Please make a new post to continue");
});
