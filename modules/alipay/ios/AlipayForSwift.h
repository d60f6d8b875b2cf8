/// Swift cannot import the SDK itself if the vendor has built it without a module.
#import <AlipaySDK/AlipaySDK.h>
