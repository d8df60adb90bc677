import { I18n } from '@/localization';
import { ShareableSettings } from '@/model/community';
import { PostType } from '@/model/entities';

/** The options for who may share a new post. A rider's own post offers followers, any other post members. */
export function getShareableOptions(postType: PostType): { label: string; value: string }[] {
  const { owner, ownersSubscribers, subscribers, everyone } = getPostShareableSettings();
  const followersOrMembers = postType === PostType.Post ? ownersSubscribers : subscribers;
  return [owner, followersOrMembers, everyone].map(({ label, keys }) => ({ label, value: keys.join(',') }));
}

const { ResourceOwner, OwnersSubscribers, ResourceSubscribers, Everyone } = ShareableSettings;

/** The options for who may share a post, in the current language. */
export const getPostShareableSettings = () => ({
  owner: {
    keys: [ResourceOwner],
    label: I18n.t('client.newsFeedTab.composeScreen.shareableSetting.options.owner'),
  },
  ownersSubscribers: {
    keys: [ResourceOwner, OwnersSubscribers],
    label: I18n.t('client.newsFeedTab.composeScreen.shareableSetting.options.onwersSubscribers'),
  },
  subscribers: {
    keys: [ResourceOwner, ResourceSubscribers],
    label: I18n.t('client.newsFeedTab.composeScreen.shareableSetting.options.subscribers'),
  },
  everyone: {
    keys: [ResourceOwner, ResourceSubscribers, Everyone],
    label: I18n.t('client.newsFeedTab.composeScreen.shareableSetting.options.everyone'),
  },
});
