import { View } from 'react-native';
import { I18n } from '@/localization';
import { EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { ClearQueryAndRefinements } from '@/shared/search/ClearQueryAndRefinements';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodyLarge } from '@/shared/typography';

interface NoResultsFoundProps {
  /** Also called when the rider resets the search. Without it there is no link for that. */
  onReset?: () => void;
}

/** The message for a search without results. */
export const NoResultsFound = ({ onReset }: NoResultsFoundProps) => (
  <Message>
    <EmptyStateMainText centered mainText={I18n.t('client.emptyStates.loggedInUser.noSearchResults')} />
    {onReset && (
      <ClearQueryAndRefinements onReset={onReset}>
        <Link>{I18n.t('client.emptyStates.loggedInUser.noSearchResultsClearFilter')}</Link>
      </ClearQueryAndRefinements>
    )}
  </Message>
);

const Message = styled(View)({ alignItems: 'center', marginTop: 50, paddingHorizontal: spacing(2) });
const Link = styled(BodyLarge)((theme) => ({
  paddingVertical: 13,
  marginBottom: 0,
  textAlign: 'center',
  color: theme.textButtonPrimary,
}));
