Pod::Spec.new do |s|
  s.name = 'KestroCasting'
  s.version = '1.0.0'
  s.summary = 'Films on televisions with Google Cast'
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
  s.dependency 'google-cast-sdk', '4.8.6'
end
