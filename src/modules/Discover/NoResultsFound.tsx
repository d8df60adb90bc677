import { View } from 'react-native';
import { I18n } from '@/localization';
import { EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { ClearQueryAndRefinements } from '@/shared/search/ClearQueryAndRefinements';
import { styled } from '@/shared/theme/styled';
import { BodyLarge } from '@/shared/typography';

/** Says that the search around it found nothing, and starts it afresh. */
export const NoResultsFound = ({ onReset }: { onReset: () => void }) => (
  <Centered>
    <EmptyStateMainText centered mainText={I18n.t('client.emptyStates.loggedInUser.noSearchResults')} />
    <ClearQueryAndRefinements onReset={onReset}>
      <Link>{I18n.t('client.emptyStates.loggedInUser.noSearchResultsClearFilter')}</Link>
    </ClearQueryAndRefinements>
  </Centered>
);

const Centered = styled(View)({ paddingTop: 50, alignItems: 'center' });
const Link = styled(BodyLarge)((theme) => ({
  paddingVertical: 13,
  marginBottom: 0,
  textAlign: 'center',
  color: theme.buttonSecondary,
}));
