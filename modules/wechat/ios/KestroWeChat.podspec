Pod::Spec.new do |s|
  s.name = 'KestroWeChat'
  s.version = '1.0.0'
  s.summary = 'Payments, sign-in and sharing with WeChat'
  s.author = 'Kestrovia'
  s.homepage = 'https://kestrovia.com'
  s.license = 'Proprietary'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { :git => '' }
  s.static_framework = true
  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }

  s.dependency 'ExpoModulesCore'
  # The same SDK under its other name, WechatOpenSDK, has no code for simulators on Apple's processors, and no module
  # that Swift could import.
  s.dependency 'WechatOpenSDK-XCFramework', '2.0.5'
end
