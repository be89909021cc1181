#import <React/RCTBridgeModule.h>
#import <WebKit/WebKit.h>

/**
 * What web pages have stored on the phone: their cookies, and with them who is signed in there. And the
 * answers that the phone has kept for the app.
 */
@interface WebData : NSObject <RCTBridgeModule>
@end

@implementation WebData

RCT_EXPORT_MODULE()

RCT_EXPORT_METHOD(clear:(RCTPromiseResolveBlock)resolve rejecter:(RCTPromiseRejectBlock)reject)
{
  [NSHTTPCookieStorage.sharedHTTPCookieStorage removeCookiesSinceDate:NSDate.distantPast];
  [NSURLCache.sharedURLCache removeAllCachedResponses];
  dispatch_async(dispatch_get_main_queue(), ^{
    [WKWebsiteDataStore.defaultDataStore removeDataOfTypes:WKWebsiteDataStore.allWebsiteDataTypes
                                             modifiedSince:NSDate.distantPast
                                         completionHandler:^{
                                           resolve(nil);
                                         }];
  });
}

@end
