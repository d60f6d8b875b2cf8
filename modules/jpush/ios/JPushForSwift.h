#import <Foundation/Foundation.h>

NS_ASSUME_NONNULL_BEGIN

/// Swift cannot import JPush's SDK, which has no module.
@interface JPushForSwift : NSObject

+ (void)registerToken:(NSData *)token
               appKey:(NSString *)appKey
           completion:(void (^)(NSString *_Nullable registrationID))completion;

@end

NS_ASSUME_NONNULL_END
