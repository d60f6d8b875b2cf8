import './activityAnswers';
import './certification';
import './anchorAnswers';
import './giftAnswers';
import './shelfAnswers';
import './viewerAnswers';
