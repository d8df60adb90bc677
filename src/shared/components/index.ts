/** An overview of the components that screens share. Import each from its own file: this one loads them all. */

export { ConditionallyWrap } from '@/shared/forms/formControls';
export { HeaderImage } from '@/shared/icons/HeaderImage';
export { Carousel } from '@/shared/media/Carousel';
export { ImagePicker } from '@/shared/media/ImagePicker';
export { Lightbox } from '@/shared/media/Lightbox';
export { Pagination } from '@/shared/media/Pagination';
export { AlertModal } from '@/shared/modals/AlertModal';
export { LocationPickerInput } from '@/shared/places/LocationPickerInput';
export { BlackPortal } from '@/shared/portals/BlackPortal';
export { WhitePortal } from '@/shared/portals/WhitePortal';
export { RidingStylesDisplay } from '@/shared/profile/RidingStylesDisplay';
export { Badges, UserBadge } from '@/shared/profile/UserBadge';
export { ClearQueryAndRefinements } from '@/shared/search/ClearQueryAndRefinements';
export { ConnectedSearch } from '@/shared/search/ConnectedSearch';
export { FlatListHits } from '@/shared/search/FlatListHits';
export { GeoSearch, latLngConfigProp } from '@/shared/search/GeoSearch';
export { SearchBox } from '@/shared/search/SearchBox';
export { SearchWrap, StyledSearchWrap } from '@/shared/search/SearchWrap';
export {
  DarkPremiumThemeProvider,
  premiumThemeConfigs,
} from '@/shared/theme/premiumTheme';
export { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
export { staticThemeConfigs } from '@/shared/theme/themeConfigs';
export { withAlpha } from '@/shared/theme/withAlpha';
export { CacheImageWithBackoff } from '@/shared/unused/CacheImageWithBackoff';
export { HeaderRow } from '@/shared/unused/HeaderRow';
export { CenteredX, StyledRowEvenMoreNoSpace, StyledRowNoSpace } from '@/shared/unused/layout';
export { PremiumThemeProvider } from '@/shared/unused/premiumTheme';
export { SectionListItem } from '@/shared/unused/SectionListItem';
export { withNotificationBar } from '@/shared/unused/withNotificationBar';
export { withPagination } from '@/shared/unused/withPagination';
export { withProfile } from '@/shared/unused/withProfile';
export { withFirebase } from '@/shared/withFirebase';
export { Accordian } from './Accordian';
export { Avatar, DefaultAvatarIcon } from './Avatar';
export { MyUserAvatar, RiderAvatar, UserAvatar } from './avatars';
export { BounceColorWrapper } from './BounceColorWrapper';
export { BrickSelector } from './BrickSelector';
export { BannerWarning } from './banners';
export { CacheImage } from './CacheImage';
export { EmptyStateMainText } from './EmptyStateMainText';
export { ImageWithFallback } from './ImageWithFallback';
export {
  CenteredXY,
  CenteredY,
  Column,
  Container,
  ContentContainer,
  Row,
  RowTransparent,
  StyledRow,
  StyledSection,
} from './layout';
export { Line, LineWithLeftMargin } from './lines';
export { ModalScreen } from './ModalScreen';
export { NotFoundBanner } from './NotFoundBanner';
export { Error, ResponseError } from './ResponseError';
export { StyledSectionListHeader } from './StyledSectionListHeader';
export { PremiumTabBar, StyledTabBar } from './StyledTabBar';
export { ActivityIndicatorWithMargin, ThemedActivityIndicator, ThemedRefreshControl } from './spinners';
export { Option, UnderRow } from './swipeRowParts';
export { ThemedFlatList } from './ThemedFlatList';
export { TypeformEmbed } from './TypeformEmbed';
export {
  KeyboardAvoidingContainer,
  ThemedBackground,
  ThemedKeyboardAvoidingView,
  ThemedKeyboardAwareScrollView,
  ThemedSafeAreaView,
  ThemedScrollView,
  ThemedView,
} from './themedContainers';
