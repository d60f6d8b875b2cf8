import { collectGraphemes } from 'unicode-segmenter/grapheme';

const FACES =
  '😀😃😄😁😆😅🤣😂🙂🙃😉😊😇🥰😍🤩😘😗😚😋😛😜🤪😝🤑🤗🤭🤫🤔🤐🤨😐😑😶😏😒🙄😬😌😔😪🤤😴😷🤒🤕🤢🤮🤧🥵🥶🥴😵🤯🤠🥳😎🤓🧐😕😟🙁😮😯😲😳🥺😦😧😨😰😥😢😭😱😖😣😞😓😩😫🥱😤😡😠🤬😈👿💀💩🤡👻👽🤖😺😸😹😻😼😽🙀😿😾🙈🙉🙊';
const HANDS = '👋🤚✋🖖👌🤏✌🤞🤟🤘🤙👈👉👆👇☝👍👎✊👊🤛🤜👏🙌👐🤲🤝🙏💪👀👶👦👧👨👩👴👵💃🕺🏃';
const HEARTS = '💋💘💝💖💗💓💞💕💔❤🧡💛💚💙💜🤎🖤🤍💯💢💥💫💦💨💬💭💤';
const THINGS =
  '🐶🐱🐭🐰🦊🐻🐼🐯🦁🐮🐷🐸🐵🐔🐧🐤🦆🦉🐴🦄🐝🦋🐢🐙🐬🐳🌸🌹🌻🌷🌱🍀🍁🌙🌟🌈⚡🔥❄🌊🍎🍊🍋🍉🍇🍓🍑🥭🍍🥑🌽🍞🍔🍟🍕🍜🍣🍦🍰🎂🍫🍭🍵🧋🍺🍻🥂🍷⚽🏀🏈🎾🏐🏓🏸🎮🎲🎤🎧🎸🎬🎁🎉🎊🎈🏆🥇🚗🚕🚌🚲🚄🚀🏠🏖🗻⏰📱💻📷💡📚💰💊🧧🏮';

export const emojis = collectGraphemes(FACES + HANDS + HEARTS + THINGS);
