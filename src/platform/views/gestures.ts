// The gesture kit's native handlers have to be in place before any screen is built.
import 'react-native-gesture-handler';
