import { View } from 'react-native';
import { I18n } from '@/localization';
import { useAnnounced } from '@/shared/announce';
import { EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { ClearQueryAndRefinements } from '@/shared/search/ClearQueryAndRefinements';
import { styled } from '@/shared/theme/styled';
import { BodyLarge } from '@/shared/typography';

interface NoResultsFoundProps {
  /** Where filters are set: lifts them, and starts the search around it afresh. */
  onReset?: () => void;
}

/** Says that the search around it found nothing. */
export function NoResultsFound({ onReset }: NoResultsFoundProps) {
  const text = I18n.t('client.emptyStates.loggedInUser.noSearchResults');
  return (
    <Centered>
      <View {...useAnnounced(text)}>
        <EmptyStateMainText centered mainText={text} />
      </View>
      {onReset && (
        <ClearQueryAndRefinements onReset={onReset}>
          <Link>{I18n.t('client.emptyStates.loggedInUser.noSearchResultsClearFilter')}</Link>
        </ClearQueryAndRefinements>
      )}
    </Centered>
  );
}

const Centered = styled(View)({ paddingTop: 50, alignItems: 'center' });
const Link = styled(BodyLarge)((theme) => ({
  paddingVertical: 13,
  marginBottom: 0,
  textAlign: 'center',
  color: theme.textButtonPrimary,
}));
