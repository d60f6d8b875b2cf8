Pod::Spec.new do |s|
  s.name = 'KestroAlipay'
  s.version = '1.0.0'
  s.summary = 'Payments with Alipay'
  s.author = 'Kestrovia'
  s.homepage = 'https://kestrovia.com'
  s.license = 'Proprietary'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { :git => '' }
  s.static_framework = true
  s.source_files = '*.{h,swift}'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }

  s.dependency 'ExpoModulesCore'
  # Described by the file beside this one (`extraPods` in app.json). The vendor's own description switches off simulators
  # on Apple's processors for the whole app, although the SDK has code for them.
  s.dependency 'AlipaySDK-iOS', '15.8.30'
end
