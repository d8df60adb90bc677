Pod::Spec.new do |s|
  s.name             = 'BrumoFacebook'
  s.version          = '1.0.0'
  s.summary          = 'Starts the Facebook SDK on demand'
  s.author           = 'Brumo'
  s.homepage         = 'https://brumo.app'
  s.platforms        = { ios: '16.4' }
  s.swift_version    = '5.9'
  s.source           = { git: '' }
  s.source_files     = '*.swift'
  s.static_framework = true
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }

  s.dependency 'ExpoModulesCore'
  # In 18.0.2, functions are missing that `react-native-fbsdk-next` calls.
  s.dependency 'FBSDKCoreKit', '18.0.1'
end
