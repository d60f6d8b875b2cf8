#import "JPushForSwift.h"
#import "JPUSHService.h"
#import <UIKit/UIKit.h>

@implementation JPushForSwift

+ (void)registerToken:(NSData *)token
               appKey:(NSString *)appKey
           completion:(void (^)(NSString *_Nullable registrationID))completion {
  static dispatch_once_t once;
  dispatch_once(&once, ^{
    [JPUSHService setupWithOption:nil appKey:appKey channel:nil apsForProduction:YES];
  });
  [JPUSHService registerDeviceToken:token];
  // JPush adds 1 to this number with each notification.
  [JPUSHService setBadge:UIApplication.sharedApplication.applicationIconBadgeNumber];
  [JPUSHService registrationIDCompletionHandler:^(int code, NSString *_Nullable registrationID) {
    completion(registrationID);
  }];
}

@end
