/*
 * Checks which picture an avatar ends up showing, by reading the address from the rendered image.
 * One test drives the bare component through a failed load and changes of source; the other fills
 * a store with profiles and compares the address chosen for each kind of rider.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { createBrumoStore } from '@/appStore';
import * as profiles from '@/store/domain/profiles';
import { actionCreators as me } from '@/store/myProfile/profileSlice';
import { renderInApp } from '../../../test/render';
import { Avatar } from './Avatar';
import { MyUserAvatar, RiderAvatar } from './avatars';

const shownUrl = () => screen.getByTestId('avatar').props.source[0].uri;

test('the default picture replaces one that does not load, until there is another', () => {
  const at = (uri: string) => <Avatar testID="avatar" source={{ uri }} />;

  render(at('https://pictures.example/1'));
  expect(shownUrl()).toBe('https://pictures.example/1');
  // The load error is fired by hand, so the result does not depend on a network.
  fireEvent(screen.getByTestId('avatar'), 'error', { nativeEvent: {} });
  expect(shownUrl()).not.toBe('https://pictures.example/1');
  screen.rerender(at('https://pictures.example/2'));
  expect(shownUrl()).toBe('https://pictures.example/2');
  // The first address failed before, yet it is tried again: a failure counts only until the source
  // changes.
  screen.rerender(at('https://pictures.example/1'));
  expect(shownUrl()).toBe('https://pictures.example/1');
});

test('a rider has the newest known picture, and a generated one while none is known', () => {
  const { store } = createBrumoStore();
  // Has both addresses, so the cases show that `deviceUri` wins over `avatarUrl`.
  store.dispatch(me.updateMyProfile({ _id: 'me', avatarUrl: 'mine', deviceUri: 'just picked' }));
  store.dispatch(profiles.actionCreators.updateProfile({ _id: 'known', avatarUrl: 'stored' }));

  // The store beats the profile passed in ('stored' over 'old'), which in turn beats the generated
  // address.
  const cases: [ReactElement, string | RegExp][] = [
    [<MyUserAvatar key="" testID="avatar" />, 'just picked'],
    [<RiderAvatar key="" testID="avatar" profile={{ _id: 'me', profilePhotoUrl: 'old' }} />, 'just picked'],
    [<RiderAvatar key="" testID="avatar" profile={{ _id: 'known', profilePhotoUrl: 'old' }} />, 'stored'],
    [<RiderAvatar key="" testID="avatar" profile={{ _id: 'new', profilePhotoUrl: 'given' }} />, 'given'],
    [<RiderAvatar key="" testID="avatar" profile={{ _id: 'new' }} />, /profiles\/new\/avatar/],
  ];
  for (const [avatar, url] of cases) {
    renderInApp(avatar, store);
    expect(shownUrl()).toMatch(url);
    screen.unmount();
  }
});
