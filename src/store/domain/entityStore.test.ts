import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { EventStatus, PostType, ReservationStatus } from '@/model/entities';
import { profileInitialState } from '../myProfile/profileInitialState';
import { domainActionCreators, domain as domainReducer } from '.';
import type { DomainState } from './entityStore';
import { actionCreators as events } from './events';

const { post, profile, notification, ...entities } = domainActionCreators;
const { ACCEPTED, DECLINED } = ReservationStatus;

const domain = domainReducer as Reducer<DomainState>;
const initial = domain(undefined, { type: 'start' });
const run = (...actions: readonly (UnknownAction | undefined)[]): DomainState =>
  actions.reduce<DomainState>((state, action) => (action ? domain(state, action) : state), initial);

describe('records of every kind', () => {
  const comments = entities.updateComments;

  test('a record is removed with its last subscriber', () => {
    const state = run(
      comments({ both: { text: 'a' }, onlyX: {}, nobody: {} }, 'X'),
      comments({ both: { text: 'a' } }, ['Y', 'X']),
      comments({ nobody: {} }),
      entities.removeComments('X'),
    );
    expect(state.comments).toEqual({ both: { text: 'a', _subscribers: ['Y'] } });
    expect(domain(state, entities.removeComments('Y')).comments).toEqual({});
  });

  test('a list can unsubscribe from some of its records', () => {
    const state = run(
      comments({ gone: {}, kept: {} }, 'X'),
      comments({ loose: {} }),
      entities.removeEntities('comments')('X', ['gone']),
    );
    expect(state.comments).toEqual({ kept: { _subscribers: ['X'] }, loose: {} });
  });

  test('unchanged records and fields keep their objects', () => {
    const gallery = (key: string) => ({ media: [{ key }] });
    const bikes = entities.updateEntities('ada:Bike') as (records: object) => UnknownAction;
    const before = run(bikes({ a: { mediaGallery: gallery('1'), make: 'Norda' } }));
    const again = domain(before, bikes({ a: { mediaGallery: gallery('1') } }));
    const changed = domain(again, bikes({ a: { mediaGallery: gallery('1'), make: 'Vireo' } }));

    expect(again['ada:Bike']).not.toBe(before['ada:Bike']);
    expect(again['ada:Bike']?.a).toBe(before['ada:Bike']?.a);
    expect(changed['ada:Bike']?.a).toMatchObject({ make: 'Vireo' });
    expect(changed['ada:Bike']?.a?.mediaGallery).toBe(before['ada:Bike']?.a?.mediaGallery);
    expect(changed.posts).toBe(initial.posts);
  });

  test('a partial record can be kept from overwriting a whole one', () => {
    const state = run(
      comments({ a: { text: 'whole' } }),
      comments({ a: {}, b: {} }, 'X', { canUpdate: false }),
    );
    expect(state.comments).toEqual({ a: { text: 'whole' }, b: { _subscribers: ['X'] } });
  });

  test('a deleted record is marked, even if it was never loaded', () => {
    expect(run(entities.markDeleted('posts')('a')).posts).toEqual({ a: { isDeleted: true } });
  });

  test.each([
    { type: 'domain:post/ADD_LIKE' },
    { type: 'domain/UPDATE_ENTITIES', payload: { entities: { a: {} } } },
    { type: 'other/ACTION', payload: { type: 'posts', id: 'a' } },
    post.addLike(''),
    profile.followSuccess('', 'me'),
  ])('%j changes nothing', (action) => {
    expect(domain(initial, action)).toBe(initial);
  });
});

