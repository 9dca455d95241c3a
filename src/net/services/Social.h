// Friends, mails, coupons, attendance, and moving an account to another device.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"

namespace inn::services {

struct Friend {
    RawClient& client;

    Operation<void(std::int64_t)> SendFriendRequest{client, "/friend/sendfriendrequest"};
    Operation<void(List<std::int64_t>)> SendFriendShipPoint{client, "/friend/sendfriendshippoint"};
    Operation<FriendSystemData()> GetFriendSystemData{client, "/friend/getfriendsystemdata"};
    Operation<List<AccountEnquiryResult>()> EnquiryAllFriend{client, "/friend/enquiryallfriend"};
    Operation<List<AccountEnquiryResult>()> GetRecommendFriendList{client, "/friend/getrecommendfriendlist"};
    Operation<void(List<std::int64_t>)> DeleteFriend{client, "/friend/deletefriend"};
    Operation<AccountEnquiryResult(Text)> CheckInviteCode{client, "/friend/checkinvitecode"};
    Operation<void(AccountEnquiryResult)> RecommendFriend{client, "/friend/recommendfriend"};
};

struct MailBox {
    RawClient& client;

    Operation<List<MailInfoViewOnly>()> GetAll{client, "/mailbox/getall", InBackground};
    Operation<List<MailActionResult>(List<std::int64_t>)> RunAction{client, "/mailbox/runaction"};
    Operation<void(List<std::int64_t>)> Delete{client, "/mailbox/delete"};
    Operation<void(TextMailSendRequestInfo)> SendTextMail{client, "/mailbox/sendtextmail"};
    Operation<MailInfoViewOnly(std::int64_t)> ChangeLockStatus{client, "/mailbox/changelockstatus",
                                                               InBackground};
};

struct ChatUtils {
    RawClient& client;

    Operation<ChatUtilsAddBlockIdResultInfo(ChatUtilsAddBlockIdRequestInfo)> AddBlockId{
        client, "/chatutils/addblockid"};
    Operation<ChatUtilsRemoveBlockIdResultInfo(ChatUtilsRemoveBlockIdRequestInfo)> RemoveBlockId{
        client, "/chatutils/removeblockid"};
};

struct Coupon {
    RawClient& client;

    Operation<void(Text)> GetCouponRewards{client, "/coupon/getreward"};
    Operation<void(Text)> GetCouponRewardsFromUserInputCode{client, "/coupon/getreward_userinputcode"};
};

struct AttendCheck {
    RawClient& client;

    Operation<AttendInfo()> UpdateAndGet{client, "/attendcheck/updateandget"};
    Operation<void()> TrySendRewardMail{client, "/attendcheck/trysendrewardmail"};
};

struct DataTransfer {
    RawClient& client;

    Operation<DataTransferIssuedCodeInfo()> IssueCode{client, "/datatransfer/issuecode"};
    Operation<void(DataTransferRequestInfo)> TransferData{client, "/datatransfer/transfer"};
    Operation<Text(Text)> CheckAccountExists{client,
                                             "/datatransfer/checkaccount"}; // empty where there is none
};

} // namespace inn::services
