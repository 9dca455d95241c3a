// Getting in: what is asked before the login, the login, the account itself, and error reports.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "net/Operation.h"
#include "wire/Records.h"
#include "wire/types/Accounts.h"

namespace inn {

struct LogContent;

namespace services {

// The answer brings the key that both sides sign with from then on.
struct Auth {
    RawClient& client;

    void Login(const LoginRequestInfo& requestInfo, CallbackDelegate<AuthLoginToClient> callback = {},
               FailoverDelegate failOver = {}) const;
    Operation<AuthLoginToClient(LoginRequestInfo)> LoginOperation{client, "/auth/login"};
};

struct Account {
    RawClient& client;

    void Create(const CreateAccountRequestInfo& request, CallbackDelegate<> callback = {},
                FailoverDelegate failOver = {}) const;
    Operation<void(CreateAccountRequestInfo)> CreateOperation{client, "/account/create"};
    Operation<bool(Text)> IsExistUserName{client, "/account/isexistusername", InBackground};
    Operation<void(Text)> ChangeUserName{client, "/account/changeusername"};
    Operation<AccountInfo()> Retrieve{client, "/account/retrieve"};
    Operation<int(std::int64_t)> GetAccountLevel{client, "/account/getaccountlevel", InBackground};
    Operation<void(LoginRequestInfo)> Reset{client, "/account/resetaccount"};
    void ResetForDev(const LoginRequestInfo& request, CallbackDelegate<> callback = {},
                     FailoverDelegate failOver = {}) const;
    Operation<void(LoginRequestInfo)> ResetForDevOperation{client, "/account/resetaccount_for_dev"};
    Operation<void(AccountMascotInfo)> SetAccountMascot{client, "/account/setaccountmascot"};
    Overloaded<Operation<AccountEnquiryResult(std::int64_t)>, Operation<AccountEnquiryResult(Text)>>
        EnquiryAccount{{client, "/account/enquiryaccountbyid"}, {client, "/account/enquiryaccountbyname"}};
    Operation<void(LanguageType)> ChangeLanguage{client, "/account/updatelanguage", InBackground};
    Operation<Text(Text)> EnquiryAccountByAccountID{
        client, "/account/enquiryaccountbyaccountid"}; // empty where none is linked
    Operation<void(AccountLinkRequestInfo)> LinkAccount{client, "/account/linkaccount"};
    Operation<void(bool)> SetMidnightPushNotification{client, "/account/updatemidnightpush", InBackground};
};

struct MaintenanceStatus {
    RawClient& client;

    Overloaded<Operation<UTCDateTime()>, Operation<MaintenanceStatusInfo(LanguageType)>>
        GetMaintenanceEndTime{{client, "/maintenancestatus/getstatus"},
                              {client, "/maintenancestatus/getstatus2"}};
};

// What each version of the protocol is called, by its checksum. A client whose own is missing is too old.
struct CompatibleVersion {
    RawClient& client;

    Operation<Map<std::int64_t, Text>()> GetVersionsInfo{client, "/compatibleversion/getversionsinfo"};
};

struct Version {
    RawClient& client;

    Operation<VersionInfo()> GetVersion{client, "/version"};
};

// Design tables that have changed since the client was built.
struct SpecCrcCheck {
    RawClient& client;

    Operation<List<Text>(SpecCrcDataInfo)> GetDiffFiles{
        client, "/speccrccheck/getdifffiles"};                      // names of the files to download
    Operation<List<Text>()> GetKey{client, "/speccrccheck/getkey"}; // their key and its initialisation vector
};

struct AppleReviewStatus {
    RawClient& client;

    Operation<bool()> GetAppleReviewStatus{client, "/applereviewstatus/getstatus"};
};

// Before the login there is no account to file a report under.
struct LogError {
    RawClient& client;

    Operation<std::int64_t(LogContent)> ReportErrorBeforeLogin{client, "/log/errorbeforelogin", InBackground};
    Operation<std::int64_t(LogContent)> ReportError{client, "/log/error", InBackground};
};

struct Intro {
    RawClient& client;

    Operation<void()> Battle{client, "/intro/battle", InBackground};
    Operation<void()> SawSynopsis{client, "/intro/synopsis", InBackground};
};

} // namespace services

} // namespace inn
