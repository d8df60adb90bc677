import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Landing } from '@/modules/Authentication/Landing';

export function App() {
  return (
    <SafeAreaProvider>
      <Landing />
    </SafeAreaProvider>
  );
}
