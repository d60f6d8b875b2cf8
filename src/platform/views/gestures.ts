// The gesture library's native handlers must be registered before any screen renders.
import 'react-native-gesture-handler';
