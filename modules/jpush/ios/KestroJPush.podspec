Pod::Spec.new do |s|
  s.name = 'KestroJPush'
  s.version = '1.0.0'
  s.summary = 'Registration for notifications at JPush'
  s.author = 'Kestrovia'
  s.homepage = 'https://kestrovia.com'
  s.license = 'Proprietary'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { :git => '' }
  s.static_framework = true
  s.source_files = '*.{h,m,swift}'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }

  s.dependency 'ExpoModulesCore'
  s.dependency 'JCore', '5.5.0'
  s.dependency 'JPush', '6.2.0'
end
