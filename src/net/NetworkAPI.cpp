#include "net/NetworkAPI.h"

#include "data/constants/SharedConstants.h"
#include "data/constants/TutorialNames.h"
#include "net/RawClient.h"
#include "wire/Account.h"
#include "wire/Heroes.h"
#include "wire/Quests.h"

#include <utility>

namespace inn {

void NetworkAPI::SetSessionIndex(int sessionIndex) {
    client.SetHeader(SharedConstants::ServerHeaderName_SessionIndex, std::to_string(sessionIndex));
}

void NetworkAPI::SetAccountID(const std::string& accountID) {
    client.SetHeader(SharedConstants::ServerHeaderName_AccountID, accountID);
}

namespace services {

// --- Those that begin a session count their requests anew.

void Auth::Login(const LoginRequestInfo& requestInfo, CallbackDelegate<AuthLoginToClient> callback,
                 FailoverDelegate failOver) const {
    client.PacketIndex = 0;
    const auto keepKey = [&client = client, callback = std::move(callback)](const AuthLoginToClient& reply) {
        if (!reply.apikey.IsMissing())
            client.ApiKey = reply.apikey;
        if (callback)
            callback(reply);
    };
    LoginOperation(requestInfo, keepKey, std::move(failOver));
}

void Account::Create(const CreateAccountRequestInfo& request, CallbackDelegate<> callback,
                     FailoverDelegate failOver) const {
    client.PacketIndex = 0;
    CreateOperation(request, std::move(callback), std::move(failOver));
}

void Account::ResetForDev(const LoginRequestInfo& request, CallbackDelegate<> callback,
                          FailoverDelegate failOver) const {
    client.PacketIndex = 0;
    ResetForDevOperation(request, std::move(callback), std::move(failOver));
}

// --- A party is removed by its id; the server wants to see no heroes.

void Party::Remove(std::int64_t instanceID, CallbackDelegate<std::int64_t> callback) const {
    RemoveOperation({.InstanceID = instanceID, .HeroList = {}}, std::move(callback));
}

void InfiniteParty::Remove(std::int64_t instanceID, CallbackDelegate<std::int64_t> callback) const {
    RemoveOperation({.InstanceID = instanceID, .HeroList = {}}, std::move(callback));
}

void Tutorial::FinishScenarioDungeonTutorial(
    CallbackDelegate<ScenarioDungeonTutorialResultInfo> callback) const {
    FinishScenarioDungeonTutorialOperation({.TutorialName = TutorialNames::ScenarioDungeonTutorial},
                                           std::move(callback));
}

} // namespace services

} // namespace inn
