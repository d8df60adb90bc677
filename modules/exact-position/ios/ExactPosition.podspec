Pod::Spec.new do |s|
  s.name             = 'ExactPosition'
  s.version          = '1.0.0'
  s.summary          = 'Asks for the exact position'
  s.author           = 'Brumo'
  s.homepage         = 'https://brumo.app'
  s.platforms        = { ios: '16.4' }
  s.swift_version    = '5.9'
  s.source           = { git: '' }
  s.source_files     = '*.swift'
  s.static_framework = true
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }

  s.dependency 'ExpoModulesCore'
end
