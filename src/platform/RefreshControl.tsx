/** Pull to refresh, for the `refreshControl` of a list or a `ScrollView`. */
export { RefreshControl } from 'react-native';
