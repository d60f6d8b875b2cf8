// What the app sends to the company's services, for Apple's privacy manifest. The store's own form asks the same. What
// the packages use of the system is added from their own manifests when the pods are installed.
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
  // Identity cards.
  'OtherDataTypes',
];

const purpose = (name) => `NSPrivacyCollectedDataTypePurpose${name}`;

exports.privacyManifests = {
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: COLLECTED.map((type) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: [
      purpose('AppFunctionality'),
      ...(PERSONALIZED.includes(type) ? [purpose('ProductPersonalization')] : []),
    ],
  })),
};
