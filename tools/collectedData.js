// The data that the app sends to the company's services, for Apple's privacy manifest; the App Store's questionnaire
// needs the same answers. Manifests of the packages are added when the pods are installed.
const PERSONALIZED = ['ProductInteraction', 'SearchHistory', 'PurchaseHistory'];
const COLLECTED = [
  ...PERSONALIZED,
  'Name',
  'EmailAddress',
  'PhoneNumber',
  'PhysicalAddress',
  'PaymentInfo',
  'OtherFinancialInfo',
  'EmailsOrTextMessages',
  'PhotosorVideos',
  'AudioData',
  'CustomerSupport',
  'OtherUserContent',
  'UserID',
  'DeviceID',
  'OtherDiagnosticData',
  // The app reports taps on adverts, and how long they were watched.
  'AdvertisingData',
  // Photos of identity cards.
  'OtherDataTypes',
];

const purpose = (name) => `NSPrivacyCollectedDataTypePurpose${name}`;

exports.privacyManifests = {
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  // The app asks for the free space before it saves large files. Expo's compiled file system lacks the manifest that
  // declares this, and the App Store refuses builds without the reason.
  NSPrivacyAccessedAPITypes: [
    {
      NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryDiskSpace',
      NSPrivacyAccessedAPITypeReasons: ['E174.1'],
    },
  ],
  NSPrivacyCollectedDataTypes: COLLECTED.map((type) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: [
      purpose('AppFunctionality'),
      ...(PERSONALIZED.includes(type) ? [purpose('ProductPersonalization')] : []),
      ...(type === 'AdvertisingData' ? [purpose('Analytics')] : []),
    ],
  })),
};
