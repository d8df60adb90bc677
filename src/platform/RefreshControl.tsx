/** Lets the rider pull a list down to have it loaded anew: for the `refreshControl` of a list or a `ScrollView`. */
export { RefreshControl } from 'react-native';
