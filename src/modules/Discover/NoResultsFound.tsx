import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { EmptyState } from '@/shared/components/EmptyState';
import { ClearQueryAndRefinements } from '@/shared/search/ClearQueryAndRefinements';
import { styled } from '@/shared/theme/styled';
import { BodyLarge } from '@/shared/typography';

interface NoResultsFoundProps {
  /** Resets the filters. Without it there is no reset button. */
  onReset?: () => void;
}

/** The message for a search without results. */
export function NoResultsFound({ onReset }: NoResultsFoundProps) {
  return (
    <EmptyState icon={IconNames.Search} text={I18n.t('client.emptyStates.loggedInUser.noSearchResults')}>
      {onReset && (
        <ClearQueryAndRefinements onReset={onReset}>
          <Link>{I18n.t('client.emptyStates.loggedInUser.noSearchResultsClearFilter')}</Link>
        </ClearQueryAndRefinements>
      )}
    </EmptyState>
  );
}

const Link = styled(BodyLarge)((theme) => ({
  paddingVertical: 13,
  marginBottom: 0,
  textAlign: 'center',
  color: theme.textButtonPrimary,
}));