describe('posts', () => {
  test('counts never fall below zero', () => {
    const counts = run(
      post.decrementCommentCount('a'),
      post.decrementCommentCount('a'),
      post.removeLike('a'),
      post.removeLike('a'),
    );
    expect(counts.posts.a).toEqual({ commentCount: 0, likeCount: 0, likedByMe: false });
  });

  test.each([
    [true, { likeCount: 5, likedByMe: false }, { likeCount: 6, likedByMe: true }],
    [false, { likeCount: 5, likedByMe: true }, { likeCount: 4, likedByMe: false }],
    [true, { likeCount: 5, likedByMe: true }, { likeCount: 5, likedByMe: true }],
  ])('a page does not change the own like, here %j, but counts the others', (isLiked, page, expected) => {
    const { posts } = run(
      isLiked ? post.addLike('a') : post.removeLike('a'),
      post.updatePosts({ a: page, b: page }),
    );
    expect(posts).toEqual({ a: expected, b: page });
  });

  test('posts of blocked riders are removed', () => {
    const data = { type: PostType.Post } as const;
    const state = run(
      post.updatePosts({ a: { ownerId: 'ada', data }, b: { ownerId: 'bo', data } }),
      post.blocksUpdated([{ _id: 'ada' }]),
    );
    expect(Object.keys(state.posts)).toEqual(['b']);
    expect(domain(state, post.blocksUpdated([])).posts).toEqual(state.posts);
  });
});

describe('profiles', () => {
  test('the author in a post gets a complete record, which the loaded profile replaces', () => {
    const authors = [{ _id: 'ada', username: 'Ada' }];
    const first = run(profile.updateProfilesList(authors, 'feed', { canUpdate: false }));
    expect(first.profiles.ada).toEqual({
      ...profileInitialState,
      ...authors[0],
      initial: true,
      _subscribers: ['feed'],
    });

    const whole = domain(
      first,
      profile.updateProfileApi({ _id: 'ada', username: 'Ada L.' }) as UnknownAction,
    );
    expect(whole.profiles.ada).toMatchObject({ username: 'Ada L.', initial: false });
    const kept = domain(whole, profile.updateProfilesList(authors, 'feed', { canUpdate: false }));
    expect(kept.profiles.ada).toBe(whole.profiles.ada);
  });

  test('each follower is counted once, and only a follower can unfollow', () => {
    const { profiles } = run(
      profile.followSuccess('ada', 'me'),
      profile.followSuccess('ada', 'bo'),
      profile.unfollowSuccess('ada', 'me'),
      profile.unfollowSuccess('bo', 'me'),
    );
    expect(profiles.ada).toMatchObject({ followersCount: 1, followers: [{ _id: 'bo' }] });
    // A picture is found by the id.
    expect(profiles.bo).toMatchObject({ _id: 'bo', followersCount: 0, followers: [] });
  });
});

describe('events', () => {
  test.each([
    [[ACCEPTED], { accepted: 3, interested: 0, declined: 0 }],
    [[ACCEPTED, DECLINED], { accepted: 2, interested: 0, declined: 1 }],
    [[ACCEPTED, DECLINED, DECLINED], { accepted: 2, interested: 0, declined: 1 }],
    [[ACCEPTED, null], { accepted: 2, interested: 0, declined: 0 }],
  ])('the answers %j are counted', (answers, rsvpCount) => {
    // The server leaves out the others.
    const counted = { accepted: 2 } as typeof rsvpCount;
    const { events: map } = run(
      events.updateEvents({ a: { id: 'a', rsvpCount: counted } }, 'list'),
      ...answers.map((answer) => events.setRsvp('a', answer)),
    );
    expect(map.a).toMatchObject({ title: '', commentCount: 0, rsvpStatus: answers.at(-1), rsvpCount });
  });

  test('a cancelled event keeps its other fields', () => {
    const event = { id: 'a', title: 'To the pass' };
    const { events: map } = run(events.updateEvent(event), events.cancelEvent('a'));
    expect(map.a).toMatchObject({ ...event, status: EventStatus.CANCELLED });
  });
});

test('only loaded notifications are marked as read or removed', () => {
  const loaded = entities.updateNotifications({ a: { id: 'a' }, b: { id: 'b' } });
  const { notifications } = run(loaded, notification.remove('b'), notification.remove('unknown'));
  expect(notifications).toEqual({ a: { id: 'a' }, b: { id: 'b', isDeleted: true } });

  const later = run(
    loaded,
    notification.remove('b'),
    notification.restore('b'),
    notification.markAllAsRead(),
  );
  expect(later.notifications).toEqual({
    a: { id: 'a', isViewed: true },
    b: { id: 'b', isViewed: true, isDeleted: false },
  });
});
