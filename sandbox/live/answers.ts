import './activityAnswers';
// Before `anchorAnswers`, whose "GET /c/live/:id" would match its path, too.
import './certification';
import './anchorAnswers';
import './giftAnswers';
import './shelfAnswers';
import './viewerAnswers';
