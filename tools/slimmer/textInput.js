// All that the stack navigator wants of TextInput.
import State from 'react-native-web/dist/modules/TextInputState';

export default { State };
