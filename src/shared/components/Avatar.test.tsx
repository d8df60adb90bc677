import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { createBrumoStore } from '@/appStore';
import * as profiles from '@/store/domain/profiles';
import { actionCreators as me } from '@/store/myProfile/profileSlice';
import { renderInApp } from '../../../test/render';
import { Avatar } from './Avatar';
import { MyUserAvatar, RiderAvatar } from './avatars';

const shown = () => screen.getByTestId('avatar').props.source[0].uri;

test('a picture that does not load gives way to the default one, until there is another', () => {
  const at = (uri: string) => <Avatar testID="avatar" source={{ uri }} />;

  render(at('https://pictures.example/1'));
  expect(shown()).toBe('https://pictures.example/1');
  fireEvent(screen.getByTestId('avatar'), 'error', { nativeEvent: {} });
  expect(shown()).not.toBe('https://pictures.example/1');
  screen.rerender(at('https://pictures.example/2'));
  expect(shown()).toBe('https://pictures.example/2');
  screen.rerender(at('https://pictures.example/1'));
  expect(shown()).toBe('https://pictures.example/1');
});

test('a rider has the newest picture that is known, and before any is known a generated one', () => {
  const { store } = createBrumoStore();
  store.dispatch(me.updateMyProfile({ _id: 'me', avatarUrl: 'mine', deviceUri: 'just picked' }));
  store.dispatch(profiles.actionCreators.updateProfile({ _id: 'known', avatarUrl: 'stored' }));

  const cases: [ReactElement, string | RegExp][] = [
    [<MyUserAvatar key="" testID="avatar" />, 'just picked'],
    [<RiderAvatar key="" testID="avatar" profile={{ _id: 'me', profilePhotoUrl: 'old' }} />, 'just picked'],
    [<RiderAvatar key="" testID="avatar" profile={{ _id: 'known', profilePhotoUrl: 'old' }} />, 'stored'],
    [<RiderAvatar key="" testID="avatar" profile={{ _id: 'new', profilePhotoUrl: 'given' }} />, 'given'],
    [<RiderAvatar key="" testID="avatar" profile={{ _id: 'new' }} />, /profiles\/new\/avatar/],
  ];
  for (const [avatar, address] of cases) {
    renderInApp(avatar, store);
    expect(shown()).toMatch(address);
    screen.unmount();
  }
});
